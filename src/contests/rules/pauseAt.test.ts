/*
 * Each row sets one moment against one pause and checks both rules at once.
 */
import { expect, test } from 'vitest';
import { pauseAt, resumesAt } from './pauseAt.ts';

const at = (time: string) => Temporal.ZonedDateTime.from(`2026-03-10T${time}[Asia/Kolkata]`);
const window = { pausedAt: at('14:00'), resumedAt: at('16:00') };

// At 14:00 sharp the pause has begun, since `pauseAt` needs a later start for 'ahead'.
test.each([
  ['13:59', window, 'ahead', true],
  ['14:00', window, 'under', true],
  // The server has not said yet that it is over.
  ['16:00', window, 'under', false],
  ['15:00', { ...window, resumedAt: null }, 'under', false],
  ['15:00', { pausedAt: null, resumedAt: null }, undefined, false],
])('%s: %o', (time, pause, state, isEndKnown) => {
  const now = at(time).epochMilliseconds;
  // `resumesAt` passes a null end through but gives undefined for a past one, so `!= null` takes
  // both as not known.
  expect([pauseAt(pause, now), resumesAt(pause, now) != null]).toEqual([state, isEndKnown]);
});
