/*
 * Checks turns, late touches and unpainted puzzles with a tiny game whose puzzle is its own place.
 * A helper moves the play from turn to turn, hands over each touch with the time it was made, and
 * returns the final place followed by the verdicts.
 */
import { expect, test } from 'vitest';
import type { Game } from './game.ts';
import { beginPlay, dealPile, nextTurnOf, type Play, playAt, shown, touched } from './play.ts';

/** Find both numbers of a pair within 4 s of the last touch. */
const pairs: Game<number, number> = {
  *deal() {
    for (let place = 0; ; place++) yield place;
  },
  // Puzzle 0 takes 0 and 10, puzzle 1 takes 1 and 11, so a verdict tells which puzzle judged the
  // touch.
  judge: (place, touch, _, before) => {
    if (touch !== place && touch !== place + 10) return 'wrong';
    return before.length === 1 ? 'right' : undefined;
  },
  lastsMs: (_, touches) => (touches.at(-1)?.atMs ?? 0) + 4000,
  restsMs: 500,
};

const pile = dealPile(pairs, { seed: 1, difficulty: 1 });

/** Paints each puzzle as soon as it is there, and touches as told: when, what, and how late it is handed over. */
function play(touches: readonly (readonly [atMs: number, touch: number, lateMs?: number])[], endMs: number) {
  let state: Play<number> = shown(beginPlay(), 0);
  const verdicts: unknown[] = [];
  const goOn = (until: number) => {
    // Stops at each turn on the way, since a puzzle's time only runs once it is painted. One jump
    // to the end would leave the next puzzle unpainted.
    for (
      let end = nextTurnOf(pairs, pile, state);
      end !== undefined && end <= until;
      end = nextTurnOf(pairs, pile, state)
    )
      state = shown(playAt(pairs, pile, state, end), end);
  };
  for (const [atMs, touch, lateMs = 0] of touches) {
    // The play moves on to the handover, but the touch keeps its own time. A touch made at 4900
    // and handed over at 5100 finds puzzle 1 painted at 5000, yet still answers puzzle 0, which
    // then rests until 5400.
    goOn(atMs + lateMs);
    const after = touched(pairs, pile, state, touch, atMs);
    state = after.play;
    verdicts.push(after.verdict);
  }
  goOn(endMs);
  return [state.place, ...verdicts];
}

test.each([
  ['gives way after its time', [], 4000, [1]],
  ['stands longer after a touch', [[3900, 0]], 7899, [0, undefined]],
  ['gives way after a touch in its turn', [[3900, 0]], 7900, [1, undefined]],
  [
    'takes as many touches as it needs, and none while it rests',
    [
      [1000, 0],
      [1500, 10],
      [1999, 1],
    ],
    1999,
    [0, undefined, 'right', undefined],
  ],
  [
    'counts a touch from when the finger came down',
    [
      [1000, 0],
      [4900, 10, 200],
    ],
    5300,
    [0, undefined, 'right'],
  ],
  ['is not answered by a touch on the one before', [[3999, 1, 80]], 4400, [0, 'wrong']],
  ['leaves a touch alone that is older than the one before', [[3999, 0, 4100]], 8100, [2, undefined]],
] as const)('a puzzle %s', (_, touches, endMs, outcome) => expect(play(touches, endMs)).toEqual(outcome));

test('a puzzle that is not painted yet takes no touch', () => {
  const { play: after, verdict } = touched(pairs, pile, beginPlay(3), 3, 100);
  expect([after, verdict]).toEqual([beginPlay(3), undefined]);
  // Painted at 120, touched at 110: the touch is older than the puzzle, and there is no previous
  // one to judge it.
  expect(touched(pairs, pile, shown(after, 120), 4, 110).verdict).toBeUndefined();
});
