import type { Dice } from '../rules/dice.ts';
import {
  type Effect,
  effectsAt,
  type FingerTouch,
  STEPS_PER_SECOND,
  type Toy,
  type ToyVerdict,
} from '../rules/toy.ts';
import type { CatchTheGameLvlConfig, CatchTheGiftsConfig } from './catchTheGiftsConfig.ts';

export interface FallingThing {
  readonly kind: 'gift' | 'bomb';
  /** The number of the thing in the round, from 0. */
  readonly number: number;
  /** How many steps after the previous thing it begins to fall. */
  readonly waits: number;
  /** How many steps it falls from the upper to the lower edge. */
  readonly falls: number;
  readonly width: number;
  /** How far to the right of the middle it begins. */
  readonly offset: number;
}

export interface Fall {
  readonly thing: FallingThing;
  readonly beganAt: number;
}

export interface CatchTheGiftsState {
  readonly step: number;
  readonly falls: readonly Fall[];
  readonly upcoming: FallingThing;
  readonly comesAt: number;
  /** The middle of the basket's rim. */
  readonly basketX: number;
  readonly faces: 'left' | 'right';
  /** The last touch of the finger that moves the basket. */
  readonly thumb?: FingerTouch | undefined;
  /** How many gifts lie in the basket. */
  readonly caught: number;
  readonly effects: readonly Effect<'explosion'>[];
}

const FIELD_HEIGHT = 360;
/** To the right of the phone's middle, since the score stands at the left. */
const MIDDLE_X = 75;
const RIM_Y = 178;
const RIM_WIDTH = 72;
const BASKET_REACHES = 185;
/** The basket moves this much further than the thumb. */
const REACH_OF_THUMB = 1.5;
const EXPLODES_FOR_STEPS = 0.6 * STEPS_PER_SECOND;
const CONFIGURED_LENGTH = 1 / 3;

/** Where a thing is, so many steps after it began to fall. They fan out on their way. */
export function fallenTo({ falls, width, offset }: FallingThing, steps: number) {
  const y = (FIELD_HEIGHT * steps) / falls - width;
  return { x: MIDDLE_X + offset * (1 + (2 * Math.max(0, y)) / FIELD_HEIGHT), y };
}

/** Gifts and bombs come each in a period of their own. */
function* thingsOf(dice: Dice, level: CatchTheGameLvlConfig): Generator<FallingThing, never> {
  const counts = { gift: 0, bomb: 0 };
  const comesAt = (kind: keyof typeof counts) =>
    Math.round((counts[kind] + 1) * level[`${kind}PeriodSeconds`] * STEPS_PER_SECOND);
  for (let [number, former] = [0, 0]; ; number++) {
    const kind = comesAt('bomb') < comesAt('gift') ? 'bomb' : 'gift';
    const offset = level[`${kind}XOffset`] * CONFIGURED_LENGTH * dice.share();
    yield {
      kind,
      number,
      waits: comesAt(kind) - former,
      falls: level[`${kind}YSeconds`] * STEPS_PER_SECOND,
      width: level[`${kind}Width`] * CONFIGURED_LENGTH,
      offset: dice.whole(2) ? offset : -offset,
    };
    former = comesAt(kind);
    counts[kind] += 1;
  }
}

/** Gifts and bombs fall, and a basket is moved below them. */
export const catchTheGifts = ({ lvls }: CatchTheGiftsConfig): Toy<FallingThing, CatchTheGiftsState> => ({
  deal: (dice, difficulty) =>
    thingsOf(dice, lvls.find((level) => level.difficulty === difficulty) ?? lvls[0]!),

  start(next) {
    const upcoming = next();
    return {
      step: 0,
      falls: [],
      upcoming,
      comesAt: upcoming.waits,
      basketX: MIDDLE_X,
      faces: 'right',
      caught: 0,
      effects: [],
    };
  },

  step(before, { touches }, next) {
    const step = before.step + 1;
    const moved = { ...touches.reduce(follow, before), step, effects: effectsAt(before.effects, step) };
    return catchWhatFalls(begin(moved, next));
  },
});

/** The basket follows the thumb's movement, wherever on the screen that is. */
function follow(state: CatchTheGiftsState, touch: FingerTouch): CatchTheGiftsState {
  const { thumb, basketX } = state;
  // Another finger may have touched the phone and left again meanwhile.
  if (touch.kind === 'down' || (touch.kind === 'move' && !thumb)) return { ...state, thumb: touch };
  if (touch.finger !== thumb?.finger) return state;
  if (touch.kind !== 'move') return { ...state, thumb: undefined };
  const way = (touch.x - thumb.x) * REACH_OF_THUMB;
  const to = Math.min(MIDDLE_X + BASKET_REACHES, Math.max(MIDDLE_X - BASKET_REACHES, basketX + way));
  return { ...state, thumb: touch, basketX: to, faces: way < 0 ? 'left' : way > 0 ? 'right' : state.faces };
}

function begin(state: CatchTheGiftsState, next: () => FallingThing): CatchTheGiftsState {
  let { falls, upcoming, comesAt } = state;
  while (comesAt <= state.step) {
    falls = [...falls, { thing: upcoming, beganAt: comesAt }];
    upcoming = next();
    comesAt += upcoming.waits;
  }
  return { ...state, falls, upcoming, comesAt };
}

function catchWhatFalls(state: CatchTheGiftsState) {
  const { step, basketX, effects } = state;
  // After an explosion there is no basket for a moment.
  const hasBasket = effects.length === 0;
  const isCaught = ({ thing, beganAt }: Fall) => {
    const { x, y } = fallenTo(thing, step - beganAt);
    const passesRim = fallenTo(thing, step - beganAt - 1).y < RIM_Y && y >= RIM_Y;
    return hasBasket && passesRim && Math.abs(x - basketX) <= RIM_WIDTH / 2;
  };
  const isGone = ({ thing, beganAt }: Fall) =>
    fallenTo(thing, step - beganAt).y > FIELD_HEIGHT + thing.width / 2;
  const caught = state.falls.filter(isCaught);
  if (caught.length === 0)
    return {
      state: state.falls.some(isGone)
        ? { ...state, falls: state.falls.filter((fall) => !isGone(fall)) }
        : state,
    };

  const hasExploded = caught.some(({ thing }) => thing.kind === 'bomb');
  const explosion = { kind: 'explosion' as const, x: basketX, y: RIM_Y, endsAt: step + EXPLODES_FOR_STEPS };
  return {
    state: {
      ...state,
      falls: state.falls.filter((fall) => !caught.includes(fall)),
      caught: hasExploded ? 0 : state.caught + caught.length,
      effects: hasExploded ? [...effects, explosion] : effects,
    },
    verdicts: caught.map(({ thing }): ToyVerdict => (thing.kind === 'gift' ? 'right' : 'wrong')),
  };
}
