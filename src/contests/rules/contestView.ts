import type { Contest } from '../contest.ts';
import { mayJoin } from './mayJoin.ts';
import { isDisqualified } from './phases.ts';

/** How far a contest is, for the one who looks at it. */
export type ContestPhase = 'waiting' | 'live' | 'review' | 'done' | 'cancelled' | 'paused' | 'disqualified';

export type CardBody = Exclude<ContestPhase, 'waiting'> | 'joinable' | 'filled';

/**
 * What the foot of the contest's page offers: the entry fee, another contest, a word on when to play; to a host, whom to
 * invite and how to play.
 */
export type BottomBar = 'fee' | 'joinNew' | 'startNote' | 'playNote' | 'invite' | 'play';

/** What stands below the card on the contest's page. In the host's lobby it stands in place of the card, too. */
type BelowCard = 'prizes' | 'players' | 'lobby';

/** What the host reads of their money: what they get if nobody else comes, or what is booked. */
type HostEarnings = 'expected' | 'booked';

export type Banner = Exclude<ContestPhase, 'waiting' | 'paused'>;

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

/** The same for everybody, or one thing for those who look on and another for those who have joined. */
type ByViewer<T> = T | { readonly onlooker: T; readonly player: T };

/** What the host sees in place of what others see. Hosts who do not play themselves look on. */
interface HostRow {
  readonly earnings: HostEarnings;
  readonly below: BelowCard;
  readonly bar?: ByViewer<BottomBar | undefined>;
}

interface Row extends Omit<ContestView, 'body' | 'bar' | 'below' | 'progress' | 'wideStrip' | 'earnings'> {
  readonly body: ByViewer<CardBody>;
  readonly bar?: ByViewer<BottomBar | undefined>;
  readonly below?: ByViewer<BelowCard>;
  readonly progress?: ByViewer<ProgressKind>;
  readonly wideStrip?: ByViewer<WideStrip>;
  readonly host?: HostRow;
}

const lobby: HostRow = { earnings: 'expected', below: 'lobby' };

const waiting: Row = {
  startLine: 'started',
  body: { onlooker: 'joinable', player: 'filled' },
  bar: { onlooker: 'fee', player: 'startNote' },
  below: 'prizes',
  phase: 'waiting',
  wideStrip: 'toCome',
  hasInfoStrip: true,
  host: lobby,
};

const live: Row = {
  startLine: 'started',
  body: { onlooker: 'joinable', player: 'live' },
  bar: { onlooker: 'fee', player: 'playNote' },
  below: { onlooker: 'prizes', player: 'players' },
  phase: 'live',
  banner: 'live',
  wideStrip: 'live',
  hasInfoStrip: true,
  host: { earnings: 'expected', below: 'players', bar: { onlooker: undefined, player: 'playNote' } },
};

const waitingForPlayers: Row = { ...live, wideStrip: { onlooker: 'toCome', player: 'live' } };

const open: Row = {
  ...waiting,
  startLine: 'time',
  progress: { onlooker: 'places', player: 'start' },
  host: { ...lobby, bar: 'invite' },
};

/** One row for each state. */
const rows: Readonly<Record<Contest['state'], Row>> = {
  planned: waiting,
  unknown: waiting,
  open,
  full: {
    ...open,
    body: 'filled',
    bar: { onlooker: 'joinNew', player: 'startNote' },
    host: { ...lobby, bar: { onlooker: undefined, player: 'play' } },
  },
  live,
  boxLiveWaitingForPMax: waitingForPlayers,
  boxLiveWaitingExtraForPMax: waitingForPlayers,
  boxLiveCountingDownToEnd: { ...live, bar: { onlooker: 'joinNew', player: 'playNote' } },
  review: {
    body: 'review',
    below: { onlooker: 'prizes', player: 'players' },
    phase: 'review',
    banner: 'review',
    startLine: 'started',
    progress: 'review',
    wideStrip: 'review',
    hasInfoStrip: true,
    host: { earnings: 'expected', below: 'players' },
  },
  done: {
    body: 'done',
    below: { onlooker: 'prizes', player: 'players' },
    phase: 'done',
    banner: 'done',
    startLine: 'started',
    hasInfoStrip: false,
    host: { earnings: 'booked', below: 'players' },
  },
  cancelled: {
    body: 'cancelled',
    bar: 'joinNew',
    phase: 'cancelled',
    banner: 'cancelled',
    hasInfoStrip: false,
  },
  paused: {
    body: 'paused',
    wideStrip: 'toCome',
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
  const shown = <T extends string | undefined>(value: ByViewer<T>): T =>
    typeof value === 'object' ? value[entry ? 'player' : 'onlooker'] : value;
  const view: ContestView = {
    ...same,
    body: shown(body),
    bar: shown(bar),
    below: shown(below),
    progress: shown(progress),
    wideStrip: shown(wideStrip),
    ...(isHost && host && { ...host, bar: shown(host.bar) }),
  };
  if (isDisqualified(contest)) {
    return {
      ...view,
      body: 'disqualified',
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
