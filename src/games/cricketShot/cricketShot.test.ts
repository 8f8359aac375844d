/*
 * Plays the cricket rules without a screen: swings at chosen points of the ball's way, a swing
 * handed over late, the kinds of ball for a difficulty, and the speed shown. A fixed seed makes
 * each run bowl the same balls.
 */
import { expect, test } from 'vitest';
import { beginPlay, dealPile, playAt, shown, touched } from '../rules/play.ts';
import { type CricketShotState, cricketShot, kmphOf, wayOf } from './cricketShot.ts';

const pile = dealPile(cricketShot, { seed: 1_700_000_000_123, difficulty: 4 });
const ball = pile(0);

/** When a ball has come that far. */
function timeAt(way: number, of: CricketShotState = ball): number {
  // Steps of 0.1 ms end just past the wanted share, so the cases below keep 0.005 away from the
  // bat's bounds of 0.7 and 0.93.
  let atMs = 0;
  while (wayOf(of, atMs) < way) atMs += 0.1;
  return atMs;
}

test.each([
  ['is missed before the bat reaches it', [0.695], ['missed']],
  ['is hit from then on', [0.705], ['right']],
  ['is missed once it has passed', [0.935], ['missed']],
  ['can be hit after a swing that came too early', [0.5, 0.8], ['missed', 'right']],
  ['is hit once', [0.75, 0.76, 0.8], ['right', undefined, undefined]],
])('a ball %s', (_, ways, verdicts) => {
  let play = shown(beginPlay(), 1000);
  const heard = ways.map((way) => {
    const after = touched(cricketShot, pile, play, 'swing', 1000 + timeAt(way));
    // Each swing builds on the play the last one left: a miss leaves the ball open, a hit ends it
    // and later swings get no verdict.
    play = after.play as typeof play;
    return after.verdict;
  });
  expect(heard).toEqual(verdicts);
});

test('a hit that is handed over when the next ball is on its way is a hit', () => {
  const atMs = 1000 + timeAt(0.92);
  const next = shown(playAt(cricketShot, pile, shown(beginPlay(), 1000), atMs + 80), atMs + 80);
  // The touch carries its own time, 80 ms before the one play has moved on to.
  expect(touched(cricketShot, pile, next, 'swing', atMs).verdict).toBe('right');
});

test.each([
  [1, ['full', 'length'], ['medium', 'slow', 'superSlow']],
  [
    4,
    ['bouncer', 'full', 'length', 'yorker'],
    ['express', 'fast', 'medium', 'slow', 'superSlow', 'veryFast'],
  ],
])('difficulty %i bowls only what it may', (difficulty, lengths, speeds) => {
  const bowled = dealPile(cricketShot, { seed: 5, difficulty });
  const balls = Array.from({ length: 200 }, (_, place) => bowled(place));
  expect([...new Set(balls.map(({ ballLength }) => ballLength))].sort()).toEqual(lengths);
  expect([...new Set(balls.map(({ ballSpeed }) => ballSpeed))].sort()).toEqual(speeds);
});

test('speeds are read off the time from end to end', () => {
  // 72000 / 900 is 80 exactly, while 72000 / 436 is about 165.1 and is rounded up.
  expect([900, 436].map(kmphOf)).toEqual([80, 166]);
});
