import { journalProvider } from '../../api/journal.ts';
import { Notifier } from '../../container/notifier.ts';
import { notifierProvider } from '../../container/providers.ts';
import { ContestGameModeMapData } from '../../models/contestConfig.ts';
import { inside, text } from '../../models/kit/kinds.ts';
import { tryAgain } from '../../services/phone/tryAgain.ts';
import { equals } from '../../value/value.ts';
import { Contest } from '../contest.ts';
import { type ContestKey, contestKey } from '../rules/contestKey.ts';
import { homeScreenContestNotifierProvider, isAnswered, ownContests } from './homeContests.ts';

/** The machine of a join. The journal calls it by this word and the key of its contest. */
export const JOIN = 'join';
const PREFIX = `${JOIN} `;
const notedMap = inside('map', text);

const placeOn = (map: string, { id = '', configId = '' }: ContestKey): Contest =>
  Contest({ id, configId, state: 'open', maps: [ContestGameModeMapData({ name: map, mode: '', map })] });

/** A place whose join has ended without a refusal. */
interface GivenPlace {
  /** Undefined when nobody knows in which contest it is. */
  readonly contestId: string | undefined;
  /** Home's list has come without it. The server may have written that before it gave the place. */
  readonly isMissed: boolean;
}

/**
 * The contests in which the player has paid for a place and waits for it, with their maps and no more. No list of the
 * server has them. What an earlier run of the app has left open is known before joining is fetched.
 */
class AwaitedPlacesNotifier extends Notifier<readonly Contest[]> {
  readonly #given = new Map<Contest, GivenPlace>();

  build(): readonly Contest[] {
    this.ref.listen(homeScreenContestNotifierProvider, (home, before) => {
      if (isAnswered(home, before)) this.#compare(ownContests(home) ?? []);
    });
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
    const known = this.#find(key);
    if (known) this.#given.delete(known);
    else this.state = [...this.state, placeOn(map, key)];
  }

  /** For a place that is lost. */
  remove(key: ContestKey): void {
    const lost = this.#find(key);
    if (lost) this.#drop(lost);
  }

  /** For a place that is given, or may be. It stays until home's list has it, or has come without it twice. */
  removeOnceListed(key: ContestKey, contestId = key.id): void {
    const given = this.#find(key);
    if (given) this.#given.set(given, { contestId, isMissed: false });
  }

  /** For a player who has left. Home's list may not have come since the place was given. */
  removePlaceIn(contestId: string): void {
    for (const [place, given] of this.#given) if (given.contestId === contestId) this.#drop(place);
  }

  #compare(own: readonly Contest[]): void {
    for (const [place, { contestId, isMissed }] of this.#given) {
      if (isMissed || own.some(({ id }) => id === contestId)) this.#drop(place);
      else {
        this.#given.set(place, { contestId, isMissed: true });
        const home = this.ref.notifier(homeScreenContestNotifierProvider);
        this.ref.onDispose(tryAgain(this.ref, 1, () => home.refresh(false)));
      }
    }
  }

  #drop(dropped: Contest): void {
    this.#given.delete(dropped);
    this.state = this.state.filter((place) => place !== dropped);
  }

  #find = (key: ContestKey) => this.state.find((place) => equals(contestKey(place), key));
}

export const awaitedPlacesProvider = notifierProvider('awaitedPlacesProvider', AwaitedPlacesNotifier, {
  keepAlive: true,
});
