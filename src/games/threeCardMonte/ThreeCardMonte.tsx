/*
 * Draws the row of cards and the dealer, who is shocked by a right pick and pleased by a wrong
 * one. What changes rarely is read with `useToy` and decides faces, labels and classes; where a
 * card is at a step comes from `cardPose`, given to each `Moving`. Both rely on `row` holding the
 * new order as soon as a shuffle begins, with `from` telling where each card set out.
 */
import type { CSSProperties } from 'react';
import type { Texts } from '../../services/language/localization.ts';
import { classes } from '../../ui/classes.ts';
import { Drawing } from '../../ui/pictures/Drawing.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { Moving, useToy } from '../frame/ToyField.tsx';
import type { Pose } from '../frame/toyStage.ts';
import type { PlayableToy } from '../PlayableToy.ts';
import { ace, back, pleased, room, shocked, spades } from './drawings.ts';
import css from './ThreeCardMonte.module.css';
import {
  type PlayingCard,
  placeInRow,
  type Shuffle,
  type ThreeCardMonteState,
  threeCardMonte,
} from './threeCardMonte.ts';

/**
 * The only diamond that is dealt is the ace, so the rank matters just for spades.
 */
const face = ({ suit, rank }: PlayingCard) =>
  suit === 'diamonds' ? ace : spades[rank as keyof typeof spades];

/**
 * Narrows the rank to the four that have a text of their own; 2 to 10 are given as numbers.
 */
const isNamed = (rank: number): rank is 1 | 11 | 12 | 13 => rank === 1 || rank > 10;
const cardName = (text: Texts, { suit, rank }: PlayingCard) =>
  text('games.cardOf', isNamed(rank) ? text(`games.ranks.${rank}`) : rank, text(`games.suits.${suit}`));

/** How far a card leaves its line, for each place that it goes. */
const ARC = 9;
/**
 * Subtracted from y, which counts downwards.
 */
const LIFT = 10;

/**
 * Starts and ends at rest: 0, 0.5 and 1 stay as they are, while 0.25 becomes about 0.16.
 */
const smooth = (share: number) => share * share * (3 - 2 * share);

/** Those that go to the right pass below and in front of the others. */
function cardPose(
  place: number,
  { step, phase, since, until, row, from, raised }: ThreeCardMonteState,
): Pose {
  const to = placeInRow(place, row.length);
  // `row` is a new array from the first step of a shuffle, so `thing` changes just when the places
  // get other cards.
  if (phase !== 'moving') return { x: to.x, y: to.y - (place === raised ? LIFT : 0), thing: row };
  const start = placeInRow(from[place]!, row.length);
  const share = smooth((step - since) / (until - since));
  // The first factors rise from 0 to 1 at half way and fall back to 0. A card going from place 0
  // to 2 is then 18 lower, one going from 2 to 0 is 18 higher.
  const arc = 4 * share * (1 - share) * ARC * (place - from[place]!);
  return { x: start.x + (to.x - start.x) * share, y: to.y + arc, thing: row };
}

/**
 * Each element belongs to a place of the row, and not to a card. While the cards lie face down, nothing in the page
 * tells one from another.
 */
function ThreeCardMonte() {
  const say = useText();
  const row = useToy((state: ThreeCardMonteState) => state.row);
  const phase = useToy((state: ThreeCardMonteState) => state.phase);
  const from = useToy((state: ThreeCardMonteState) => state.from);
  // Undefined before the first pick and while the cards are hidden. Hence the comparisons with
  // `true` and `false`: then neither dealer gets the class.
  const wasRight = useToy((state: ThreeCardMonteState) => state.wasRight);
  // False from the first step of the move, so that backs and one common label are there before a
  // card leaves its place.
  const isSeen = phase === 'seen';
  return (
    <>
      <Drawing of={shocked} className={classes(css.dealer, wasRight === true && css.shown)} />
      <Drawing of={pleased} className={classes(css.dealer, wasRight === false && css.shown)} />
      <div style={{ '--width': placeInRow(0, row.length).width } as CSSProperties}>
        {row.map((card, place) => (
          <Moving
            // biome-ignore lint/suspicious/noArrayIndexKey: it is the place.
            key={place}
            className={phase === 'moving' && from[place]! < place ? css.over : undefined}
            pose={(state: ThreeCardMonteState) => cardPose(place, state)}
          >
            <button
              type="button"
              className={css.card}
              aria-label={isSeen ? cardName(say.plain, card) : say.plain('games.things.card')}
            >
              <Drawing of={isSeen ? face(card) : back} />
            </button>
          </Moving>
        ))}
      </div>
    </>
  );
}

export default {
  // The toy keeps everything in its state, so one object serves each round.
  rules: () => threeCardMonte,
  room,
  Toy: ThreeCardMonte,
  needsWidth: 799,
} satisfies PlayableToy<Shuffle, ThreeCardMonteState>;
