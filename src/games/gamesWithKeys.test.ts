/*
 * Checks that games with a list of keys are fair: each puzzle has exactly one right key, and
 * tapping without reading scores less than reading. It replays rounds through the pure rules for
 * play and score, with computed times instead of a clock. The games are loaded at the top level
 * because `test.each` needs them before it can register the tests.
 */
import { expect, test } from 'vitest';
import { catalogue, type TwistGame, twistGames } from './catalogue.ts';
import { gameCode } from './gameCode.ts';
import { isToy } from './PlayableToy.ts';
import type { Game } from './rules/game.ts';
import { beginPlay, dealPile, shown, touched } from './rules/play.ts';
import { answered, NO_SCORE } from './rules/score.ts';

type GameWithKeys = Game<unknown, unknown> & Required<Pick<Game<unknown, unknown>, 'keysOf'>>;

const codes = await Promise.all(twistGames.map(async (name) => [name, await gameCode[name]()] as const));
/**
 * An empty array drops toys and games without `keysOf`, and the check narrows the type for the
 * rest.
 */
const games = codes.flatMap(([name, code]): [TwistGame, GameWithKeys][] =>
  !isToy(code) && code.rules.keysOf ? [[name, code.rules as GameWithKeys]] : [],
);

const DIFFICULTIES = [1, 2, 3, 4];
const SEED = 1_700_000_000_123;

test.each(games)('of all that can be touched in %s, one is right', (_, game) => {
  for (const difficulty of DIFFICULTIES) {
    const pile = dealPile(game, { seed: SEED, difficulty });
    for (let place = 0; place < 1000; place++) {
      const verdicts = game.keysOf(pile(place)).map((key) => game.judge(pile(place), key, 0, []));
      expect(verdicts.filter((verdict) => verdict === 'right')).toHaveLength(1);
    }
  }
});

const ROUND_MS = 60_000;
const FRAME_MS = 16;
const ROUNDS = 10;

test.each(games)('in %s, tapping blindly brings less than reading', (name, game) => {
  const scoreOf = (
    scope: { readonly seed: number; readonly difficulty: number },
    everyMs: number,
    choose: (puzzle: unknown, tap: number) => unknown,
  ) => {
    const pile = dealPile(game, scope);
    let play = shown<unknown>(beginPlay(), 0);
    let score = NO_SCORE;
    for (let tap = 1; tap * everyMs < ROUND_MS; tap++) {
      const atMs = tap * everyMs;
      const after = touched(game, pile, play, choose(pile(play.place), tap), atMs);
      // The play is marked as shown one frame after each tap, so the look at a new puzzle starts
      // 16 ms after the tap that brought it.
      play = shown(after.play, atMs + FRAME_MS);
      if (after.verdict)
        score = answered(score, after.verdict === 'right', atMs, catalogue[name].answerTimeMs);
    }
    return score.score;
  };
  for (const difficulty of DIFFICULTIES) {
    // Sums ten rounds, so that one lucky pile decides little. The seeds are the same for each way
    // of tapping, which makes the totals comparable.
    const tapEvery = (everyMs: number, choose: (puzzle: unknown, tap: number) => unknown) =>
      Array.from({ length: ROUNDS }, (_, round) =>
        scoreOf({ seed: SEED + 977 * round, difficulty }, everyMs, choose),
      ).reduce((sum, score) => sum + score);
    // A tap each 1800 ms makes 33 taps in a round, and taps 10, 20 and 30 aim at a wrong key.
    const reading = tapEvery(1800, (puzzle, tap) => {
      const verdict = tap % 10 === 0 ? 'wrong' : 'right';
      return game.keysOf(puzzle).find((key) => game.judge(puzzle, key, 0, []) === verdict);
    });
    // The pace matters because touches that come too early or while keys rest bring no verdict.
    for (const everyMs of [90, 220, 300, 450, 820, 1100]) {
      expect(tapEvery(everyMs, (puzzle) => game.keysOf(puzzle)[0])).toBeLessThan(reading);
      // With three keys, taps 1, 2 and 3 choose the keys at 1, 2 and 0.
      const inTurn = (puzzle: unknown, tap: number) => game.keysOf(puzzle)[tap % game.keysOf(puzzle).length];
      expect(tapEvery(everyMs, inTurn)).toBeLessThan(reading);
    }
  }
});
