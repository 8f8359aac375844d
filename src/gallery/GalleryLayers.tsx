/*
 * Keeps the open layers in a list outside React and draws them over the page, the last one on top.
 * Opening a layer adds it and gives a promise, which the layer's close resolves. Each change
 * replaces the list and tells the listeners, through which GalleryLayers draws anew.
 */
import { type ReactNode, useEffect, useSyncExternalStore } from 'react';
import type { Layers } from '../navigation/layers.ts';
import { createListeners } from '../value/listeners.ts';

interface OpenLayer {
  readonly isPopover: boolean;
  readonly view: ReactNode;
  readonly dismiss: (() => void) | undefined;
}

let open: readonly OpenLayer[] = [];
const listeners = createListeners();
const show = (next: readonly OpenLayer[]) => {
  // A new array each time, since useSyncExternalStore compares snapshots by identity and would
  // miss a change within the old one.
  open = next;
  listeners.notify();
};

/** Layers without a router, over the gallery's one page. */
export const galleryLayers: Layers = {
  open: ({ kind, render, dismissible = true }) =>
    new Promise((resolve) => {
      // Removes its layer by identity, wherever it is in the list. A second call changes neither
      // the result nor the layers. It is meant for after render has returned, as layer is not set
      // before that.
      const close = (result?: Parameters<typeof resolve>[0]) => {
        resolve(result);
        show(open.filter((other) => other !== layer));
      };
      const layer: OpenLayer = {
        isPopover: kind === 'popover',
        view: render({ close }),
        dismiss: dismissible ? () => close() : undefined,
      };
      show([...open, layer]);
    }),
};

export function GalleryLayers({ children }: { children: ReactNode }) {
  const layers = useSyncExternalStore(listeners.subscribe, () => open);
  useEffect(() => {
    // Escape concerns the topmost layer alone. If that one is not dismissible the key does
    // nothing, even with dismissible layers below.
    const key = (event: KeyboardEvent) => event.key === 'Escape' && open.at(-1)?.dismiss?.();
    addEventListener('keydown', key);
    return () => removeEventListener('keydown', key);
  }, []);
  // A layer that is no popover makes everything below it inert, while a popover leaves it usable.
  // With such a layer at depth 0 and a popover at depth 1, the page is inert but the layer at 0 is
  // not.
  return (
    <>
      <div style={{ height: '100%' }} inert={layers.some(({ isPopover }) => !isPopover)}>
        {children}
      </div>
      {layers.map((layer, depth) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: layers close from above.
        <div key={depth} inert={layers.slice(depth + 1).some(({ isPopover }) => !isPopover)}>
          {layer.view}
        </div>
      ))}
    </>
  );
}
