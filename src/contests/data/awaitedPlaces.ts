import { journalProvider } from '../../api/journal.ts';
import { Notifier } from '../../container/notifier.ts';
import { notifierProvider } from '../../container/providers.ts';
import { ContestGameModeMapData } from '../../models/contestConfig.ts';
import { inside, text } from '../../models/kit/kinds.ts';
import { equals } from '../../value/value.ts';
import { Contest } from '../contest.ts';
import { type ContestKey, contestKey } from '../rules/contestKey.ts';
import { homeScreenContestNotifierProvider } from './homeContests.ts';

/** The machine of a join. The journal calls it by this word and the key of its contest. */
export const JOIN = 'join';
const PREFIX = `${JOIN} `;
const notedMap = inside('map', text);

const placeOn = (map: string, { id = '', configId = '' }: ContestKey): Contest =>
  Contest({ id, configId, state: 'open', maps: [ContestGameModeMapData({ name: map, mode: '', map })] });

/**
 * The contests in which the player has paid for a place and waits for it, with their maps and no more. No list of the
 * server has them. What an earlier run of the app has left open is known before joining is fetched.
 */
class AwaitedPlacesNotifier extends Notifier<readonly Contest[]> {
  build(): readonly Contest[] {
    const journal = this.ref.read(journalProvider);
    return journal
      .names()
      .filter((name) => name.startsWith(PREFIX))
      .flatMap((name) => {
        try {
          const map = notedMap.read(JSON.parse(journal.find(name)?.known ?? ''));
          return [placeOn(map, JSON.parse(name.slice(PREFIX.length)))];
        } catch {
          // Written by another version of the app.
          return [];
        }
      });
  }

  add(key: ContestKey, map: string): void {
    if (!this.#find(key)) this.state = [...this.state, placeOn(map, key)];
  }

  /** Each join that ends has the player's contests read anew. The place stays until then, so that no card blinks. */
  async remove(key: ContestKey): Promise<void> {
    const ended = this.#find(key);
    if (!ended) return;
    // By then they are loading.
    await Promise.resolve();
    await this.ref.settled(homeScreenContestNotifierProvider);
    this.state = this.state.filter((place) => place !== ended);
  }

  #find = (key: ContestKey) => this.state.find((place) => equals(contestKey(place), key));
}

export const awaitedPlacesProvider = notifierProvider('awaitedPlacesProvider', AwaitedPlacesNotifier, {
  keepAlive: true,
});
