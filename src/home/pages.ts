/*
 * Describes home's pages for navigation: their paths, accepted parameters, transitions and the
 * modules that hold their screens. The wallet, rewards and daily rewards have paths of their own
 * but no screen here: each leads to home with a fixed tab.
 */
import { mayHave, type PageRows } from '../navigation/pages.ts';
import { isTrue, oneOfOr } from '../navigation/paramKinds.ts';

/**
 * The parameter of home also accepts "myContests", which is added there because it is not a tab of
 * its own.
 */
export const HOME_TABS = ['home', 'wallet', 'dailyRewards', 'rewards'] as const;
const MY_CONTEST_TABS = ['live', 'upcoming', 'history', 'cancelledContests'] as const;

export const homePages = {
  home: {
    path: '/home',
    isLinkable: true,
    params: {
      // "myContests" opens the home tab with a list of the player's contests.
      homeScreenTab: oneOfOr([...HOME_TABS, 'myContests'], 'home'),
      myContestScreenTab: oneOfOr(MY_CONTEST_TABS, undefined),
      showWelcomeAnimation: isTrue,
    },
    extra: mayHave<{ readonly scrollTo: 'days' | 'special' }>(),
    transition: 'none',
    isOnePage: true,
    // From the other tabs to the first one.
    back: ({ homeScreenTab = '' }) => (['', 'home', 'myContests'].includes(homeScreenTab) ? undefined : {}),
    // The dynamic import fetches the screen's code only when load is called.
    load: () => import('./HomeScreen.tsx'),
  },
  cashWallet: { path: '/cashWallet', isLinkable: true, leadsTo: ['home', { homeScreenTab: 'wallet' }] },
  rewards: { path: '/rewards', isLinkable: true, leadsTo: ['home', { homeScreenTab: 'rewards' }] },
  dailyRewards: {
    path: '/dailyRewards',
    isLinkable: true,
    leadsTo: ['home', { homeScreenTab: 'dailyRewards' }],
  },
  settings: {
    parent: 'home',
    path: 'settings',
    isLinkable: true,
    transition: 'fromRight',
    load: () => import('./settings/Settings.tsx'),
  },
} as const satisfies PageRows;
