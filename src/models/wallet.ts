/*
 * Describes the money side of the server's answers: balances, the history of transactions,
 * deposits and withdrawals on their way, and the limits and switches that govern them. Exported
 * types follow from the constants of the same names. Balances fall back to zero and history lines
 * tolerate unknown types, whereas the amount and time of a payment have no fallback. Tolerance is
 * chosen per record, so a state may be read strictly in one and loosely in another.
 */
import { enumeration, lenient, type MemberOf } from './kit/enumeration.ts';
import { flag, json, keyed, maybe, or, real, rupees, secret, text, whole } from './kit/kinds.ts';
import { dispensable, readableItems } from './kit/leftOut.ts';
import { type RecordOf, record } from './kit/record.ts';
import { time } from './kit/time.ts';

/** How a balance is made up, in rupees. RMG is gaming for real money. */
export type RMGWalletData = RecordOf<typeof RMGWalletData>;
/**
 * Each amount is 0 when absent, so `{}` reads as an empty balance; `RMGWallet` relies on that.
 */
export const RMGWalletData = record('RMGWalletData', () => ({
  winnings: or(rupees, 0),
  bonus: or(rupees, 0),
  deposit: or(rupees, 0),
  earnings: or(rupees, 0),
  depositBonus: or(rupees, 0),
  bonusExpiresAt: maybe(time),
}));

export type RMGWallet = RecordOf<typeof RMGWallet>;
/**
 * `walletData` is sent under the key `rmgWallet`, and `keyed` ties the two names together. A
 * wallet without that object gets a balance of zeros.
 */
export const RMGWallet = record('RMGWallet', () => ({
  rmgRupees: or(rupees, 0),
  panNumber: secret(maybe(text)),
  totalCreatorEarnings: or(rupees, 0),
  walletData: keyed('rmgWallet', or(RMGWalletData, {})),
}));

export type RMGTransactionType = MemberOf<typeof RMGTransactionType>;
/**
 * The values must match the server's text, and a key can differ from its value in more than case:
 * `justPayDeposit` stands for `juspay_deposit`. A type missing from this list is read as `unknown`
 * in `RMGTransaction`.
 */
export const RMGTransactionType = enumeration('RMGTransactionType', {
  unknown: 'unknown',
  cashBattleLeaderboardReward: 'cash_battle_leaderboard_reward',
  withdrawalPlaced: 'withdrawal_placed',
  refund: 'refund',
  joinCashBattle: 'join_cash_battle',
  leftCashBattle: 'left_cash_battle',
  inaiPayIn: 'inai_pay_in',
  justPayDeposit: 'juspay_deposit',
  systemReward: 'system_reward',
  systemAward: 'system_award',
  signUpBonus: 'sign_up_bonus',
  claimReward: 'claim_reward',
  depositDeal: 'deposit_deal',
  userReferred: 'user_referred',
  usedCouponCode: 'used_coupon_code',
  contestRequestFailed: 'contest_request_failed',
  claimLootBoxReward: 'claim_loot_box_reward',
  shopOrderFulfilled: 'shop_order_fulfilled',
  cashBattleCancelled: 'cash_battle_cancelled',
  cashBattleCancelledReward: 'cash_battle_cancelled_reward',
  cheaterReset: 'cheater_reset',
  tdsDeducted: 'tds_deducted',
  tdsRefunded: 'tds_refunded',
  bonusExpired: 'bonus_expired',
  cashBattleRefund: 'cash_battle_refund',
  fiscalYearEndTDSDeducted: 'fiscal_year_end_tds_deducted',
  tournamentRevenueShare: 'tournament_revenue_share',
  coinsToRmgRupees: 'coins_to_rmg_rupees',
  depositGstAsDepositBonus: 'deposit_gst_as_deposit_bonus',
  twistTournamentJoin: 'twist_tournament_join',
  twistTournamentRefund: 'twist_tournament_refund',
  twistTournamentReward: 'twist_tournament_reward',
});

export type RMGTransactionWalletType = MemberOf<typeof RMGTransactionWalletType>;
export const RMGTransactionWalletType = enumeration('RMGTransactionWalletType', {
  unknown: 'unknown',
  bonus: 'bonus',
  deposit: 'deposit',
  depositBonus: 'deposit_bonus',
  winnings: 'winnings',
  earnings: 'earnings',
});

/** The state of money on its way in or out. */
export type MIMOState = MemberOf<typeof MIMOState>;
/**
 * The spelling is mixed: `longerThanUsual` is sent in camel case, and `review` is sent as
 * `in_review`.
 */
export const MIMOState = enumeration('MIMOState', {
  processing: 'processing',
  failed: 'failed',
  success: 'success',
  longerThanUsual: 'longerThanUsual',
  rejected: 'rejected',
  review: 'in_review',
});

export type MIMOType = MemberOf<typeof MIMOType>;
export const MIMOType = enumeration('MIMOType', { deposit: 'deposit', withdrawal: 'withdrawal' });

export type RMGDepositState = MemberOf<typeof RMGDepositState>;
export const RMGDepositState = enumeration('RMGDepositState', {
  created: 'created',
  pending: 'pending',
  success: 'success',
  failed: 'failed',
  cancelled: 'cancelled',
});

/** One line of the wallet's history. */
export type RMGTransaction = RecordOf<typeof RMGTransaction>;
/**
 * A new type or wallet type must not cost the line, so both become `unknown`, whether absent or
 * not recognised. The id, time and amount have no such fallback.
 */
export const RMGTransaction = record('RMGTransaction', () => ({
  id: text,
  createdAt: time,
  rmgRupees: rupees,
  type: or(lenient(RMGTransactionType, 'unknown'), 'unknown'),
  walletType: or(lenient(RMGTransactionWalletType, 'unknown'), 'unknown'),
  data: json,
  /** Shown beside the amount; the line is valid without it. */
  status: dispensable(maybe(MIMOState)),
}));

export type RMGDepositTransaction = RecordOf<typeof RMGDepositTransaction>;
/**
 * An absent state counts as `pending`. There is no `lenient` here, so a state outside
 * `RMGDepositState` has no fallback.
 */
export const RMGDepositTransaction = record('RMGDepositTransaction', () => ({
  id: text,
  createdAt: time,
  rmgRupees: rupees,
  state: or(RMGDepositState, 'pending'),
  data: maybe(json),
}));

/** One deposit while it is being paid. */
export type DepositDetail = RecordOf<typeof DepositDetail>;
/**
 * `state` is plain text, unlike in `RMGDepositTransaction`, so a word that no enumeration knows is
 * kept as sent.
 */
export const DepositDetail = record('DepositDetail', () => ({
  id: text,
  rmgRupees: rupees,
  /** The server's own word; "success", "failed" and "cancelled" end a payment. */
  state: or(text, 'pending'),
  createdAt: time,
  data: maybe(json),
}));

/** An amount on offer where cash is added. */
export type CashBundle = RecordOf<typeof CashBundle>;
export const CashBundle = record('CashBundle', () => ({
  id: text,
  amount: rupees,
  bonusCashBack: rupees,
  recommended: or(flag, false),
}));

export type JuspayOrderForRMG = RecordOf<typeof JuspayOrderForRMG>;
export const JuspayOrderForRMG = record('JuspayOrderForRMG', () => ({
  /** Goes to the payment sheet as it came. It holds the order's tokens. */
  sdkPayload: secret(json),
  depositID: text,
}));

/** Money in, money out: a deposit or a withdrawal that is on its way, or has just come. */
export type MIMO = RecordOf<typeof MIMO>;
/**
 * Both enumerations are read without a fallback, unlike the `status` of `RMGTransaction`, which
 * may be missing.
 */
export const MIMO = record('MIMO', () => ({
  id: text,
  createdAt: time,
  rmgRupees: rupees,
  status: MIMOState,
  type: MIMOType,
}));

export type RecentMIMOs = RecordOf<typeof RecentMIMOs>;
/**
 * An absent list is read as an empty one.
 */
export const RecentMIMOs = record('RecentMIMOs', () => ({ recentMIMOs: or(readableItems(MIMO), []) }));

/**
 * Shared by deposits and withdrawals, so a field added here appears in both. `enabled` and
 * `message` have no default; the two times may be absent.
 */
const moneySwitch = () => ({
  enabled: flag,
  pausedAt: maybe(time),
  resumedAt: maybe(time),
  /** Shown while paused. */
  message: text,
});

export type DepositFeatures = RecordOf<typeof DepositFeatures>;
export const DepositFeatures = record('DepositFeatures', moneySwitch);

export type WithdrawalFeatures = RecordOf<typeof WithdrawalFeatures>;
export const WithdrawalFeatures = record('WithdrawalFeatures', moneySwitch);

export type WithdrawalLimits = RecordOf<typeof WithdrawalLimits>;
/**
 * No limit has a default, so an absent one is not taken for zero.
 */
export const WithdrawalLimits = record('WithdrawalLimits', () => ({
  minAmountPerWithdrawal: rupees,
  maxAmountPerWithdrawal: rupees,
  maxWithdrawalCountPerDay: whole,
  maxWithdrawalAmountOverLifetime: rupees,
  tdsPercentage: real,
}));

export type WithdrawalLimitForPrime = RecordOf<typeof WithdrawalLimitForPrime>;
/**
 * One set of limits for each member of `PrimeStatus`: prime, dirty and non-prime.
 */
export const WithdrawalLimitForPrime = record('WithdrawalLimitForPrime', () => ({
  primeWithdrawalLimits: WithdrawalLimits,
  dirtyWithdrawalLimits: WithdrawalLimits,
  nonPrimeWithdrawalLimits: WithdrawalLimits,
}));
