import { apiProvider } from '../../api/client.ts';
import type { SendOptions } from '../../api/executor.ts';
import { AsyncNotifier } from '../../container/notifier.ts';
import { asyncNotifierFamily, futureFamily } from '../../container/providers.ts';
import { reviewNewsNotifierProvider } from '../../fairplay/reviewNews.ts';
import type { CashBattleUserGameSession } from '../../models/gameSession.ts';
import { reportFailure } from '../../services/log/errorReporter.ts';
import { onCatchUp } from '../../services/phone/onCatchUp.ts';
import { contestStateNotifierProvider } from '../data/contestState.ts';
import { GetContestsFinished, getContestUserGameSessions } from '../operations.ts';

interface PlayerInContest {
  readonly contestId: string;
  readonly userId: string;
}

/** What one player has played in one contest, newest first. */
class PlayerGamesNotifier extends AsyncNotifier<readonly CashBattleUserGameSession[], PlayerInContest> {
  build(): Promise<readonly CashBattleUserGameSession[]> {
    const { contestId } = this.key;
    // A review may cancel games.
    this.ref.listen(reviewNewsNotifierProvider({ contestId }), this.refresh);
    this.ref.onDispose(onCatchUp(this.ref, this.refresh));
    this.ref.listen(
      contestStateNotifierProvider({ id: contestId }),
      (state, former) => {
        // The last game is over then, and has its pictures. A phone may have slept through the review.
        if (former && (state === 'review' || state === 'done')) this.refresh();
      },
      ({ data }) => data?.state,
    );
    return this.#read();
  }

  refresh = () => this.load(() => this.#read({ afterNews: true }));

  async #read(options?: SendOptions): Promise<readonly CashBattleUserGameSession[]> {
    const { contestId: cashbattleID, userId: userID } = this.key;
    try {
      const variables = { cashbattleID, userID };
      return await this.ref.read(apiProvider).send(getContestUserGameSessions, variables, options);
    } catch (error) {
      reportFailure(this.ref, 'getting user game sessions', error);
      throw error;
    }
  }
}

export const getContestUserGameSessionsProvider = asyncNotifierFamily(
  'getContestUserGameSessionsProvider',
  PlayerGamesNotifier,
);

/** How many contests a player has finished. */
export const contestsPlayedProvider = futureFamily<{ readonly userId: string }, number>(
  'contestsPlayedProvider',
  (ref, { userId }) => ref.read(apiProvider).send(GetContestsFinished, { id: userId }),
);
