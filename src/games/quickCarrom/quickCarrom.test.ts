/*
 * Tests the carrom rules from the inside out. First come the pure functions for collisions,
 * colours and the pocket, then whole shots stepped from given speeds, then drags played through
 * the toy as a finger makes them. The later tests share one resting table and replace only what
 * their case needs.
 */
import { expect, test } from 'vitest';
import { drag, playToy } from '../../testing/playToy.ts';
import type { Hand } from '../rules/toy.ts';
import {
  COIN_RADIUS,
  collide,
  colourOf,
  isPocketed,
  POCKET,
  type QuickCarromState,
  quickCarrom,
  STRIKER_RADIUS,
} from './quickCarrom.ts';

/**
 * The middles of two touching discs are 15 + 22 = 37 apart.
 */
const REACH = COIN_RADIUS + STRIKER_RADIUS;
/**
 * Equal steps of this size across and up also put the middles 37 apart, but at 45 degrees.
 */
const HALF = REACH / Math.SQRT2;
const at = (x: number, y: number, vx = 0, vy = 0) => ({ x, y, vx, vy });

// At 45 degrees, 300 * 0.707 = 212 of the speed points at the coin, which gets 150 each way. The
// striker loses twice that: its upward 300 is used up and it leaves sideways with 300.
test.each([
  ['full', at(150, 200, 0, -300), at(150, 200 - REACH), { vx: 0, vy: -300 }, { vx: 0, vy: 300 }],
  [
    'at 45 degrees',
    at(150, 200, 0, -300),
    at(150 - HALF, 200 - HALF),
    { vx: -150, vy: -150 },
    { vx: 300, vy: 0 },
  ],
])('a coin that is struck %s', (_, striker, coin, coinAfter, strikerAfter) => {
  const after = collide(striker, coin);
  expect([after.coin.vx, after.coin.vy].map(Math.round)).toEqual([coinAfter.vx, coinAfter.vy]);
  // Rounding can leave -0, which toEqual tells apart from 0; adding 0 makes it 0.
  expect([after.striker.vx, after.striker.vy].map((v) => Math.round(v) + 0)).toEqual([
    strikerAfter.vx,
    strikerAfter.vy,
  ]);
});

// 30 lies half way from white at 20 to yellow at 40, so blue is 127.5, rounded to 128. Pulls below
// the first stop or beyond the last keep that stop's colour.
test.each([
  [0, 'rgb(255 255 255)'],
  [19, 'rgb(255 255 255)'],
  [30, 'rgb(255 255 128)'],
  [40, 'rgb(255 255 0)'],
  [60, 'rgb(255 165 0)'],
  [90, 'rgb(255 0 0)'],
  [91, 'rgb(255 0 0)'],
])('a pull of %d is shown in %s', (pull, colour) => expect(colourOf(pull)).toBe(colour));

test('a square that lies over the pocket by 45 percent is in', () => {
  const edge = POCKET.x + POCKET.radius;
  // The square is 20 wide and wholly within the pocket's height, so shifting it by 20 * share
  // makes exactly that share of its area overlap.
  const over = (share: number) => isPocketed({ x: edge + 10 - 20 * share, y: POCKET.y }, 10);
  expect([0.44, 0.4501, 1].map(over)).toEqual([false, true, true]);
});

const TABLE: QuickCarromState = {
  coin: at(150, 100),
  place: { x: 150, y: 100 },
  striker: at(150, 240),
  phase: 'aiming',
  step: 0,
  shouts: [],
  sunk: [],
};

/**
 * Steps a shot without a finger until the striker is back and the player can aim. It starts in
 * 'moving' with no outcome, so the first step works that out. A pocketed coin is followed by one
 * at 80, 120.
 */
function shoot(table: Partial<QuickCarromState>): { table: QuickCarromState; verdicts: readonly string[] } {
  const verdicts: string[] = [];
  let state: QuickCarromState = { ...TABLE, phase: 'moving', ...table };
  const idle: Hand = { touches: [], turn: { right: 0, down: 0 } };
  do {
    const after = quickCarrom.step(state, idle, () => ({ x: 80, y: 120 }));
    verdicts.push(...(after.verdicts ?? []));
    state = after.state;
  } while (state.phase !== 'aiming');
  return { table: state, verdicts };
}

// A coin goes back if it would stop below y = 240 - 22 - 15 = 203, where it would block the
// sliding striker.
test.each([
  [
    'the coin into the pocket: a new one',
    { coin: at(POCKET.x, 120), striker: at(POCKET.x, 200, 0, -400) },
    ['right'],
    { x: 80, y: 120 },
  ],
  ['the striker into the pocket', { striker: at(POCKET.x, 200, 0, -400) }, ['wrong'], { x: 150, y: 100 }],
  ['beside the coin', { striker: at(250, 200, 0, -100) }, [], { x: 150, y: 100 }],
  [
    'the coin below the base line: it goes back',
    { coin: at(150, 150, 0, 200), striker: at(250, 240) },
    [],
    {
      x: 150,
      y: 100,
    },
  ],
])('a shot that sends %s', (_, table, verdicts, coin) => {
  const after = shoot(table);
  expect(after.verdicts).toEqual(verdicts);
  expect(after.table.coin).toMatchObject(coin);
  expect(after.table.striker).toMatchObject({ x: 150, y: 240 });
});

test('a coin that missed rolls on while the player aims anew, and stays where it lies', () => {
  // The striker rests from the start, so the shot ends after its least duration, while the coin is
  // still rolling.
  const { table } = shoot({ coin: at(200, 100, 60, 0), striker: at(150, 240) });
  expect(table.coin.vx).toBeGreaterThan(0);
  const { coin } = playToy({ ...quickCarrom, start: () => table }, { hand: [], lastsMs: 3000 }).state;
  // A precision of -1 allows a difference of less than 5.
  expect(coin).toMatchObject({ x: expect.closeTo(230, -1), vx: 0 });
});

// Friction would need about 158 steps to bring 720 below 6. As nothing can be struck or fall any
// more, the shot ends after 30 steps and the striker glides home.
test('after a shot with full power that hits nothing, the player soon aims anew', () => {
  const start = () => ({ ...TABLE, coin: at(250, 100) });
  const hand = drag([150, 240], [150, 330], { atMs: 0, lastsMs: 100 });
  const phaseAfter = (lastsMs: number) => playToy({ ...quickCarrom, start }, { hand, lastsMs }).state.phase;
  expect([300, 1200].map(phaseAfter)).toEqual(['moving', 'aiming']);
});

// The slide would lead to 150 + 140 = 290 and is held at 236. The pull of 6 is past the 5 that
// decide its kind, but short of the 8 that shoot.
test.each([
  [
    'slides the striker, up to the end of its line',
    drag([150, 240], [290, 250], { atMs: 0 }),
    at(236, 240),
    'aiming',
  ],
  ['pulls it, and is taken back', drag([150, 240], [150, 246], { atMs: 0 }), at(150, 240), 'aiming'],
])('a drag that %s', (_, hand, striker, phase) => {
  expect(playToy(quickCarrom, { hand, lastsMs: 200 }).state).toMatchObject({ striker, phase });
});

test('a pull that the phone takes away shoots nothing', () => {
  const [down, ...moves] = drag([150, 240], [150, 320], { atMs: 0 });
  // The last event of the drag becomes 'lost'. That drops the drag without letting go, though 80
  // units would be enough to shoot.
  const lost = { atMs: 100, touch: { ...moves.at(-1)!.touch!, kind: 'lost' } } as const;
  const { phase, drag: left } = playToy(quickCarrom, {
    hand: [down!, ...moves.slice(0, -1), lost],
    lastsMs: 200,
  }).state;
  expect([phase, left]).toEqual(['aiming', undefined]);
});

// Until the striker is home, a move only shifts the drag's beginning along. The slide then starts
// from the striker's home, so 20 units end at 170 and not at 80 + 20 = 100.
test('a finger that is down before the striker is home slides it from there', () => {
  const start = () => ({ ...TABLE, striker: at(80, 240), phase: 'returning' as const });
  const hand = drag([150, 240], [170, 240], { atMs: 0, lastsMs: 1000 });
  expect(playToy({ ...quickCarrom, start }, { hand, lastsMs: 1000 }).state.striker.x).toBe(170);
});

test('a pull shoots the other way, 90 units at most', () => {
  // A pull gives 8 units a second for each unit: 50 gives 400, and 200 is cut to 90, which gives
  // 720. The speed is negative because the finger pulls down. The factor 0.97 is the friction of a
  // single step, so `lastsMs` has to end right after the first one.
  const speedAfter = (pull: number) => {
    const hand = drag([150, 240], [150, 240 + pull], { atMs: 0 });
    return playToy(quickCarrom, { hand, lastsMs: 117 }).state.striker.vy;
  };
  expect(speedAfter(50)).toBeCloseTo(-400 * 0.97);
  expect(speedAfter(200)).toBeCloseTo(-720 * 0.97);
});
