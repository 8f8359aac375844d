import type { SendOptions } from '../../api/executor.ts';
import { AsyncNotifier } from '../../container/notifier.ts';
import { asyncNotifierFamily } from '../../container/providers.ts';
import { reviewNewsNotifierProvider } from '../../fairplay/reviewNews.ts';
import { timeFirstLoad } from '../../services/log/perfTiming.ts';
import { onCatchUp } from '../../services/phone/onCatchUp.ts';
import { readServerNow } from '../../services/time/clock.ts';
import { wait } from '../../value/wait.ts';
import { type CachedLeaderboard, contestRepositoryProvider } from './contestRepository.ts';
import { contestStateNotifierProvider } from './contestState.ts';

const TRY_AGAIN_MS = 5000;

/** The players of a contest. */
class ContestUsersNotifier extends AsyncNotifier<CachedLeaderboard, { readonly contestId: string }> {
  build(): Promise<CachedLeaderboard> {
    this.ref.listen(
      contestStateNotifierProvider({ id: this.key.contestId }),
      (state, former) => {
        const hasBegun = former === 'open' || former === 'full';
        // The first or the final ranks are known then, and no other event would load them.
        if (former && state !== former && (hasBegun || state === 'review' || state === 'done'))
          this.readAnew();
      },
      ({ data }) => data?.state,
    );
    this.ref.listen(reviewNewsNotifierProvider(this.key), () => this.readAnew());
    // The contest itself catches up on its own.
    this.ref.onDispose(onCatchUp(this.ref, () => this.refreshLeaderboardIfStale()));
    return timeFirstLoad(this, 'cachedLeaderboard', () => this.#fetch());
  }

  /** For a pull and for a tap: reloads only when the server would have something new. */
  async refreshLeaderboardIfStale(): Promise<void> {
    const { status, data } = this.state;
    if (status === 'loading') return;
    if (status === 'data' && data.cachedUntil > readServerNow(this.ref)) return;
    await this.load(() => this.#fetch());
  }

  /**
   * For a change of players or ranks. No other event would load them, so where players are shown this tries again until
   * it succeeds.
   */
  readAnew = async (): Promise<void> => {
    const isNewest = this.begin('news');
    do {
      await this.load(() => this.#fetch({ afterNews: true }));
      if (this.state.status !== 'error' || !this.state.data) return;
      await wait(TRY_AGAIN_MS);
    } while (isNewest());
  };

  #fetch = (options?: SendOptions) =>
    this.ref.read(contestRepositoryProvider).getCashBattleUsers(this.key.contestId, options);
}

export const contestUsersNotifierProvider = asyncNotifierFamily(
  'contestUsersNotifierProvider',
  ContestUsersNotifier,
);
