/*
 * Plays each toy for twelve seconds of game time with one fixed list of inputs, first with the
 * default frames and then as each entry of PHONES says. The results must be equal, so a toy whose
 * outcome hangs on the frame rate fails here. A new toy needs an entry in `toys` to be covered.
 */
import { expect, test } from 'vitest';
import { drag, playToy } from '../testing/playToy.ts';
import { birdGame } from './birdGame/birdGame.ts';
import { blitzVeroRodur } from './blitzVeroRodur/blitzVeroRodur.ts';
import { catchTheGifts } from './catchTheGifts/catchTheGifts.ts';
import { readCatchTheGiftsConfig } from './catchTheGifts/catchTheGiftsConfig.ts';
import { circleShot } from './circleShot/circleShot.ts';
import { quickCarrom } from './quickCarrom/quickCarrom.ts';
import type { Toy } from './rules/toy.ts';
import type { HandInput } from './rules/toyRun.ts';
import { threeCardMonte } from './threeCardMonte/threeCardMonte.ts';

const LASTS_MS = 12_000;
/**
 * The hang stays below the 250 ms up to which ToyRun makes up for lost time. After a longer one
 * the game time would shift against the inputs, and the results could differ.
 */
const PHONES = {
  '90 frames a second': { framesPerSecond: 90 },
  '120 frames a second': { framesPerSecond: 120 },
  'a fifth of a second without any': { hangsAtMs: LASTS_MS / 2 },
};

function* boards(): Generator<string, never> {
  for (;;) yield 'Rrr/rrr/rrr w - - 0 1';
}

/**
 * Calls `inputsAt` at 3 ms and then once per `ms`, as long as the game lasts: 2500 gives four
 * calls, at 3, 2503, 5003 and 7503.
 */
const every = (ms: number, inputsAt: (atMs: number, count: number) => readonly HandInput[]) =>
  Array.from({ length: Math.floor(LASTS_MS / ms) }, (_, count) => inputsAt(count * ms + 3, count)).flat();
const tap = (x: number, y: number) => (atMs: number) => drag([x, y], [x, y], { atMs, lastsMs: 40 });

/**
 * Each toy is made by a function, so that no play gets one that another has used. The lists of
 * inputs are built once and shared. That is why sines are allowed here, though not in a toy.
 */
const toys: Readonly<Record<string, readonly [() => Toy<unknown, unknown>, readonly HandInput[]]>> = {
  circleShot: [
    () => circleShot,
    every(16, (atMs, count) => [
      { atMs, turn: { right: 0.05 * Math.sin(count / 9), down: 0.04 * Math.cos(count / 13) } },
    ]),
  ],
  quickCarrom: [
    () => quickCarrom,
    every(2500, (atMs, shot) => drag([150, 240], [170 + shot * 9, 300 + shot * 5], { atMs })),
  ],
  threeCardMonte: [() => threeCardMonte, every(700, tap(20, 250))],
  blitzVeroRodur: [
    () => blitzVeroRodur(boards),
    every(300, (atMs, count) => tap(50 + 100 * (count % 3), 50 + 100 * (count % 2))(atMs)),
  ],
  birdGame: [() => birdGame, every(230, tap(0, 200))],
  catchTheGifts: [
    () => catchTheGifts(readCatchTheGiftsConfig('')),
    every(900, (atMs, count) => drag([0, 300], [count % 2 ? 60 : -60, 300], { atMs, lastsMs: 700 })),
  ],
};

test.each(Object.entries(toys))('%s ends alike on every phone', (_, [toy, hand]) => {
  const play = { difficulty: 2, hand, lastsMs: LASTS_MS };
  const expected = playToy(toy(), play);
  // Without an answer in the first play, equal results would prove little.
  expect(expected.verdicts).not.toEqual([]);
  for (const [phone, frames] of Object.entries(PHONES))
    expect(playToy(toy(), { ...play, ...frames }), phone).toEqual(expected);
});
