import { EASE_IN, EASE_OUT, type Timeline, valueAt } from '../../ui/motion/timeline.ts';
import { type StateOf, state } from '../../value/states.ts';
import type { Dice } from '../rules/dice.ts';
import type { Game } from '../rules/game.ts';

/** `from` and `to`: where the ball may bounce, as a share of its way from the bowler to the bat. */
const lengths = {
  bouncer: { easiest: 2, from: 0.5, to: 0.6 },
  length: { easiest: 1, from: 0.6, to: 0.7 },
  full: { easiest: 1, from: 0.7, to: 0.8 },
  yorker: { easiest: 3, from: 0.8, to: 0.9 },
};

const speeds = {
  superSlow: { easiest: 1, travelMs: 900 },
  slow: { easiest: 1, travelMs: 655 },
  medium: { easiest: 1, travelMs: 554 },
  fast: { easiest: 2, travelMs: 496 },
  veryFast: { easiest: 3, travelMs: 464 },
  express: { easiest: 4, travelMs: 436 },
};

type CricketBallLength = keyof typeof lengths;
type CricketBallSpeed = keyof typeof speeds;

/** One ball. Its durations are milliseconds. */
export type CricketShotState = StateOf<typeof CricketShotState>;
export const CricketShotState = state('CricketShotState', {
  ballLength: 'length' as CricketBallLength,
  ballSpeed: 'superSlow' as CricketBallSpeed,
  ballSpeedKmph: 0,
  /** Where it bounces, as a share of its way. */
  hitPoint: 0,
  ballGroundHitDuration: 0,
  groundToBatDuration: 0,
});

const PITCH_M = 20;

export const kmphOf = (travelMs: number): number => Math.ceil((PITCH_M * 3600) / Math.trunc(travelMs));

const pickFor = <Name extends string>(
  dice: Dice,
  difficulty: number,
  table: Readonly<Record<Name, { readonly easiest: number }>>,
): Name => dice.pick((Object.keys(table) as Name[]).filter((name) => table[name].easiest <= difficulty));

function bowl(dice: Dice, difficulty: number): CricketShotState {
  const ballLength = pickFor(dice, difficulty, lengths);
  const ballSpeed = pickFor(dice, difficulty, speeds);
  const { from, to } = lengths[ballLength];
  const hitPoint = from + dice.share() * (to - from);
  const travelMs = speeds[ballSpeed].travelMs * (0.95 + dice.share() * 0.1);
  return CricketShotState({
    ballLength,
    ballSpeed,
    ballSpeedKmph: kmphOf(travelMs),
    hitPoint,
    ballGroundHitDuration: travelMs * hitPoint,
    groundToBatDuration: travelMs * (1 - hitPoint),
  });
}

/** The bowler runs up while the kind of ball is read. */
const BOWLED_AFTER_MS = 350;

const arrivesAfterMs = ({ ballGroundHitDuration, groundToBatDuration }: CricketShotState) =>
  BOWLED_AFTER_MS + ballGroundHitDuration + groundToBatDuration;

/** Offsets are places in the field: -1 is its left and upper edge, 1 its right and lower one. */
export function ballTimeline(ball: CricketShotState) {
  const bounce = [2 * ball.hitPoint - 1, 1] as const;
  const bouncesAt = BOWLED_AFTER_MS + ball.ballGroundHitDuration;
  const end = arrivesAfterMs(ball);
  return {
    ballHintOpacity: [
      { from: 0, to: 1, start: 0, end: 50 },
      { from: 1, to: 0, start: 100, end: 350 },
    ],
    ballOpacity: { from: 0, to: 1, start: 0, end: 50 },
    ballOffset: [
      { from: [-1, -0.4], to: bounce, start: BOWLED_AFTER_MS, end: bouncesAt, curve: EASE_IN },
      { from: bounce, to: [1, 0], start: bouncesAt, end, curve: EASE_OUT },
    ],
    angle: [
      { from: 0, to: 2 * Math.PI, start: BOWLED_AFTER_MS, end: bouncesAt },
      { from: 0, to: Math.PI, start: bouncesAt, end },
    ],
  } as const satisfies Timeline;
}

/** How far the ball has come on its way to the bat, from 0 to 1. */
export function wayOf(ball: CricketShotState, atMs: number): number {
  const [across] = valueAt<readonly number[]>(ballTimeline(ball).ballOffset, atMs);
  return (across! + 1) / 2;
}

/** The bat reaches the ball between these two, as shares of its way. */
const BAT_REACHES = { from: 0.7, to: 0.93 };

export const cricketShot: Game<CricketShotState, 'swing'> = {
  *deal(dice, difficulty) {
    for (;;) yield bowl(dice, difficulty);
  },
  judge(ball, _, atMs) {
    const way = wayOf(ball, atMs);
    return BAT_REACHES.from < way && way < BAT_REACHES.to ? 'right' : 'missed';
  },
  lastsMs: arrivesAfterMs,
  /** The ball flies off. */
  restsMs: 400,
  isSeenInMotion: true,
  isOneBoard: true,
};
