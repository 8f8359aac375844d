import { needs, type PageRows } from '../navigation/pages.ts';
import { neededText } from '../navigation/paramKinds.ts';

export const fairplayPages = {
  contestTransparencyScreen: {
    parent: 'tournament',
    path: 'contestTransparencyScreen',
    params: { id: neededText },
    extra: needs<{
      cashBattleState: unknown;
      supportedMaps: string;
      cashBattleUser: unknown;
      currCashBattleUser: unknown;
      maxPrizePool: number;
      startAt: Temporal.ZonedDateTime;
    }>(),
    orientation: 'landscape',
  },
} as const satisfies PageRows;
