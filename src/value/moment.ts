/** A point in time, as a number of epoch milliseconds or as one of the times of a record. */
export type Moment = number | { readonly epochMilliseconds: number };

export const epochOf = (moment: Moment): number =>
  typeof moment === 'number' ? moment : moment.epochMilliseconds;

export const MINUTE_MS = 60_000;
export const HOUR_MS = 60 * MINUTE_MS;
export const DAY_MS = 24 * HOUR_MS;
