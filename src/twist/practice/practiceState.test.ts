/*
 * Checks how a round's score, its last answer and the two flags become one practice state,
 * comparing the printed form of the state.
 */
import { expect, test } from 'vitest';
import { answered, NO_SCORE } from '../../games/rules/score.ts';
import { practiceState } from './practiceState.ts';

const rightRightRightWrong = [
  [true, 1000],
  [true, 2000],
  [true, 3000],
  [false, 4200],
].reduce((score, [isRight, atMs]) => answered(score, isRight === true, 500 + Number(atMs), 2500), NO_SCORE);
/**
 * The last answer came at 4200 after a start at 500, hence 4700, and the expected duration is 4700
 * - 500 = 4200.
 */
const play = {
  score: rightRightRightWrong,
  answer: { verdict: 'wrong', points: -1, atMs: 4700 },
} as const;

test.each([
  [play, 'over', 'showingScore(score: 6, lastScoreUpdateDuration: 4200)'],
  [{ score: NO_SCORE }, 'over', 'showingScore(score: 0, lastScoreUpdateDuration: 0)'],
  [play, 'on', 'playing(score: 6, lastScoreUpdatedAt: 4700, startedAt: 500)'],
  [play, 'called', 'countdown()'],
])('%o, %s: %s', (given, turn, text) => {
  const state = practiceState(given, {
    startedAt: 500,
    isOver: turn === 'over',
    isCalled: turn === 'called',
  });
  expect(String(state)).toBe(`PracticeGameState.${text}`);
});
