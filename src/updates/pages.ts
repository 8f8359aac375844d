/*
 * Places the two update pages below home, one under the other, and imports their code only on
 * demand.
 */
import type { PageRows } from '../navigation/pages.ts';

export const updatePages = {
  downloadApp: {
    parent: 'home',
    path: 'downloadApp',
    isLinkable: true,
    load: () => import('./DownloadApp.tsx'),
  },
  releaseNotes: {
    parent: 'downloadApp',
    path: 'releaseNotes',
    load: () => import('./ReleaseNotesPage.tsx'),
  },
} as const satisfies PageRows;
