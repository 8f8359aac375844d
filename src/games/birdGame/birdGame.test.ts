/*
 * Pins down the course noise, the height of one flap, and which columns count when the bird
 * touches them. The collision tests take a real starting state, put a few chosen columns in its
 * way and step the rules by hand, gathering verdicts as they come.
 */
import { expect, test } from 'vitest';
import { playSteps } from '../../testing/playToy.ts';
import type { Hand } from '../rules/toy.ts';
import { type BirdGameState, birdGame, type HangingColumn } from './birdGame.ts';
import { noise } from './columns.ts';

const FLAP: Partial<Hand> = { touches: [{ kind: 'down', x: 0, y: 0, finger: 1 }] };
/**
 * The default height of 340 reaches below the floor at 330, so the bird cannot pass under such a
 * column, and a coloured one cannot count.
 */
const column = (x: number, value: 0 | 1, height = 340): HangingColumn => ({ x, width: 20, height, value });

// At 7.75 the two gradients give 0.75 and 0.25, and the faded share 0.896484375 leads to
// 0.3017578125. Quarters are exact in binary, hence toBe.
test.each([
  [7.75, 0.3017578125],
  [1.25, -0.3017578125],
])('the noise of seed 1234 at %d', (x, value) => expect(noise(1234, x)).toBe(value));

test.each([
  [1, 47.5],
  [4, 35.4],
])('at difficulty %i one flap lifts the bird by %d', (difficulty, lift) => {
  const { states } = playSteps<BirdGameState>(birdGame, { difficulty, steps: 30 }, (_, step) =>
    step === 0 ? FLAP : undefined,
  );
  // y grows downwards, so the smallest is the highest point.
  const highest = Math.min(...states.map(({ y }) => y));
  expect(states[0]!.y - highest).toBeCloseTo(lift, 1);
});

/** Flies on among these columns alone. */
function fly(columns: readonly HangingColumn[], steps: number) {
  const { states } = playSteps<BirdGameState>(birdGame, { steps: 0 }, () => undefined);
  let state: BirdGameState = { ...states[0]!, x: 0, stretches: [columns] };
  const verdicts: string[] = [];
  // The rules ask for more columns once the last is less than 500 ahead. These begin at 10,300,
  // out of the bird's reach in these tests.
  let far = 10_000;
  const next = () => {
    far += 300;
    return column(far, 0);
  };
  for (let step = 0; step < steps; step++) {
    const after = birdGame.step(state, { touches: [], turn: { right: 0, down: 0 } }, next);
    verdicts.push(...(after.verdicts ?? []));
    state = after.state;
  }
  return { state, verdicts };
}

test('five dark columns in a row cost one point, and until it recovers the bird touches nothing', () => {
  const row = [100, 120, 140, 160, 180].map((x) => column(x, 0));
  const { verdicts, state } = fly([...row, column(300, 1)], 100);
  expect(verdicts).toEqual(['wrong']);
  expect(state.lastCollisionType).toBe('bad');
});

// The bird falls to y = 314 at the floor. There an end at 310 lies within its height, while one at
// 350 lies below it.
test('a coloured column counts once, and only where it ends', () => {
  expect(fly([column(100, 1, 310), column(250, 1, 350), column(400, 1, 310)], 120).verdicts).toEqual([
    'right',
    'right',
  ]);
});
