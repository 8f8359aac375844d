/*
 * Turns the facts of a card into text keys and words: its title, the names of the wallets, the
 * state of a deposit and the amount. A title is built from a label, which says what the money was
 * for, and for some types a direction that stands above it. Special cases are decided in code
 * before the tables are asked. Nothing here keeps state, and the current time is passed in.
 */
import type {
  RMGDepositState,
  RMGDepositTransaction,
  RMGTransaction,
  RMGTransactionType,
  RMGTransactionWalletType,
} from '../../models/wallet.ts';
import type { TextKey, Texts } from '../../services/language/localization.ts';
import { formatAmount } from '../../ui/text/formatAmount.ts';
import { NO_MONEY, type Paise, withoutSign } from '../../value/paise.ts';
import { isLate } from '../balance/isLate.ts';
import type { TransactionFacts } from './transactionFacts.ts';

/** Joined by a hyphen. */
type Label = readonly TextKey[];

/**
 * The Record type demands an entry for each transaction type, so a new type does not compile until
 * it has a label. The entry for refund serves contests only, since labelOf answers for refunds of
 * withdrawals before it looks here.
 */
const LABELS: Readonly<Record<RMGTransactionType, Label>> = {
  unknown: ['transactionHistory.transactionType.others'],
  cashBattleLeaderboardReward: ['transactionHistory.transactionType.tournament'],
  withdrawalPlaced: ['transactionHistory.transactionType.wallet'],
  refund: ['transactionHistory.transactionType.tournament'],
  joinCashBattle: ['transactionHistory.transactionType.tournamentEntry'],
  leftCashBattle: ['transactionHistory.transactionType.entryRefund'],
  inaiPayIn: ['transactionHistory.transactionType.wallet'],
  justPayDeposit: ['transactionHistory.transactionType.wallet'],
  systemReward: ['transactionHistory.transactionType.tarvelinReward'],
  systemAward: ['transactionHistory.transactionType.tarvelinReward'],
  signUpBonus: ['transactionHistory.transactionType.signUpBonus'],
  claimReward: ['transactionHistory.transactionType.claimedDailyReward'],
  depositDeal: ['transactionHistory.transactionType.bonus'],
  userReferred: ['transactionHistory.transactionType.referral'],
  usedCouponCode: ['transactionHistory.transactionType.couponRedeemed'],
  contestRequestFailed: ['transactionHistory.transactionType.entryRefund'],
  claimLootBoxReward: ['transactionHistory.transactionType.lootBoxReward'],
  shopOrderFulfilled: ['transactionHistory.transactionType.shopOrderFulfilled'],
  cashBattleCancelled: ['transactionHistory.transactionType.tournamentCancelled'],
  cashBattleCancelledReward: [
    'transactionHistory.transactionType.tournamentCancelled',
    'transactionHistory.transactionType.reward',
  ],
  cheaterReset: ['transactionHistory.transactionType.accountResetCheating'],
  tdsDeducted: ['transactionHistory.transactionType.tds'],
  tdsRefunded: ['transactionHistory.transactionType.tds'],
  bonusExpired: ['transactionHistory.transactionType.bonusExpired'],
  cashBattleRefund: ['transactionHistory.transactionType.refund'],
  fiscalYearEndTDSDeducted: ['transactionHistory.transactionType.prevYearTDS'],
  tournamentRevenueShare: ['transactionHistory.transactionType.organizerCut'],
  coinsToRmgRupees: ['transactionHistory.transactionType.shopCoins'],
  depositGstAsDepositBonus: ['walletScreen.depositBonus'],
  twistTournamentJoin: ['transactionHistory.transactionType.tournamentEntry'],
  twistTournamentRefund: ['transactionHistory.transactionType.tournamentRefund'],
  twistTournamentReward: ['transactionHistory.transactionType.tournamentWinnings'],
};

/**
 * One type, refund, covers both contests and withdrawals, and only the withdrawal id tells them
 * apart. The loose comparison treats null and undefined alike as no id.
 */
const isPayoutBack = ({ type, data }: Pick<RMGTransaction, 'type' | 'data'>): boolean =>
  type === 'refund' && data.withdrawalID != null;

/**
 * Takes the cases that depend on more than the type first, and falls back to the table. An
 * exception placed after the lookup would have no effect.
 */
function labelOf({ type, data }: RMGTransaction, isBonus: boolean): Label {
  if (isPayoutBack({ type, data })) return ['walletScreen.withdrawal'];
  if (type === 'claimLootBoxReward' && data.reason === 'daily_login_reward') {
    // A card with a total above zero and a line of the bonus wallet gives "Daily Reward - Bonus
    // Cash". For any other wallet, or a total that is not positive, the second half is the deposit
    // bonus.
    return [
      'transactionHistory.transactionType.dailyReward',
      isBonus ? 'transactionHistory.transactionType.bonusCash' : 'walletScreen.depositBonus',
    ];
  }
  // Never undefined for a known type, because the table is complete.
  return LABELS[type];
}

/**
 * Types that are left out have no direction, and their label becomes the whole title. An entry
 * here therefore moves the label to the second place.
 */
const DIRECTIONS: Readonly<Partial<Record<RMGTransactionType, TextKey>>> = {
  cashBattleLeaderboardReward: 'transactionHistory.wonFrom',
  withdrawalPlaced: 'transactionHistory.withdrawnFrom',
  refund: 'transactionHistory.refundFrom',
  inaiPayIn: 'transactionHistory.addedCashTo',
  justPayDeposit: 'transactionHistory.addedCashTo',
};

/** "Won from" above "Tournament", or "Tournament Entry" alone. */
export function transactionTitle(
  say: Texts,
  { lead, isBonus, total }: Pick<TransactionFacts, 'lead' | 'isBonus' | 'total'>,
): readonly [title: string, text?: string] {
  // "Refund" beside ₹0 would say that nothing came back.
  if (isPayoutBack(lead) && total === NO_MONEY) {
    // The withdrawal becomes the title and "failed" the text below it. This needs the refund as
    // lead and a total of exactly zero: -210 and +210 qualify, but a refund of 210 alone goes on
    // to the usual title.
    return [say('walletScreen.withdrawal'), say('transactionHistory.transactionState.failed')];
  }
  // Keys are translated one by one and joined afterwards, so two keys give "Tournament Cancelled -
  // Reward" in the manner of one text.
  const kind = labelOf(lead, isBonus)
    .map((key) => say(key))
    .join(' - ');
  const direction = DIRECTIONS[lead.type];
  // With a direction the result has two parts, as in "Refund from" and "Withdrawal". Without one
  // it is a list of one, and the caller finds no second text.
  return direction ? [say(direction), kind] : [kind];
}

/**
 * Complete for each wallet type by its Record type. A wallet of type unknown shares its words with
 * depositBonus.
 */
export const WALLETS: Readonly<Record<RMGTransactionWalletType, TextKey>> = {
  bonus: 'walletScreen.bonusCash',
  deposit: 'walletScreen.depositCash',
  winnings: 'walletScreen.winningsCash',
  earnings: 'walletScreen.organizerEarnings',
  unknown: 'walletScreen.depositBonus',
  depositBonus: 'walletScreen.depositBonus',
};

/** A payment that was begun is pending, whether or not the bank has heard of it. */
export function shownState(
  { state, createdAt }: RMGDepositTransaction,
  now: number,
): Exclude<RMGDepositState, 'created'> | 'delayed' {
  // Lateness is asked only of a payment whose own state is pending. One in state created skips
  // this test and shows as pending, whatever its age.
  if (state === 'pending' && isLate('deposit', createdAt, now)) return 'delayed';
  return state === 'created' ? 'pending' : state;
}

/** Apart from the rupee sign, and without a plus or minus. */
export const historyAmount = (amount: Paise): string => ` ${formatAmount(withoutSign(amount))}`;
