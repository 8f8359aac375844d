/*
 * Turns a content function into a layer in the shared layers provider, wrapped in the frame that
 * handles focus and taps beside it. The promise from the provider goes straight back to the
 * caller.
 */
import type { ReactNode } from 'react';
import type { Reader } from '../../container/ref.ts';
import { type Layer, type LayerOptions, layersProvider } from '../../navigation/layers.ts';
import { LayerFrame } from './LayerFrame.tsx';

interface OpenOptions<Result> extends Omit<LayerOptions<Result>, 'render'> {
  readonly content: (layer: Layer<Result>) => ReactNode;
  readonly className?: string;
  readonly label?: string;
}

/** Opens a dialog over the page. It gives the answer, or nothing when it was dismissed. */
export function openLayer<Result>(ref: Reader, options: OpenOptions<Result>) {
  const { content, className, label, ...rest } = options;
  // Read before opening, since the frame moves the focus into the layer and this element has to
  // get it back on closing.
  const before = document.activeElement;
  return ref.read(layersProvider).open<Result>({
    ...rest,
    render: (layer) => (
      <LayerFrame
        className={className}
        label={label}
        returnFocusTo={before instanceof HTMLElement ? before : undefined}
        onTapBeside={options.dismissible === false ? undefined : () => layer.close()}
      >
        {content(layer)}
      </LayerFrame>
    ),
  });
}
