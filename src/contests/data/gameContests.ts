import { AsyncNotifier } from '../../container/notifier.ts';
import { asyncNotifierFamily } from '../../container/providers.ts';
import { ContestGroupingPeriodEnum } from '../../models/inputs.ts';
import { timeFirstLoad } from '../../services/log/perfTiming.ts';
import { indianDayProvider } from '../../services/time/today.ts';
import { startStopwatch } from '../../value/stopwatch.ts';
import { followsMoney } from '../../wallet/balance/moneyEpoch.ts';
import type { DayWiseContestGroup } from '../contestSlots.ts';
import { contestRepositoryProvider } from './contestRepository.ts';

const DAYS = ContestGroupingPeriodEnum.members;

const isEmptyToday = ({ today }: DayWiseContestGroup) =>
  today.every(({ joinableContests }) => joinableContests.length === 0);

/** The contests that the player can join, by day. */
class GameContestNotifier extends AsyncNotifier<DayWiseContestGroup, { readonly groupID?: string }> {
  /** How many days have to be asked for until there is something to join. */
  #days = 1;
  #ageMs = () => Number.POSITIVE_INFINITY;

  build(): Promise<DayWiseContestGroup> {
    // At midnight tomorrow's contests become today's.
    this.ref.watch(indianDayProvider);
    return timeFirstLoad(this, 'homeScreenContestList', () => this.#read());
  }

  /** Reloads the list if it is at least this old. */
  async refresh(leastAgeMs = 0): Promise<void> {
    const isGood = this.state.status === 'data' && this.#ageMs() < leastAgeMs;
    if (!isGood) await this.load(() => this.#read());
  }

  async #read(): Promise<DayWiseContestGroup> {
    const contests = this.ref.read(contestRepositoryProvider);
    const { groupID = '' } = this.key;
    for (;;) {
      // What has changed since the question is not in the answer.
      const ageMs = startStopwatch();
      const groups = await contests.getTimeSlottedContestGroup(groupID, DAYS.slice(0, this.#days));
      this.#ageMs = ageMs;
      if (this.#days === DAYS.length || !isEmptyToday(groups)) return groups;
      this.#days += 1;
    }
  }
}

/** All contests, or those of one group. */
export const getGameContestProvider = asyncNotifierFamily('getGameContestProvider', GameContestNotifier, {
  keepAlive: true,
  ...followsMoney,
});
