/*
 * Declares one page under home, whose screen is imported on demand and whose `extra` must carry
 * the reward to celebrate.
 */
import { needs, type PageRows } from '../navigation/pages.ts';
import type { DailyLoginRewardDesc } from './dailyRewards.ts';

export const rewardsPages = {
  dailyRewardsCrowning: {
    parent: 'home',
    path: 'dailyRewardsCrowning',
    load: () => import('./crowning/DailyRewardsCrowningScreen.tsx'),
    extra: needs<{ dailyReward: DailyLoginRewardDesc; skipAnimation?: boolean }>(),
  },
} as const satisfies PageRows;
