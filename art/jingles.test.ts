/*
 * Takes the jingles as pairs, each short one directly followed by its long one, and compares their
 * lengths, their common beginning and their first three tones.
 */
import { expect, test } from 'vitest';
import jingles from './sounds/jingles.mjs';

interface Sound {
  readonly length: number;
  readonly notes: readonly { readonly at: number; readonly tone: string; readonly wave?: string }[];
}
/**
 * Each tune note is sounded twice, and only its triangle half has a wave; drums have none. So each
 * counts once, as 'A5 0'.
 */
const tune = ({ notes }: Sound) => notes.filter(({ wave }) => wave).map(({ at, tone }) => `${tone} ${at}`);

test('a short jingle is the beginning of its long one, and no two games begin alike', () => {
  const pairs = (jingles as Sound[]).flatMap((short, place, all) =>
    place % 2 ? [] : [{ short, long: all[place + 1]! }],
  );
  for (const { short, long } of pairs) {
    expect([short.length <= 1.5, long.length <= 4]).toEqual([true, true]);
    expect(tune(long).slice(0, tune(short).length)).toEqual(tune(short));
  }
  const beginnings = pairs.map(({ short }) =>
    tune(short)
      .slice(0, 3)
      .map((note) => note.split(' ')[0])
      .join(),
  );
  expect(new Set(beginnings).size).toBe(beginnings.length);
});
