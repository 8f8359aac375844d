import { list, or, real, text, whole } from './kit/kinds.ts';
import { type RecordOf, record } from './kit/record.ts';

const TemporalSummary = record('TemporalSummary', () => ({
  currentDay: or(real, 0),
  currentWeek: or(real, 0),
  lifetime: or(real, 0),
}));

const FinancialUserSummary = record('FinancialUserSummary', () => ({
  totalAmount: or(real, 0),
  totalUser: or(whole, 0),
}));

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

const WinningSummary = record('WinningSummary', () => ({ aggregate: or(TemporalSummary, {}) }));

export type DepositSummary = RecordOf<typeof DepositSummary>;
export const DepositSummary = record('DepositSummary', () => ({
  aggregate: or(TemporalSummary, {}),
  aggregateAmountByUser: or(TemporalFinancialUserSummary, {}),
}));

export type OrderSummary = RecordOf<typeof OrderSummary>;
export const OrderSummary = record('OrderSummary', () => ({
  aggregate: or(TemporalSummary, {}),
  aggregateByProduct: or(TemporalEntityCountSummary, {}),
}));

const BonusSummary = record('BonusSummary', () => ({ aggregateByReferrals: or(TemporalSummary, {}) }));
const CreditSummary = record('CreditSummary', () => ({ aggregateByReferrals: or(TemporalSummary, {}) }));

/** What all players together have won, added and been given. */
export type GlobalStatsForApp = RecordOf<typeof GlobalStatsForApp>;
export const GlobalStatsForApp = record('GlobalStatsForApp', () => ({
  winning: WinningSummary,
  credit: CreditSummary,
  order: OrderSummary,
  bonus: BonusSummary,
  deposit: DepositSummary,
  dailyRewardsClaimedTodayUserCount: whole,
}));
