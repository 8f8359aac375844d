import type { Contest } from '../contest.ts';
import { mayJoin } from './mayJoin.ts';
import { isDisqualified } from './phases.ts';

export type CardBody =
  'joinable' | 'filled' | 'live' | 'inReview' | 'finished' | 'cancelled' | 'paused' | 'fairPlay';

/**
 * What the foot of the contest's page offers: the entry fee, another contest, a word on when to play; to a host, whom to
 * invite and how to play.
 */
export type BottomBar = 'fee' | 'joinNew' | 'startNote' | 'playNote' | 'invite' | 'play';

/** What stands below the card on the contest's page. In the host's lobby it stands in place of the card, too. */
type BelowCard = 'prizes' | 'players' | 'lobby';

/** What the host reads of his money: what he gets if nobody else comes, or what is booked. */
type HostEarnings = 'expected' | 'booked';

/** How far a contest is, for the one who looks at it. */
export type ContestPhase =
  'waiting' | 'live' | 'checking' | 'result' | 'cancelled' | 'paused' | 'disqualified';

export type Banner = 'live' | 'review' | 'finished' | 'cancelled' | 'disqualified';

type ProgressKind = 'places' | 'start' | 'review';

/** The facts under the wide card: of a contest to come, of one that runs, or who was found out in a review. */
type WideStrip = 'toCome' | 'live' | 'review';

/** What every screen shows of a contest, for the one who looks at it. */
interface ContestView {
  readonly body: CardBody;
  readonly bar?: BottomBar;
  readonly below?: BelowCard;
  readonly phase: ContestPhase;
  readonly banner?: Banner;
  readonly progress?: ProgressKind;
  readonly wideStrip?: WideStrip;
  /** First prize, bonus, length and players stand under the card. */
  readonly hasInfoStrip: boolean;
  readonly earnings?: HostEarnings;
  /** Whether the page of a player's tournament tells its time or that it has started. */
  readonly startLine?: 'time' | 'started';
}

/** What the host sees in place of what others see. */
interface HostRow {
  readonly earnings: HostEarnings;
  readonly below: BelowCard;
  /** While he only hosts it, and while he also plays. */
  readonly bar?: readonly [BottomBar | undefined, BottomBar | undefined];
}

interface Row extends Omit<ContestView, 'body' | 'bar' | 'below' | 'progress' | 'wideStrip' | 'earnings'> {
  /** For onlookers, and for players who have joined. */
  readonly body: readonly [CardBody, CardBody];
  readonly bar?: readonly [BottomBar | undefined, BottomBar | undefined];
  readonly below?: readonly [BelowCard, BelowCard];
  readonly progress?: readonly [ProgressKind, ProgressKind];
  readonly wideStrip?: readonly [WideStrip, WideStrip];
  readonly host?: HostRow;
}

const lobby: HostRow = { earnings: 'expected', below: 'lobby' };

const waiting: Row = {
  startLine: 'started',
  body: ['joinable', 'filled'],
  bar: ['fee', 'startNote'],
  below: ['prizes', 'prizes'],
  phase: 'waiting',
  wideStrip: ['toCome', 'toCome'],
  hasInfoStrip: true,
  host: lobby,
};

const live: Row = {
  startLine: 'started',
  body: ['joinable', 'live'],
  bar: ['fee', 'playNote'],
  below: ['prizes', 'players'],
  phase: 'live',
  banner: 'live',
  wideStrip: ['live', 'live'],
  hasInfoStrip: true,
  host: { earnings: 'expected', below: 'players', bar: [undefined, 'playNote'] },
};

const waitingForPlayers: Row = { ...live, wideStrip: ['toCome', 'live'] };

const open: Row = {
  ...waiting,
  startLine: 'time',
  progress: ['places', 'start'],
  host: { ...lobby, bar: ['invite', 'invite'] },
};

/** One row for each state. */
const rows: Readonly<Record<Contest['state'], Row>> = {
  planned: waiting,
  unknown: waiting,
  open,
  full: {
    ...open,
    body: ['filled', 'filled'],
    bar: ['joinNew', 'startNote'],
    host: { ...lobby, bar: [undefined, 'play'] },
  },
  live,
  boxLiveWaitingForPMax: waitingForPlayers,
  boxLiveWaitingExtraForPMax: waitingForPlayers,
  boxLiveCountingDownToEnd: { ...live, bar: ['joinNew', 'playNote'] },
  review: {
    body: ['inReview', 'inReview'],
    below: ['prizes', 'players'],
    phase: 'checking',
    banner: 'review',
    startLine: 'started',
    progress: ['review', 'review'],
    wideStrip: ['review', 'review'],
    hasInfoStrip: true,
    host: { earnings: 'expected', below: 'players' },
  },
  done: {
    body: ['finished', 'finished'],
    below: ['prizes', 'players'],
    phase: 'result',
    banner: 'finished',
    startLine: 'started',
    hasInfoStrip: false,
    host: { earnings: 'booked', below: 'players' },
  },
  cancelled: {
    body: ['cancelled', 'cancelled'],
    bar: ['joinNew', 'joinNew'],
    phase: 'cancelled',
    banner: 'cancelled',
    hasInfoStrip: false,
  },
  paused: {
    body: ['paused', 'paused'],
    wideStrip: ['toCome', 'toCome'],
    phase: 'paused',
    hasInfoStrip: true,
    startLine: 'started',
    host: lobby,
  },
};

export function contestView(contest: Contest, isHost = false): ContestView {
  const { state, mode, entry } = contest;
  const { body, progress, wideStrip, host, ...row } = rows[state];
  const { bar, below, ...same } = row;
  const who = entry ? 1 : 0;
  const view: ContestView = {
    ...same,
    body: body[who],
    bar: bar?.[who],
    below: below?.[who],
    progress: progress?.[who],
    wideStrip: wideStrip?.[who],
    ...(isHost && host && { ...host, bar: host.bar?.[who] }),
  };
  if (isDisqualified(contest)) {
    return {
      ...view,
      body: 'fairPlay',
      phase: 'disqualified',
      banner: 'disqualified',
      bar: undefined,
      progress: undefined,
      wideStrip: undefined,
      hasInfoStrip: false,
    };
  }
  return {
    ...view,
    // A running tournament of a player looks the same to its players and to onlookers.
    body: state === 'live' && mode === 'userCreated' ? 'live' : view.body,
    // Joining could only fail.
    bar: view.bar === 'fee' && !mayJoin(contest) ? 'joinNew' : view.bar,
  };
}
