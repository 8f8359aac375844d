/*
 * Checks how turning the phone moves the ball, when the ball falls in, and that aiming pays more
 * than shaking. Single steps are tried on the hand-made state `FAR`, whole rounds with players
 * that compute a turn from each state.
 */
import { describe, expect, test } from 'vitest';
import { playSteps } from '../../testing/playToy.ts';
import { type Hand, STEPS_PER_SECOND } from '../rules/toy.ts';
import { type CircleShotState, circleShot, middleOf } from './circleShot.ts';

const turned = (right: number, down = 0): Hand => ({ touches: [], turn: { right, down } });
/**
 * Ball and circle lie at opposite edges, so that the ball can roll sideways without falling in.
 */
const FAR: CircleShotState = {
  ballSize: 0.1,
  targetSize: 0.2,
  ballPosition: { x: 0.2, y: 1 },
  targetPosition: { x: 0.5, y: 0 },
  roll: { x: 0, y: 0 },
  ways: [],
  step: 0,
  effects: [],
};
const next = () => ({ x: 1, y: 1 });

// A radian moves the ball by 1.25, so 0.4 takes it from 0.2 to 0.7. Turning too far is not
// remembered: the ball stops at 1, and turning back by 0.2 brings it to 0.75 at once.
test.each([
  ['at once', [turned(0.4)], { x: 0.7, y: 1 }],
  ['little by little', Array.from({ length: 40 }, () => turned(0.01)), { x: 0.7, y: 1 }],
  ['too far', [turned(3), turned(-0.2, 1)], { x: 0.75, y: 1 }],
])('the phone is turned %s', (_, hands, expected) => {
  const { ballPosition } = hands.reduce((state, hand) => circleShot.step(state, hand, next).state, FAR);
  expect(ballPosition.x).toBeCloseTo(expected.x);
  expect(ballPosition.y).toBeCloseTo(expected.y);
});

describe('the ball falls in', () => {
  // The way is measured between middles and may be at most 0.6 over the last steps. A turn of 0.5
  // rolls 0.5625 and passes, 0.6 rolls 0.675 and is too fast. In the second row the ball passes
  // 0.13 from the circle's middle, beyond the reach of 0.1.
  test.each([
    ['in passing', { x: 0.2, y: 0.05 }, turned(0.5), ['right']],
    ['not beside the circle', { x: 0.2, y: 0.2 }, turned(0.5), undefined],
    ['not when it rolls too fast', { x: 0.2, y: 0.05 }, turned(0.6), undefined],
  ])('%s', (_, ballPosition, hand, verdicts) => {
    expect(circleShot.step({ ...FAR, ballPosition }, hand, next).verdicts).toEqual(verdicts);
  });

  test('and goes on from there, with the next circle apart from the last', () => {
    const { states } = playSteps(circleShot, { difficulty: 1, steps: 2000 }, steer);
    // Each circle is a new object, so comparing by identity finds the steps in which the ball fell
    // in.
    const sunk = states.flatMap((state, step) =>
      step > 0 && state.targetPosition !== states[step - 1]!.targetPosition
        ? [[states[step - 1]!, state]]
        : [],
    );
    expect(sunk.length).toBeGreaterThan(50);
    for (const [before, after] of sunk) {
      const [last, circle] = [before!, after!].map((state) =>
        middleOf(state.targetPosition, state.targetSize),
      );
      const ball = middleOf(after!.ballPosition, after!.ballSize);
      expect(Math.hypot(ball.x - last!.x, ball.y - last!.y)).toBeLessThan(0.1);
      expect(Math.hypot(circle!.x - last!.x, circle!.y - last!.y)).toBeGreaterThanOrEqual(0.2);
    }
  });
});

/** Turns the phone towards the circle, as fast as a hand does. */
function steer({ ballPosition, targetPosition }: CircleShotState): Hand {
  const towards = (way: number) => Math.min(0.04, Math.max(-0.04, way / 1.25));
  return turned(towards(targetPosition.x - ballPosition.x), towards(targetPosition.y - ballPosition.y));
}

type Turner = (state: CircleShotState, step: number) => Hand;

const LOOKS_EVERY_STEPS = 0.35 * STEPS_PER_SECOND;

/** Turns the phone by as much as the circle is away, and looks again a moment later. */
const aim: Turner = ({ ballPosition, targetPosition }, step) =>
  step % LOOKS_EVERY_STEPS === 0
    ? turned((targetPosition.x - ballPosition.x) / 1.25, (targetPosition.y - ballPosition.y) / 1.25)
    : turned(0);

/** Swings the phone to both sides and, a little slower, up and down. */
const shake =
  (timesPerSecond: number, radians: number): Turner =>
  (_, step) => {
    const angleAt = (time: number, pace: number) =>
      radians * Math.sin((2 * Math.PI * timesPerSecond * pace * time) / STEPS_PER_SECOND);
    // A hand tells how far the phone turned in this step, not its angle, hence the difference of
    // two angles.
    const turnOf = (pace: number) => angleAt(step + 1, pace) - angleAt(step, pace);
    return turned(turnOf(1), turnOf(0.93));
  };

const ROUND_STEPS = 60 * STEPS_PER_SECOND;
const ROUNDS = [1, 2, 3, 4, 5];

test.each([1, 2, 3, 4])('at difficulty %i the ball wins less by shaking than by aiming', (difficulty) => {
  const play = (turner: Turner) =>
    ROUNDS.map(
      (seed) => playSteps(circleShot, { seed, difficulty, steps: ROUND_STEPS }, turner).score,
    ).reduce((sum, score) => sum + score);
  // Both ways of playing use the same five seeds, and the scores are summed so that one lucky
  // round does not decide.
  const aiming = play(aim);
  for (const [timesPerSecond, radians] of [
    [2, 0.5],
    [5, 0.5],
    [8, 0.4],
  ] as const)
    expect(play(shake(timesPerSecond, radians)), `${timesPerSecond} times a second`).toBeLessThan(aiming);
});
