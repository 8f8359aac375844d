/*
 * Describes the offers in home's carousels and how they are read from the server's data.
 * `HomeCarouselData` is the outer record: its `type` names the kind of offer, and the optional
 * records beside it carry the details. Offer types are read leniently, while a deal's name must be
 * a known one.
 */
import { enumeration, lenient, type MemberOf } from './kit/enumeration.ts';
import { anything, flag, maybe, or, real, rupees, text } from './kit/kinds.ts';
import { type RecordOf, record } from './kit/record.ts';
import { time } from './kit/time.ts';

/** What home's carousels offer to the player. */
export type IncentiveType = MemberOf<typeof IncentiveType>;
/**
 * The keys are the names used in the app, the values are what the server sends: `deposit_deal` is
 * read as `depositDeal`.
 */
export const IncentiveType = enumeration('IncentiveType', {
  referral: 'referral',
  depositDeal: 'deposit_deal',
  withdrawalNudge: 'withdrawal_nudge',
  dailyLoginReward: 'daily_login_reward',
  guaranteedContest: 'guaranteed_contest',
  // The server writes only this one in camel case.
  bonusExpiry: 'bonusExpiry',
  parallelContests: 'parallel_contests',
  weekendBonanza: 'weekend_bonanza',
  splashAndShoot: 'splash_and_shoot',
  arabianNightSpecials: 'arabian_night_specials',
  unknown: 'unknown',
});

export type CarouselDealType = MemberOf<typeof CarouselDealType>;
/**
 * Has no `unknown` member to fall back on, so a deal added by the server must be listed here
 * before it can be read.
 */
export const CarouselDealType = enumeration('CarouselDealType', {
  firstForFirstDeposit: 'first_for_first_deposit',
  secondForFirstDeposit: 'second_for_first_deposit',
  firstForFirstDepositV2: 'first_for_first_deposit_v2',
  secondForFirstDepositV2: 'second_for_first_deposit_v2',
  firstForSecondDeposit: 'first_for_second_deposit',
  secondForSecondDeposit: 'second_for_second_deposit',
});

/** Percentages are percent: 10 is 10 %. */
const CarouselDealBonus = record('CarouselDealBonus', () => ({
  originalPercentage: real,
  increasedPercentage: real,
  originalCashbackAmount: rupees,
  increasedCashbackAmount: rupees,
  maxCashbackAmount: rupees,
}));

/** The deposits, in rupees, for which the deal holds. */
const CarouselDealAmount = record('CarouselDealAmount', () => ({ minDeposit: rupees, maxDeposit: rupees }));

export type CarouselDeal = RecordOf<typeof CarouselDeal>;
/**
 * `name` is read strictly: a missing or unlisted one throws, and the whole carousel item fails
 * with it, not just the deal.
 */
export const CarouselDeal = record('CarouselDeal', () => ({
  id: text,
  type: text,
  name: CarouselDealType,
  bonus: CarouselDealBonus,
  amount: CarouselDealAmount,
}));

export type BannerDailyLoginReward = RecordOf<typeof BannerDailyLoginReward>;
export const BannerDailyLoginReward = record('BannerDailyLoginReward', () => ({
  id: text,
  type: text,
  data: maybe(anything),
  claimed: flag,
}));

const WithdrawalNudge = record('WithdrawalNudge', () => ({ winnings: rupees }));

/**
 * An offer may come without an end, so `liveUntil` has to be checked before it is compared with
 * the time.
 */
const CarouselItemData = record('CarouselItemData', () => ({
  isLive: flag,
  liveFrom: time,
  liveUntil: maybe(time),
}));

export type HomeCarouselData = RecordOf<typeof HomeCarouselData>;
/**
 * Two fallbacks work together on `type`: `lenient` turns an unlisted value into `unknown`, and
 * `or` does so for a missing one. Nothing here ties `type` to the optional parts, so a reader must
 * check that the part it wants is present.
 */
export const HomeCarouselData = record('HomeCarouselData', () => ({
  type: or(lenient(IncentiveType, 'unknown'), 'unknown'),
  deal: maybe(CarouselDeal),
  dailyLoginReward: maybe(BannerDailyLoginReward),
  withdrawalNudge: maybe(WithdrawalNudge),
  data: maybe(CarouselItemData),
}));
