/*
 * Lists the staff's pages as rows of the navigation, each with its place, the role it is for and a
 * way to load it. Every `load` is a dynamic import, so the code of a page is fetched when it is
 * called and not with this table. `as const satisfies` checks the rows against `PageRows` but
 * keeps their literal keys and values.
 */
import type { PageRows } from '../navigation/pages.ts';

export const staffPages = {
  twistAdmin: {
    parent: 'home',
    path: 'twistAdmin',
    isLinkable: true,
    role: 'staff',
    load: () => import('./TwistAdminPage.tsx'),
  },
  gamesAdminPage: {
    parent: 'twistAdmin',
    path: 'twistAdmin',
    isLinkable: true,
    role: 'staff',
    load: () => import('./GamesAdminPage.tsx'),
  },
  dogFoodLeaderboard: {
    parent: 'home',
    path: 'dogFoodLeaderboard',
    isLinkable: true,
    role: 'lead',
    load: () => import('./DogfoodLeaderboardPage.tsx'),
  },
  developer_menu: {
    path: '/developerMenu',
    role: 'tester',
    load: () => import('./menu/DeveloperMenu.tsx'),
  },
  veroRodurBoard: {
    parent: 'developer_menu',
    path: 'veroRodurBoard',
    role: 'tester',
    orientation: 'landscape',
    load: () => import('../games/blitzVeroRodur/VeroRodurBoardPage.tsx'),
  },
} as const satisfies PageRows;
