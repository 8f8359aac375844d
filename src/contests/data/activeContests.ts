import { AsyncNotifier, Notifier } from '../../container/notifier.ts';
import { asyncNotifierProvider, notifierProvider } from '../../container/providers.ts';
import type { CashBattle } from '../../models/cashBattle.ts';
import { readServerNow } from '../../services/clock.ts';
import { preferencesServiceProvider } from '../../services/preferences.ts';
import { moneyEpochProvider } from '../../wallet/balance/moneyEpoch.ts';
import { type ActiveContestState, arrangeOwnContests, isToCelebrate } from '../rules/ownContests.ts';
import { contestRepositoryProvider } from './contestRepository.ts';
import { homeScreenContestNotifierProvider } from './homeContests.ts';

const JOINED = 'joinedContestID';
const CROWNED = 'latestCrownedContestID';

/** The contest that the player joined last, until its end has been celebrated. */
class LatestJoinedContestNotifier extends AsyncNotifier<CashBattle | null> {
  async build(): Promise<CashBattle | null> {
    const id = this.ref.read(preferencesServiceProvider).getString(JOINED);
    return id ? this.ref.read(contestRepositoryProvider).getCashBattle(id, 1) : null;
  }

  refresh(): Promise<void> {
    return this.load(() => this.build());
  }

  /** For whoever has joined a contest. */
  async storeJoinedContestId(id: string): Promise<void> {
    await this.ref.read(preferencesServiceProvider).set(JOINED, id);
  }
}

export const latestJoinedContestProvider = asyncNotifierProvider(
  'latestJoinedContestProvider',
  LatestJoinedContestNotifier,
  { keepAlive: true, staleWith: moneyEpochProvider },
);

const NONE: ActiveContestState = { cashBattlesToRender: [], moreContestCount: 0, moreContests: [] };

/** The player's own contests on home, the most urgent first. */
class ActiveContestTileNotifier extends Notifier<ActiveContestState> {
  build(): ActiveContestState {
    const { data } = this.ref.watch(homeScreenContestNotifierProvider);
    const latest = this.ref.watch(latestJoinedContestProvider).data;
    if (!data) return NONE;
    const crowned = this.ref.read(preferencesServiceProvider).getString(CROWNED);
    const finished = latest && isToCelebrate(latest, crowned) ? latest : undefined;
    // Home's own list may be from before the end; what has been celebrated does not come back.
    const others = [...data.upcoming, ...data.live].filter(({ id }) => id !== crowned);
    return arrangeOwnContests(others, finished, readServerNow(this.ref));
  }

  /** The end of this contest has been told, and is not told again. */
  async markContestCrowned({ id }: CashBattle): Promise<void> {
    const preferences = this.ref.read(preferencesServiceProvider);
    // Meanwhile the player may have joined another one.
    if (preferences.getString(JOINED) === id) await preferences.remove(JOINED);
    await preferences.set(CROWNED, id);
  }
}

export const activeContestTileNotifierProvider = notifierProvider(
  'activeContestTileNotifierProvider',
  ActiveContestTileNotifier,
  { keepAlive: true },
);
