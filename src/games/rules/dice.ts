/** Random numbers that follow from a seed. */
export interface Dice {
  /** From 0 up to `end`, without `end`. */
  whole(end: number): number;
  /** From 0 up to 1, without 1. */
  share(): number;
  pick<T>(choices: readonly T[]): T;
  shuffled<T>(list: readonly T[]): T[];
}

/**
 * The players of one round may run different versions of the app and must be dealt the same, so the numbers that follow
 * from a seed never change. The seed is a whole number below 2^53.
 */
export function createDice(seed: number): Dice {
  // A small fast counting generator. It knows only whole numbers of 32 bits, on which all web views agree.
  let [a, b, c, counter] = [(seed % 2 ** 32) | 0, Math.floor(seed / 2 ** 32) | 0, 0x9e3779b9 | 0, 1];
  const next = () => {
    const sum = (a + b + counter) | 0;
    counter = (counter + 1) | 0;
    a = b ^ (b >>> 9);
    b = (c + (c << 3)) | 0;
    c = (((c << 21) | (c >>> 11)) + sum) | 0;
    return sum >>> 0;
  };
  // Neighbouring seeds begin alike and part in these rounds.
  for (let round = 0; round < 15; round++) next();

  const whole = (end: number) => Math.floor((next() * end) / 2 ** 32);
  return {
    whole,
    share: () => next() / 2 ** 32,
    pick: (choices) => choices[whole(choices.length)]!,
    shuffled(list) {
      const mixed = [...list];
      for (let last = mixed.length - 1; last > 0; last--) {
        const other = whole(last + 1);
        [mixed[last], mixed[other]] = [mixed[other]!, mixed[last]!];
      }
      return mixed;
    },
  };
}
