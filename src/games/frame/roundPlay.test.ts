/*
 * Plays real games through the round notifier on a fake clock, and checks what touches, pauses and
 * elapsed time do to the score and the place in the pile. `begin` loads the game's code, builds
 * the round and reports the first puzzle as painted. The tests then move time on by hand, which
 * also fires the round's own timer, and they rely on `performance.now()` moving with it.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { createAppContainer } from '../../services/session/appContainer.ts';
import type { TwistGame } from '../catalogue.ts';
import { type ColorClashPuzzle, colorClash } from '../colorClash/colorClash.ts';
import { type CricketShotState, cricketShot } from '../cricketShot/cricketShot.ts';
import type { SameOrNotPuzzle } from '../sameOrNot/sameOrNot.ts';
import { gameProvider, roundPlayNotifierProvider } from './roundPlay.ts';

// Vitest runs the function returned here after each test, so the real timers come back even if a
// test fails.
beforeEach(() => {
  vi.useFakeTimers();
  return () => vi.useRealTimers();
});

async function begin(game: TwistGame, shownAtMs = performance.now()) {
  const container = createAppContainer([]);
  // Must come before the round is read: the notifier's `build` throws while the game's code is not
  // loaded.
  await container.settled(gameProvider({ game }));
  const provider = roundPlayNotifierProvider({ game, seed: 1_700_000_000_123, difficulty: 2 });
  container.listen(provider, () => {});
  const round = container.notifier(provider);
  round.show(shownAtMs);
  return {
    round,
    pass: (milliseconds: number) => vi.advanceTimersByTime(milliseconds),
    /** Looks, names the paint, and sees the next question a moment later. */
    answer(lookMs = 200) {
      // One call takes the look plus 16 ms for the next paint, so answers with the default look
      // lie 216 ms apart.
      vi.advanceTimersByTime(lookMs);
      const question = round.puzzle(round.state.play.place) as ColorClashPuzzle;
      const name = question.buttonText.find((key) => colorClash.judge(question, key, 0, []) === 'right');
      const points = round.touch(name, performance.now());
      vi.advanceTimersByTime(16);
      round.show(performance.now());
      return points;
    },
  };
}

// The pause costs no game time: the fifth answer comes 16 + 1000 + 1000 + 200 = 2216 ms after the
// fourth and continues the run. The 2516 ms after it end the run, and the next answer is worth 1
// again. The score of 24 is 1 + 2 + 4 + 7 + 10.
test('a run of right answers goes on after a pause, and ends when no answer comes in time', async () => {
  const { round, pass, answer } = await begin('colorClash');
  expect([answer(), answer(), answer(), answer()]).toEqual([1, 2, 4, 7]);
  pass(1000);
  round.pause();
  pass(60_000);
  expect(round.touch('RED', performance.now())).toBe(0);
  expect(round.state.score.streak).toBe(7);
  round.resume();
  pass(1000);
  expect(answer()).toBe(10);
  pass(2500);
  expect(round.state.score).toMatchObject({ score: 24, streak: 0, reducedWithTimer: true });
  expect(answer()).toBe(1);
});

test('a touch that comes before anybody can have read the question answers nothing', async () => {
  const { answer } = await begin('colorClash');
  // The looks add up, because painting the same question again does not restart them: the touches
  // come 120, 196 and 272 ms after it was first shown.
  expect([answer(120), answer(60), answer(60)]).toEqual([0, 0, 1]);
});

test('after a mistake two keys rest for a moment, and are free again without a touch', async () => {
  const { round, pass } = await begin('sameOrNot');
  const { isSame } = round.puzzle(0) as SameOrNotPuzzle;
  pass(200);
  expect(round.touch(!isSame, performance.now())).toBe(-1);
  pass(16);
  round.show(performance.now());
  // With the 16 ms before the paint this makes 815 ms since the mistake, one short of the end of
  // the rest.
  pass(799);
  const next = round.puzzle(1) as SameOrNotPuzzle;
  expect([round.state.play.isLocked, round.touch(next.isSame, performance.now())]).toEqual([true, 0]);
  pass(1);
  // The lock is read before the touch is made, so it is the round's timer that has freed the keys.
  expect([round.state.play.isLocked, round.touch(next.isSame, performance.now())]).toEqual([false, 1]);
});

test.each([
  ['sameOrNot', true, 'answers'],
  ['cricketShot', 'swing', 'answers nothing'],
  ['recallColors', 0, 'answers nothing'],
] as const)('the touch that begins a practice of %s with %s %s', async (game, touch, effect) => {
  // Their difference is rounded down.
  const [shownAtMs, touchedAtMs] = [0.3, 1000.1];
  const { round } = await begin(game, shownAtMs);
  // Paused at the moment it was shown, the puzzle has had no game time; any look that counts is
  // granted by `resumeWithTouch`.
  round.pause(shownAtMs);
  round.resumeWithTouch(touchedAtMs);
  round.touch(touch, touchedAtMs);
  expect(round.state.answer !== undefined).toBe(effect === 'answers');
});

test('a ball that nobody hits makes room for the next, but not while the round is paused', async () => {
  const { round, pass } = await begin('cricketShot');
  pass(200);
  round.pause();
  // No timer is set while the clock is paused, so nothing can move the round on here.
  pass(60_000);
  expect(round.state.play.place).toBe(0);
  round.resume();
  pass(2000);
  expect(round.state.play).toMatchObject({ place: 1, touches: [] });
});

test('a swing that a busy phone hands over when the next ball is on its way hits the one it was made at', async () => {
  const { round, pass } = await begin('cricketShot');
  const ball = round.puzzle(0) as CricketShotState;
  let hitsAfterMs = 0;
  // Finds the first whole millisecond after the ball was shown at which a swing hits it.
  while (cricketShot.judge(ball, 'swing', hitsAfterMs, []) !== 'right') hitsAfterMs += 1;
  const swungAtMs = performance.now() + hitsAfterMs;
  pass(2000);
  round.show(performance.now());
  expect(round.state.play.place).toBe(1);
  // The touch carries its own earlier time, so it is judged against the ball at place 0, although
  // the round already stands at place 1.
  expect(round.touch('swing', swungAtMs)).toBe(1);
});
