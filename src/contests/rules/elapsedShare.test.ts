import { expect, test } from 'vitest';
import { elapsedShare } from './elapsedShare.ts';

test('the bar of a running contest is empty before the start and full at the end', () => {
  const shares = [-10, 0, 25, 100, 130].map((now) => elapsedShare(0, 100, now));
  expect(shares).toEqual([-0.1, 0, 0.25, 1, 1]);
  expect(elapsedShare(100, 0, 50)).toBe(0);
});
