import type { ComponentType } from 'react';
import type { AnalyticsEvent } from '../services/analytics/analyticsNames.ts';
import type { TextKey } from '../services/language/localization.ts';
import type { PictureName } from '../ui/pictures/Picture.tsx';
import type { HOME_TABS } from './pages.ts';

export type HomeTabName = (typeof HOME_TABS)[number];

interface TabCode {
  readonly default: ComponentType;
  /** What the tab begins with. It is decoded before the first visit. */
  readonly firstPictures: readonly PictureName[];
}

export interface HomeTabEntry {
  readonly picture: PictureName;
  readonly label: TextKey;
  /** Reported whenever the tab is opened. */
  readonly event: AnalyticsEvent;
  /** Its code comes with the first visit. */
  readonly load?: () => Promise<TabCode>;
  /** A mark that calls attention to the tab. It loads when home is idle. */
  readonly loadMark?: () => Promise<{ readonly default: ComponentType }>;
}

/** The tabs in the bar at the foot of home. */
export const homeTabs: Readonly<Record<HomeTabName, HomeTabEntry>> = {
  // Part of home's own code.
  home: { picture: 'nav/home.webp', label: 'navTabs.home', event: 'viewedHomeScreen' },
  wallet: {
    picture: 'nav/wallet.webp',
    label: 'navTabs.account',
    event: 'viewedAccountScreen',
    load: () => import('./AccountTab.tsx'),
  },
  dailyRewards: {
    picture: 'nav/earn.webp',
    label: 'walletScreen.earn',
    event: 'viewedDailyRewardsScreen',
    load: () => import('../rewards/tab/EarnTab.tsx'),
    loadMark: () => import('../rewards/tab/RewardDot.tsx'),
  },
  rewards: {
    picture: 'nav/refer.webp',
    label: 'navTabs.referral',
    event: 'viewedRewardScreen',
    load: () => import('../referral/tab/ReferralTab.tsx'),
  },
};
