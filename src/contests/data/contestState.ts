import { apiProvider } from '../../api/client.ts';
import { ResourceNotFoundException } from '../../api/failures.ts';
import type { StreamNews } from '../../api/streamNews.ts';
import { type AsyncValue, failed, loaded, loading } from '../../container/async.ts';
import { Notifier } from '../../container/notifier.ts';
import { notifierFamily } from '../../container/providers.ts';
import { reviewNewsNotifierProvider } from '../../fairplay/reviewNews.ts';
import { remoteConfigServiceProvider } from '../../services/config/config.ts';
import { reportFailure } from '../../services/log/errorReporter.ts';
import { appLogger } from '../../services/log/log.ts';
import { timeFirstLoad } from '../../services/log/perfTiming.ts';
import { createValue, equals } from '../../value/value.ts';
import { moneyEpochProvider, secondLookProvider } from '../../wallet/balance/moneyEpoch.ts';
import { Contest } from '../contest.ts';
import { getContest } from '../operations.ts';
import { type ContestKey, contestKey } from '../rules/contestKey.ts';
import { contestNewsProvider, isWhole, newestContestProvider } from './contestNews.ts';
import { contestRepositoryProvider } from './contestRepository.ts';

/** One contest, loaded once and then kept current by its live stream. */
class ContestStateNotifier extends Notifier<AsyncValue<Contest>, ContestKey> {
  #stopStream: (() => void) | undefined;

  build(): AsyncValue<Contest> {
    this.ref.onDispose(() => {
      this.#stopStream?.();
      this.#stopStream = undefined;
    });
    this.ref.afterBuild(() => this.fetchContest());
    for (const look of [moneyEpochProvider, secondLookProvider])
      this.ref.listen(look, () => this.#reloadFee());
    const { id } = this.key;
    if (!id) return loading();
    this.ref.listen(newestContestProvider({ id }), () => this.#showNewest(id));
    const contest = this.#newest(id);
    return contest ? loaded(contest) : loading();
  }

  /** Loads the contest, or reloads it. Never rejects. What is shown stays until the answer is there. */
  async fetchContest(): Promise<void> {
    await this.#load((error) => {
      this.state = failed(error);
    });
  }

  /** Reloads, and keeps what is shown if that fails: the caller reports the failure. True when it worked. */
  reload(): Promise<boolean> {
    return this.#load((error) => {
      if (this.state.status === 'loading') this.state = failed(error);
    });
  }

  /** For the return from the background. An open stream reconnects by itself and loads what was missed. */
  catchUp(): void {
    if (!this.#stopStream) this.reload();
  }

  /** The stream does not tell how the fee would be paid now. Players who have joined have paid it. */
  #reloadFee(): void {
    if (!this.#stopStream || !this.state.data?.entry) this.reload();
  }

  async #load(fail: (error: unknown) => void): Promise<boolean> {
    const { id, configId } = this.key;
    const contests = this.ref.read(contestRepositoryProvider);
    const isNewest = this.begin();
    const before = this.state;
    try {
      if (id) {
        await timeFirstLoad(this, 'getContest', () => contests.getCashBattle(id, 0), { id });
        if (!isNewest()) return true;
        this.#showNewest(id);
        this.#subscribe(id);
      } else if (configId) {
        const contest = await timeFirstLoad(
          this,
          'getContestConfig',
          () => contests.getContestConfig(configId),
          { configId },
        );
        if (isNewest()) this.state = loaded(contest);
      } else throw new ResourceNotFoundException();
      return true;
    } catch (error) {
      reportFailure(this.ref, `getting contest for id ${id ?? configId}`, error);
      // The stream may have brought newer news than the failure.
      if (isNewest() && this.state === before) fail(error);
      return false;
    }
  }

  #newest(id: string): Contest | undefined {
    const newest = this.ref.read(newestContestProvider({ id }));
    return newest && isWhole(newest) ? newest : undefined;
  }

  #showNewest(id: string): void {
    const contest = this.#newest(id);
    if (contest && contest !== this.state.data) this.state = loaded(contest);
  }

  #subscribe(id: string): void {
    if (this.#stopStream || !this.ref.read(remoteConfigServiceProvider).getBool('enable_sse')) return;
    appLogger.debug(`Subscribing to SSE for contest ${id}`);
    this.#stopStream = this.ref
      .read(apiProvider)
      .listen(getContest, { id }, (news) => this.#takeNews(id, news));
  }

  /** The stream may be older than the last payment, so how the fee would be paid is taken from requests only. */
  #takeAnswer(contest: Contest): void {
    const { fee, ...told } = contest;
    this.ref.read(contestNewsProvider).take(createValue(Contest.type, told) as Contest);
    if (!equals(fee, this.state.data?.fee)) this.#reloadFee();
  }

  #takeNews(id: string, news: StreamNews<Contest>): void {
    const isNew = news.kind === 'answer' || news.kind === 'reopened';
    // The last verdicts come when a review ends, or while the stream was interrupted.
    if (isNew && this.state.data?.state === 'review') {
      this.ref.notifier(reviewNewsNotifierProvider({ contestId: id })).notify();
    }
    if (news.kind === 'answer') this.#takeAnswer(news.answer);
    else if (news.kind === 'reopened') this.reload();
    else {
      reportFailure(this.ref, `following contest ${id}`, news.failure);
      // The next load subscribes again.
      if (news.kind === 'ended') this.#stopStream = undefined;
    }
  }
}

const member = notifierFamily('contestStateNotifierProvider', ContestStateNotifier);

/** The state of a contest, whether the caller knows only its id or the whole contest. */
export const contestStateNotifierProvider = (key: ContestKey) => member(contestKey(key));
