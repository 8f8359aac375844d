import { apiProvider } from '../../api/client.ts';
import { failureText, isOutcomeUnknown } from '../../api/failures.ts';
import { Notifier } from '../../container/notifier.ts';
import { notifierFamily } from '../../container/providers.ts';
import type { CashBattle } from '../../models/cashBattle.ts';
import { JoinUserCreatedContestOpts } from '../../models/inputs.ts';
import { reportFailure } from '../../services/errorReporter.ts';
import { textsProvider } from '../../services/localization.ts';
import { onReturn } from '../../services/onReturn.ts';
import { startPerfTiming, stopPerfTiming, stopPerfTimingWithError } from '../../services/perfTiming.ts';
import { showMessage, showWords } from '../../ui/layers/messages.ts';
import { ftueStateNotifierProvider } from '../../user/ftueState.ts';
import { moneyHasMoved } from '../../wallet/balance/moneyEpoch.ts';
import { latestJoinedContestProvider } from '../data/activeContests.ts';
import { contestNewsProvider } from '../data/contestNews.ts';
import { contestRepositoryProvider } from '../data/contestRepository.ts';
import { getContestRequest, joinContest } from '../operations.ts';
import { type Contest, factsOf, running } from '../rules/contestFacts.ts';
import { type ContestKey, contestKey } from '../rules/contestKey.ts';
import { mapOf } from '../rules/maps.ts';
import {
  isJoining,
  type JoinEffect,
  type JoinEvent,
  type JoinFlow,
  NO_JOIN,
  next,
  PERIOD,
} from './joinFlow.ts';

/** Carries out what `next` decides, whether or not anybody looks on. */
class JoinNotifier extends Notifier<JoinFlow, ContestKey> {
  #contest: Contest | undefined;
  #privateCode: string | undefined;
  /** The player's contests before the request. */
  #before: ReadonlySet<string> = new Set();
  #rest: (() => void) | undefined;
  #isCurrent = () => false;

  build(): JoinFlow {
    this.#isCurrent = this.begin('life');
    this.ref.onDispose(() => this.#rest?.());
    return NO_JOIN;
  }

  /** Joins, unless a join of this contest is under way. Tells of its own failures. */
  join(contest: Contest, privateCode?: string): void {
    if (isJoining(this.state)) return;
    this.#contest = contest;
    this.#privateCode = privateCode;
    this.#hear({ kind: 'tapped' });
  }

  /** For a page that is pulled down. */
  askAgain(): void {
    this.#hear({ kind: 'askedAgain' });
  }

  #hear(event: JoinEvent): void {
    if (!this.#isCurrent()) return;
    const [flow, effects] = next(this.state, event, Date.now());
    this.state = flow;
    if (!isJoining(flow)) this.#rest = void this.#rest?.();
    else this.#rest ??= this.#watch();
    for (const effect of effects) this.#run(effect);
  }

  /** Lets time pass for the join until the returned function is called. */
  #watch(): () => void {
    const timer = setInterval(() => this.#hear({ kind: 'timePassed' }), PERIOD);
    const stopListening = onReturn(this.ref, () => this.askAgain());
    return () => {
      clearInterval(timer);
      stopListening();
    };
  }

  #run(effect: JoinEffect): void {
    switch (effect.kind) {
      case 'send':
        this.#send();
        break;
      case 'read':
        this.#read(effect.asked);
        break;
      case 'enter':
        this.#enter(effect.contestId);
        break;
      case 'refreshMoney':
        moneyHasMoved(this.ref);
        break;
      case 'tell':
        showWords(this.ref, effect.reason ?? failureText(undefined));
        break;
      case 'tellLost':
        showMessage(
          this.ref,
          this.ref.read(textsProvider)(effect.how === 'not in' ? 'joinDrawer.notIn' : 'joinDrawer.unclear'),
        );
        break;
      case 'startTiming':
        startPerfTiming(this.ref, 'joinContest');
        break;
      case 'stopTiming':
        if (effect.error === undefined) stopPerfTiming(this.ref, 'joinContest');
        else stopPerfTimingWithError(this.ref, 'joinContest', effect.error);
    }
  }

  async #send(): Promise<void> {
    const { id, configId } = this.key;
    const { ref } = this;
    try {
      if (!id) this.#before = new Set((await this.#ownContests()).map((contest) => contest.id));
    } catch (error) {
      // Nothing has been sent: without them nobody could find the contest of an answer that gets lost.
      reportFailure(this.ref, "getting the player's contests", error);
      this.#hear({ kind: 'refused', reason: failureText(error) });
      return;
    }
    if (!this.#isCurrent()) return;
    try {
      const request = await ref.read(apiProvider).send(joinContest, {
        cashBattleID: id ?? null,
        configID: configId ?? null,
        userCreatedContestOpts: this.#privateCode
          ? JoinUserCreatedContestOpts({ privateCode: this.#privateCode })
          : null,
      });
      const { cashBattle, state, errorReason: reason } = request;
      if (cashBattle && this.#isCurrent()) ref.read(contestNewsProvider).take(cashBattle);
      const contestId = cashBattle?.id ?? null;
      this.#hear({ kind: 'answered', requestId: request.id, state, contestId, reason });
    } catch (error) {
      reportFailure(this.ref, 'joining a contest', error);
      // No answer does not mean "not joined", so it is never simply sent again.
      if (isOutcomeUnknown(error)) this.#hear({ kind: 'unanswered' });
      else this.#hear({ kind: 'refused', reason: failureText(error) });
    }
  }

  async #ownContests(): Promise<readonly CashBattle[]> {
    const own = await this.ref.read(contestRepositoryProvider).getUserContests();
    return [...own.upcomingCashBattles, ...own.liveCashBattles];
  }

  async #read(asked: number): Promise<void> {
    const { phase, requestId } = this.state;
    try {
      if (phase === 'queued' && requestId) {
        const request = await this.ref.read(apiProvider).send(getContestRequest, { id: requestId });
        const { state, cashBattleId: contestId, errorReason: reason } = request;
        this.#hear({ kind: 'requestRead', asked, state, contestId, reason });
      } else {
        this.#hear({ kind: 'searched', asked, contestId: await this.#search() });
      }
    } catch (error) {
      reportFailure(this.ref, 'looking for a joined contest', error);
      this.#hear({ kind: 'unread', asked, reason: failureText(error) });
    }
  }

  /** The contest that an unanswered request has taken the player into. */
  async #search(): Promise<string | null> {
    const { id } = this.key;
    if (id) return (await this.ref.read(contestRepositoryProvider).getCashBattle(id, 1)).currentUser && id;
    return (await this.#ownContests()).find((contest) => this.#isNew(contest))?.id ?? null;
  }

  #isNew(contest: CashBattle): boolean {
    const wanted = this.#contest;
    if (!wanted || this.#before.has(contest.id)) return false;
    const own = running(contest);
    return factsOf(own).config.entryFee === factsOf(wanted).config.entryFee && mapOf(own) === mapOf(wanted);
  }

  #enter(contestId: string): void {
    this.ref.notifier(ftueStateNotifierProvider).change({ hasJoinedTournament: true });
    if (this.key.id) this.ref.notifier(latestJoinedContestProvider).storeJoinedContestId(contestId);
  }
}

const member = notifierFamily('joinNotifierProvider', JoinNotifier, {
  keepAlive: true,
});

/** The player's way into one contest. */
export const joinNotifierProvider = (key: ContestKey) => member(contestKey(key));
