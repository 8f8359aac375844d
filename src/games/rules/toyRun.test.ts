/*
 * Checks in which step ToyRun counts a touch that comes late, after an answer or across a gap
 * between frames, and what it deals after a reload. The toy played here just counts steps, taps
 * and cards, so each expected state can be reckoned by hand. Times are multiples of STEP_MS: 4.5
 * falls into the fifth step, which begins with `steps` at 4.
 */
import { expect, test } from 'vitest';
import { type FingerTouch, STEP_MS, type Toy } from './toy.ts';
import { ToyRun } from './toyRun.ts';

interface Counted {
  readonly steps: number;
  /** In which step each finger came down. */
  readonly taps: readonly number[];
  readonly card: number;
}

/** Deals 1, 2, 3, … A tap below the middle takes the next card and is right. */
const counter: Toy<number, Counted> = {
  *deal() {
    for (let card = 1; ; card++) yield card;
  },
  start: (next) => ({ steps: 0, taps: [], card: next() }),
  step({ steps, taps, card }, { touches }, next) {
    // 180 is the middle of a field 360 high. `tap` with its default y of 0 is no answer, with 200
    // it is right.
    const isRight = touches.some(({ y }) => y > 180);
    return {
      state: {
        steps: steps + 1,
        taps: [...taps, ...touches.map(() => steps)],
        card: isRight ? next() : card,
      },
      verdicts: isRight ? ['right'] : [],
    };
  },
};

const start = (options = {}) => new ToyRun(counter, { seed: 1, difficulty: 1 }, options);
const tap = (atMs: number, y = 0) => ({
  atMs,
  touch: { kind: 'down', x: 0, y, finger: 1 } satisfies FingerTouch,
});

test('a touch counts in the step in which it happened, also when it is handed over late', () => {
  const run = start();
  run.playTo(10.5 * STEP_MS);
  // Ten steps are done by now. Six are taken back, to `steps` 4, and played again by the next
  // `playTo`.
  run.add(tap(4.5 * STEP_MS));
  run.add(tap(10.2 * STEP_MS));
  run.playTo(12 * STEP_MS);
  expect(run.latest).toEqual({ steps: 12, taps: [4, 10], card: 1 });
});

test('no late touch takes back what was won', () => {
  const run = start();
  run.add(tap(2.5 * STEP_MS, 200));
  expect(run.playTo(6 * STEP_MS)).toEqual([{ verdict: 'right', atMs: 3 * STEP_MS }]);
  // The answer in step 3 emptied the past, so just steps 4 to 6 can be taken back. The touch
  // belongs to step 2 but lands in step 4, which notes it as 3.
  run.add(tap(1.5 * STEP_MS));
  expect(run.playTo(8 * STEP_MS)).toEqual([]);
  expect(run.latest).toEqual({ steps: 8, taps: [2, 3], card: 2 });
});

test.each([
  [200, 12],
  [5000, 0],
])('after a gap of %d ms it has gone on by %d steps, and the touches of the gap count', (gapMs, steps) => {
  const run = start();
  run.playTo(6 * STEP_MS);
  run.add(tap(6 * STEP_MS + gapMs / 2));
  // The 0.01 keeps a rounding error from costing the twelfth step. 5000 ms are over the longest
  // gap: the run is moved on by them, and the touch waits for the next step.
  run.playTo(6 * STEP_MS + gapMs + 0.01);
  expect(run.latest.steps).toBe(6 + steps);
  run.playTo(6 * STEP_MS + gapMs + 2 * STEP_MS);
  expect(run.latest.taps).toHaveLength(1);
});

test('after a reload of the page the next is dealt', () => {
  expect(start({ dealtCount: 2 }).latest.card).toBe(3);
});
