/*
 * Builds the variables that the app sends with its operations. The app calls a record with the
 * fields it knows, defaults and constants fill the rest, and `write` turns the result into JSON. A
 * field that holds null is still written, as a null key.
 */
import { CashBattleFormat, CashBattleRewardSplit, ContestMode, TierEnum } from './contestConfig.ts';
import { enumeration, type MemberOf } from './kit/enumeration.ts';
import {
  anything,
  constant,
  flag,
  maybe,
  or,
  real,
  rupees,
  secret,
  text,
  whole,
  wholeList,
} from './kit/kinds.ts';
import { type RecordOf, record } from './kit/record.ts';
import { universalTime } from './kit/time.ts';

/** What the app sends inside the variables of an operation. */

const never = constant(anything, null);

export const ContestForUserToJoinOpts = record('ContestForUserToJoinOpts', () => ({
  cashBattleID: maybe(text),
  contestConfigID: maybe(text),
}));

/**
 * `secret` hides the code in printed text only; `write` still sends it in full.
 */
export const JoinUserCreatedContestOpts = record('JoinUserCreatedContestOpts', () => ({
  privateCode: secret(text),
}));

export type GetModeBasedContestsOpts = RecordOf<typeof GetModeBasedContestsOpts>;
/**
 * `GetModeBasedContestsOpts({ mega: true })` sends the other flags as false and `minCreatedAt` as
 * null.
 */
export const GetModeBasedContestsOpts = record('GetModeBasedContestsOpts', () => ({
  mega: or(flag, false),
  guaranteed: or(flag, false),
  duels: or(flag, false),
  multiplier: or(flag, false),
  minCreatedAt: never,
}));

export type ContestGroupingPeriodEnum = MemberOf<typeof ContestGroupingPeriodEnum>;
/**
 * `later` is sent as 'post_tomorrow', so the key can be renamed without changing the JSON.
 */
export const ContestGroupingPeriodEnum = enumeration('ContestGroupingPeriodEnum', {
  today: 'today',
  tomorrow: 'tomorrow',
  later: 'post_tomorrow',
});

export const GetTimeSlottedContestGroupOpts = record('GetTimeSlottedContestGroupOpts', () => ({
  groupID: or(text, ''),
  groupPeriods: wholeList(ContestGroupingPeriodEnum),
}));

export const GetCustomContestOpts = record('GetCustomContestOpts', () => ({ searchQuery: or(text, '') }));

/**
 * `whole` cuts fractions only when it reads JSON. A record made in the app keeps the number it is
 * given, so the caller must round first.
 */
export const ContestDurationOpts = record('ContestDurationOpts', () => ({ totalRunningTimeInMins: whole }));

export const ContestSizeOpts = record('ContestSizeOpts', () => ({ totalSize: whole, minimumSize: whole }));

export const UserCreatedContestFinanceOpts = record('UserCreatedContestFinanceOpts', () => ({
  /** A fraction: 0.1 is 10 %. */
  takeRate: real,
  winnersPercentage: constant(real, 0),
}));

/**
 * `mode` is filled in by the record and its type allows just this one text; `map` has to be given.
 */
export const ContestGameModeMapDataOpts = record('ContestGameModeMapDataOpts', () => ({
  name: maybe(text),
  mode: constant(text, 'classic-ranked'),
  map: text,
}));

/**
 * `entryFee` is held as `Paise` and written in rupees, so pass the app's own amount without
 * converting it. The lists have no default: give an empty one where there is nothing to send.
 */
export const CreateAndScheduleUserCreatedContestOpts = record(
  'CreateAndScheduleUserCreatedContestOpts',
  () => ({
    gameTitleID: constant(text, '2'),
    name: text,
    startsAt: universalTime,
    duration: ContestDurationOpts,
    size: ContestSizeOpts,
    entryFee: rupees,
    financeOpts: UserCreatedContestFinanceOpts,
    supportedGameModeMaps: wholeList(ContestGameModeMapDataOpts),
    supportedBGMITiers: wholeList(TierEnum),
    privateGroupLinks: wholeList(text),
    isPublicContest: flag,
    customRewardsSplit: wholeList(CashBattleRewardSplit),
  }),
);

export const ValidateCustomPrizePoolDistributionOpts = record(
  'ValidateCustomPrizePoolDistributionOpts',
  () => ({ size: whole, entryFee: rupees, takeRate: real, rewardsSplit: wholeList(CashBattleRewardSplit) }),
);

/**
 * Nothing here has a default. Leaving out `round` throws "Expected a number, found nothing" when
 * the record is made, before anything is written.
 */
export const UpdateScoreOpts = record('UpdateScoreOpts', () => ({
  tournamentID: text,
  increment: whole,
  updatedAt: universalTime,
  round: whole,
}));

/**
 * A default for this is given as the JSON text and not as the key; here the two are the same. With
 * `{}` the record below gets 'scheduled' and the states ['live'], and its other fields are null.
 */
const ContestType = enumeration('ContestType', { instant: 'instant', scheduled: 'scheduled' });

/** The app asks for one thing only: `GetContestConfigTemplateOpts({})`. */
export const GetContestConfigTemplateOpts = record('GetContestConfigTemplateOpts', () => ({
  contestType: or(ContestType, 'scheduled'),
  contestMode: maybe(ContestMode),
  contestFormat: maybe(CashBattleFormat),
  states: or(wholeList(text), ['live']),
  supportedModeMaps: never,
  entryFeeRange: never,
  prizePoolRange: never,
  bonusPercentageRange: never,
  totalSizeRange: never,
  practice: maybe(flag),
  recurring: maybe(flag),
  guaranteed: maybe(flag),
  orderByFields: never,
  sortByFields: never,
  entryFeeInterval: never,
  prizePoolInterval: never,
}));

export const ContestTemplateSlotOpts = record('ContestTemplateSlotOpts', () => ({
  templateID: text,
  kickOffTime: universalTime,
}));

/**
 * The span is fixed at 0 and still written, so callers give the slots only.
 */
export const ContestSchedulingOpts = record('ContestSchedulingOpts', () => ({
  slots: wholeList(ContestTemplateSlotOpts),
  duplicationSpanInDays: constant(whole, 0),
}));

export const MakeBotsJoinContestOpts = record('MakeBotsJoinContestOpts', () => ({
  cashBattleID: text,
  botIDRangeStart: text,
  botIDRangeEnd: text,
  botGeneratedEventConfigs: or(wholeList(anything), []),
}));

/**
 * Both fields print as "***" but are written in full, since the server needs the real values.
 */
export const UserContactInfo = record('UserContactInfo', () => ({
  name: secret(text),
  phoneNumber: secret(text),
}));

export const ReferralContactOptsList = record('ReferralContactOptsList', () => ({
  contacts: wholeList(UserContactInfo),
}));

/**
 * The defaults differ: `ReferredV2UsersOpts({})` asks with `firstTournamentPlayed` true and the
 * other two false.
 */
export const ReferredV2UsersOpts = record('ReferredV2UsersOpts', () => ({
  signedUp: or(flag, false),
  firstTournamentPlayed: or(flag, true),
  firstDepositMade: or(flag, false),
}));

/**
 * Absent `dealIDs` are written as null, while an empty list stays an empty list.
 */
export const CreateJuspayOrderOpts = record('CreateJuspayOrderOpts', () => ({
  amount: rupees,
  dealIDs: maybe(wholeList(text)),
  bundleID: maybe(text),
}));
