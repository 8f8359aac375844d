import { INDIA_AHEAD_MS } from '../../value/indianDay.ts';
import { DAY_MS, HOUR_MS, MINUTE_MS } from '../../value/moment.ts';
import type { CustomTournamentInfo } from '../customTournamentInfo.ts';
import type { Limits } from './limits.ts';

/** The wheels turn by as many minutes. */
export const MINUTE_STEP = 5;
const STEP_MS = MINUTE_STEP * MINUTE_MS;
/** Between the choice of the time and the tap on Confirm. */
const TO_CONFIRM_MS = 5 * MINUTE_MS;

/** The night is that of the players, who are in India. */
const NIGHT_FROM_MS = 2 * HOUR_MS;
const NIGHT_TO_MS = 8 * HOUR_MS;

const sinceMidnight = (time: number) => (time + INDIA_AHEAD_MS) % DAY_MS;

export const isAtNight = (time: number): boolean =>
  sinceMidnight(time) >= NIGHT_FROM_MS && sinceMidnight(time) < NIGHT_TO_MS;

/** When the tournament begins. Until the player has chosen, it is the first time that can be kept. */
export function startOf(draft: CustomTournamentInfo, now: number, limits: Limits): number {
  if (draft.startTime !== null) return draft.startTime;
  const earliest = now + limits.leadMinutes * MINUTE_MS + TO_CONFIRM_MS;
  const start = Math.ceil(earliest / STEP_MS) * STEP_MS;
  return isAtNight(start) ? start - sinceMidnight(start) + NIGHT_TO_MS : start;
}

/** The same time of day on the day of another moment, by the phone's calendar. */
export function onDayOf(start: number, day: number): number {
  const moved = new Date(day);
  const time = new Date(start);
  return moved.setHours(time.getHours(), time.getMinutes(), 0, 0);
}

/** Another hour or minute of the same day. */
export function atTime(
  start: number,
  change: { readonly hours?: number; readonly minutes?: number },
): number {
  const time = new Date(start);
  return time.setHours(change.hours ?? time.getHours(), change.minutes ?? time.getMinutes(), 0, 0);
}

/** The days that are on offer: today and the next ones of the calendar. */
export function daysFrom(now: number, count: number): number[] {
  const today = new Date(now);
  return Array.from({ length: count }, (_, days) =>
    new Date(today.getFullYear(), today.getMonth(), today.getDate() + days).getTime(),
  );
}
