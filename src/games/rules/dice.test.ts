/*
 * Pins the numbers that follow from a seed, and the difficulties drawn with them, to fixed values.
 * A failure in the first test means that players with different versions would be dealt different
 * puzzles.
 */
import { expect, test } from 'vitest';
import { createDice } from './dice.ts';
import { roundScope } from './roundScope.ts';

test('the numbers of a seed are the same in every version of the app', () => {
  const first = (seed: number) => {
    const dice = createDice(seed);
    return Array.from({ length: 6 }, () => dice.whole(1000));
  };
  expect(first(1)).toEqual([537, 454, 82, 153, 652, 623]);
  // These seeds are above 2^32, so both halves of the seed are in use, and neighbours must still
  // part.
  expect(first(1_700_000_000_124)).toEqual([486, 839, 434, 721, 136, 235]);
  expect(first(1_700_000_000_125)).toEqual([616, 819, 741, 816, 994, 888]);
  expect(createDice(7).shuffled(['a', 'b', 'c', 'd', 'e'])).toEqual(['a', 'd', 'b', 'e', 'c']);
  expect(createDice(7).share()).toBe(0.5652761158999056);
});

test.each([
  [1, [1, 2]],
  [2, [1, 2, 3]],
  [3, [1, 2, 3, 4]],
  [4, [2, 3, 4]],
  [0, [2, 3, 4]],
])('rounds of level %i are drawn from the difficulties %j', (level, difficulties) => {
  const drawn = Array.from(
    { length: 1000 },
    (_, place) => roundScope(1_700_000_000_123 + place, level).difficulty,
  );
  expect([...new Set(drawn)].sort()).toEqual(difficulties);
  // A difficulty asked for replaces the drawn one and is brought into 1 to 4: 0 becomes 1, and 9
  // becomes 4.
  expect([0, 1, 4, 9].map((asked) => roundScope(1, level, asked).difficulty)).toEqual([1, 1, 4, 4]);
});
