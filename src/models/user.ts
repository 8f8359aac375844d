/*
 * Turns the server's JSON for a player into typed records and back. `TarvelinUser` carries the
 * account and can nest other users; `PlayerStanding` carries prime status, strikes and tier.
 * `SignedInUser` reads both from one flat object and merges them into one again when writing.
 * Fields that may be absent use `maybe`, those with a default use `or`, and `lenient` gives a
 * fallback for an enumeration value that is not known.
 */
import { GameTitle, TierEnum } from './contestConfig.ts';
import { GameSession } from './gameSession.ts';
import { enumeration, lenient, type MemberOf } from './kit/enumeration.ts';
import { flag, json, type Kind, list, maybe, or, real, rupees, secret, text, whole } from './kit/kinds.ts';
import { dispensable, readableItems } from './kit/leftOut.ts';
import { type FieldsOf, type RecordKind, type RecordOf, record } from './kit/record.ts';
import { time } from './kit/time.ts';

/** The volume of the background music. */
export type BackgroundVolumeState = MemberOf<typeof BackgroundVolumeState>;
export const BackgroundVolumeState = enumeration('BackgroundVolumeState', {
  muted: 'muted',
  low: 'low',
  high: 'high',
});

/** What the player has already seen or done. `FTUEState({})` is a player's first day. */
export type FTUEState = RecordOf<typeof FTUEState>;
/**
 * Each field is a `maybe` or has a default, which is what lets `FTUEState({})` stand alone; a new
 * field needs one of the two as well. An unknown volume and an absent one both end as `low`.
 */
export const FTUEState = record('FTUEState', () => ({
  hasSelectedGame: or(flag, false),
  hasSeenFirstDealPopup: or(flag, false),
  hasSeenSecondDealPopup: or(flag, false),
  dailyRewardsPopupLastSeen: maybe(time),
  hasSeenDailyBattleFTUEPopup: or(flag, false),
  hasSeenDailyBattleJoinNowHighlight: or(flag, false),
  hasTappedReady: or(flag, false),
  hasTappedPlay: or(flag, false),
  hasSeenLanguageSelector: or(flag, false),
  hasSeenReviewStatePopup: or(flag, false),
  hasSeenStrikeBanPopup: or(flag, false),
  hasSeenPermissionPopup: or(flag, false),
  hasSeenFirstSpecialDiscountFTUE: or(flag, false),
  hasSeenSecondSpecialDiscountFTUE: or(flag, false),
  hasSeenSignUpBonusPopup: or(flag, false),
  hasJoinedTournament: or(flag, false),
  hasSeenNotificationPermissionPopup: or(flag, false),
  hasSeenResultScreenQuestionMarkLearningV1: or(flag, false),
  hasSeenJoinGameSwipe: or(flag, false),
  hasSeenJoinGameIntro: or(flag, false),
  backgroundVolumeState: or(lenient(BackgroundVolumeState, 'low'), 'low'),
  hasSeenPracticeFTUE: or(flag, false),
  hasSeenCategoryFTUE: or(flag, false),
  hasSeenTapOnRoundBar: or(flag, false),
  hasSeenTransparencyIntro: or(flag, false),
}));

/** The device that the analytics service knows for the user. */
export const AmplitudeDeviceInfo = record('AmplitudeDeviceInfo', () => ({
  device: maybe(text),
  deviceType: maybe(text),
  deviceIds: list(text),
}));

/**
 * The fields are split in two around `usersWithMatchingIPAddresses`, which refers to the record
 * itself. Keeping it out of both halves lets TypeScript infer their types without a circle.
 */
const beforeMatches = () => ({
  id: text,
  username: maybe(text),
  slug: maybe(text),
  email: secret(maybe(text)),
  tag: maybe(whole),
  phoneNumber: secret(maybe(text)),
  referralCode: secret(or(text, '')),
  gameTitle: dispensable(maybe(GameTitle)),
  /** Null, not empty, when the server sends none. */
  tags: maybe(readableItems(text)),
  rpmAvatarID: maybe(text),
  signUpRewardClaimed: or(flag, false),
  credits: or(whole, 0),
  contestsFinished: or(whole, 0),
  /** True when missing, so that experienced players do not get the beginner's help. */
  firstContestFinished: or(flag, true),
  fingerprint: secret(maybe(text)),
  totalSoftBans: maybe(whole),
  currentGameSession: maybe(GameSession),
  lastGameSession: maybe(GameSession),
  bestGameSession: maybe(GameSession),
  signUpBonusGameSession: maybe(GameSession),
  ftueStateV2: dispensable(maybe(FTUEState)),
  aggregateLifetimeWithdrawal: maybe(rupees),
  aggregateCurrentWeekWithdrawal: maybe(rupees),
  aggregateLifetimeDeposit: maybe(rupees),
  aggregateCurrentWeekDeposit: maybe(rupees),
  aggregateLifetimeCEA: maybe(real),
  aggregateLifetimeTournament: maybe(whole),
  aggregateLifetimeWithdrawalReviewApproved: maybe(whole),
  aggregateLifetimeWithdrawalReviewRejected: maybe(whole),
  ipAddresses: secret(list(text)),
});

/**
 * A field added here joins the `TarvelinUser` interface too, through `FieldsOf`.
 */
const afterMatches = () => ({
  createdAt: maybe(time),
  amplitudeDeviceInfo: maybe(AmplitudeDeviceInfo),
  signUpBonusV2: or(rupees, 0),
  journeyBonusPercentage: or(real, 0),
  journeyBonusMaxUsage: or(real, 0),
  fpVectorEvent: list(json),
  totalCreatorEarnings: or(rupees, 0),
});

/**
 * A type derived with `RecordOf` would depend on itself here, so the recursive field is spelt out
 * and the rest is taken from the two halves.
 */
export interface TarvelinUser extends FieldsOf<typeof beforeMatches>, FieldsOf<typeof afterMatches> {
  readonly usersWithMatchingIPAddresses: readonly TarvelinUser[];
}
/**
 * The written type breaks the same circle for the constant. The function around the fields must
 * not run before the constant is set, or `list(TarvelinUser)` would throw.
 */
export const TarvelinUser: RecordKind<TarvelinUser, 'id'> = record('TarvelinUser', () => ({
  ...beforeMatches(),
  usersWithMatchingIPAddresses: list(TarvelinUser),
  ...afterMatches(),
}));

export type PrimeStatus = MemberOf<typeof PrimeStatus>;
export const PrimeStatus = enumeration('PrimeStatus', {
  prime: 'prime',
  dirty: 'dirty',
  nonPrime: 'non_prime',
});

/**
 * The fallbacks are spelt differently: `lenient` takes the name in code, `nonPrime`, and `or`
 * takes the server's text, `non_prime`. Both mean the same status.
 */
const PrimeStatusInfo = record('PrimeStatusInfo', () => ({
  status: or(lenient(PrimeStatus, 'nonPrime'), 'non_prime'),
}));

/** What the player may not do for a while, after breaking the rules. */
const StrikeTier = record('StrikeTier', () => ({ isWithdrawalAllowed: or(flag, true) }));

const TierData = record('TierData', () => ({ tier: or(lenient(TierEnum, 'unknown'), 'unknown') }));

/** How the platform rates the signed-in player. Withdrawals depend on it, but never whether the app opens. */
export type PlayerStanding = RecordOf<typeof PlayerStanding>;
/**
 * When a part is absent, `{}` stands in and its own defaults apply: not prime, withdrawals
 * allowed, tier unknown.
 */
export const PlayerStanding = record('PlayerStanding', () => ({
  primeStatusInfo: dispensable(or(PrimeStatusInfo, {})),
  strikeTier: dispensable(or(StrikeTier, {})),
  /** Their rank in the outside game. */
  bgmiTierData: dispensable(or(TierData, {})),
}));

/** The signed-in player: the user, and data that exists only for them. */
export interface SignedInUser {
  readonly user: TarvelinUser;
  readonly standing: PlayerStanding;
}
export const SignedInUser: Kind<SignedInUser> = {
  // Both records read the same object, and each picks its own fields.
  read: (json) => ({ user: TarvelinUser.read(json), standing: PlayerStanding.read(json) }),
  // The halves share no field name, so neither spread overwrites the other. A field added to both
  // would be sent with the standing's value.
  write: ({ user, standing }) => ({ ...TarvelinUser.write(user), ...PlayerStanding.write(standing) }),
};
