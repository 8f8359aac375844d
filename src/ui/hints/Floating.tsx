import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { createPortal } from 'react-dom';
import { useContainer } from '../../container/react.ts';
import { type Layer, layersProvider } from '../../navigation/layers.ts';

interface FloatingProps {
  readonly children: ReactNode;
  /** The Back key, or leaving the page, closed it. It has to be mounted again to reappear. */
  readonly onClose: () => void;
}

/**
 * Draws its children over the page, outside of scroll views. The page below stays usable.
 */
export function Floating({ children, onClose }: FloatingProps) {
  const container = useContainer();
  const [place, setPlace] = useState<HTMLElement | null>(null);
  const onClosed = useEffectEvent(onClose);

  useEffect(() => {
    let isThere = true;
    let own: Layer<void> | undefined;
    container
      .read(layersProvider)
      .open<void>({
        kind: 'popover',
        render(layer) {
          own = layer;
          return <div ref={setPlace} />;
        },
      })
      .then(() => isThere && onClosed());
    return () => {
      isThere = false;
      own?.close();
    };
  }, [container]);
  return place && createPortal(children, place);
}
