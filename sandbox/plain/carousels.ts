import { hourOf } from '../day.ts';
import { toRupees } from '../ledger/money.ts';
import { dealsFor } from '../ledger/offers.ts';
import type { Part } from '../part.ts';
import { dataOf } from '../rewards/part.ts';
import type { World } from '../world.ts';

/** The same reward that the player's calendar offers. */
function dailyLoginReward({ calendars }: World, userID: string) {
  const { reward, isCollected } = calendars.todays(userID);
  return {
    id: calendars.idOf(userID, reward),
    type: 'rmg_rupees',
    data: dataOf(reward),
    claimed: isCollected,
  };
}

export const carousels: Part = {
  userFields: {
    topCarouselItems: ({ id }, _, { world }) => {
      const data = { isLive: true, liveFrom: hourOf(world.now(), 0), liveUntil: hourOf(world.now(), 24) };
      return [
        { type: 'daily_login_reward', dailyLoginReward: dailyLoginReward(world, id), data },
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
