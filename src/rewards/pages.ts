import { needs, type PageRows } from '../navigation/pages.ts';

export const rewardsPages = {
  dailyRewardsCrowning: {
    parent: 'home',
    path: 'dailyRewardsCrowning',
    extra: needs<{ dailyReward: unknown; skipAnimation?: boolean }>(),
  },
} as const satisfies PageRows;
