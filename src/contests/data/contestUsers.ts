import { AsyncNotifier } from '../../container/notifier.ts';
import { asyncNotifierFamily } from '../../container/providers.ts';
import { readServerNow } from '../../services/clock.ts';
import { timeFirstLoad } from '../../services/perfTiming.ts';
import { type CachedLeaderboard, contestRepositoryProvider } from './contestRepository.ts';
import { type ContestState, contestStateNotifierProvider } from './contestState.ts';

const stateOf = (contest: ContestState) => (contest.kind === 'data' ? contest.cashBattle.state : undefined);

/** The players of a contest. */
class ContestUsersNotifier extends AsyncNotifier<CachedLeaderboard, { readonly contestId: string }> {
  build(): Promise<CachedLeaderboard> {
    this.ref.listen(
      contestStateNotifierProvider({ id: this.key.contestId }),
      (state, former) => {
        // The ranks are final then, and nothing else would bring them.
        if (former && (state === 'review' || state === 'done')) this.#reload();
      },
      stateOf,
    );
    return timeFirstLoad(this, 'cachedLeaderboard', () => this.#fetch());
  }

  /** For a pull and for a tap: asks again only when the server would have something new. */
  async refreshLeaderboardIfStale(): Promise<void> {
    const { status, data } = this.state;
    if (status === 'loading') return;
    if (status === 'data' && data.cachedUntil > readServerNow(this.ref)) return;
    await this.#reload();
  }

  #reload = () => this.load(() => this.#fetch());
  #fetch = () => this.ref.read(contestRepositoryProvider).getCashBattleUsers(this.key.contestId);
}

export const contestUsersNotifierProvider = asyncNotifierFamily(
  'contestUsersNotifierProvider',
  ContestUsersNotifier,
);
