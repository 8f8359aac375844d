import type { Part } from '../part.ts';

const milestones: Readonly<Record<number, string>> = {
  3: 'mid_week',
  7: 'week',
  14: 'week',
  21: 'week',
  28: 'month',
};

/** Three days are claimed and the fourth waits. */
const calendar = Array.from({ length: 28 }, (_, place) => {
  const day = place + 1;
  return {
    desc: {
      day,
      type: 'rmg_rupees',
      data: { rmg_rupees: 5 + day, walletType: day % 2 ? 'bonus' : 'deposit_bonus' },
      milestone: milestones[day] ?? 'none',
    },
    acquiredReward: day > 4 ? null : { rewardID: String(day), claimed: day < 4 },
  };
});

export const rewards: Part = {
  queries: { dailyLoginsQuestProgress: () => ({ progress: 4, rewards: calendar }) },
  mutations: {
    claimReward: ({ rewardID }) => ({ rewardID }),
    awardCreditsToUser: () => true,
  },
};
