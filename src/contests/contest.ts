import {
  CashBattle,
  CashBattleCurrentSizeHint,
  type CashBattleState,
  CashBattleUser,
  NO_CANCELLATION_REASON,
} from '../models/cashBattle.ts';
import { ContestConfig, type ContestMode } from '../models/contestConfig.ts';
import { inside, type Json, type Kind } from '../models/kit/kinds.ts';
import { fromRequest, partialType, tells } from '../models/kit/partial.ts';
import { ReadError } from '../models/kit/ReadError.ts';
import { type EntryFee, entryFee } from '../ticket/entryFee.ts';
import { copy, createValue, type ValueType } from '../value/value.ts';

type Time = CashBattle['startsAt'];
type Rules = CashBattle['config'];

/**
 * What all screens know of a contest. Players call it a tournament, the API a cash battle.
 *
 * A contest holds only the fields that its request has asked for. Newer news is laid over older by copying the fields
 * that it holds, and the player's entry is merged in the same way. Any other field reads as its default, and in tests
 * reading it fails.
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

type Fields = {
  readonly [Field in keyof Contest]: readonly [key: string, read: (battle: CashBattle) => Contest[Field]];
};

/** The key under which an answer tells each field, in the contest or in its "config", and how it is read. */
const FIELDS: Fields = {
  id: ['id', ({ id }) => id],
  configId: ['id', () => undefined],
  state: ['state', ({ state }) => state],
  mode: ['mode', ({ mode }) => mode],
  game: ['gameTitle', ({ gameTitle }) => gameTitle],
  name: ['name', ({ name }) => name],
  creator: ['creator', ({ creator }) => creator],
  privateCode: ['privateCode', ({ privateCode }) => privateCode],
  isPublic: ['isPublicContest', ({ isPublicContest }) => isPublicContest],
  cut: ['financeStats', ({ financeStats }) => financeStats?.takeRate ?? 0],
  groupLinks: ['privateGroupLinks', ({ privateGroupLinks }) => privateGroupLinks],
  fee: ['entryInfo', ({ config, entryInfo }) => entryFee(config.entryFee, entryInfo)],
  prizes: ['cashRewards', ({ cashRewards }) => cashRewards],
  isGuaranteed: ['guaranteed', ({ config }) => config.guaranteed],
  winnerTakesAll: ['winnerTakesAll', ({ config }) => config.winnerTakesAll],
  joined: ['currentSize', ({ currentSize }) => currentSize],
  minPlayers: ['size', ({ config }) => config.size.minimumSize],
  maxPlayers: ['size', ({ config }) => config.size.totalSize],
  crowd: ['currentSizeHint', ({ currentSizeHint }) => currentSizeHint],
  format: ['format', ({ config }) => config.format],
  maps: ['supportedGameModeMaps', ({ config }) => config.supportedGameModeMaps],
  tiers: ['supportedBGMITiers', ({ config }) => config.supportedBGMITiers],
  duration: ['duration', ({ config }) => config.duration],
  bestOf: ['boXConfig', ({ config }) => config.boXConfig],
  startsAt: ['startsAt', ({ startsAt }) => startsAt],
  endsAt: ['endsAt', ({ endsAt }) => endsAt],
  reviewEndsAt: ['reviewEndsAt', ({ reviewEndsAt }) => reviewEndsAt],
  secondsToStart: ['secondsToStart', ({ secondsToStart }) => secondsToStart],
  isScheduled: ['scheduled', ({ scheduled }) => scheduled],
  isPractice: ['practice', ({ practice }) => practice],
  isWeeklyMega: ['weeklyMega', ({ weeklyMega }) => weeklyMega],
  isLocked: ['parallelJoiningLocked', ({ parallelJoiningLocked }) => parallelJoiningLocked],
  admitsWhileLive: ['liveCashBattleJoiningAllowed', (battle) => battle.liveCashBattleJoiningAllowed],
  mayLeave: ['leaveCashBattleEnabled', ({ leaveCashBattleEnabled }) => leaveCashBattleEnabled],
  cancellationReason: [
    'cancellationReason',
    ({ cancellationReason: reason }) => (reason === NO_CANCELLATION_REASON ? '' : reason),
  ],
  entry: ['currentUser', ({ currentUser }) => currentUser],
};

const TABLE = Object.entries(FIELDS);

type Writable<T> = { -readonly [Field in keyof T]: T[Field] };

/** The fields of a contest: all of them, or those whose keys the answer has. */
function fieldsOf(battle: CashBattle, answer?: Json): Writable<Contest> {
  const fields: Record<string, unknown> = {};
  const config = Object(answer?.config);
  for (const [field, [key, read]] of TABLE) {
    if (!answer || Object.hasOwn(answer, key) || Object.hasOwn(config, key)) fields[field] = read(battle);
  }
  return fields as unknown as Contest;
}

/** Where nobody has asked for these, their default is meant. */
const DEFAULT_IS_MEANT: ReadonlySet<string> = new Set<keyof Contest>([
  // The server has them, but no request of this version asks for them.
  'isWeeklyMega',
  'reviewEndsAt',
  // Only plans tell it. A best-of-X contest that exists shows no length.
  'bestOf',
]);

const type = partialType({
  name: 'Contest',
  secret: new Set(['privateCode']),
  defaults: () => fieldsOf(CashBattle({ id: '', state: 'open' })),
  defaultIsMeant: DEFAULT_IS_MEANT,
});

const entryType = partialType({ name: 'CashBattleUser', defaults: () => ({ ...CashBattleUser({}) }) });

/** The player's entry, with the fields that the answer tells of it. */
function readEntry(entry: CashBattleUser, json: Json): CashBattleUser {
  const told = Object.entries(entry).filter(([field]) => Object.hasOwn(json, field));
  return createValue(entryType, { ...Object.fromEntries(told), ...fromRequest() }) as CashBattleUser;
}

interface ContestKind extends Kind<Contest> {
  /** Makes a contest in the app, which holds every field. */
  (fields: Partial<Contest>): Contest;
  readonly type: ValueType;
}

/** A contest that exists. */
export const Contest: ContestKind = Object.assign(
  (fields: Partial<Contest>): Contest =>
    createValue(type, { ...fieldsOf(CashBattle({ id: '', state: 'open' })), ...fields }),
  {
    type,
    read(json: unknown): Contest {
      const battle = CashBattle.read(json);
      const answer = json as Json;
      const fields = fieldsOf(battle, answer);
      if (battle.currentUser) fields.entry = readEntry(battle.currentUser, answer.currentUser as Json);
      return createValue(type, Object.assign(fields, fromRequest()));
    },
    write(): never {
      throw new Error('The app neither sends nor stores contests');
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

/** A configuration from which a contest will be made. That one shares its fields, and has no players yet. */
export const PlannedContest: Kind<Contest> = {
  ...Contest,
  read(json) {
    const { id, contestMode, ...shared } = ContestConfig.read(json);
    const battle = CashBattle({
      ...shared,
      id: '',
      state: 'open',
      mode: contestMode,
      scheduled: SCHEDULED.has(contestMode),
      currentSizeHint: CashBattleCurrentSizeHint({ message: '' }),
    });
    return Contest({ ...fieldsOf(battle), configId: id, state: 'planned' });
  },
};

/** What the server offers can be joined, also when it runs already. */
const OfferedContest: Kind<Contest> = {
  ...Contest,
  read(json) {
    const contest = Contest.read({ ...(json as Json), liveCashBattleJoiningAllowed: true });
    // Nobody pays for what this version of the app does not understand.
    if (contest.state === 'unknown') throw new ReadError('The state of a contest on offer is not known');
    return contest;
  },
};

const battle = inside('cashBattle', OfferedContest);
const plan = inside('contestConfig', PlannedContest);

/** One of those that the player can join: it exists, or will be made. */
export const JoinableContest: Kind<Contest> = {
  ...Contest,
  read: (json) => (Object(json).cashBattle ? battle : plan).read(json),
};
