import type { PageRows } from '../navigation/pages.ts';

export const staffPages = {
  twistAdmin: { parent: 'home', path: 'twistAdmin', isLinkable: true, role: 'staff' },
  gamesAdminPage: {
    parent: 'twistAdmin',
    path: 'twistAdmin',
    isLinkable: true,
    role: 'staff',
    load: () => import('./GamesAdminPage.tsx'),
  },
  dogFoodLeaderboard: { parent: 'home', path: 'dogFoodLeaderboard', isLinkable: true, role: 'lead' },
  developer_menu: { path: '/developerMenu', role: 'tester' },
} as const satisfies PageRows;
