export const HOUR = 3_600_000;
export const DAY = 24 * HOUR;
/** The world lives by India's clock, whatever the machine says. */
const INDIA = 5.5 * HOUR;

/** Days since 1970, counted by midnights in India. */
export const dayOf = (time: number): number => Math.floor((time + INDIA) / DAY);

/** The moment of an hour in India on the day of a time: 18.5 is half past six in the evening. */
export const hourOf = (time: number, hour: number): number => dayOf(time) * DAY - INDIA + hour * HOUR;
