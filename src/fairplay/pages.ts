import type { PageRows } from '../navigation/pages.ts';
import { neededText, optionalText, wholeNumber } from '../navigation/paramKinds.ts';

export const fairplayPages = {
  transparencyReportPopup: {
    parent: 'contestTransparencyScreen',
    path: 'report',
    params: {
      /** The contest. */
      id: neededText,
      /** The reported player. */
      userID: neededText,
      // Their rank and points then, for the team's figures.
      points: wholeNumber,
      rank: wholeNumber,
      state: optionalText,
    },
    orientation: 'landscape',
    load: () => import('./ReportPage.tsx'),
  },
} as const satisfies PageRows;
