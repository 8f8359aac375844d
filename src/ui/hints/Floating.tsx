import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { createPortal } from 'react-dom';
import { useContainer } from '../../container/react.ts';
import { type Layer, layersProvider } from '../../navigation/layers.ts';

interface FloatingProps {
  readonly children: ReactNode;
  /** The Back key, or leaving the page, closed it. It is gone then and has to be asked for again. */
  readonly onClose: () => void;
}

/**
 * Draws over its page, not cut by anything that scrolls, for as long as it is there. The page below stays
 * in use.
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
