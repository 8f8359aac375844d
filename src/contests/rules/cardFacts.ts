import type { Sentence, TextKey } from '../../services/language/localization.ts';
import { isFree } from '../../ticket/entryFee.ts';
import type { Moment } from '../../value/moment.ts';
import type { Paise } from '../../value/paise.ts';
import type { Contest } from '../contest.ts';
import { contestLength } from './contestLength.ts';
import { type ContestPhase, contestView } from './contestView.ts';
import { type Feat, featsOf } from './feats.ts';
import { countedPlayers, missingPlayers } from './missingPlayers.ts';
import { amountInSight, amountWon, hasPaid, hasWon, prizePool, sumOf } from './prizes.ts';
import { type StartForm, startsWithinAnHour } from './startText.ts';

/** The card in a list, on the contest's page, on that page held across, and the tile of an own contest on home. */
export type CardKind = 'list' | 'page' | 'wide' | 'tile';

/** What `FigureText` draws. */
export type Figure =
  | { readonly kind: 'money'; readonly amount: Paise; readonly isGain: boolean }
  | { readonly kind: 'rank'; readonly rank: number }
  | { readonly kind: 'points'; readonly points: number; readonly hasUnit: boolean }
  | { readonly kind: 'places'; readonly taken: number; readonly all: number }
  | { readonly kind: 'text'; readonly text: Sentence }
  | { readonly kind: 'startTime'; readonly startsAt: Moment; readonly form: StartForm }
  | { readonly kind: 'countdown'; readonly to: Moment }
  | { readonly kind: 'timeLeft' };

/** What a figure is called, and the figure: "Rank" and "4th". Some facts need only words. */
export interface Fact {
  readonly label: Sentence;
  readonly figure?: Figure;
}

export interface CardFacts {
  /** What has happened, the most important first. */
  readonly sentences: readonly Sentence[];
  /** How the player stands. For onlookers the cards show the prizes in its place. */
  readonly standing: readonly Fact[];
  /** What a winner has done beside their rank. */
  readonly feats: readonly Feat[];
  /** What counts most: the time left, or the prize. */
  readonly main: Fact | undefined;
}

const sentencesOf = (...given: readonly (TextKey | false)[]): readonly Sentence[] =>
  given.flatMap((key) => (key ? [[key] as const] : []));

const money = (amount: Paise, isGain = false): Figure => ({ kind: 'money', amount, isGain });
const inWords = (...text: Sentence): Figure => ({ kind: 'text', text });

/** What the cards tell in each phase of a contest. */
const FACTS: Readonly<Record<ContestPhase, (contest: Contest, card: CardKind) => Partial<CardFacts>>> = {
  waiting: (contest, card) => ({ standing: placesOn(contest, card) }),
  live: (contest, card) => ({
    sentences: sentencesOf(card === 'tile' && contest.isPractice && 'trainingGround'),
    standing: standingOn(contest, card),
    // A list does not tell who looks on when it ends, and a guess would not match the contest's page.
    main:
      card === 'list' && !contest.entry && !contest.endsAt
        ? undefined
        : { label: [card === 'tile' ? 'contest.left' : 'contest.timeLeft'], figure: { kind: 'timeLeft' } },
  }),
  review: (contest, card) => ({
    sentences: sentencesOf(
      card === 'wide' && 'contest.checkingResults',
      card === 'tile' && 'contest.checking',
    ),
    standing: card === 'tile' ? [] : standingOn(contest, card),
  }),
  done: resultOn,
  cancelled: (contest, card) => ({
    sentences: sentencesOf(
      card === 'tile' ? 'contest.wasCancelled' : 'contest.cancelled',
      card !== 'tile' && hasPaid(contest) && 'contest.refunded',
    ),
  }),
  paused: ({ entry }, card) => ({
    sentences: sentencesOf(
      (card === 'wide' || card === 'tile') && 'contest.paused',
      (card === 'wide' || card === 'page') && entry !== null && 'contest.placeKept',
    ),
  }),
  disqualified: (contest, card) =>
    card === 'tile'
      ? {
          sentences: sentencesOf(
            contest.entry?.dqData?.banned ? 'contest.banned' : 'contest.disqualified',
            'betterLuck',
          ),
        }
      : {
          sentences: sentencesOf(card === 'wide' ? 'contest.fairPlayOnly' : 'contest.fairPlay'),
          main: {
            label: [card === 'wide' ? 'contest.missedOutOn' : 'contest.missedOut'],
            figure: money(prizePool(contest)),
          },
        },
};

/** What it costs to take part. */
export const feeOf = ({ fee }: Contest): Figure =>
  isFree(fee) ? inWords('joinDrawer.free') : money(fee.taken);

/** What a card says of a contest. Its start is told by `startFact`. */
export const cardFacts = (contest: Contest, card: CardKind): CardFacts => ({
  sentences: [],
  standing: [],
  feats: [],
  main: undefined,
  ...FACTS[contestView(contest).phase](contest, card),
});

/** The contest's page shows onlookers how many play. */
const placesOn = ({ joined, maxPlayers }: Contest, card: CardKind): readonly Fact[] =>
  card === 'page'
    ? [{ label: ['contest.players'], figure: { kind: 'places', taken: joined, all: maxPlayers } }]
    : [];

/** The rank, and what it would win if the contest ended now. */
function standingOn(contest: Contest, card: CardKind): readonly Fact[] {
  const { entry, isPractice } = contest;
  if (!entry) return placesOn(contest, card);
  const rank: Fact = { label: ['rank'], figure: { kind: 'rank', rank: entry.rank } };
  if (!isPractice) {
    const label: Sentence = [card === 'wide' ? 'contest.estWin' : 'contest.winning'];
    return [rank, { label, figure: money(amountInSight(contest), true) }];
  }
  if (card === 'tile') return [];
  const figure: Figure = { kind: 'points', points: entry.battlePoints, hasUnit: card === 'list' };
  return [rank, { label: ['contest.points'], figure }];
}

function resultOn(contest: Contest, card: CardKind): Partial<CardFacts> {
  const { entry } = contest;
  const prize = prizeOn(contest, card);
  if (!entry) return { sentences: sentencesOf('contest.over'), main: card === 'wide' ? prize : undefined };
  const isWinner = hasWon(contest);
  return {
    sentences: sentencesOf(!isWinner && 'betterLuck'),
    standing: card === 'tile' ? [] : [{ label: ['rank'], figure: { kind: 'rank', rank: entry.rank } }],
    feats: isWinner && card !== 'tile' ? featsOf(contest, entry) : [],
    main: prize,
  };
}

/** What the player has won, or else what all have won together. Practice has no prizes. */
function prizeOn(contest: Contest, card: CardKind): Fact {
  if (contest.isPractice) return { label: ['trainingGround'], figure: inWords('ended') };
  if (!hasWon(contest)) return { label: ['totalGivenOut'], figure: money(sumOf(contest.prizes.current)) };
  return {
    label: [card === 'tile' ? 'contest.congrats' : 'youWOn'],
    figure: money(amountWon(contest), true),
  };
}

const START = {
  list: { later: 'contest.startsAt', soon: 'contest.startsIn', form: 'card' },
  wide: { later: 'contest.startsAtTitle', soon: 'contest.startsInTitle', form: 'card' },
  tile: { later: 'contest.starts', soon: 'contest.tileStartsIn', form: 'tile' },
} as const;

/** What a contest waits for before it begins: its start, which is counted down in the last hour, or more players. */
export function startFact(contest: Contest, card: CardKind, now: number): Fact | undefined {
  const { startsAt } = contest;
  const isSoon = startsAt !== null && startsWithinAnHour(startsAt, now);
  if (card === 'page') {
    if (isSoon) return { label: ['contest.startsInTitle'], figure: { kind: 'countdown', to: startsAt } };
    const minutes = contestLength(contest);
    return minutes === undefined
      ? undefined
      : { label: ['contest.duration'], figure: inWords('contest.minutes', minutes) };
  }
  const { later, soon, form } = START[card];
  if (startsAt && !isSoon) return { label: [later], figure: { kind: 'startTime', startsAt, form } };
  const players = card === 'tile' ? playersToStart(contest) : startsAt ? undefined : playersToFill(contest);
  if (players) return { label: players };
  return startsAt
    ? { label: [soon], figure: { kind: 'countdown', to: startsAt } }
    : { label: ['contest.startsSoon'] };
}

/** Without a set time a contest starts as soon as enough players are there. */
function playersToStart(contest: Contest): Sentence | undefined {
  const missing = missingPlayers(contest, 'start');
  return contest.isScheduled || missing < 1 ? undefined : ['contest.waitingFor', missing];
}

function playersToFill(contest: Contest): Sentence {
  const missing = countedPlayers(contest);
  return missing === undefined ? ['contest.looking'] : ['tournamentCardMsgs.waitingFor', missing];
}
