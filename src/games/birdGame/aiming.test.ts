/*
 * Plays the same ten courses with a flyer that aims and with flyers that flap in a fixed rhythm,
 * and expects each rhythm to score less in total. A flyer is asked at each step whether to flap,
 * and a yes becomes a touch for the game. The aiming one keeps its planned flaps between calls, so
 * a round needs a flyer of its own and steps in ascending order.
 */
import { expect, test } from 'vitest';
import { playSteps } from '../../testing/playToy.ts';
import { type Hand, STEP_MS } from '../rules/toy.ts';
import { type BirdGameState, birdGame } from './birdGame.ts';

const ROUND_MS = 60_000;
const ROUNDS = 10;

const FLAP: Partial<Hand> = { touches: [{ kind: 'down', x: 0, y: 0, finger: 1 }] };
const stepsIn = (ms: number) => Math.round(ms / STEP_MS);

type Flyer = (state: BirdGameState, step: number) => boolean;

/** So many flaps in a row, then a longer gap. */
const blindFlyer = (flaps: number, everyMs: number, thenMs: number) => (): Flyer => (_, step) => {
  // The cycle runs from one first flap to the next. With 4, 80 and 400 it lasts 3 * 80 + 400 = 640
  // ms, with flaps at 0, 80, 160 and 240.
  const into = step % stepsIn((flaps - 1) * everyMs + thenMs);
  return into % stepsIn(everyMs) === 0 && into < stepsIn(flaps * everyMs);
};

const LOOKS_EVERY_MS = 350;

/** Looks for the next end to touch, and flaps none, one or two times until the next look. */
function aimingFlyer(): Flyer {
  let flapsAt: readonly number[] = [];
  return ({ x, y, speedDown, config, stretches }, step) => {
    // Between two looks only the flaps planned at the last look are carried out.
    if (step % stepsIn(LOOKS_EVERY_MS) > 0) return flapsAt.includes(step);
    const near = stretches
      .flat()
      .filter((column) => !column.isTaken && column.x < x + 130 && column.x + column.width > x - 20);
    // Columns hang from the top, so the greatest height is the lowest end. Without columns it is
    // 0.
    const lowest = (isDark: boolean) =>
      Math.max(0, ...near.filter(({ value }) => (value === 0) === isDark).map(({ height }) => height));
    const [obstacle, prize] = [lowest(true), lowest(false)];
    const goal = prize > obstacle ? prize + 20 : obstacle + 65;
    const missedBy = [0, 1, 2].map((flaps) => {
      // Two flaps share the time between looks, so each gets 0.175 s instead of 0.35 s.
      const seconds = LOOKS_EVERY_MS / 1000 / Math.max(1, flaps);
      const speed = flaps === 0 ? speedDown : -config.flapSpeed;
      // Speed and gravity over that time, with y growing downwards. At difficulty 1 one flap gives
      // -105 + 61.25, a rise of 43.75; two give twice -37.19, a rise of about 74.4.
      const end = y + Math.max(1, flaps) * (speed * seconds + (config.gravity * seconds ** 2) / 2);
      // 16 is half the bird's height. An end that leaves its upper edge inside a dark column costs
      // 200 more, so a poorer aim below the column wins.
      return Math.abs(end - goal) + (end - 16 < obstacle ? 200 : 0);
    });
    const flaps = missedBy.indexOf(Math.min(...missedBy));
    // The second flap comes 175 ms after the look, before the next look replaces the plan.
    flapsAt = [step, step + stepsIn(LOOKS_EVERY_MS / 2)].slice(0, flaps);
    return flapsAt.includes(step);
  };
}

test.each([1, 2, 3, 4])(
  'at difficulty %i the bird wins less by blind flapping than by aiming',
  (difficulty) => {
    const scoreOf = (flaps: Flyer, seed: number) => {
      const act = (state: BirdGameState, step: number) => (flaps(state, step) ? FLAP : undefined);
      return playSteps(birdGame, { seed, difficulty, steps: stepsIn(ROUND_MS) }, act).score;
    };
    // The seeds depend only on the round, so all flyers meet the same courses.
    const fly = (flyer: () => Flyer) =>
      Array.from({ length: ROUNDS }, (_, round) => scoreOf(flyer(), 1_700_000_000_123 + 977 * round)).reduce(
        (sum, score) => sum + score,
      );
    const aiming = fly(aimingFlyer);
    const rhythms: readonly Parameters<typeof blindFlyer>[] = [
      [1, 60, 60],
      [1, 550, 550],
      [4, 80, 400],
      [5, 120, 1300],
      [8, 400, 500],
    ];
    for (const rhythm of rhythms) expect(fly(blindFlyer(...rhythm)), `${rhythm}`).toBeLessThan(aiming);
  },
);
