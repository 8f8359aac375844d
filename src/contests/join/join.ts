import { apiProvider } from '../../api/client.ts';
import { failureText, isRefusal } from '../../api/failures.ts';
import { refusedOrLost } from '../../api/sendOnce.ts';
import { type EffectsOf, MachineNotifier } from '../../container/machine.ts';
import { notifierFamily } from '../../container/providers.ts';
import type { Reader } from '../../container/ref.ts';
import type { ContestRequestPreview } from '../../models/cashBattle.ts';
import { JoinUserCreatedContestOpts } from '../../models/inputs.ts';
import { textsProvider } from '../../services/language/localization.ts';
import { reportFailure } from '../../services/log/errorReporter.ts';
import { openPerfTiming } from '../../services/log/perfTiming.ts';
import { namesInJournal } from '../../services/storage/journal.ts';
import { showMessage } from '../../ui/layers/messages.ts';
import { ftueStateNotifierProvider } from '../../user/ftueState.ts';
import { moneyHasMoved } from '../../wallet/balance/moneyEpoch.ts';
import { walletRepositoryProvider } from '../../wallet/balance/walletRepository.ts';
import type { Contest } from '../contest.ts';
import { latestJoinedContestProvider } from '../data/activeContests.ts';
import { contestNewsProvider } from '../data/contestNews.ts';
import { contestRepositoryProvider } from '../data/contestRepository.ts';
import { getContestRequest, joinContest } from '../operations.ts';
import { type ContestKey, contestKey } from '../rules/contestKey.ts';
import { mapOf } from '../rules/maps.ts';
import { type Entry, type JoinEffect, type JoinEvent, type JoinFlow, joinMachine } from './joinMachine.ts';

/** Nobody waits for more places at once. */
const MOST_IN_QUEUE = 3;

class JoinNotifier extends MachineNotifier<JoinFlow, JoinEvent, JoinEffect, ContestKey> {
  protected readonly machine = joinMachine;
  protected readonly effects: EffectsOf<JoinEvent, JoinEffect> = {
    prepare: () =>
      this.#read("getting the player's contests", async () => ({
        kind: 'prepared',
        before: (await this.#ownContests()).map(({ id }) => id),
      })),
    send: () => {
      this.#stopTiming = openPerfTiming(this.ref, 'joinContest');
      return this.#send();
    },
    readRequest: () => this.#read('reading a request to join', () => this.#readRequest()),
    search: () => this.#read('looking for a joined contest', () => this.#search()),
    enter: ({ contestId }) => {
      this.#stopTiming();
      this.ref.notifier(ftueStateNotifierProvider).change({ hasJoinedTournament: true });
      this.ref.notifier(latestJoinedContestProvider).storeJoinedContestId(contestId);
      // The phone calls him to its start once it knows that he is in, and he may look at no page of it.
      this.ref
        .read(contestRepositoryProvider)
        .getCashBattle(contestId, 1)
        .catch((error) => reportFailure(this.ref, 'getting a joined contest', error));
    },
    moneyHasMoved: () => moneyHasMoved(this.ref),
    showReason: ({ reason }) => {
      this.#stopTiming(reason ?? 'errored');
      showMessage(this.ref, reason ?? failureText(undefined, this.ref));
    },
    showLost: ({ how }) =>
      showMessage(
        this.ref,
        this.ref.read(textsProvider)(how === 'not in' ? 'joinDrawer.notIn' : 'joinDrawer.unclear'),
      ),
    tookTooLong: () => this.#stopTiming('Contest request timed out'),
  };

  #stopTiming = (_error?: string): void => {};

  override build(): JoinFlow {
    this.ref.onDispose(() => this.#stopTiming('Signed out'));
    return super.build();
  }

  /** Joins, unless a join of this contest is under way. Tells of its own failures. */
  join(contest: Contest, privateCode?: string): void {
    const entry = { hasId: !!this.key.id, fee: contest.fee.full, map: mapOf(contest), privateCode };
    this.dispatch({ kind: 'started', entry });
  }

  /** For a page that is opened or pulled down. */
  askAgain(): void {
    this.dispatch({ kind: 'askedAgain' });
  }

  async #send(): Promise<JoinEvent> {
    const { id = null, configId = null } = this.key;
    const { privateCode } = this.state.entry ?? {};
    try {
      const request = await this.ref.read(contestNewsProvider).learn(
        () =>
          this.ref.read(apiProvider).send(joinContest, {
            cashBattleID: id,
            configID: configId,
            userCreatedContestOpts: privateCode ? JoinUserCreatedContestOpts({ privateCode }) : null,
          }),
        ({ contest }) => (contest ? [contest] : []),
      );
      const { contest, state, errorReason: reason } = request;
      return { kind: 'accepted', requestId: request.id, state, contestId: contest?.id ?? null, reason };
    } catch (error) {
      reportFailure(this.ref, 'joining a contest', error);
      return refusedOrLost(error, this.ref);
    }
  }

  async #read(action: string, read: () => Promise<JoinEvent>): Promise<JoinEvent> {
    try {
      return await read();
    } catch (error) {
      reportFailure(this.ref, action, error);
      return { kind: 'unread', reason: failureText(error, this.ref) };
    }
  }

  async #readRequest(): Promise<JoinEvent> {
    const request = await this.#requestOf(this.state.requestId ?? '');
    if (!request) return this.#search();
    const { state, cashBattleId: contestId, errorReason: reason } = request;
    return { kind: 'requestRead', state, contestId, reason };
  }

  /** Undefined for one that the server has forgotten. */
  async #requestOf(id: string): Promise<ContestRequestPreview | undefined> {
    try {
      return await this.ref.read(apiProvider).send(getContestRequest, { id });
    } catch (error) {
      if (isRefusal(error)) return undefined;
      throw error;
    }
  }

  async #search(): Promise<JoinEvent> {
    const contestId = await this.#findPlace();
    const requestId = contestId === null ? await this.#findInQueue() : undefined;
    return { kind: 'searched', contestId, requestId };
  }

  /** A request that waits for its place is in no list of contests, but its fee has been taken. */
  async #findInQueue(): Promise<string | undefined> {
    const { id } = this.key;
    const lines = await this.ref.read(walletRepositoryProvider).getNewestTransactions();
    const fees = lines.filter(
      ({ type, data }) => type === 'joinCashBattle' && (!id || data.cashBattleID === id),
    );
    // Several wallets may pay for one request.
    const contestOf = new Map(fees.map(({ data }) => [data.contestRequestID, data.cashBattleID]));
    for (const [requestId, contestId] of [...contestOf].slice(0, MOST_IN_QUEUE)) {
      if (typeof requestId !== 'string' || (await this.#requestOf(requestId))?.state !== 'inQueue') continue;
      if (id || (await this.#isWanted(contestId))) return requestId;
    }
    return undefined;
  }

  /** The player may wait for a place in another contest at the same time. */
  async #isWanted(contestId: unknown): Promise<boolean> {
    if (typeof contestId !== 'string') return true;
    return isFor(
      this.state.entry,
      await this.ref.read(contestRepositoryProvider).getCashBattle(contestId, 1),
    );
  }

  async #ownContests(): Promise<readonly Contest[]> {
    const own = await this.ref.read(contestRepositoryProvider).getUserContests();
    return [...own.upcoming, ...own.live];
  }

  /** The contest that a request without an answer has taken the player into. */
  async #findPlace(): Promise<string | null> {
    const { id } = this.key;
    if (id) return (await this.ref.read(contestRepositoryProvider).getCashBattle(id, 1)).entry && id;
    const { entry, before } = this.state;
    const isNew = (contest: Contest) => !before?.includes(contest.id) && isFor(entry, contest);
    return (await this.#ownContests()).find(isNew)?.id ?? null;
  }
}

const isFor = (entry: Entry | undefined, contest: Contest): boolean =>
  contest.fee.full === entry?.fee && mapOf(contest) === entry.map;

const member = notifierFamily('joinNotifierProvider', JoinNotifier, { keepAlive: true });

/** The player's way into one contest. */
export const joinNotifierProvider = (key: ContestKey) => member(contestKey(key));

/** The phone may end the app while a paid place is still awaited. Without this only the contest's own page finds it. */
export function followOpenJoins(ref: Reader): void {
  const prefix = `${joinMachine.name} `;
  for (const name of namesInJournal(ref)) {
    if (name.startsWith(prefix)) ref.read(joinNotifierProvider(JSON.parse(name.slice(prefix.length))));
  }
}
