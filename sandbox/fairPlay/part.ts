import type { Part } from '../part.ts';
import { fouls } from './fouls.ts';

export const fairPlayPart: Part = {
  queries: {
    getReportReasonsV2: () => fouls,
    getUserReportsWithReviewCase: ({ cashBattleId }, { world, viewer }) =>
      world.fairPlay.reportsOf(viewer, world.contests.get(cashBattleId)),
  },
  mutations: {
    reportCashBattleUser: ({ cashBattleID, userID, reason }, { world, viewer }) => {
      world.fairPlay.report(viewer, world.contests.get(cashBattleID), userID, reason);
      return true;
    },
  },
};
