const DAY_MS = 24 * 3_600_000;
/** India has one time zone, and no summer time. */
const AHEAD_OF_UTC_MS = 5.5 * 3_600_000;

/** The day in India, counted from 1970. Times are epoch milliseconds. */
export const indianDayOf = (time: number): number => Math.floor((time + AHEAD_OF_UTC_MS) / DAY_MS);

/** The midnight in India that ends the day of this time. */
export const endOfIndianDay = (time: number): number => (indianDayOf(time) + 1) * DAY_MS - AHEAD_OF_UTC_MS;
