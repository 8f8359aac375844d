/*
 * Sends the requests about contests and turns their answers into what callers need. Contests read
 * by id, as the player's own, by time slot or by mode go through learn, so their news also reaches
 * other screens; the remaining requests go straight to the API and leave the news alone. The one
 * state kept here is a deadline for each newly created contest, which expectNew sets and
 * getCashBattle consults, so expectNew has to come before the first read of a new contest.
 */
import { apiProvider } from '../../api/client.ts';
import type { SendOptions } from '../../api/executor.ts';
import { ResourceNotFoundException, UnhandledException } from '../../api/failures.ts';
import { answeredBy } from '../../api/operation.ts';
import { provider } from '../../container/providers.ts';
import type { CachedLeaderboardEntry } from '../../models/cashBattle.ts';
import {
  ContestForUserToJoinOpts,
  type ContestGroupingPeriodEnum,
  type GetModeBasedContestsOpts,
  GetTimeSlottedContestGroupOpts,
} from '../../models/inputs.ts';
import { appLogger } from '../../services/log/log.ts';
import { readServerNow } from '../../services/time/clock.ts';
import { copy } from '../../value/value.ts';
import { wait } from '../../value/wait.ts';
import type { Contest } from '../contest.ts';
import type { ConflictingContestAndRecommendedContest, HomeScreenUserContest } from '../contestAnswers.ts';
import { contestsIn, type DayWiseContestGroup } from '../contestSlots.ts';
import {
  findConflictingContestAndRecommendAlternative,
  getCashBattle,
  getCashBattleUsers,
  getContestConfig,
  getContestPromotionTheme,
  getTimeSlottedContestGroup,
  homeScreenUserContest,
  modeBasedContests,
  rmgFeature,
} from '../operations.ts';
import { withKnownStart } from '../rules/knownStart.ts';
import { contestNewsProvider } from './contestNews.ts';
import { readRMGFeatures } from './rmgFeatures.ts';

/** All players of a contest, best first. */
export interface CachedLeaderboard {
  readonly users: readonly CachedLeaderboardEntry[];
  /** In epoch milliseconds of the server's clock. Until then the server would answer the same. */
  readonly cachedUntil: number;
}

/** How long the server caches a leaderboard. */
const LEADERBOARD_LIFETIME_MS = 20_000;

/** The server may answer from a copy that lacks a new contest for so long. */
const COPIED_WITHIN_MS = 10_000;
/**
 * Within the window of 10,000 ms this allows about twenty repeats, fewer when the requests
 * themselves take long.
 */
const LOOK_EVERY_MS = 500;

/** The requests that read contests. Failures reach the caller. */
export const contestRepositoryProvider = provider(
  'contestRepositoryProvider',
  (ref) => {
    const api = ref.read(apiProvider);
    const { learn } = ref.read(contestNewsProvider);
    // From contest id to the performance.now() reading before which "not found" is not believed.
    // An entry past its deadline has no effect.
    const mayLackUntil = new Map<string, number>();

    return {
      /** Call it when the player has created a contest: until the server has it everywhere, it is asked again. */
      expectNew(id: string): void {
        // performance.now() does not jump when the device's clock is set, so the window keeps its
        // length. Called at 5,000, it lasts until 15,000; a second call for the same id starts it
        // afresh.
        mayLackUntil.set(id, performance.now() + COPIED_WITHIN_MS);
      },
      async getCashBattle(id: string, attempts: number): Promise<Contest> {
        for (;;) {
          try {
            // The await matters: without it a rejection would leave the function without passing
            // the catch below. Each round calls learn again and so gets a fresh order number, and
            // the attempts apply to each round anew.
            return await learn(
              () => api.send(getCashBattle, { id }, { attempts }),
              (contest) => [contest],
            );
          } catch (error) {
            // An id that was never announced counts as 0, which is already past, so its first
            // failure is final.
            const mayLack = performance.now() < (mayLackUntil.get(id) ?? 0);
            // Any other failure is thrown at once, even inside the window.
            if (!mayLack || !(error instanceof ResourceNotFoundException)) throw error;
          }
          // A miss at 9,900 ms into the window still leads to one more request at about 10,400; a
          // miss there is thrown.
          await wait(LOOK_EVERY_MS);
        }
      },
      getContestConfig: (id: string, options?: SendOptions) => api.send(getContestConfig, { id }, options),
      getContestPromotionTheme: () => api.send(getContestPromotionTheme, {}),
      async getUserContests(): Promise<HomeScreenUserContest> {
        const own = await learn(
          () => api.send(homeScreenUserContest, {}),
          ({ upcoming, live }) => [...upcoming, ...live],
        );
        const now = readServerNow(ref);
        // learn completes the start only in the copy that it passes on as news, so the returned
        // list needs the same step. Live contests are returned as they came.
        return copy(own, {
          upcoming: own.upcoming.map((contest) => withKnownStart(contest, now)),
        });
      },
      /** `gameTitleID` is undefined for new players, who have not chosen a game yet. */
      fetchRmgFeatures: (gameTitleID: string | undefined) =>
        api.send(answeredBy(rmgFeature, readRMGFeatures), { gameTitleID }),

      async getTimeSlottedContestGroup(
        groupID: string,
        groupPeriods: readonly ContestGroupingPeriodEnum[],
      ): Promise<DayWiseContestGroup> {
        try {
          // Awaited here so that a failure of the request is caught below.
          return await learn(
            () =>
              api.send(getTimeSlottedContestGroup, {
                opts: GetTimeSlottedContestGroupOpts({ groupID, groupPeriods }),
                includeTomorrow: groupPeriods.includes('tomorrow'),
                includeLater: groupPeriods.includes('later'),
              }),
            contestsIn,
          );
        } catch (error) {
          // The log line is the only place where the cause survives: callers get the same
          // exception for every failure.
          appLogger.error(`query error ${error}`);
          throw new UnhandledException();
        }
      },

      getModeBasedContests: (opts: GetModeBasedContestsOpts): Promise<readonly Contest[]> =>
        learn(
          () => api.send(modeBasedContests, { opts }),
          (contests) => contests,
        ),

      // A contest without an id is one known only by its configuration, so that is sent in its
      // place, or null if it has neither.
      findConflict: ({ id, configId }: Contest): Promise<ConflictingContestAndRecommendedContest> =>
        api.send(findConflictingContestAndRecommendAlternative, {
          contest: ContestForUserToJoinOpts(
            id ? { cashBattleID: id } : { contestConfigID: configId ?? null },
          ),
        }),

      async getCashBattleUsers(id: string, options?: SendOptions): Promise<CachedLeaderboard> {
        const users = await api.send(getCashBattleUsers, { id }, options);
        // Counted from the arrival of the answer: one that comes at 100,000 on the server's clock
        // is good until 120,000.
        return { users, cachedUntil: readServerNow(ref) + LEADERBOARD_LIFETIME_MS };
      },
    };
  },
  { keepAlive: true },
);
