import type { AsyncValue } from '../../container/async.ts';
import { AsyncNotifier } from '../../container/notifier.ts';
import { asyncNotifierProvider } from '../../container/providers.ts';
import { reportFailure } from '../../services/log/errorReporter.ts';
import { timeFirstLoad } from '../../services/log/perfTiming.ts';
import { tryAgain } from '../../services/phone/tryAgain.ts';
import { readServerNow } from '../../services/time/clock.ts';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { followsMoney } from '../../wallet/balance/moneyEpoch.ts';
import { walletStateNotifierProvider } from '../../wallet/balance/walletState.ts';
import type { Contest } from '../contest.ts';
import type { HomeScreenUserContest } from '../contestAnswers.ts';
import { contestRepositoryProvider } from './contestRepository.ts';
import { openWindow, type RMGFeatures } from './rmgFeatures.ts';

/** The player's own contests, and whether playing for money is open. */
interface HomeScreenContestState {
  readonly upcoming: readonly Contest[];
  readonly live: readonly Contest[];
  readonly rmgFeatures: RMGFeatures;
  readonly completedContestCount: number;
  readonly hasCancelledContests: boolean;
}

/** Undefined until they are known. */
export const ownContests = ({ data }: AsyncValue<HomeScreenContestState>): readonly Contest[] | undefined =>
  data && [...data.upcoming, ...data.live];

const NONE: Omit<HomeScreenContestState, 'rmgFeatures'> = {
  upcoming: [],
  live: [],
  completedContestCount: 0,
  hasCancelledContests: false,
};

/** Whether an answer has come. After a failure the former contests stay. */
export const isAnswered = (
  { status, data }: AsyncValue<HomeScreenContestState>,
  before: AsyncValue<HomeScreenContestState>,
): boolean => status === 'data' && data.upcoming !== (before.data ?? NONE).upcoming;

const own = (summary: HomeScreenUserContest): typeof NONE => ({
  upcoming: summary.upcoming,
  live: summary.live,
  completedContestCount: summary.contestsFinished,
  hasCancelledContests: summary.hasCancelledContests,
});

type Own = Pick<HomeScreenContestState, 'upcoming' | 'live'>;

const hasOneLess = (before: Own, after: Own): boolean => {
  const left = new Set([...after.upcoming, ...after.live].map(({ id }) => id));
  return [...before.upcoming, ...before.live].some(({ id }) => !left.has(id));
};

class HomeScreenContestDataNotifier extends AsyncNotifier<HomeScreenContestState> {
  /** Stays true until an answer has come, since a newer load may replace the one that asked. */
  #asksForFeatures = true;
  /** How often the player's contests could not be read since they were last known. */
  #failures = 0;
  #stopTrying = () => {};

  build(): Promise<HomeScreenContestState> {
    this.#asksForFeatures = true;
    this.ref.onDispose(() => this.#stopTrying());
    const userId = this.ref.watch(currentUserStateNotifierProvider, (user) => user?.id);
    const gameTitleId = this.ref.watch(currentUserStateNotifierProvider, (user) => user?.gameTitle?.id);
    return timeFirstLoad(this, 'homeScreenContestData', () => this.#read(userId, gameTitleId));
  }

  /** `withFeatures`: also whether playing for money is open. */
  refresh(withFeatures: boolean): Promise<void> {
    this.#asksForFeatures ||= withFeatures;
    const user = this.ref.read(currentUserStateNotifierProvider);
    return this.load(() => this.#read(user?.id, user?.gameTitle?.id));
  }

  /** Keeps the former value of what cannot be loaded. */
  async #read(userId?: string, gameTitleId?: string): Promise<HomeScreenContestState> {
    const contests = this.ref.read(contestRepositoryProvider);
    const [summary, features] = await Promise.all([
      userId && this.#attempt("getting the player's contests", () => contests.getUserContests()),
      userId &&
        this.#asksForFeatures &&
        this.#attempt('getting rmg features', () => contests.fetchRmgFeatures(gameTitleId)),
    ]);
    if (features) this.#asksForFeatures = false;
    const former = this.state.data;
    if (summary) {
      this.#failures = 0;
      this.#stopTrying();
    } else if (userId) this.#tryAgain();
    if (summary && former && hasOneLess(former, summary)) {
      // Its prize or refund has been paid, and the wallet may be on screen.
      this.ref.notifier(walletStateNotifierProvider).refresh();
    }
    return {
      ...(former ?? NONE),
      ...(summary && own(summary)),
      rmgFeatures: features || former?.rmgFeatures || openWindow(readServerNow(this.ref)),
    };
  }

  /** Home is shown without waiting for this. Players look there for a contest that they have paid for. */
  #tryAgain(): void {
    this.#failures += 1;
    this.#stopTrying();
    this.#stopTrying = tryAgain(this.ref, this.#failures, () => this.refresh(false));
  }

  async #attempt<T>(action: string, read: () => Promise<T>): Promise<T | undefined> {
    try {
      return await read();
    } catch (error) {
      reportFailure(this.ref, action, error);
      return undefined;
    }
  }
}

export const homeScreenContestNotifierProvider = asyncNotifierProvider(
  'homeScreenContestNotifierProvider',
  HomeScreenContestDataNotifier,
  { keepAlive: true, ...followsMoney },
);
