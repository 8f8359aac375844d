import type { TextKey, Texts } from '../../services/language/localization.ts';
import { formatDate } from '../../ui/text/formatDate.ts';
import { DAY_MS, epochOf, HOUR_MS, type Moment } from '../../value/moment.ts';
import type { Contest } from '../contest.ts';

/** A pattern for the time, and a text around it if there is one. */
type Form = readonly [pattern: string, text?: TextKey];

/** How a start today, tomorrow and on any other day is written. */
const FORMS = {
  card: [['hh:mm a'], ['hh:mm a', 'date.tomorrowLine'], ['dd MMM hh:mm a']],
  tile: [['hh:mm a', 'date.todayAt'], ['hh:mm a', 'date.tomorrowAt'], ['dd MMM, hh:mm a']],
  line: [['hh:mm a'], ['EE hh:mm a'], ['dd/MM, hh:mm a']],
} satisfies Record<string, readonly [today: Form, tomorrow: Form, later: Form]>;

export type StartForm = keyof typeof FORMS;

/** Whole days of the calendar, not of 24 hours: from 31 January to 1 February is one. */
export function daysBetween(from: Moment, to: Moment): number {
  const midnight = (moment: Moment) => {
    const date = new Date(epochOf(moment));
    return Date.UTC(date.getFullYear(), date.getMonth(), date.getDate());
  };
  return (midnight(to) - midnight(from)) / DAY_MS;
}

/** When a contest starts, in words. */
export function startText(startsAt: Moment, now: number, form: StartForm, say: Texts): string {
  const [today, tomorrow, later]: readonly [Form, Form, Form] = FORMS[form];
  const days = daysBetween(now, startsAt);
  const [pattern, text] = days === 0 ? today : days === 1 ? tomorrow : later;
  const time = formatDate(startsAt, pattern, say);
  return text ? say(text, time) : time;
}

/** Within the last hour a countdown takes the place of the time. */
export const startsWithinAnHour = (startsAt: Moment, now: number): boolean =>
  epochOf(startsAt) - now < HOUR_MS;

/** Within the last half hour the player is told to get ready. An unknown start may be any moment. */
export const startsWithinHalfAnHour = (startsAt: Moment | null, now: number): boolean =>
  startsAt === null || epochOf(startsAt) - now < HOUR_MS / 2;

/** Shortly before the start, when a countdown takes the place of the free places. */
export function hasKickedOff(contest: Contest, now: number): boolean {
  const { startsAt, state, duration, isScheduled } = contest;
  if (!startsAt || (state !== 'open' && state !== 'full')) return false;
  const { kickOffDuration } = duration;
  return kickOffDuration ? epochOf(startsAt) - now < kickOffDuration / 1_000_000 : isScheduled;
}
