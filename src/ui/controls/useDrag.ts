import { type RefObject, useEffect, useEffectEvent } from 'react';

interface Drag {
  /** Called with the distance that the finger has moved down, at least 0. */
  readonly onMove: (distance: number) => void;
  readonly onEnd: (distance: number) => void;
}

/** Whether nothing between the touched node and this element can scroll up any further. */
function isAtTop(from: EventTarget | null, element: HTMLElement): boolean {
  for (let node = from as HTMLElement | null; node; node = node.parentElement) {
    if (node.scrollTop > 0) return false;
    if (node === element) break;
  }
  return true;
}

/** Follows a drag down that begins when the content is scrolled to its top. Without `drag` it does nothing. */
export function useDrag(target: RefObject<HTMLElement | null>, drag: Drag | undefined): void {
  const onMove = useEffectEvent((distance: number) => drag?.onMove(distance));
  const onEnd = useEffectEvent((distance: number) => drag?.onEnd(distance));
  const isOn = drag !== undefined;
  useEffect(() => {
    const element = target.current;
    if (!element || !isOn) return;
    const over = new AbortController();
    let start: Touch | undefined;
    let distance = 0;
    const begin = (event: TouchEvent) => {
      start = event.touches.length === 1 && isAtTop(event.target, element) ? event.touches[0] : undefined;
      distance = 0;
    };
    const move = (event: TouchEvent) => {
      if (start === undefined) return;
      const { clientX, clientY } = event.touches[0]!;
      const next = clientY - start.clientY;
      // Up and sideways, the touch scrolls instead.
      if (distance === 0 && next < Math.abs(clientX - start.clientX)) {
        start = undefined;
        return;
      }
      distance = Math.max(0, next);
      if (event.cancelable) event.preventDefault();
      onMove(distance);
    };
    const end = () => {
      if (start !== undefined && distance > 0) onEnd(distance);
      start = undefined;
    };
    const { signal } = over;
    element.addEventListener('touchstart', begin, { signal, passive: true });
    element.addEventListener('touchmove', move, { signal, passive: false });
    element.addEventListener('touchend', end, { signal });
    element.addEventListener('touchcancel', end, { signal });
    return () => over.abort();
  }, [target, isOn]);
}
