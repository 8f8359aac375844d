import type { TextKey, Texts } from '../../services/language/localization.ts';
import { formatDate } from '../../ui/text/formatDate.ts';
import { DAY_MS, epochOf, HOUR_MS, type Moment } from '../../value/moment.ts';
import type { Contest } from '../contest.ts';

/** The time alone, or in a text of its day. */
type Form = readonly [pattern: string, text?: TextKey];

/** How each place says a start today, tomorrow and on any other day. */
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

/** When a contest starts, as that place says it. */
export function startText(startsAt: Moment, now: number, form: StartForm, say: Texts): string {
  const [today, tomorrow, later]: readonly [Form, Form, Form] = FORMS[form];
  const days = daysBetween(now, startsAt);
  const [pattern, text] = days === 0 ? today : days === 1 ? tomorrow : later;
  const time = formatDate(startsAt, pattern, say);
  return text ? say(text, time) : time;
}

/** From then on the seconds are counted. */
export const startsWithinAnHour = (startsAt: Moment, now: number): boolean =>
  epochOf(startsAt) - now < HOUR_MS;

/** Too late to be told what to do before the start. A start that nobody knows may be any moment. */
export const startsWithinHalfAnHour = (startsAt: Moment | null, now: number): boolean =>
  startsAt === null || epochOf(startsAt) - now < HOUR_MS / 2;

/** The last stretch before the start, in which its seconds matter more than the places left. */
export function hasKickedOff(contest: Contest, now: number): boolean {
  const { startsAt, state, duration, isScheduled } = contest;
  if (!startsAt || (state !== 'open' && state !== 'full')) return false;
  const { kickOffDuration } = duration;
  return kickOffDuration ? epochOf(startsAt) - now < kickOffDuration / 1_000_000 : isScheduled;
}
