/*
 * Describes how a contest is set up: mode, format, game, size, times, prizes and entry fee. These
 * are plain records without calculations, so the units matter to whoever computes with them: money
 * is in rupees, but times are in nanoseconds in one record and in minutes in another. Defaults
 * stand in for many missing numbers and flags.
 */
import { enumeration, type MemberOf } from './kit/enumeration.ts';
import { flag, list, maybe, or, real, rupees, text, whole } from './kit/kinds.ts';
import { type RecordOf, record } from './kit/record.ts';

export type ContestMode = MemberOf<typeof ContestMode>;
/**
 * Two keys differ from the server's words altogether: `instant` is sent as `default`, and `timed`
 * as `scheduled`.
 */
export const ContestMode = enumeration('ContestMode', {
  instant: 'default',
  mega: 'mega',
  highRoller: 'high_roller',
  duels: 'duels',
  kingOfTheHill: 'king_of_the_hill',
  dailyBattle: 'daily_battle',
  timed: 'scheduled',
  multiplier: 'multiplier',
  userCreated: 'user_created',
});

export type CashBattleFormat = MemberOf<typeof CashBattleFormat>;
export const CashBattleFormat = enumeration('CashBattleFormat', { timedRace: 'timed_race', boX: 'bo_x' });

/** A player's rank in the outside game. */
export type TierEnum = MemberOf<typeof TierEnum>;
/**
 * `unknown` also serves as the fallback for tiers that are not listed, whereas `invalid` is a
 * value of its own.
 */
export const TierEnum = enumeration('TierEnum', {
  unknown: 'unknown',
  invalid: 'invalid',
  bronze: 'bronze',
  silver: 'silver',
  gold: 'gold',
  platinum: 'platinum',
  diamond: 'diamond',
  crown: 'crown',
  ace: 'ace',
  aceMaster: 'ace_master',
  aceDominator: 'ace_dominator',
  conqueror: 'conqueror',
});

export type GameTitle = RecordOf<typeof GameTitle>;
/**
 * A game without the two flags counts as enabled and not as portrait.
 */
export const GameTitle = record('GameTitle', () => ({
  id: text,
  name: text,
  preference: whole,
  assetName: text,
  androidPkg: text,
  disabled: or(flag, false),
  portrait: or(flag, false),
}));

export type CashBattleSize = RecordOf<typeof CashBattleSize>;
/**
 * Missing sizes become 1 and not 0, so a share of `totalSize` can be worked out from the default.
 */
export const CashBattleSize = record('CashBattleSize', () => ({
  minimumSize: or(whole, 1),
  totalSize: or(whole, 1),
  dailyBattleMaxSizeForGuaranteed: or(whole, 0),
}));

/** All in nanoseconds. */
export type CashBattleDuration = RecordOf<typeof CashBattleDuration>;
/**
 * Divide by 1,000,000 before using these with timers or dates, which count in milliseconds: five
 * minutes arrive as 300,000,000,000 and become 300,000. A missing duration is 0.
 */
export const CashBattleDuration = record('CashBattleDuration', () => ({
  kickOffDuration: or(whole, 0),
  kickOffDurationWhenFull: or(whole, 0),
  totalRunningTime: or(whole, 0),
  noMoreJoinPeriodBeforeEndTime: or(whole, 0),
}));

/** The settings of a best-of-X contest. */
export type ContestBoXConfig = RecordOf<typeof ContestBoXConfig>;
/**
 * These are minutes, not the nanoseconds of `CashBattleDuration`: ten minutes are 10 here and
 * 600,000,000,000 there.
 */
export const ContestBoXConfig = record('ContestBoXConfig', () => ({
  x: whole,
  minWaitForPMaxInMins: whole,
  extraWaitForPMaxInMins: whole,
  endDurationInMins: whole,
}));

export type ContestGameModeMapData = RecordOf<typeof ContestGameModeMapData>;
export const ContestGameModeMapData = record('ContestGameModeMapData', () => ({
  name: maybe(text),
  mode: text,
  map: text,
}));

/** Each rank from `minRank` to `maxRank` wins `cashReward`. */
export type CashBattleRewardSplit = RecordOf<typeof CashBattleRewardSplit>;
/**
 * Both ends are included and the reward is per rank: ranks 2 to 4 at 50 rupees are three prizes,
 * 150 rupees in all.
 */
export const CashBattleRewardSplit = record('CashBattleRewardSplit', () => ({
  minRank: whole,
  maxRank: whole,
  cashReward: rupees,
}));

export type CashBattleRewards = RecordOf<typeof CashBattleRewards>;
export const CashBattleRewards = record('CashBattleRewards', () => ({
  max: list(CashBattleRewardSplit),
  current: list(CashBattleRewardSplit),
}));

/** The prize pool of a contest that is being planned. */
export type CashBattleRewardBreakup = RecordOf<typeof CashBattleRewardBreakup>;
export const CashBattleRewardBreakup = record('CashBattleRewardBreakup', () => ({
  creatorTakeAmount: rupees,
  serviceTakeAmount: rupees,
  totalPrizePool: rupees,
  actualNetPrizePool: rupees,
  breakup: list(CashBattleRewardSplit),
}));

/** How the viewer pays the entry fee, in rupees. */
export type EntryFeeBreakUp = RecordOf<typeof EntryFeeBreakUp>;
/**
 * A shortfall of 20 rupees is a `depositRequired` of -20, so test for less than 0 and turn the
 * sign before showing it. `bonusPercentage` must be multiplied by 100 for display, unlike the
 * percentages of a carousel deal.
 */
export const EntryFeeBreakUp = record('EntryFeeBreakUp', () => ({
  bonus: or(rupees, 0),
  deposit: or(rupees, 0),
  winnings: or(rupees, 0),
  /** A fraction: 0.3 is 30 %. */
  bonusPercentage: or(real, 0),
  /** Negative when the wallet falls short, else 0. */
  depositRequired: or(rupees, 0),
  depositBonus: or(rupees, 0),
  deltaFromMaxBonusUsage: or(rupees, 0),
}));

export type Discount = RecordOf<typeof Discount>;
export const Discount = record('Discount', () => ({
  entryFee: rupees,
  /** A fraction: 0.3 is 30 %. */
  percentage: real,
}));

export type CashBattleEntryInfo = RecordOf<typeof CashBattleEntryInfo>;
/**
 * A missing fee break-up is replaced by an empty one, whose fields take their default of 0, so it
 * can be used without a check. A missing discount stays absent.
 */
export const CashBattleEntryInfo = record('CashBattleEntryInfo', () => ({
  feeBreakUp: or(EntryFeeBreakUp, {}),
  discount: maybe(Discount),
}));
