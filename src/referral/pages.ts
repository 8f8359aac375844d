import type { PageRows } from '../navigation/pages.ts';

export const referralPages = {
  referralCrowning: {
    path: '/referralCrowning',
    load: () => import('./ReferralCrowningScreen.tsx'),
  },
} as const satisfies PageRows;
