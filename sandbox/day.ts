export const HOUR_MS = 3_600_000;
export const DAY_MS = 24 * HOUR_MS;
/** The world lives by India's clock, whatever the machine says. */
const INDIA_AHEAD_MS = 5.5 * HOUR_MS;

/** Days since 1970, counted by midnights in India. */
export const dayOf = (time: number): number => Math.floor((time + INDIA_AHEAD_MS) / DAY_MS);

/** The moment of an hour in India on the day of a time: 18.5 is half past six in the evening. */
export const hourOf = (time: number, hour: number): number =>
  dayOf(time) * DAY_MS - INDIA_AHEAD_MS + hour * HOUR_MS;
