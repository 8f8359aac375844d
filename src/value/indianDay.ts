import { DAY_MS, HOUR_MS } from './moment.ts';

/** How far India's clocks are ahead of UTC: it has one time zone, and no summer time. */
export const INDIA_AHEAD_MS = 5.5 * HOUR_MS;

/** The day in India, counted from 1970. Times are epoch milliseconds. */
export const indianDayOf = (time: number): number => Math.floor((time + INDIA_AHEAD_MS) / DAY_MS);

/** The midnight in India that ends the day of this time. */
export const endOfIndianDay = (time: number): number => (indianDayOf(time) + 1) * DAY_MS - INDIA_AHEAD_MS;
