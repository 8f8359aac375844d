import type { PageRows } from '../navigation/pages.ts';

export const staffPages = {
  twistAdmin: { parent: 'home', path: 'twistAdmin', role: 'staff' },
  gamesAdminPage: { parent: 'twistAdmin', path: 'twistAdmin', role: 'staff' },
  dogFoodLeaderboard: { parent: 'home', path: 'dogFoodLeaderboard', role: 'lead' },
  developer_menu: { path: '/developerMenu', role: 'tester' },
} as const satisfies PageRows;
