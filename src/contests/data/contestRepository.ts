import { apiProvider } from '../../api/client.ts';
import type { SendOptions } from '../../api/executor.ts';
import { UnhandledException } from '../../api/failures.ts';
import { answeredBy, type Operation } from '../../api/operation.ts';
import { provider } from '../../container/providers.ts';
import type { CachedLeaderboardEntry, CashBattle, HomeScreenUserContest } from '../../models/cashBattle.ts';
import type { DayWiseContestGroup, TimeSlottedContestGroup } from '../../models/contestSlots.ts';
import { type ContestGroupingPeriodEnum, GetTimeSlottedContestGroupOpts } from '../../models/inputs.ts';
import { readServerNow } from '../../services/clock.ts';
import { appLogger } from '../../services/log.ts';
import { copy } from '../../value/value.ts';
import {
  getCashBattle,
  getCashBattleUsers,
  getContestConfig,
  getContestPromotionTheme,
  getTimeSlottedContestGroup,
  homeScreenUserContest,
  rmgFeature,
} from '../operations.ts';
import { withKnownStart } from '../rules/knownStart.ts';
import { asOffered } from '../rules/mayJoin.ts';
import { contestNewsProvider } from './contestNews.ts';
import { readRMGFeatures } from './rmgFeatures.ts';

/** All players of a contest, best first. */
export interface CachedLeaderboard {
  readonly users: readonly CachedLeaderboardEntry[];
  /** Epoch milliseconds of the right time. Until then it need not be asked for again. */
  readonly cachedUntil: number;
}

/** The server keeps a leaderboard for as long. */
const LEADERBOARD_LIFETIME = 20_000;

const offered = (groups: readonly TimeSlottedContestGroup[]) =>
  groups.map((group) => copy(group, { joinableContests: group.joinableContests.map(asOffered) }));

const readOffers = (answer: unknown): DayWiseContestGroup => {
  const days = getTimeSlottedContestGroup.read(answer);
  const { today, tomorrow, later } = days;
  return copy(days, { today: offered(today), tomorrow: offered(tomorrow), later: offered(later) });
};

/** What the screens read of contests. Failures reach the caller. */
export const contestRepositoryProvider = provider(
  'contestRepositoryProvider',
  (ref) => {
    const api = ref.read(apiProvider);
    const news = ref.read(contestNewsProvider);

    /** Asks, and hands over what the answer tells of contests. */
    async function learn<Variables, Answer>(
      operation: Operation<Variables, Answer>,
      variables: Variables,
      contestsIn: (answer: Answer) => readonly CashBattle[],
      options?: SendOptions,
    ): Promise<Answer> {
      const asked = news.mark();
      const answer = await api.send(operation, variables, options);
      for (const contest of contestsIn(answer)) news.take(contest, asked);
      return answer;
    }

    return {
      getCashBattle: (id: string, attempts: number): Promise<CashBattle> =>
        learn(getCashBattle, { id }, (contest) => [contest], { attempts }),
      getContestConfig: (id: string) => api.send(getContestConfig, { id }),
      getContestPromotionTheme: () => api.send(getContestPromotionTheme, {}),
      async getUserContests(): Promise<HomeScreenUserContest> {
        const own = await learn(homeScreenUserContest, {}, ({ upcomingCashBattles, liveCashBattles }) => [
          ...upcomingCashBattles,
          ...liveCashBattles,
        ]);
        const now = readServerNow(ref);
        return copy(own, {
          upcomingCashBattles: own.upcomingCashBattles.map((contest) => withKnownStart(contest, now)),
        });
      },
      fetchRmgFeatures: (gameTitleID: string) =>
        api.send(answeredBy(rmgFeature, readRMGFeatures), { gameTitleID }),

      async getTimeSlottedContestGroup(
        groupID: string,
        groupPeriods: readonly ContestGroupingPeriodEnum[],
      ): Promise<DayWiseContestGroup> {
        try {
          return await learn(
            answeredBy(getTimeSlottedContestGroup, readOffers),
            {
              opts: GetTimeSlottedContestGroupOpts({ groupID, groupPeriods }),
              includeTomorrow: groupPeriods.includes('tomorrow'),
              includeLater: groupPeriods.includes('later'),
            },
            ({ today, tomorrow, later }) =>
              [...today, ...tomorrow, ...later].flatMap(({ joinableContests }) =>
                joinableContests.flatMap(({ cashBattle }) => cashBattle ?? []),
              ),
          );
        } catch (error) {
          appLogger.error(`query error ${error}`);
          throw new UnhandledException();
        }
      },

      async getCashBattleUsers(id: string): Promise<CachedLeaderboard> {
        const users = await api.send(getCashBattleUsers, { id });
        return { users, cachedUntil: readServerNow(ref) + LEADERBOARD_LIFETIME };
      },
    };
  },
  { keepAlive: true },
);
