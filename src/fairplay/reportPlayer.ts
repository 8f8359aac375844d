import { apiProvider } from '../api/client.ts';
import { futureProvider, stateProvider } from '../container/providers.ts';
import type { UserReportReasonEnum } from '../models/reports.ts';
import { english, type TextKey } from '../services/language/localization.ts';
import type { Action } from '../user/actions/action.ts';
import { reason, reportCashBattleUser } from './operations.ts';
import { ownReportsNotifierProvider } from './ownReports.ts';
import { reviewNewsNotifierProvider } from './reviewNews.ts';

/** What a player can be reported for. */
export const reportReasonsProvider = futureProvider(
  'reportReasonsProvider',
  (ref) => ref.read(apiProvider).send(reason, {}),
  { keepAlive: true },
);

/** The last choice is there again for the next report. */
export const selectedReportReasonProvider = stateProvider<UserReportReasonEnum>(
  'selectedReportReasonProvider',
  () => 'hacking',
  { keepAlive: true },
);

const EXPLAINED = [
  'headStart',
  'hacking',
  'fakeGamePlay',
  'wrongContestMap',
  'deRanking',
  'wrongRank',
  'friendsLobby',
] as const;

/** The sentence below a reason. It is sent, too. */
export function explanationOf(reason: UserReportReasonEnum): TextKey {
  const known = EXPLAINED.find((one) => one === reason);
  return `contest.reporting.because.${known ?? 'other'}`;
}

interface Report {
  readonly contestId: string;
  readonly userId: string;
  readonly reason: UserReportReasonEnum;
}

export const reportPlayer: Action<Report> = {
  name: 'reportCashBattleUser',
  label: (_, say) => say('kit.report'),
  keptAs: ({ contestId, userId }) => `reporting ${userId} in ${contestId}`,
  send: async (container, { contestId, userId, reason }) => {
    await container.read(apiProvider).send(reportCashBattleUser, {
      cashBattleID: contestId,
      userID: userId,
      reason,
      reasonDescription: english(explanationOf(reason)),
    });
  },
  hasHappened: async (container, { contestId, userId }) =>
    userId in (await container.notifier(ownReportsNotifierProvider({ contestId })).read()),
  follow(container, { contestId, userId }, outcome) {
    if (outcome !== 'done') return;
    container.notifier(ownReportsNotifierProvider({ contestId })).add(userId);
    // Of a contest that is over the verdict may be there at once, and no stream tells of it.
    container.notifier(reviewNewsNotifierProvider({ contestId })).notify();
  },
};
