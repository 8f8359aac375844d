/*
 * Turns the opening of a layer into a promise and keeps the open layers in one list, newest last,
 * that the caller owns. `createLayers` reads that list through `open` and hands a whole new one to
 * `show`, without changing the old one. The two lookups search the list from its end, so the
 * newest layer of a page wins.
 */
import type { ReactNode } from 'react';
import type { Layer, LayerOptions, Layers } from './layers.ts';
import type { WantedOrientation } from './pages.ts';
import { newId } from './stack.ts';

/** A popup, sheet or popover over one page. */
export interface OpenLayer {
  readonly id: string;
  readonly pageId: string;
  readonly kind: LayerOptions<unknown>['kind'];
  readonly name?: string | undefined;
  readonly orientation: WantedOrientation | undefined;
  readonly isDismissible: boolean;
  readonly view: ReactNode;
  readonly dismiss: () => void;
}

const CLOSING_ORDER: readonly OpenLayer['kind'][] = ['popover', 'popup', 'sheet'];

/** What Back closes first of the layers over a page. */
export function firstToClose(layers: readonly OpenLayer[], pageId: string): OpenLayer | undefined {
  // With a sheet, popup A and then popup B open, this gives B, then A, then the sheet. It ignores
  // `isDismissible`, so the caller has to check that.
  const own = layers.filter((layer) => layer.pageId === pageId);
  const ofKind = (kind: OpenLayer['kind']) => own.findLast((layer) => layer.kind === kind);
  return CLOSING_ORDER.map(ofKind).find((layer) => layer !== undefined);
}

/** The popup or sheet that covers a page. A popover covers nothing. */
export const dialogOver = (layers: readonly OpenLayer[], pageId: string): OpenLayer | undefined =>
  layers.findLast((layer) => layer.pageId === pageId && layer.kind !== 'popover');

interface LayersOptions {
  readonly topPageId: () => string;
  readonly open: () => readonly OpenLayer[];
  readonly show: (layers: readonly OpenLayer[]) => void;
}

/** Opens layers over the page on top. */
export const createLayers = ({ topPageId, open, show }: LayersOptions): Layers => ({
  open: <Result>({ kind, name, orientation, dismissible = true, render }: LayerOptions<Result>) =>
    new Promise<Result | undefined>((resolve) => {
      const id = newId();
      const layer: Layer<Result> = {
        // A second call changes nothing: the promise is already settled, and the layer is no
        // longer in the list, so `show` is not called again.
        close(result) {
          resolve(result);
          // The list is read anew here, since other layers may have opened or closed in the
          // meantime.
          const others = open().filter((other) => other.id !== id);
          if (others.length < open().length) show(others);
        },
      };
      // The page is fixed at opening, so the layer stays with it when another page comes on top.
      // If `render` throws, the promise rejects and nothing is shown.
      const opened: OpenLayer = {
        id,
        pageId: topPageId(),
        kind,
        name,
        orientation,
        isDismissible: dismissible,
        view: render(layer),
        dismiss: () => layer.close(),
      };
      show([...open(), opened]);
    }),
});
