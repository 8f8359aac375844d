import type { Dice } from '../rules/dice.ts';
import { STEPS_PER_SECOND, type Toy } from '../rules/toy.ts';

export interface PlayingCard {
  readonly suit: 'diamonds' | 'spades';
  /** From the ace, 1, to the king, 13. */
  readonly rank: number;
}

const ACE: PlayingCard = { suit: 'diamonds', rank: 1 };

export interface Shuffle {
  /** Those of the whole round. */
  readonly cards: readonly PlayingCard[];
  /** The place from which the card on each place comes. */
  readonly from: readonly number[];
}

export interface ThreeCardMonteState {
  readonly step: number;
  readonly difficulty: number;
  readonly phase: 'seen' | 'moving' | 'hidden';
  /** The steps in which the phase began and will be over. A hidden card waits for ever. */
  readonly since: number;
  readonly until: number;
  /** From left to right. While they move: how they will lie. */
  readonly row: readonly PlayingCard[];
  /** Where each card of the row came from, or will come from when it is mixed next. */
  readonly from: readonly number[];
  /** The place of a card that is held up while they are seen: the one to be followed, then each that was picked. */
  readonly raised?: number | undefined;
  /** How the last pick went, until the next can be made. */
  readonly wasRight?: boolean | undefined;
}

const CARD_COUNTS = [3, 3, 4, 5];
/** How long the cards need to their places, and how long they are seen after a pick. */
const MOVE_SECONDS = [0.5, 0.5, 0.4, 0.3];
const FIRST_LOOK_SECONDS = 1;

/** In lengths of the field. The row stands beside the score and is as wide as the place there. */
const ROW_MIDDLE = 87;
const ROW_BOTTOM = 350;
const PITCHES: Readonly<Record<number, number>> = { 3: 158, 4: 142, 5: 114 };

interface Box {
  /** The middle. */
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}

/** Where a card lies. */
export function placeInRow(place: number, count: number): Box {
  const pitch = PITCHES[count]!;
  const width = pitch * 0.92;
  const height = width * 1.5;
  return {
    x: ROW_MIDDLE + (place - (count - 1) / 2) * pitch,
    y: ROW_BOTTOM - height / 2,
    width,
    height,
  };
}

/** At least one card changes its place. */
function mixed(dice: Dice, places: readonly number[]): readonly number[] {
  for (;;) {
    const from = dice.shuffled(places);
    if (from.some((place, to) => place !== to)) return from;
  }
}

/** The ace of diamonds has to be found among cards that are turned and mixed. */
export const threeCardMonte: Toy<Shuffle, ThreeCardMonteState> = {
  *deal(dice, difficulty) {
    const places = Array.from({ length: CARD_COUNTS[difficulty - 1]! }, (_, place) => place);
    const acePlace = dice.pick(places);
    const cards = places.map((place) =>
      place === acePlace ? ACE : { suit: 'spades' as const, rank: 1 + dice.whole(13) },
    );
    for (;;) yield { cards, from: mixed(dice, places) };
  },

  start(next, difficulty) {
    const { cards, from } = next();
    const until = FIRST_LOOK_SECONDS * STEPS_PER_SECOND;
    const raised = cards.indexOf(ACE);
    return { step: 0, difficulty, phase: 'seen', since: 0, until, row: cards, from, raised };
  },

  step(before, { touches }, next) {
    const step = before.step + 1;
    const state = { ...before, step };
    const { phase, row, from } = state;
    const lasting = { since: step, until: step + MOVE_SECONDS[state.difficulty - 1]! * STEPS_PER_SECOND };
    if (phase === 'hidden') {
      const touch = touches.find(({ kind }) => kind === 'down');
      const picked = touch && row.findIndex((_, place) => isWithin(placeInRow(place, row.length), touch));
      if (picked === undefined || picked < 0) return { state };
      const wasRight = row[picked] === ACE;
      return {
        state: { ...state, ...lasting, phase: 'seen', from: next().from, raised: picked, wasRight },
        verdicts: [wasRight ? 'right' : 'pardoned'],
      };
    }
    if (step < state.until) return { state };
    if (phase === 'seen')
      return {
        state: {
          ...state,
          ...lasting,
          phase: 'moving',
          row: from.map((place) => row[place]!),
          raised: undefined,
        },
      };
    return { state: { ...state, phase: 'hidden', since: step, wasRight: undefined } };
  },
};

const isWithin = ({ x, y, width, height }: Box, touch: { readonly x: number; readonly y: number }) =>
  Math.abs(touch.x - x) <= width / 2 && Math.abs(touch.y - y) <= height / 2;
