/*
 * Feeds answers one after another into the score and checks its running total, then checks when a
 * streak lapses without an answer. Each call gets the state that the one before returned.
 */
import { expect, test } from 'vitest';
import { answered, idleSince, NO_SCORE } from './score.ts';

const ANSWER_TIME_MS = 2500;

/** Each answer as its time in seconds, below zero for a wrong one. */
const scoresOf = (answers: readonly number[]) => {
  let state = NO_SCORE;
  return answers.map((at) => {
    // The sign carries the verdict and the rest the time: -2 is a wrong answer at 2000 ms.
    state = answered(state, at > 0, Math.abs(at) * 1000, ANSWER_TIME_MS);
    return state.score;
  });
};

test.each([
  ['a run is worth more with each answer', [1, 2, 3, 4, 5, 6], [1, 3, 7, 14, 24, 34]],
  ['a wrong answer costs a point and ends the run', [1, -2, 3], [1, 0, 1]],
  ['a wrong answer at the start leaves less than nothing', [-1, 2, 3], [-1, 0, 2]],
  ['a run goes on within the answer time', [1, 3.4], [1, 3]],
  ['a run is over after the answer time', [1, 3.6, 4], [1, 2, 4]],
])('%s', (_, answers, scores) => expect(scoresOf(answers)).toEqual(scores));

test('the streak is seen to end when the time is up, and the score stays', () => {
  const run = answered(answered(NO_SCORE, true, 1000, ANSWER_TIME_MS), true, 2000, ANSWER_TIME_MS);
  // The last answer came at 2000 ms, so 4500 is still within the 2500 ms and gives back the very
  // same object. One millisecond later the streak is 0.
  expect(idleSince(run, 4500, ANSWER_TIME_MS)).toBe(run);
  expect(String(idleSince(run, 4501, ANSWER_TIME_MS))).toBe(
    'ScoreManagerState(score: 3, correctStreak: 2, streak: 0, reducedWithTimer: true)',
  );
  const wrong = answered(run, false, 3000, ANSWER_TIME_MS);
  expect(idleSince(wrong, 9000, ANSWER_TIME_MS)).toBe(wrong);
});
