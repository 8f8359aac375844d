import type { PhoneTurn } from '../../platform/gyroscope.ts';
import type { Dice } from './dice.ts';

export const STEPS_PER_SECOND = 60;
export const STEP_MS = 1000 / STEPS_PER_SECOND;

/**
 * What a finger did. The field is 360 high, as wide as the phone, and counted from the middle of its upper edge. A board
 * is 300 square, and counted from its upper left corner.
 */
export interface FingerTouch {
  /** "lost": the touch was cancelled by a pause, a call or a system gesture. */
  readonly kind: 'down' | 'move' | 'up' | 'lost';
  readonly x: number;
  readonly y: number;
  /** Tells apart those that are down at the same time. */
  readonly finger: number;
}

/** What the hand did in one step. */
export interface Hand {
  readonly touches: readonly FingerTouch[];
  readonly turn: PhoneTurn;
}

/** "pardoned": wrong, but without a loss of points. */
export type ToyVerdict = 'right' | 'wrong' | 'pardoned';

interface ToyStep<State> {
  readonly state: State;
  readonly verdicts?: readonly ToyVerdict[];
}

/**
 * A game without questions: each of its states follows from the one before and from what the hand did meanwhile. It
 * reads no clock and no chance. Web views differ in sines, powers and `Math.hypot`, so it uses none of them:
 *
 *   export const popper: Toy<Bubble, { bubble: Bubble; popped: number }> = {
 *     *deal(dice, difficulty) {
 *       for (;;) yield { x: dice.whole(300), size: 60 / difficulty };
 *     },
 *     start: (next) => ({ bubble: next(), popped: 0 }),
 *     step(state, { touches }, next) {
 *       if (!touches.some((touch) => isOn(state.bubble, touch))) return { state };
 *       return { state: { bubble: next(), popped: state.popped + 1 }, verdicts: ['right'] };
 *     },
 *   };
 */
export interface Toy<Dealt, State> {
  /**
   * Yields what comes next in the game, without end. It does not depend on the player, so all players in a round get
   * the same.
   */
  deal(dice: Dice, difficulty: number): Iterator<Dealt, never>;
  /** `next` takes what is dealt next. Only where that comes from the server may it be undefined, until it is there. */
  start(next: () => Dealt, difficulty: number): State;
  /** The state a sixtieth of a second later. What has not changed stays the same object. */
  step(state: State, hand: Hand, next: () => Dealt): ToyStep<State>;
}

/** Something that is shown for a moment, such as "Hit!". `endsAt`: the first step in which it is gone. */
export interface Effect<Kind extends string> {
  readonly kind: Kind;
  readonly x: number;
  readonly y: number;
  readonly endsAt: number;
}

/** The effects that have not ended. Returns the same list if none has. */
export const effectsAt = <E extends Effect<string>>(effects: readonly E[], step: number): readonly E[] =>
  effects.some(({ endsAt }) => endsAt <= step) ? effects.filter(({ endsAt }) => endsAt > step) : effects;
