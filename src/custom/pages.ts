import type { PageRows } from '../navigation/pages.ts';

export const customPages = {
  createCustomContest: { parent: 'home', path: 'createCustomContest' },
  joinCustomContest: { parent: 'home', path: 'joinCustomContest' },
} as const satisfies PageRows;
