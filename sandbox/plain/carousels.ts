import { hourOf } from '../day.ts';
import { deals } from '../ledger/offers.ts';
import type { Part } from '../part.ts';

const deal = deals[0];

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
