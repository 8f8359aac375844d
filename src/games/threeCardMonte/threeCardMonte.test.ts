/*
 * Plays the toy step by step, with touches chosen from the state, and checks the deal, the
 * shuffles, the verdicts and the phases in which a touch must not count.
 */
import { expect, test } from 'vitest';
import { playSteps } from '../../testing/playToy.ts';
import { placeInRow, type ThreeCardMonteState, threeCardMonte } from './threeCardMonte.ts';

/**
 * Touches the middle of a card. Its width and height come along from the box and are not read.
 */
const touch = (place: number, cards: number) => ({
  touches: [{ kind: 'down' as const, finger: 1, ...placeInRow(place, cards) }],
});

test.each([
  [1, 3],
  [2, 3],
  [3, 4],
  [4, 5],
])('at difficulty %i there are %i cards, one of them the ace', (difficulty, count) => {
  const { row } = playSteps(threeCardMonte, { difficulty, steps: 0 }, () => undefined).states[0]!;
  expect(row).toHaveLength(count);
  expect(row.filter(({ suit, rank }) => suit === 'diamonds' && rank === 1)).toHaveLength(1);
});

test('200 picks as early as allowed: each shuffle moves cards, and each pick is judged by what lies there', () => {
  const acePlace = ({ row }: ThreeCardMonteState) => row.findIndex(({ suit }) => suit === 'diamonds');
  let picks = 0;
  // The first look takes 60 steps and a move 18. Each pick then takes 37: one for the touch, 18
  // with the cards seen and 18 for the move.
  const { states, verdicts } = playSteps<ThreeCardMonteState>(
    threeCardMonte,
    { difficulty: 4, steps: 60 + 18 + 200 * 37 },
    (state) => {
      if (state.phase !== 'hidden') return undefined;
      picks += 1;
      // Each fourth pick goes to the place beside the ace, which makes 50 of 200 wrong.
      return touch(picks % 4 ? acePlace(state) : (acePlace(state) + 1) % 5, 5);
    },
  );
  expect(picks).toBe(200);
  expect(verdicts.filter((verdict) => verdict === 'right')).toHaveLength(150);
  expect(verdicts.filter((verdict) => verdict === 'pardoned')).toHaveLength(50);
  const shuffles = states.filter(({ phase, since, step }) => phase === 'moving' && since === step);
  for (const { from } of shuffles) {
    expect([...from].sort()).toEqual([0, 1, 2, 3, 4]);
    expect(from).not.toEqual([0, 1, 2, 3, 4]);
  }
});

test('a touch on cards that are seen or move does nothing', () => {
  // The cards move from step 60 and would be hidden at step 90, so 89 is the last step in which
  // touches must do nothing.
  const { states, verdicts } = playSteps(threeCardMonte, { steps: 89 }, () => touch(1, 3));
  expect(verdicts).toEqual([]);
  expect(states.at(-1)!.phase).toBe('moving');
});
