import { apiProvider } from '../../api/client.ts';
import { failureText } from '../../api/failures.ts';
import type { StreamNews } from '../../api/streamNews.ts';
import { Notifier } from '../../container/notifier.ts';
import { notifierFamily } from '../../container/providers.ts';
import type { CashBattle } from '../../models/cashBattle.ts';
import type { ContestConfig } from '../../models/contestConfig.ts';
import { readServerNow } from '../../services/clock.ts';
import { remoteConfigServiceProvider } from '../../services/config.ts';
import { reportFailure } from '../../services/errorReporter.ts';
import { appLogger } from '../../services/log.ts';
import { timeFirstLoad } from '../../services/perfTiming.ts';
import { holds, nothing, type UnionOf, union } from '../../value/states.ts';
import { equals } from '../../value/value.ts';
import { moneyEpochProvider } from '../../wallet/balance/moneyEpoch.ts';
import { getContest } from '../operations.ts';
import { type ContestKey, contestKey } from '../rules/contestKey.ts';
import { withKnownStart } from '../rules/knownStart.ts';
import { contestRepositoryProvider } from './contestRepository.ts';
import { contestTopicsProvider } from './contestTopics.ts';

export type ContestState = UnionOf<typeof ContestState>;
export const ContestState = union('ContestState', {
  loading: nothing,
  data: holds<{ cashBattle: CashBattle }>(),
  configData: holds<{ contestConfig: ContestConfig }>(),
  error: holds<{ message: string }>(),
});

/** One contest, loaded once and then kept current by its live stream. */
class ContestStateNotifier extends Notifier<ContestState, ContestKey> {
  /** Counts what has been heard, so that an answer from before does not undo it. */
  #news = 0;
  #leaveStream: (() => void) | undefined;

  build(): ContestState {
    this.ref.onDispose(() => {
      this.#leaveStream?.();
      this.#leaveStream = undefined;
    });
    this.ref.afterBuild(() => this.fetchContest());
    this.ref.listen(moneyEpochProvider, () => this.reload());
    return ContestState.loading;
  }

  /** Loads the contest, or loads it anew. Never fails; what is shown stays until the answer is there. */
  async fetchContest(): Promise<void> {
    await this.#load((error) => {
      this.state = ContestState.error({ message: failureText(error) });
    });
  }

  /** Loads anew without taking away what is shown: who asks tells of a failure himself. True when it worked. */
  reload(): Promise<boolean> {
    return this.#load((error) => {
      if (this.state.kind === 'loading') this.state = ContestState.error({ message: failureText(error) });
    });
  }

  /** For the return from the background. A live stream opens anew by itself then, and loads what was missed. */
  catchUp(): void {
    if (!this.#leaveStream) this.reload();
  }

  /** Takes over a whole contest that somebody was told of: by the live stream, or by the answer to a join. */
  applyCashBattleUpdate(update: CashBattle): void {
    this.#news += 1;
    const cashBattle = withKnownStart(update, readServerNow(this.ref));
    try {
      this.ref.read(contestTopicsProvider).update(cashBattle);
    } catch (error) {
      reportFailure(this.ref, 'updating contest state', error);
    }
    const shown = this.state.kind === 'data' ? this.state.cashBattle : undefined;
    if (!equals(cashBattle, shown, true)) this.state = ContestState.data({ cashBattle });
  }

  async #load(fail: (error: unknown) => void): Promise<boolean> {
    const { id, configId } = this.key;
    const contests = this.ref.read(contestRepositoryProvider);
    const isNewest = this.begin();
    const news = this.#news;
    try {
      if (id) {
        const cashBattle = await timeFirstLoad(this, 'getContest', () => contests.getCashBattle(id, 0), {
          id,
        });
        if (!isNewest()) return true;
        if (news === this.#news) this.applyCashBattleUpdate(cashBattle);
        this.#follow(id);
      } else if (configId) {
        const contestConfig = await timeFirstLoad(
          this,
          'getContestConfig',
          () => contests.getContestConfig(configId),
          { configId },
        );
        if (isNewest()) this.state = ContestState.configData({ contestConfig });
      } else throw new Error('The page was opened for no contest');
      return true;
    } catch (error) {
      reportFailure(this.ref, `getting contest for id ${id ?? configId}`, error);
      if (isNewest() && news === this.#news) fail(error);
      return false;
    }
  }

  #follow(id: string): void {
    if (this.#leaveStream || !this.ref.read(remoteConfigServiceProvider).getBool('enable_sse')) return;
    appLogger.debug(`Subscribing to SSE for contest ${id}`);
    this.#leaveStream = this.ref.read(apiProvider).listen(getContest, { id }, (news) => this.#hear(id, news));
  }

  #hear(id: string, news: StreamNews<CashBattle>): void {
    if (news.kind === 'answer') this.applyCashBattleUpdate(news.answer);
    else if (news.kind === 'reopened') this.reload();
    else {
      reportFailure(this.ref, `following contest ${id}`, news.failure);
      // The next load tries again.
      if (news.kind === 'ended') this.#leaveStream = undefined;
    }
  }
}

const member = notifierFamily('contestStateNotifierProvider', ContestStateNotifier);

/** The one way to a contest's state. */
export const contestStateNotifierProvider = (key: ContestKey) => member(contestKey(key));
