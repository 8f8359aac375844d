import { hourOf } from '../day.ts';
import type { Part } from '../part.ts';

const deal = {
  id: '1',
  type: 'deposit_deal',
  name: 'first_for_first_deposit',
  bonus: {
    originalPercentage: 10,
    increasedPercentage: 50,
    originalCashbackAmount: 10,
    increasedCashbackAmount: 50,
    maxCashbackAmount: 100,
  },
  amount: { minDeposit: 50, maxDeposit: 200 },
};

const dailyLoginReward = {
  id: '1',
  type: 'rmg_rupees',
  data: { rmg_rupees: 5, walletType: 'bonus' },
  claimed: false,
};

export const carousels: Part = {
  userFields: {
    topCarouselItems: (_, __, { world }) => {
      const data = { isLive: true, liveFrom: hourOf(world.now(), 0), liveUntil: hourOf(world.now(), 24) };
      return [
        { type: 'daily_login_reward', dailyLoginReward, data },
        { type: 'deposit_deal', deal, data },
        { type: 'referral', data },
      ];
    },
    bottomCarouselItems: () => [
      { type: 'deposit_deal', deal },
      { type: 'withdrawal_nudge', withdrawalNudge: { winnings: 800 } },
    ],
  },
};
