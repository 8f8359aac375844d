const wholeNumber = (value: unknown): number => {
  if (!Number.isSafeInteger(value)) throw new TypeError(`${String(value)} is not a whole number`);
  return Number(value);
};

const isoTime = (value: unknown): string => {
  const time = typeof value === 'number' ? new Date(value).toISOString() : value;
  if (typeof time !== 'string' || Number.isNaN(Date.parse(time)))
    throw new TypeError(`${String(value)} is not a time`);
  return time;
};

/** The API's unit for durations. */
export const inNanoseconds = (seconds: number): number => seconds * 1_000_000_000;

/**
 * How plain values cross the border. A length of time in nanoseconds and a seed in milliseconds do not fit into
 * the 32 bits that the library gives a whole number, so here it takes every safe integer. Parts may answer a time
 * in milliseconds since 1970 or as text, and receive it as text.
 */
export const scalars = {
  Int: {
    serialize: wholeNumber,
    parseValue: wholeNumber,
    parseLiteral: (literal: { value?: unknown }) => wholeNumber(Number(literal.value)),
  },
  Time: { serialize: isoTime, parseValue: isoTime },
};
