import { prefersReducedMotion } from '../../../services/phone/prefersReducedMotion.ts';
import { playTimeline } from '../../../ui/motion/playTimeline.ts';
import { EASE_IN_OUT, valueAt } from '../../../ui/motion/timeline.ts';

/** On a longer way the rows would pass too quickly to be read. */
const LONGEST_WAY_ROWS = 100;

/** Puts a row of the list under its titles. */
export function scrollToRow(view: HTMLElement, index: number, start: number, row: number): void {
  const to = start + index * row;
  if (index > LONGEST_WAY_ROWS || prefersReducedMotion()) {
    view.scrollTop = to;
    return;
  }
  const top = { from: view.scrollTop, to, start: 0, end: 500, curve: EASE_IN_OUT };
  const moving = new AbortController();
  const stop = playTimeline(
    { top },
    {
      onFrame: (time) => {
        view.scrollTop = valueAt<number>(top, time);
      },
      onFinished: () => moving.abort(),
    },
  );
  const yieldToFinger = () => {
    stop();
    moving.abort();
  };
  for (const touch of ['pointerdown', 'wheel'])
    view.addEventListener(touch, yieldToFinger, { signal: moving.signal, passive: true });
}
