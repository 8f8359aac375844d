import type { PageRows } from '../navigation/pages.ts';

export const staffPages = {
  twistAdmin: { parent: 'home', path: 'twistAdmin' },
  gamesAdminPage: { parent: 'twistAdmin', path: 'twistAdmin' },
  dogFoodLeaderboard: { parent: 'home', path: 'dogFoodLeaderboard' },
  developer_menu: { path: '/developerMenu' },
} as const satisfies PageRows;
