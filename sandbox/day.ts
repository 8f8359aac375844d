import { INDIA_AHEAD_MS, indianDayOf } from '../src/value/indianDay.ts';
import { DAY_MS, HOUR_MS } from '../src/value/moment.ts';

/** The moment of an hour in India on the day of a time: 18.5 is half past six in the evening. */
export const hourOf = (time: number, hour: number): number =>
  indianDayOf(time) * DAY_MS - INDIA_AHEAD_MS + hour * HOUR_MS;
