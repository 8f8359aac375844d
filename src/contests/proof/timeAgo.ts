import { DAY_MS, HOUR_MS, MINUTE_MS } from '../../value/moment.ts';

type AgoUnit = 'minute' | 'hour' | 'day' | 'month' | 'year';

/** How long ago something was, in its largest unit. Undefined: just now, or still to come. */
export function timeAgo(time: number, now: number): readonly [count: number, unit: AgoUnit] | undefined {
  const passed = now - time;
  const days = Math.floor(passed / DAY_MS);
  if (days > 365) return [Math.floor(days / 365), 'year'];
  if (days > 30) return [Math.floor(days / 30), 'month'];
  if (days >= 1) return [days, 'day'];
  if (passed >= HOUR_MS) return [Math.floor(passed / HOUR_MS), 'hour'];
  return passed >= MINUTE_MS ? [Math.floor(passed / MINUTE_MS), 'minute'] : undefined;
}
