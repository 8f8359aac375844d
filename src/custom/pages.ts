/*
 * Lists the pages for creating and joining a tournament under home, each with a screen whose
 * module is imported only when load is called.
 */
import type { PageRows } from '../navigation/pages.ts';

export const customPages = {
  createCustomContest: {
    parent: 'home',
    path: 'createCustomContest',
    isLinkable: true,
    load: () => import('./create/CreateTournamentScreen.tsx'),
  },
  joinCustomContest: {
    parent: 'home',
    path: 'joinCustomContest',
    isLinkable: true,
    load: () => import('./join/JoinCustomTournamentScreen.tsx'),
  },
} as const satisfies PageRows;
