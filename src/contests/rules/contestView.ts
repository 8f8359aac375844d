import type { Contest } from '../contest.ts';
import { mayJoin } from './mayJoin.ts';
import { isDisqualified } from './phases.ts';

export type CardBody =
  'joinable' | 'filled' | 'live' | 'inReview' | 'finished' | 'cancelled' | 'empty' | 'fairPlay';

/** What the foot of the contest's page offers: the entry fee, another contest, or a word on when to play. */
export type BottomBar = 'fee' | 'joinNew' | 'startNote' | 'playNote';

/** What stands below the card on the contest's page. */
type BelowCard = 'prizes' | 'players';

/** What the tile on home shows of an own contest. */
export type TileBody = 'waiting' | 'live' | 'checking' | 'result' | 'cancelled' | 'paused';

export type Banner = 'live' | 'review' | 'finished' | 'cancelled' | 'disqualified';

type ProgressKind = 'places' | 'start' | 'review';

/** The facts under the wide card: of a contest to come, of one that runs, or who was found out in a review. */
export type WideStrip = 'toCome' | 'live' | 'review';

/** What every screen shows of a contest, for the one who looks at it. */
interface ContestView {
  readonly body: CardBody;
  readonly bar?: BottomBar;
  readonly below?: BelowCard;
  readonly tile: TileBody;
  readonly banner?: Banner;
  readonly progress?: ProgressKind;
  readonly wideStrip?: WideStrip;
  /** First prize, bonus, length and players stand under the card. */
  readonly hasInfoStrip: boolean;
  /** How the page of a player's own tournament tells its time. */
  readonly startLine?: 'time' | 'started';
}

interface Row extends Omit<ContestView, 'body' | 'bar' | 'below' | 'progress' | 'wideStrip'> {
  /** For who looks on, and for who has joined. */
  readonly body: readonly [CardBody, CardBody];
  readonly bar?: readonly [BottomBar | undefined, BottomBar | undefined];
  readonly below?: readonly [BelowCard, BelowCard];
  readonly progress?: readonly [ProgressKind, ProgressKind];
  readonly wideStrip?: readonly [WideStrip, WideStrip];
}

const waiting: Row = {
  startLine: 'started',
  body: ['joinable', 'filled'],
  bar: ['fee', 'startNote'],
  below: ['prizes', 'prizes'],
  tile: 'waiting',
  wideStrip: ['toCome', 'toCome'],
  hasInfoStrip: true,
};

const live: Row = {
  startLine: 'started',
  body: ['joinable', 'live'],
  bar: ['fee', 'playNote'],
  below: ['prizes', 'players'],
  tile: 'live',
  banner: 'live',
  wideStrip: ['live', 'live'],
  hasInfoStrip: true,
};

const waitingForPlayers: Row = { ...live, wideStrip: ['toCome', 'live'] };

const open: Row = { ...waiting, startLine: 'time', progress: ['places', 'start'] };

/** One row for each state. Whatever asks what a contest shows, asks here. */
const rows: Readonly<Record<Contest['state'], Row>> = {
  planned: waiting,
  unknown: waiting,
  open,
  full: { ...open, body: ['filled', 'filled'], bar: ['joinNew', 'startNote'] },
  live,
  boxLiveWaitingForPMax: waitingForPlayers,
  boxLiveWaitingExtraForPMax: waitingForPlayers,
  boxLiveCountingDownToEnd: { ...live, bar: ['joinNew', 'playNote'] },
  review: {
    body: ['inReview', 'inReview'],
    below: ['prizes', 'players'],
    tile: 'checking',
    banner: 'review',
    startLine: 'started',
    progress: ['review', 'review'],
    wideStrip: ['review', 'review'],
    hasInfoStrip: true,
  },
  done: {
    body: ['finished', 'finished'],
    below: ['prizes', 'players'],
    tile: 'result',
    banner: 'finished',
    startLine: 'started',
    hasInfoStrip: false,
  },
  cancelled: {
    body: ['cancelled', 'cancelled'],
    bar: ['joinNew', 'joinNew'],
    tile: 'cancelled',
    banner: 'cancelled',
    hasInfoStrip: false,
  },
  paused: {
    body: ['empty', 'empty'],
    wideStrip: ['toCome', 'toCome'],
    tile: 'paused',
    hasInfoStrip: true,
    startLine: 'started',
  },
};

export function contestView(contest: Contest): ContestView {
  const { state, mode, entry } = contest;
  const { body, bar, below, progress, wideStrip, ...same } = rows[state];
  const who = entry ? 1 : 0;
  const view: ContestView = {
    ...same,
    body: body[who],
    bar: bar?.[who],
    below: below?.[who],
    progress: progress?.[who],
    wideStrip: wideStrip?.[who],
  };
  if (isDisqualified(contest)) {
    return {
      ...view,
      body: 'fairPlay',
      banner: 'disqualified',
      bar: undefined,
      wideStrip: undefined,
      hasInfoStrip: false,
    };
  }
  return {
    ...view,
    // Everybody watches a player's own contest the way its players do.
    body: state === 'live' && mode === 'userCreated' ? 'live' : view.body,
    // A fee button that could only fail is none.
    bar: view.bar === 'fee' && !mayJoin(contest) ? 'joinNew' : view.bar,
  };
}
