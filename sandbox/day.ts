const DAY = 86_400_000;
/** The world lives by India's clock, whatever the machine says. */
const INDIA = 5.5 * 3_600_000;

/** Days since 1970, counted by midnights in India. */
export const dayOf = (time: number): number => Math.floor((time + INDIA) / DAY);

/** The moment of an hour in India on the day of a time: 18.5 is half past six in the evening. */
export const hourOf = (time: number, hour: number): number => dayOf(time) * DAY - INDIA + hour * 3_600_000;
