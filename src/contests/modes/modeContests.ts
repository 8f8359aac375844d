/*
 * Loads and holds the joinable contests of one kind, with a notifier for each style. The first
 * load, a refresh and a late return all end in `#read`, which restarts the age clock and asks the
 * repository.
 */
import { AsyncNotifier } from '../../container/notifier.ts';
import { asyncNotifierFamily } from '../../container/providers.ts';
import { GetModeBasedContestsOpts } from '../../models/inputs.ts';
import { timeFirstLoad } from '../../services/log/perfTiming.ts';
import { startStopwatch } from '../../value/stopwatch.ts';
import { followsMoney } from '../../wallet/balance/moneyEpoch.ts';
import type { Contest } from '../contest.ts';
import { contestRepositoryProvider } from '../data/contestRepository.ts';
import { LISTS_STAY_GOOD_MS } from '../data/refreshHomeContests.ts';
import type { ContestModeStyle } from './contestModes.ts';

/**
 * Maps a style to the name of its request flag. Only `head2head` differs, as its flag is `duels`.
 */
const FLAGS = {
  guaranteed: 'guaranteed',
  head2head: 'duels',
  mega: 'mega',
  multiplier: 'multiplier',
} as const;

/** What can be joined of one kind of contest. */
class ModeContestsNotifier extends AsyncNotifier<readonly Contest[], { readonly style: ContestModeStyle }> {
  #ageMs = startStopwatch();

  build(): Promise<readonly Contest[]> {
    return timeFirstLoad(this, 'modeBasedContestList', () => this.#read());
  }

  refresh = () => this.load(() => this.#read());

  /** For the return to the page. Contests may have filled up, begun and ended meanwhile. */
  catchUp = () => {
    if (this.#ageMs() >= LISTS_STAY_GOOD_MS) this.refresh();
  };

  #read(): Promise<readonly Contest[]> {
    // Restarts when the request is sent and not when it succeeds, so a quick return during a slow
    // load does not send a second one. A failed read counts as young too, but `refresh` ignores
    // the age.
    this.#ageMs = startStopwatch();
    const opts = GetModeBasedContestsOpts({ [FLAGS[this.key.style]]: true });
    return this.ref.read(contestRepositoryProvider).getModeBasedContests(opts);
  }
}

export const contestModeStyleJoinableContestProvider = asyncNotifierFamily(
  'contestModeStyleJoinableContestProvider',
  ModeContestsNotifier,
  followsMoney,
);
