/*
 * Deals a thousand puzzles at each difficulty from a fixed seed and compares the number of domes
 * and the odd shades.
 */
import { expect, test } from 'vitest';
import { dealPile } from '../rules/play.ts';
import { whatTheColor } from './whatTheColor.ts';

test('the harder the round, the more domes there are and the nearer is the odd shade', () => {
  const seen = [1, 2, 3, 4].map((difficulty) => {
    const pile = dealPile(whatTheColor, { seed: 1_700_000_000_123, difficulty });
    const domes = Array.from({ length: 1000 }, (_, place) => pile(place));
    const beside700 = domes.filter(({ shade }) => shade === 700).map(({ oddShade }) => oddShade);
    // `sort` compares numbers as text, which is why 50 comes after 400 below.
    return [domes[0]!.side ** 2, ...new Set(beside700.sort())];
  });
  expect(seen).toEqual([
    [4, 200, 400, 50, 900],
    [9, 900],
    [16, 400, 900],
    [25, 900],
  ]);
});
