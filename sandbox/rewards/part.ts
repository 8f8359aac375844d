/*
 * Shows players their own reward calendar, lets them claim from it, and lets a command put a
 * calendar at a chosen day. What was reached and collected lives in world.calendars, and the days
 * themselves come from one fixed list.
 */
import { accountWithPhone } from '../accounts/accountWithPhone.ts';
import type { Part } from '../part.ts';
import { Refusal } from '../refusal.ts';
import { type Reward, rewards } from './calendars.ts';

export const dataOf = ({ rupees, wallet }: Reward) => ({ rmg_rupees: rupees, walletType: wallet });

export const rewardsPart: Part = {
  queries: {
    dailyLoginsQuestProgress: ({ userID }, { world: { calendars }, viewer }) => {
      if (userID !== viewer.id) throw new Refusal('You can only see your own rewards');
      // With `reached` at 3, day 3 carries an ID and its claimed flag, while day 4 gets null.
      const { reached, collected } = calendars.of(userID);
      return {
        progress: reached,
        rewards: rewards.map((reward) => ({
          desc: { ...reward, type: 'rmg_rupees', data: dataOf(reward) },
          acquiredReward:
            reward.day > reached
              ? null
              : { rewardID: calendars.idOf(userID, reward), claimed: collected.has(reward.day) },
        })),
      };
    },
  },
  mutations: {
    claimReward: ({ rewardID }, { world, viewer }) => {
      // The account is the viewer's, not an argument.
      world.calendars.collect(viewer.id, rewardID);
      return { rewardID };
    },
  },
  commands: {
    /** { phone, day: 14 }: the days before are collected, this one waits. */
    setDailyRewards: ({ phone, day }, world) =>
      world.calendars.set(accountWithPhone(world, phone).id, Number(day)),
  },
};
