import {
  CashBattle,
  CashBattleCurrentSizeHint,
  type CashBattleState,
  type CashBattleUser,
  NO_CANCELLATION_REASON,
} from '../models/cashBattle.ts';
import { ContestConfig, type ContestMode } from '../models/contestConfig.ts';
import { inside, type Json, type Kind } from '../models/kit/kinds.ts';
import { ReadError } from '../models/kit/ReadError.ts';
import { type EntryFee, entryFee } from '../ticket/entryFee.ts';
import { copy, createValue, type ValueType } from '../value/value.ts';

type Time = CashBattle['startsAt'];
type Rules = CashBattle['config'];

/**
 * What all screens know of a contest. Players call it a tournament, the API a cash battle; where an answer is read it
 * becomes this, so that another kind of tournament gets a reader below and no views of its own.
 */
export interface Contest {
  /** Empty while it is planned: it appears when somebody joins by `configId`. */
  readonly id: string;
  readonly configId: string | undefined;
  readonly state: CashBattleState | 'planned';
  readonly mode: ContestMode;
  readonly game: CashBattle['gameTitle'];
  readonly name: string | null;
  /** Who has made it; null for those of the house. */
  readonly creator: CashBattle['creator'];
  readonly privateCode: string | null;
  /** Everybody finds it in a list; a private one needs its code. */
  readonly isPublic: boolean;
  /** Which part of the fees is cut off for the host and the house, from 0 to 1. */
  readonly cut: number;
  /** Where its players talk, as the host has typed it. */
  readonly groupLinks: readonly string[];

  readonly fee: EntryFee;
  readonly prizes: CashBattle['cashRewards'];
  readonly isGuaranteed: boolean;
  readonly winnerTakesAll: boolean;

  /** How many players there are, how many it takes to start, and for how many there is room. */
  readonly joined: number;
  readonly minPlayers: number;
  readonly maxPlayers: number;
  readonly crowd: CashBattle['currentSizeHint'];

  readonly format: Rules['format'];
  readonly maps: Rules['supportedGameModeMaps'];
  /** Only players of these may join; all when there is none. */
  readonly tiers: Rules['supportedBGMITiers'];
  readonly duration: Rules['duration'];
  readonly bestOf: Rules['boXConfig'];
  readonly startsAt: Time;
  readonly endsAt: Time;
  readonly reviewEndsAt: Time;
  readonly secondsToStart: number | null;

  /** Starts at a set time, not when enough players are there. */
  readonly isScheduled: boolean;
  /** Played for training, without a prize. */
  readonly isPractice: boolean;
  readonly isWeeklyMega: boolean;
  /** The player is in another contest, and this one cannot be joined beside it. */
  readonly isLocked: boolean;
  readonly admitsWhileLive: boolean;
  readonly mayLeave: boolean;
  /** The server's words; empty when it gives none. */
  readonly cancellationReason: string;
  /** The player's own part in it; null when he has not joined. */
  readonly entry: CashBattleUser | null;
}

const type: ValueType = { name: 'Contest', secret: new Set(['privateCode']) };

const SCHEDULED: ReadonlySet<ContestMode> = new Set<ContestMode>([
  'mega',
  'dailyBattle',
  'timed',
  'multiplier',
  'userCreated',
]);

const contestOf = (battle: CashBattle): Contest => {
  const { config } = battle;
  return createValue(type, {
    id: battle.id,
    configId: undefined,
    state: battle.state,
    mode: battle.mode,
    game: battle.gameTitle,
    name: battle.name,
    creator: battle.creator,
    privateCode: battle.privateCode,
    isPublic: battle.isPublicContest,
    cut: battle.financeStats?.takeRate ?? 0,
    groupLinks: battle.privateGroupLinks,
    fee: entryFee(config.entryFee, battle.entryInfo),
    prizes: battle.cashRewards,
    isGuaranteed: config.guaranteed,
    winnerTakesAll: config.winnerTakesAll,
    joined: battle.currentSize,
    minPlayers: config.size.minimumSize,
    maxPlayers: config.size.totalSize,
    crowd: battle.currentSizeHint,
    format: config.format,
    maps: config.supportedGameModeMaps,
    tiers: config.supportedBGMITiers,
    duration: config.duration,
    bestOf: config.boXConfig,
    startsAt: battle.startsAt,
    endsAt: battle.endsAt,
    reviewEndsAt: battle.reviewEndsAt,
    secondsToStart: battle.secondsToStart,
    isScheduled: battle.scheduled,
    isPractice: battle.practice,
    isWeeklyMega: battle.weeklyMega,
    isLocked: battle.parallelJoiningLocked,
    admitsWhileLive: battle.liveCashBattleJoiningAllowed,
    mayLeave: battle.leaveCashBattleEnabled,
    cancellationReason: battle.cancellationReason === NO_CANCELLATION_REASON ? '' : battle.cancellationReason,
    entry: battle.currentUser,
  });
};

/** It will be a contest without players that shares all of these with its configuration. */
const plannedContestOf = ({ id, contestMode, ...shared }: ContestConfig): Contest =>
  copy(
    contestOf(
      CashBattle({
        ...shared,
        id: '',
        state: 'open',
        mode: contestMode,
        scheduled: SCHEDULED.has(contestMode),
        currentSizeHint: CashBattleCurrentSizeHint({ message: '' }),
      }),
    ),
    { configId: id, state: 'planned' },
  );

const answers = new WeakMap<Contest, Json>();

/** What the API told of it. Answers differ in the fields for which they were asked. */
export const answerOf = (contest: Contest): Json => answers.get(contest) ?? {};

/** A contest that exists. */
export const Contest: Kind<Contest> & { readonly type: ValueType } = {
  type,
  read(json) {
    const contest = contestOf(CashBattle.read(json));
    answers.set(contest, json as Json);
    return contest;
  },
  write: answerOf,
};

/** The same contest, as if its answer had told these fields too. */
export const withAnswer = (contest: Contest, fields: Json): Contest =>
  Contest.read({ ...answerOf(contest), ...fields });

/** A configuration from which a contest will be made. */
export const PlannedContest: Kind<Contest> = {
  read: (json) => plannedContestOf(ContestConfig.read(json)),
  write: answerOf,
};

/**
 * What the server offers can be joined, also when it runs already: a list does not say whether a contest still
 * lets somebody in.
 */
const OfferedContest: Kind<Contest> = {
  read(json) {
    const contest = Contest.read({ liveCashBattleJoiningAllowed: true, ...(json as Json) });
    // Nobody pays for what this version of the app does not understand.
    if (contest.state === 'unknown') throw new ReadError('The state of a contest on offer is not known');
    return contest;
  },
  write: answerOf,
};

const battle = inside('cashBattle', OfferedContest);
const plan = inside('contestConfig', PlannedContest);

/** One of those that the player can join: it exists, or will be made. */
export const JoinableContest: Kind<Contest> = {
  read: (json) => (Object(json).cashBattle ? battle : plan).read(json),
  write: answerOf,
};
