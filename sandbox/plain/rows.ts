/** Enough for several pages of any list. */
export const rows = <T>(make: (number: number) => T): T[] =>
  Array.from({ length: 40 }, (_, place) => make(place + 1));
