import type { Part } from '../part.ts';

const aggregate = (lifetime: number) => ({
  currentDay: lifetime / 100,
  currentWeek: lifetime / 20,
  lifetime,
});
const byUser = (totalAmount: number) => ({ totalAmount, totalUser: totalAmount / 100 });
const products = [
  { name: 'gift cards', count: 1800 },
  { name: 'game passes', count: 640 },
];

export const statistics: Part = {
  queries: {
    globalStats: () => ({
      winning: { aggregate: aggregate(4_800_000) },
      deposit: {
        aggregate: aggregate(2_600_000),
        aggregateAmountByUser: {
          currentDay: byUser(26_000),
          currentWeek: byUser(130_000),
          lifetime: byUser(2_600_000),
        },
      },
      bonus: { aggregateByReferrals: aggregate(90_000) },
      credit: { aggregateByReferrals: aggregate(30_000) },
      order: {
        aggregate: aggregate(2_400),
        aggregateByProduct: { currentDay: [], currentWeek: products.slice(0, 1), lifetime: products },
      },
      dailyRewardsClaimedTodayUserCount: 321,
    }),
    getLatestAppVersionV2: () => ({ version: 1, releaseNotesLink: 'https://tarvelin.example/whats-new' }),
  },
};
