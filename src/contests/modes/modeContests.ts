import { AsyncNotifier } from '../../container/notifier.ts';
import { asyncNotifierFamily } from '../../container/providers.ts';
import { GetModeBasedContestsOpts } from '../../models/inputs.ts';
import { timeFirstLoad } from '../../services/perfTiming.ts';
import { moneyEpochProvider } from '../../wallet/balance/moneyEpoch.ts';
import type { Contest } from '../contest.ts';
import { contestRepositoryProvider } from '../data/contestRepository.ts';
import type { ContestModeStyle } from './contestModes.ts';

const FLAGS = {
  guaranteed: 'guaranteed',
  head2head: 'duels',
  mega: 'mega',
  multiplier: 'multiplier',
} as const;

/** What can be joined of one kind of contest. */
class ModeContestsNotifier extends AsyncNotifier<readonly Contest[], { readonly style: ContestModeStyle }> {
  build(): Promise<readonly Contest[]> {
    return timeFirstLoad(this, 'modeBasedContestList', () => this.#read());
  }

  refresh = () => this.load(() => this.#read());

  #read(): Promise<readonly Contest[]> {
    const opts = GetModeBasedContestsOpts({ [FLAGS[this.key.style]]: true });
    return this.ref.read(contestRepositoryProvider).getModeBasedContests(opts);
  }
}

export const contestModeStyleJoinableContestProvider = asyncNotifierFamily(
  'contestModeStyleJoinableContestProvider',
  ModeContestsNotifier,
  { staleWith: moneyEpochProvider },
);
