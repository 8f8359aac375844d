import type { CashBattle, ContestForUserToJoin } from '../../models/cashBattle.ts';
import type {
  CashBattleConfig,
  CashBattleEntryInfo,
  CashBattleRewards,
  ContestMode,
} from '../../models/contestConfig.ts';

/** A running contest, a configuration from which one will be made, or both. */
export type Contest = Pick<ContestForUserToJoin, 'cashBattle' | 'contestConfig'>;

/** By which a contest is found, on its page and everywhere else. */
export const idsOf = ({ cashBattle, contestConfig }: Contest) => ({
  id: cashBattle?.id,
  configId: contestConfig?.id,
});

export const running = (cashBattle: CashBattle): Contest => ({ cashBattle, contestConfig: null });

/** What both kinds of contest tell, read in one place. */
interface ContestFacts {
  readonly config: CashBattleConfig;
  readonly rewards: CashBattleRewards;
  readonly entryInfo: CashBattleEntryInfo;
  readonly mode: ContestMode;
  /** Played for training, without a prize. */
  readonly isPractice: boolean;
  /** The player is in another contest, and this one cannot be joined beside it. */
  readonly isLocked: boolean;
  readonly isWeeklyMega: boolean;
  /** Starts at a set time, not when enough players are there. */
  readonly isScheduled: boolean;
  readonly joined: number;
}

const SCHEDULED: ReadonlySet<ContestMode> = new Set<ContestMode>([
  'mega',
  'dailyBattle',
  'timed',
  'multiplier',
  'userCreated',
]);

export function factsOf({ cashBattle, contestConfig }: Contest): ContestFacts {
  const source = contestConfig ?? cashBattle;
  if (!source) throw new TypeError('A contest is a battle, a configuration, or both');
  const mode = contestConfig?.contestMode ?? cashBattle!.mode;
  return {
    config: source.config,
    rewards: source.cashRewards,
    entryInfo: source.entryInfo,
    mode,
    isPractice: Boolean(cashBattle?.practice || contestConfig?.practice),
    isLocked: Boolean(cashBattle?.parallelJoiningLocked || contestConfig?.parallelJoiningLocked),
    isWeeklyMega: source.weeklyMega,
    isScheduled: cashBattle?.scheduled ?? SCHEDULED.has(mode),
    joined: cashBattle?.currentSize ?? 0,
  };
}

/** Players still come, and what counts is the full contest. */
export const isFilling = ({ cashBattle, contestConfig }: Contest): boolean =>
  contestConfig !== null || cashBattle?.state === 'open' || cashBattle?.state === 'full';

/** It runs already, and still waits for more of them. */
export const isWaitingForPlayers = (cashBattle: CashBattle | null): boolean =>
  cashBattle?.state === 'boxLiveWaitingForPMax' || cashBattle?.state === 'boxLiveWaitingExtraForPMax';

/** How it begins, as it is reported. */
export const startKind = ({ isScheduled }: Pick<ContestFacts, 'isScheduled'>): 'scheduled' | 'instant' =>
  isScheduled ? 'scheduled' : 'instant';

export const isDisqualified = (cashBattle: CashBattle | null): boolean =>
  cashBattle?.currentUser?.dqData != null;
