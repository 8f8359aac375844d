/*
 * Describes the requests for reporting: the reasons to choose from, the report itself, and the own
 * reports of a contest with their verdicts.
 */
import { ID, mutation, query, Str } from '../api/operationRow.ts';
import { anything, maybe } from '../models/kit/kinds.ts';
import { readableItems } from '../models/kit/leftOut.ts';
import { ReportReason, ReportReviewCase, UserReportReasonEnum } from '../models/reports.ts';

export const reason = query('reason', {}, 'getReportReasonsV2 { slug reason }', readableItems(ReportReason));

/**
 * The sender in reportPlayer.ts awaits the answer but reads nothing from it, so its shape does not
 * matter here.
 */
export const reportCashBattleUser = mutation(
  'reportCashBattleUser',
  { cashBattleID: ID, userID: ID, reason: UserReportReasonEnum, reasonDescription: maybe(Str) },
  'reportCashBattleUser(cashBattleID: $cashBattleID, userID: $userID, reason: $reason, reasonDescription: $reasonDescription)',
  anything,
);

/**
 * A report may come without a possibleReviewCase; ownReports.ts then keeps null as its verdict.
 */
export const getUserReportsWithReviewCase = query(
  'getUserReportsWithReviewCase',
  { cashBattleId: ID },
  `
    getUserReportsWithReviewCase(cashBattleId: $cashBattleId) {
      reportedId
      possibleReviewCase { verdict }
    }
  `,
  readableItems(ReportReviewCase),
);
