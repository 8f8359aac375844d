import { hourOf } from '../day.ts';
import { toRupees } from '../ledger/money.ts';
import { dealsFor } from '../ledger/offers.ts';
import type { Part } from '../part.ts';

const dailyLoginReward = {
  id: '1',
  type: 'rmg_rupees',
  data: { rmg_rupees: 5, walletType: 'bonus' },
  claimed: false,
};

export const carousels: Part = {
  userFields: {
    topCarouselItems: ({ id }, _, { world }) => {
      const data = { isLive: true, liveFrom: hourOf(world.now(), 0), liveUntil: hourOf(world.now(), 24) };
      return [
        { type: 'daily_login_reward', dailyLoginReward, data },
        ...dealsFor(world, id).map((deal) => ({ type: 'deposit_deal', deal, data })),
        { type: 'referral', data },
      ];
    },
    bottomCarouselItems: ({ id }, _, { world }) => [
      ...dealsFor(world, id).map((deal) => ({ type: 'deposit_deal', deal })),
      {
        type: 'withdrawal_nudge',
        withdrawalNudge: { winnings: toRupees(world.ledger.balances(id).winnings) },
      },
    ],
  },
};
