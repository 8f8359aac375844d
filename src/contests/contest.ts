import { CashBattleCurrentSizeHint, CashBattleState, CashBattleUser } from '../models/cashBattle.ts';
import {
  CashBattleDuration,
  CashBattleEntryInfo,
  CashBattleFormat,
  CashBattleRewards,
  ContestBoXConfig,
  ContestGameModeMapData,
  ContestMode,
  GameTitle,
  TierEnum,
} from '../models/contestConfig.ts';
import { lenient } from '../models/kit/enumeration.ts';
import {
  flag,
  inside,
  type Json,
  json,
  type Kind,
  keyed,
  list,
  maybe,
  type Optional,
  or,
  real,
  rupees,
  secret,
  text,
  whole,
} from '../models/kit/kinds.ts';
import { dispensable, readableItems } from '../models/kit/leftOut.ts';
import { tells } from '../models/kit/partial.ts';
import { ReadError } from '../models/kit/ReadError.ts';
import { type RecordOf, record } from '../models/kit/record.ts';
import { time } from '../models/kit/time.ts';
import { TarvelinUser } from '../models/user.ts';
import { type EntryFee, entryFee } from '../ticket/entryFee.ts';
import { copy } from '../value/value.ts';

/** An answer never says "planned"; `PlannedContest` does. */
const state: Kind<CashBattleState | 'planned'> = lenient(CashBattleState, 'unknown');

const Fee = record('Fee', () => ({ entryFee: or(rupees, 0), entryInfo: or(CashBattleEntryInfo, {}) }));
const fee: Kind<EntryFee> = {
  read(answer) {
    const { entryFee: full, entryInfo } = Fee.read(answer);
    return entryFee(full, entryInfo);
  },
  write() {
    throw new Error('The app neither sends nor stores contests');
  },
};

const sizeOf = (key: 'minimumSize' | 'totalSize'): Optional<number> =>
  keyed('size', or(inside(key, or(whole, 1)), {}));

/**
 * What all screens know of a contest. Players call it a tournament, the API a cash battle.
 *
 * A contest holds only the fields that its request has asked for. Newer news is laid over older by copying the fields
 * that it holds, and the player's entry is merged in the same way. Any other field reads as its default, and in tests
 * reading it fails.
 */
export type Contest = RecordOf<typeof Contest>;
export const Contest = record(
  'Contest',
  () => ({
    /** Empty while it is planned: it appears when somebody joins by `configId`. */
    id: text,
    configId: or(text, ''),
    state,
    mode: or(ContestMode, 'default'),
    game: keyed('gameTitle', dispensable(maybe(GameTitle))),
    name: maybe(text),
    /** Who has made it; null for those of the house. */
    creator: maybe(TarvelinUser),
    privateCode: secret(maybe(text)),
    /** Everybody finds it in a list; a private one needs its code. */
    isPublic: keyed('isPublicContest', or(flag, false)),
    /** Which part of the fees is cut off for the host and the house, from 0 to 1. */
    cut: keyed('financeStats', or(inside('takeRate', or(real, 0)), {})),
    /** Where its players talk, as the host has typed it. */
    groupLinks: keyed('privateGroupLinks', or(readableItems(text), [])),

    fee: or(fee, {}),
    prizes: keyed('cashRewards', or(CashBattleRewards, {})),
    isGuaranteed: keyed('guaranteed', or(flag, false)),
    winnerTakesAll: or(flag, false),

    /** How many players there are, how many it takes to start, and for how many there is room. */
    joined: keyed('currentSize', or(whole, 0)),
    minPlayers: sizeOf('minimumSize'),
    maxPlayers: sizeOf('totalSize'),
    crowd: keyed('currentSizeHint', or(CashBattleCurrentSizeHint, {})),

    format: or(lenient(CashBattleFormat, 'timedRace'), 'timed_race'),
    maps: keyed('supportedGameModeMaps', list(ContestGameModeMapData)),
    /** Only players of these may join; all when there is none. */
    tiers: keyed('supportedBGMITiers', list(lenient(TierEnum, 'unknown'))),
    duration: or(CashBattleDuration, {}),
    bestOf: keyed('boXConfig', maybe(ContestBoXConfig)),
    startsAt: maybe(time),
    endsAt: maybe(time),
    /** No answer tells it: where a paused contest is shown, the clock does. */
    isPastStart: or(flag, false),
    reviewEndsAt: maybe(time),
    secondsToStart: maybe(whole),

    /** Starts at a set time, not when enough players are there. */
    isScheduled: keyed('scheduled', or(flag, false)),
    /** Played for training, without a prize. */
    isPractice: keyed('practice', or(flag, false)),
    isWeeklyMega: keyed('weeklyMega', or(flag, false)),
    /** The player is in another contest, and this one cannot be joined beside it. */
    isLocked: keyed('parallelJoiningLocked', or(flag, false)),
    admitsWhileLive: keyed('liveCashBattleJoiningAllowed', or(flag, false)),
    mayLeave: keyed('leaveCashBattleEnabled', or(flag, false)),
    /** The server's words; empty when it gives none. */
    cancellationReason: or(text, ''),
    /** The player's own part in it; null when they have not joined. */
    entry: keyed('currentUser', maybe(CashBattleUser)),
  }),
  {
    defaultIsMeant: [
      // Only plans tell these. A best-of-X contest that exists shows no length.
      'configId',
      'bestOf',
      'isPastStart',
      // The server has them, but no request of this version asks for them.
      'isWeeklyMega',
      'reviewEndsAt',
    ],
    // Half of the fields stand in "config", and the fee in two places.
    unfold({ config, entryInfo, ...battle }) {
      const rules = Object(config) as Json;
      const isFeeTold = entryInfo !== undefined;
      return { ...rules, ...battle, ...(isFeeTold && { fee: { entryFee: rules.entryFee, entryInfo } }) };
    },
  },
);

/** What is known of a contest after newer news. */
export function layOver(known: Contest, newer: Contest): Contest {
  const [former, latest] = [known, newer].map((contest) => tells(contest, 'entry') && contest.entry);
  return copy(known, former && latest ? { ...newer, entry: copy(former, latest) } : newer);
}

const SCHEDULED: ReadonlySet<ContestMode> = new Set<ContestMode>([
  'mega',
  'dailyBattle',
  'timed',
  'multiplier',
  'userCreated',
]);

const Plan = record('ContestConfig', () => ({
  id: text,
  contestMode: or(ContestMode, 'default'),
  config: json,
  cashRewards: json,
}));

/** A configuration from which a contest will be made. That one shares its fields, and has no players yet. */
export const PlannedContest: Kind<Contest> = {
  ...Contest,
  read(answer) {
    const { id: configId, contestMode: mode } = Plan.read(answer);
    const shared = Contest.read({ ...(answer as Json), id: '', state: 'open' });
    const isScheduled = SCHEDULED.has(mode);
    const crowd = CashBattleCurrentSizeHint({ message: '' });
    return Contest({ ...shared, configId, state: 'planned', mode, isScheduled, crowd });
  },
};

/** What the server offers can be joined, also when it runs already, unless the server says otherwise. */
const OfferedContest: Kind<Contest> = {
  ...Contest,
  read(answer) {
    const offer = answer as Json;
    const contest = Contest.read({
      ...offer,
      liveCashBattleJoiningAllowed: offer.liveCashBattleJoiningAllowed ?? true,
    });
    // Nobody pays for what this version of the app does not understand.
    if (contest.state === 'unknown') throw new ReadError('The state of a contest on offer is not known');
    return contest;
  },
};

const existing = inside('cashBattle', OfferedContest);
const planned = inside('contestConfig', PlannedContest);

/** One of those that the player can join: it exists, or will be made. */
export const JoinableContest: Kind<Contest> = {
  ...Contest,
  read: (answer) => (Object(answer).cashBattle ? existing : planned).read(answer),
};
