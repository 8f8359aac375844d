/*
 * Plays the gift game through the shared helpers and checks when things come, what the basket
 * catches, how fingers are told apart and how a bad configuration is replaced. The built-in levels
 * serve both as the game's configuration and as the expected fallback.
 */
import { expect, test, vi } from 'vitest';
import { drag, playSteps, playToy } from '../../testing/playToy.ts';
import { type CatchTheGiftsState, catchTheGifts } from './catchTheGifts.ts';
import { readCatchTheGiftsConfig } from './catchTheGiftsConfig.ts';

const standard = readCatchTheGiftsConfig('');
const toy = catchTheGifts(standard);

// At 60 steps a second, 0.7 s is 42 steps and 0.8 s is 48.
test('at difficulty 1 gifts come every 0.7 s and bombs every 0.8 s, all on one line', () => {
  const { states } = playSteps<CatchTheGiftsState>(toy, { steps: 300 }, () => undefined);
  const falls = [...new Set(states.flatMap((state) => state.falls))];
  const beginnings = (kind: string) =>
    falls.filter(({ thing }) => thing.kind === kind).map(({ beganAt }) => beganAt);
  expect(beginnings('gift')).toEqual([42, 84, 126, 168, 210, 252, 294]);
  expect(beginnings('bomb')).toEqual([48, 96, 144, 192, 240, 288]);
  expect(falls.every(({ thing }) => Math.abs(thing.offset) === 0)).toBe(true);
});

// The basket moves 1.5 times as far as the finger and catches up to 36 from its middle. So 22
// moves it by 33 and the bomb still hits, while 26 moves it by 39 and the bomb misses.
test.each([
  ['stays for the bomb', 0, ['right', 'wrong']],
  ['goes a little aside', 22, ['right', 'wrong']],
  ['steps out of its way', 26, ['right']],
  ['steps out to the left', -26, ['right']],
])('who catches a gift and %s', (_, way, verdicts) => {
  const hand = drag([-200, 300], [-200 + way, 300], { atMs: 1620 });
  expect(playToy(toy, { hand, lastsMs: 2000 }).verdicts).toEqual(verdicts);
});

test('a second finger that comes and goes leaves the basket to the first', () => {
  const [down, ...moves] = drag([0, 300], [60, 300], { atMs: 100, lastsMs: 400 });
  const second = [
    { atMs: 150, touch: { kind: 'down', x: 90, y: 90, finger: 2 } },
    { atMs: 180, touch: { kind: 'up', x: 90, y: 90, finger: 2 } },
  ] as const;
  // The first finger's next move after the other one has left only takes hold again without moving
  // the basket, so the test asks for some movement, not for an exact place.
  const basketAfter = (hand: Parameters<typeof playToy>[1]['hand']) =>
    playToy(toy, { hand, lastsMs: 600 }).state.basketX;
  expect(basketAfter([down!, ...second, ...moves])).toBeGreaterThan(basketAfter([]));
});

test.each([
  ['', 0],
  ['{', 1],
  ['{"lvls": []}', 1],
  [JSON.stringify({ lvls: [{ ...standard.lvls[0], giftPeriodSeconds: 0 }] }), 1],
])('the configuration "%s" gives the standard levels', (text, lines) => {
  const log = vi.spyOn(console, 'error').mockReturnValue();
  expect(readCatchTheGiftsConfig(text)).toEqual(standard);
  expect(log).toHaveBeenCalledTimes(lines);
  log.mockRestore();
});
