/*
 * Checks the number grid through its pile and the shared rules of play, without drawing it. The
 * place in the pile equals the count of numbers found, so the puzzle at place 0 asks for 1.
 */
import { expect, test } from 'vitest';
import { beginPlay, dealPile, shown, touched } from '../rules/play.ts';
import { numberFinder } from './numberFinder.ts';

const pileOf = (difficulty: number) => dealPile(numberFinder, { seed: 1_700_000_000_123, difficulty });

test.each([
  [1, 9],
  [2, 16],
  [3, 25],
  [4, 25],
])(
  'at difficulty %i each of 300 numbers is there, face up, when it is sought among %i',
  (difficulty, size) => {
    const pile = pileOf(difficulty);
    for (let found = 0; found < 300; found++) {
      const { numberGridList: tiles, currentSearchingNumber: sought } = pile(found);
      expect(sought).toBe(found + 1);
      expect(new Set(tiles.map(({ number }) => number)).size).toBe(size);
      expect(tiles.find(({ number }) => number === sought)?.visible).toBe(true);
      // Once the first block is found, the grid holds exactly the second one: 10 to 18 for a grid
      // of 9.
      if (found === size)
        expect(tiles.map(({ number }) => number).sort((a, b) => a - b)).toEqual(
          Array.from({ length: size }, (_, place) => size + place + 1),
        );
    }
  },
);

test('at difficulty 4 the next block lies face down until this one is found', () => {
  const faceDown = [0, 1, 24, 25, 49, 50].map(
    (found) => pileOf(4)(found).numberGridList.filter(({ visible }) => !visible).length,
  );
  // Each find puts a face-down tile in the grid, up to 24 of 25; the 25th find turns the whole new
  // block up.
  expect(faceDown).toEqual([0, 1, 24, 0, 24, 0]);
});

test('a wrong touch leaves the grid as it was, and a right one leaves all other tiles', () => {
  const pile = pileOf(1);
  const play = shown(beginPlay(), 0);
  // The number sought is 1, so touching 2 misses and the place stays 0.
  const missed = touched(numberFinder, pile, play, 2, 100);
  expect([missed.verdict, missed.play.place]).toEqual(['missed', 0]);
  const found = touched(numberFinder, pile, missed.play, 1, 200);
  expect([found.verdict, found.play.place]).toEqual(['right', 1]);
  const [before, after] = [pile(0), pile(1)].map(({ numberGridList }) => numberGridList);
  // Compares objects, not contents: the memoised tiles of the view depend on unchanged ones being
  // reused.
  expect(after!.filter((tile, place) => tile !== before![place])).toHaveLength(1);
});

test('two thumbs that come down within one frame find two numbers', () => {
  const pile = pileOf(1);
  const first = touched(numberFinder, pile, shown(beginPlay(), 0), 1, 500);
  // No `shown` comes between the touches, so the second counts for a puzzle that has not been
  // painted yet.
  const second = touched(numberFinder, pile, first.play, 2, 505);
  expect([second.verdict, second.play.place]).toEqual(['right', 2]);
});
