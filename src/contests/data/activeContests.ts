import { AsyncNotifier, Notifier } from '../../container/notifier.ts';
import { asyncNotifierProvider, notifierProvider, type Provider } from '../../container/providers.ts';
import { preferencesServiceProvider } from '../../services/storage/preferences.ts';
import { readServerNow } from '../../services/time/clock.ts';
import type { Contest } from '../contest.ts';
import { type ActiveContestState, arrangeOwnContests, isEndToTell } from '../rules/ownContests.ts';
import { isOver } from '../rules/phases.ts';
import { awaitedPlacesProvider } from './awaitedPlaces.ts';
import { newestContestProvider, withNews } from './contestNews.ts';
import { contestRepositoryProvider } from './contestRepository.ts';
import { homeScreenContestNotifierProvider, ownContests } from './homeContests.ts';

const JOINED = 'joinedContestID';
const CROWNED = 'latestCrownedContestID';

/** The contest that the player joined last, until its end has been celebrated. */
class LatestJoinedContestNotifier extends AsyncNotifier<Contest | null> {
  async build(): Promise<Contest | null> {
    this.ref.watch(homeScreenContestNotifierProvider, (home) => ownContests(home)?.map(({ id }) => id));
    this.ref.listen(homeScreenContestNotifierProvider, ({ status }) => {
      if (status === 'data' && this.#isEndOpen()) this.load(() => this.#read());
    });
    return this.#read();
  }

  /** True when it could not be read, or when home dropped the contest before its result was known. */
  #isEndOpen(): boolean {
    const { status, data } = this.state;
    return status === 'error' || (status === 'data' && data !== null && data.entry !== null && !isOver(data));
  }

  async #read(): Promise<Contest | null> {
    const own = ownContests(this.ref.read(homeScreenContestNotifierProvider))?.map(({ id }) => id);
    const id = this.ref.read(preferencesServiceProvider).getString(JOINED);
    // Until its end it is among home's own contests.
    if (!id || !own || own.includes(id)) return null;
    return this.ref.read(contestRepositoryProvider).getCashBattle(id, 1);
  }

  /** Call it when the player has joined a contest. */
  async storeJoinedContestId(id: string): Promise<void> {
    await this.ref.read(preferencesServiceProvider).set(JOINED, id);
  }
}

export const latestJoinedContestProvider = asyncNotifierProvider(
  'latestJoinedContestProvider',
  LatestJoinedContestNotifier,
  { keepAlive: true },
);

const NONE: ActiveContestState = { shown: [], more: [] };

/** The player's own contests on home, the most urgent first. */
class ActiveContestTileNotifier extends Notifier<ActiveContestState> {
  build(): ActiveContestState {
    const listed = ownContests(this.ref.watch(homeScreenContestNotifierProvider));
    const former = this.ref.watch(latestJoinedContestProvider).data;
    if (!listed) return NONE;
    const own = listed.map((contest) =>
      withNews(contest, this.ref.watch(newestContestProvider({ id: contest.id }))),
    );
    const preferences = this.ref.read(preferencesServiceProvider);
    const joined = preferences.getString(JOINED);
    const crowned = preferences.getString(CROWNED);
    const latest = own.find(({ id }) => id === joined) ?? former;
    const ended = latest && isEndToTell(latest, crowned) ? [latest] : [];
    const awaited = this.ref
      .watch(awaitedPlacesProvider)
      .filter(({ id }) => !own.some((one) => one.id === id));
    // The list may be older than the player's leaving. A contest that has been celebrated does not come back.
    const others = own.filter(({ id, entry }) => entry && id !== crowned);
    return arrangeOwnContests(others, [...ended, ...awaited], readServerNow(this.ref));
  }

  /** Notes that the player has seen how this contest ended, so that it is not shown again. */
  async markContestCrowned({ id }: Contest): Promise<void> {
    const preferences = this.ref.read(preferencesServiceProvider);
    // Meanwhile the player may have joined another one.
    if (preferences.getString(JOINED) === id) await preferences.remove(JOINED);
    await preferences.set(CROWNED, id);
    this.ref.invalidate(activeContestTileNotifierProvider);
  }
}

export const activeContestTileNotifierProvider: Provider<ActiveContestState, ActiveContestTileNotifier> =
  notifierProvider('activeContestTileNotifierProvider', ActiveContestTileNotifier, { keepAlive: true });
