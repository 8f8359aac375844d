/** A point in time, as a number of epoch milliseconds or as one of the times of a record. */
export type Moment = number | { readonly epochMilliseconds: number };

export const epochOf = (moment: Moment): number =>
  typeof moment === 'number' ? moment : moment.epochMilliseconds;
