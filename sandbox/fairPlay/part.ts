import type { Part } from '../part.ts';
import { fouls } from './fouls.ts';

export const fairPlayPart: Part = {
  queries: {
    getReportReasonsV2: () => fouls,
    getUserReportsWithReviewCase: ({ cashBattleId }, { world, viewer }) =>
      world.fairPlay.reportsOf(viewer, world.contests.need(cashBattleId)),
  },
  mutations: {
    reportCashBattleUser: ({ cashBattleID, userID, reason }, { world, viewer }) => {
      world.fairPlay.report(viewer, world.contests.need(cashBattleID), userID, reason);
      return true;
    },
  },
};
