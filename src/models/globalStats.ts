/*
 * Describes the JSON of the app-wide totals, built up from small summaries per day, week and
 * lifetime. Defaults are nested: a missing summary is read from `{}`, which in turn fills its own
 * fields, down to zeros and empty lists.
 */
import { type Kind, list, or, real, rupees, text, whole } from './kit/kinds.ts';
import { type RecordOf, record } from './kit/record.ts';

/**
 * The 0 is JSON that goes through `kind`, so it becomes an amount of money or a count as the kind
 * demands.
 */
const summaryOf = <T>(kind: Kind<T>) =>
  record('TemporalSummary', () => ({
    currentDay: or(kind, 0),
    currentWeek: or(kind, 0),
    lifetime: or(kind, 0),
  }));

const MoneySummary = summaryOf(rupees);
/**
 * Uses `real`, so a count keeps its fraction and 3 prints as "3.0".
 */
const CountSummary = summaryOf(real);

const FinancialUserSummary = record('FinancialUserSummary', () => ({
  totalAmount: or(rupees, 0),
  totalUser: or(whole, 0),
}));

/**
 * Each `{}` reads as a total of 0 for 0 users, so callers need no null checks.
 */
const TemporalFinancialUserSummary = record('TemporalFinancialUserSummary', () => ({
  currentDay: or(FinancialUserSummary, {}),
  currentWeek: or(FinancialUserSummary, {}),
  lifetime: or(FinancialUserSummary, {}),
}));

/** How many of a product were given away. */
const EntityCountSummary = record('EntityCountSummary', () => ({ name: text, count: real }));

const TemporalEntityCountSummary = record('TemporalEntityCountSummary', () => ({
  currentDay: list(EntityCountSummary),
  currentWeek: list(EntityCountSummary),
  lifetime: list(EntityCountSummary),
}));

const WinningSummary = record('WinningSummary', () => ({ aggregate: or(MoneySummary, {}) }));

export type DepositSummary = RecordOf<typeof DepositSummary>;
export const DepositSummary = record('DepositSummary', () => ({
  aggregate: or(MoneySummary, {}),
  aggregateAmountByUser: or(TemporalFinancialUserSummary, {}),
}));

export type OrderSummary = RecordOf<typeof OrderSummary>;
export const OrderSummary = record('OrderSummary', () => ({
  aggregate: or(CountSummary, {}),
  aggregateByProduct: or(TemporalEntityCountSummary, {}),
}));

const BonusSummary = record('BonusSummary', () => ({ aggregateByReferrals: or(MoneySummary, {}) }));
const CreditSummary = record('CreditSummary', () => ({ aggregateByReferrals: or(CountSummary, {}) }));

/** What all players together have won, added and been given. */
export type GlobalStatsForApp = RecordOf<typeof GlobalStatsForApp>;
/**
 * The sections and the count of claims are required, though a section may be `{}`. One missing key
 * fails the whole answer.
 */
export const GlobalStatsForApp = record('GlobalStatsForApp', () => ({
  winning: WinningSummary,
  credit: CreditSummary,
  order: OrderSummary,
  bonus: BonusSummary,
  deposit: DepositSummary,
  dailyRewardsClaimedTodayUserCount: whole,
}));
