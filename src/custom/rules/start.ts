import { INDIA_AHEAD_MS } from '../../value/indianDay.ts';
import { DAY_MS, HOUR_MS, MINUTE_MS } from '../../value/moment.ts';
import type { CustomTournamentInfo } from '../customTournamentInfo.ts';
import type { Limits } from './limits.ts';

/** The step of the wheels. */
export const MINUTE_STEP = 5;
const STEP_MS = MINUTE_STEP * MINUTE_MS;
/** Time for the player to confirm after choosing the start. */
const TO_CONFIRM_MS = 5 * MINUTE_MS;

/** Night in India, where the players are. */
const NIGHT_FROM_MS = 2 * HOUR_MS;
const NIGHT_TO_MS = 8 * HOUR_MS;

const sinceMidnight = (time: number) => (time + INDIA_AHEAD_MS) % DAY_MS;

export const isAtNight = (time: number): boolean =>
  sinceMidnight(time) >= NIGHT_FROM_MS && sinceMidnight(time) < NIGHT_TO_MS;

/** The start of the tournament. Until the player has chosen one, it is the earliest possible time. */
export function startOf(draft: CustomTournamentInfo, now: number, limits: Limits): number {
  if (draft.startTime !== null) return draft.startTime;
  const earliest = now + limits.leadMinutes * MINUTE_MS + TO_CONFIRM_MS;
  const start = Math.ceil(earliest / STEP_MS) * STEP_MS;
  return isAtNight(start) ? start - sinceMidnight(start) + NIGHT_TO_MS : start;
}

/** Moves a time to another day, in the phone's time zone. */
export function onDayOf(start: number, day: number): number {
  const moved = new Date(day);
  const time = new Date(start);
  return moved.setHours(time.getHours(), time.getMinutes(), 0, 0);
}

/** Changes the hour or minute of a time. */
export function atTime(
  start: number,
  change: { readonly hours?: number; readonly minutes?: number },
): number {
  const time = new Date(start);
  return time.setHours(change.hours ?? time.getHours(), change.minutes ?? time.getMinutes(), 0, 0);
}

/** The days that can be chosen: today and the next ones. */
export function daysFrom(now: number, count: number): number[] {
  const today = new Date(now);
  return Array.from({ length: count }, (_, days) =>
    new Date(today.getFullYear(), today.getMonth(), today.getDate() + days).getTime(),
  );
}
