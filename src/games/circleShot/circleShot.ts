import { type Effect, effectsAt, STEPS_PER_SECOND, type Toy } from '../rules/toy.ts';

interface Point {
  readonly x: number;
  readonly y: number;
}

/** Sizes are shares of the board. Positions go from 0 at one edge to 1 at the other. */
export interface CircleShotState {
  readonly ballSize: number;
  readonly targetSize: number;
  readonly ballPosition: Point;
  readonly targetPosition: Point;
  /** The smoothed speed of the ball, by which its wake is drawn. */
  readonly roll: Point;
  /** How far it has rolled in each of the last steps. */
  readonly ways: readonly number[];
  readonly step: number;
  /** The step in which the circle came up. The first one is there from the start. */
  readonly since?: number;
  readonly effects: readonly Effect<'sunk'>[];
}

const SIZES: Readonly<Record<number, { readonly ballSize: number; readonly targetSize: number }>> = {
  1: { ballSize: 0.1, targetSize: 0.2 },
  2: { ballSize: 0.08, targetSize: 0.16 },
  3: { ballSize: 0.07, targetSize: 0.14 },
  4: { ballSize: 0.05, targetSize: 0.1 },
};

/** How much of its way the ball goes when the phone is turned by a radian. */
const WAY_PER_RADIAN = 1.25;
/** A slow sensor tells of several steps at once, so a single one says little about the speed. */
const SPEED_TAKEN_OVER_STEPS = 0.1 * STEPS_PER_SECOND;
export const SUNK_LASTS_STEPS = 24;

const clamp = (share: number) => Math.min(1, Math.max(0, share));

/** Where the middle of a thing is, as shares of the board. */
export const middleOf = ({ x, y }: Point, size: number): Point => ({
  x: size / 2 + x * (1 - size),
  y: size / 2 + y * (1 - size),
});

const squaredDistance = (a: Point, b: Point) => (a.x - b.x) * (a.x - b.x) + (a.y - b.y) * (a.y - b.y);

/** The share of the way, from 0 to 1, at which it is nearest to a point. */
function nearestOn(from: Point, to: Point, point: Point): number {
  const length = squaredDistance(from, to);
  if (length === 0) return 0;
  return clamp(((point.x - from.x) * (to.x - from.x) + (point.y - from.y) * (to.y - from.y)) / length);
}

const between = (from: Point, to: Point, share: number): Point => ({
  x: from.x + (to.x - from.x) * share,
  y: from.y + (to.y - from.y) * share,
});

export const circleShot: Toy<Point, CircleShotState> = {
  /** Where the circles are. None overlaps the one before. */
  *deal(dice, difficulty) {
    const { targetSize } = SIZES[difficulty]!;
    let last: Point | undefined;
    for (;;) {
      const next = { x: dice.share(), y: dice.share() };
      const overlaps =
        last &&
        squaredDistance(middleOf(last, targetSize), middleOf(next, targetSize)) < targetSize * targetSize;
      if (overlaps) continue;
      last = next;
      yield next;
    }
  },

  /** The ball begins where a circle would have been. */
  start(next, difficulty) {
    const sizes = SIZES[difficulty]!;
    const ballPosition = next();
    return {
      ...sizes,
      ballPosition,
      targetPosition: next(),
      roll: { x: 0, y: 0 },
      ways: [],
      step: 0,
      effects: [],
    };
  },

  step(state, { turn }, next) {
    const { ballSize, targetSize, ballPosition, targetPosition } = state;
    const step = state.step + 1;
    const effects = effectsAt(state.effects, step);
    const moved = {
      x: clamp(ballPosition.x + turn.right * WAY_PER_RADIAN),
      y: clamp(ballPosition.y + turn.down * WAY_PER_RADIAN),
    };
    const roll = between(state.roll, { x: moved.x - ballPosition.x, y: moved.y - ballPosition.y }, 0.2);
    const circle = middleOf(targetPosition, targetSize);
    const [from, to] = [middleOf(ballPosition, ballSize), middleOf(moved, ballSize)];
    const fallsInAt = between(ballPosition, moved, nearestOn(from, to, circle));
    const reach = targetSize / 2;
    const ways = [...state.ways, Math.sqrt(squaredDistance(from, to))].slice(-SPEED_TAKEN_OVER_STEPS);
    // Or shaking the phone would win more than aiming.
    const rollsOver = ways.reduce((sum, way) => sum + way) > reach * SPEED_TAKEN_OVER_STEPS;
    if (rollsOver || squaredDistance(middleOf(fallsInAt, ballSize), circle) >= reach * reach)
      return { state: { ...state, ballPosition: moved, roll, ways, step, effects } };
    const sunk = { kind: 'sunk', ...circle, endsAt: step + SUNK_LASTS_STEPS } as const;
    return {
      state: {
        ...state,
        ballPosition: fallsInAt,
        targetPosition: next(),
        roll,
        ways,
        step,
        since: step,
        effects: [...effects, sunk],
      },
      verdicts: ['right'],
    };
  },
};
