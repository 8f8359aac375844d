/*
 * Checks how the colour game deals and judges: the number of keys for each difficulty, questions
 * that follow from the seed, and an answer that goes by the paint.
 */
import { expect, test } from 'vitest';
import { dealPile } from '../rules/play.ts';
import { ColorClashPuzzle, colorClash, colours } from './colorClash.ts';

/**
 * Reads the first places of one pile, so that a comparison covers a hundred questions.
 */
const firstOf = (seed: number, difficulty: number, count = 100) => {
  const pile = dealPile(colorClash, { seed, difficulty });
  return Array.from({ length: count }, (_, place) => pile(place));
};

test.each([
  [1, 2],
  [2, 3],
  [3, 3],
  [4, 4],
])('difficulty %i has %i keys', (difficulty, keys) => {
  for (const question of firstOf(1_700_000_000_123, difficulty)) {
    expect(question.buttonText).toHaveLength(keys);
  }
});

test('the same round asks everybody the same, the next millisecond something else', () => {
  const questions = firstOf(1_700_000_000_123, 4);
  expect(firstOf(1_700_000_000_123, 4)).toEqual(questions);
  expect(firstOf(1_700_000_000_124, 4)).not.toEqual(questions);
});

test('the paint is asked for, not the word', () => {
  // The keys can stay empty, as judge looks only at fontColor.
  const question = ColorClashPuzzle({ text: 'RED', fontColor: colours.BLUE });
  expect(colorClash.judge(question, 'RED', 0, [])).toBe('wrong');
  expect(colorClash.judge(question, 'BLUE', 0, [])).toBe('right');
});
