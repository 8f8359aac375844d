import type { ReactNode } from 'react';
import { provider } from '../container/providers.ts';
import { openRouterProvider } from './navigation.ts';
import type { WantedOrientation } from './pages.ts';

/** A popup, sheet or popover over a page, as its content sees it. */
export interface Layer<Result> {
  /** Only the first call counts. Without a result the layer counts as dismissed. */
  close(result?: Result): void;
}

export interface LayerOptions<Result> {
  /** The Back key closes popovers first, then popups, then sheets. */
  readonly kind: 'popover' | 'popup' | 'sheet';
  /** That of the page below it unless said otherwise. */
  readonly orientation?: WantedOrientation;
  /** For those that others have to know. */
  readonly name?: string;
  /** Back, Escape and a tap beside it close it. True unless said otherwise. */
  readonly dismissible?: boolean;
  readonly render: (layer: Layer<Result>) => ReactNode;
}

/** Opens popups, sheets and popovers. The router provides it, so that `ui/` need not know the router. */
export interface Layers {
  open<Result = void>(options: LayerOptions<Result>): Promise<Result | undefined>;
}

export const layersProvider = provider<Layers>(
  'layersProvider',
  (ref) => {
    const router = ref.watch(openRouterProvider);
    if (!router) throw new Error('The router has not started yet');
    return router.layers;
  },
  { keepAlive: true, belongsTo: 'phone' },
);
