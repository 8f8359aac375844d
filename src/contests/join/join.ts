import { apiProvider } from '../../api/client.ts';
import { failureText, isRefusal, ResourceNotFoundException } from '../../api/failures.ts';
import { journaled } from '../../api/journal.ts';
import {
  ask,
  type EffectsOf,
  type Machine,
  MachineNotifier,
  type RunnerEvent,
  refusedOrLost,
  type Step,
} from '../../api/machine.ts';
import { notifierFamily } from '../../container/providers.ts';
import type { Reader } from '../../container/ref.ts';
import type { ContestRequestPreview, ContestRequestState } from '../../models/cashBattle.ts';
import { JoinUserCreatedContestOpts } from '../../models/inputs.ts';
import { flag, maybe, rupees, text, wholeList } from '../../models/kit/kinds.ts';
import { record } from '../../models/kit/record.ts';
import { textsProvider } from '../../services/language/localization.ts';
import { reportFailure } from '../../services/log/errorReporter.ts';
import { openPerfTiming } from '../../services/log/perfTiming.ts';
import { runLater } from '../../services/phone/tryAgain.ts';
import { tellOfDeposit } from '../../ticket/tellOfDeposit.ts';
import { showMessage, withdrawMessage } from '../../ui/layers/messages.ts';
import { formatAmount } from '../../ui/text/formatAmount.ts';
import { ftueStateNotifierProvider } from '../../user/ftueState.ts';
import { NO_MONEY, type Paise } from '../../value/paise.ts';
import { moneyHasMoved } from '../../wallet/balance/moneyEpoch.ts';
import { walletRepositoryProvider } from '../../wallet/balance/walletRepository.ts';
import { depositsOnTheirWayProvider } from '../../wallet/payment/depositsOnTheirWay.ts';
import type { Contest } from '../contest.ts';
import { latestJoinedContestProvider } from '../data/activeContests.ts';
import { awaitedPlacesProvider, JOIN } from '../data/awaitedPlaces.ts';
import { contestNewsProvider } from '../data/contestNews.ts';
import { contestRepositoryProvider } from '../data/contestRepository.ts';
import { isAwaitedProvider } from '../data/isAwaited.ts';
import { getContestRequest, joinContest } from '../operations.ts';
import { type ContestKey, contestKey } from '../rules/contestKey.ts';
import { mapName, mapOf } from '../rules/maps.ts';
import { payerOf } from './contestPayment.ts';
import { forgetEarlierLeave } from './leave.ts';

const SEARCH_FOR_MS = 20_000;
const LOOK_SELDOM_EVERY_MS = 10_000;
const LOOK_SILENTLY_EVERY_MS = 2_000;

/** What the server says of a request to join. */
export interface RequestNews {
  readonly state: ContestRequestState;
  /** The contest in which there is a place for the player. */
  readonly contestId: string | null;
  readonly reason: string | null;
}

/** What the player wants to join. */
interface Target {
  /** Exists already. Otherwise the server makes or chooses one, and it is known by its fee and its map. */
  readonly hasId: boolean;
  readonly fee: Paise;
  readonly map: string;
  readonly privateCode?: string | undefined;
}

interface JoinFlow {
  /**
   * preparing: the player's present contests are read; sending: there is no answer yet; searching: the answer got
   * lost, and the player may be in all the same; unclear: nobody could look for so long that the player need not wait
   * any more, and it is looked for silently; queued: the server looks for a place; checking: the join before this one
   * may have taken effect after all.
   */
  readonly phase:
    | 'idle'
    | 'checking'
    | 'preparing'
    | 'sending'
    | 'searching'
    | 'unclear'
    | 'queued'
    | 'joined';
  readonly target?: Target;
  /** The player's contests before the request: one more has come of it. */
  readonly before?: readonly string[];
  readonly requestId?: string;
  readonly contestId?: string;
  /** The last request got lost, and was not found while it was looked for. It may take effect after all. */
  readonly wasLost?: boolean;
  /** After this time there is one last look. */
  readonly until?: number | undefined;
  /** In a queue that takes longer. */
  readonly looksAgainAt?: number;
  readonly asked?: number | undefined;
}

export type JoinEvent =
  | { readonly kind: 'started'; readonly target: Target }
  | { readonly kind: 'prepared'; readonly before: readonly string[] }
  | ({ readonly kind: 'accepted'; readonly requestId: string } & RequestNews)
  | { readonly kind: 'refused'; readonly reason: string }
  | { readonly kind: 'lost' }
  | ({ readonly kind: 'requestRead' } & RequestNews)
  /** Whether the player has a place, and where; or else whether they wait for one, and by which request. */
  | { readonly kind: 'searched'; readonly contestId: string | null; readonly requestId?: string | undefined }
  | { readonly kind: 'unread'; readonly reason: string }
  /** The player has come to see, or time has passed while it is unclear. */
  | { readonly kind: 'askedAgain' }
  | RunnerEvent;

type JoinEffect =
  | { readonly kind: 'prepare' | 'send' | 'readRequest' | 'search' | 'moneyHasMoved' }
  | { readonly kind: 'enter'; readonly contestId: string }
  /** Null when the server gave no reason. */
  | { readonly kind: 'showReason'; readonly reason: string | null }
  /** "not in": the player has not joined; "unclear": nobody could find out. */
  | { readonly kind: 'showLost'; readonly how: 'not in' | 'unclear' }
  /** It has taken as long as anybody waits. There is one last look. */
  | { readonly kind: 'tookTooLong' };

type JoinStep = Step<JoinFlow, JoinEffect>;

const IDLE: JoinFlow = { phase: 'idle' };

/** Whether the player waits for an end. */
export const isJoining = ({ phase }: JoinFlow): boolean =>
  phase !== 'idle' && phase !== 'unclear' && phase !== 'joined';

/** Whether it is certain that the player has no place. */
export const isOut = ({ phase }: JoinFlow): boolean => phase === 'idle';

function next(flow: JoinFlow, event: JoinEvent, now: number): JoinStep {
  const { phase, until } = flow;
  switch (event.kind) {
    case 'started': {
      if (phase !== 'idle' && phase !== 'joined') return [flow, []];
      const { wasLost, before = [] } = flow;
      const { target } = event;
      return wasLost ? look({ phase: 'checking', target, before, wasLost }, now) : begin({ target }, now);
    }
    case 'prepared':
      return send({ ...flow, before: event.before }, now);
    case 'accepted':
      return follow({ ...flow, requestId: event.requestId }, event, now);
    case 'refused':
      return refuse(event.reason);
    case 'lost':
      return lookOn({ ...flow, phase: 'searching' }, now);
    case 'requestRead':
      return follow(flow, event, now);
    case 'searched':
      if (event.contestId !== null) return enter(flow, event.contestId);
      if (event.requestId !== undefined) return followAnew({ ...flow, requestId: event.requestId }, now);
      // What the player had before still tells a new one.
      if (phase === 'checking') return send(flow, now);
      return until === undefined ? giveUp(flow, 'not in') : [flow, []];
    case 'unread':
      // Without them nobody could find the contest of an answer that gets lost.
      if (phase === 'preparing') return refuse(event.reason);
      if (phase === 'checking') {
        return [{ ...flow, phase: 'idle' }, [{ kind: 'showReason', reason: event.reason }]];
      }
      return phase === 'searching' && until === undefined ? giveUp(flow, 'unclear') : [flow, []];
    case 'timePassed':
      if (until === undefined) {
        const isDue = phase === 'queued' && now >= (flow.looksAgainAt ?? Number.POSITIVE_INFINITY);
        return isDue ? lookSeldom(flow, now) : [flow, []];
      }
      if (now >= until) return expire(flow, now);
      return flow.asked === undefined ? look(flow, now) : [flow, []];
    case 'resumed':
    case 'askedAgain':
      if (phase === 'queued') return lookOn(flow, now);
      // On a slow network a newer question each time would leave none time for its answer.
      if (phase === 'unclear') return flow.asked === undefined ? look(flow, now) : [flow, []];
      return phase === 'searching' ? look(flow, now) : [flow, []];
  }
}

const begin = ({ target }: Pick<JoinFlow, 'target'>, now: number): JoinStep =>
  target?.hasId
    ? send({ phase: 'sending', target }, now)
    : ask({ phase: 'preparing', ...(target && { target }) }, { kind: 'prepare' }, now);

const send = (flow: JoinFlow, now: number): JoinStep =>
  ask({ ...flow, phase: 'sending' }, { kind: 'send' }, now);

const look = (flow: JoinFlow, now: number): JoinStep =>
  ask(flow, { kind: flow.phase === 'queued' ? 'readRequest' : 'search' }, now);

const lookOn = (flow: JoinFlow, now: number): JoinStep => look({ ...flow, until: now + SEARCH_FOR_MS }, now);

function follow(flow: JoinFlow, { state, contestId, reason }: RequestNews, now: number): JoinStep {
  if (state === 'errored' || state === 'timedOut') return refuse(reason);
  if (state === 'assigned' && contestId !== null) return enter(flow, contestId);
  return flow.phase === 'queued' ? [flow, []] : lookOn({ ...flow, phase: 'queued' }, now);
}

/** One that nobody follows any more. */
const followAnew = (flow: JoinFlow, now: number): JoinStep =>
  follow(flow, { state: 'inQueue', contestId: null, reason: null }, now);

const refuse = (reason: string | null): JoinStep => [
  IDLE,
  [{ kind: 'showReason', reason }, { kind: 'moneyHasMoved' }],
];

const enter = (flow: JoinFlow, contestId: string): JoinStep => [
  { phase: 'joined', contestId, ...(flow.requestId !== undefined && { requestId: flow.requestId }) },
  [{ kind: 'enter', contestId }, { kind: 'moneyHasMoved' }],
];

const giveUp = (flow: JoinFlow, how: 'not in' | 'unclear'): JoinStep => [
  how === 'unclear' ? { ...flow, phase: 'unclear' } : { ...flow, phase: 'idle', wasLost: true },
  [{ kind: 'showLost', how }, { kind: 'moneyHasMoved' }],
];

const lookSeldom = (flow: JoinFlow, now: number): JoinStep =>
  look({ ...flow, until: undefined, looksAgainAt: now + LOOK_SELDOM_EVERY_MS }, now);

/** A phone that slept has asked nobody for long, so a last look decides and not the clock. */
function expire(flow: JoinFlow, now: number): JoinStep {
  const [last, effects] = lookSeldom(flow, now);
  return [last, [{ kind: 'tookTooLong' }, ...effects]];
}

/** What the phone keeps of a join until its end is known. */
const SentJoin = record('SentJoin', () => ({
  hasId: flag,
  fee: rupees,
  map: text,
  before: maybe(wholeList(text)),
  requestId: maybe(text),
}));

function sentOf({ phase, target, before, requestId }: JoinFlow) {
  const isOpen = phase !== 'idle' && phase !== 'preparing' && phase !== 'joined';
  if (!isOpen || !target) return undefined;
  return SentJoin({ ...target, before: before ?? null, requestId: requestId ?? null });
}

/** All rules of joining. */
export const joinMachine: Machine<JoinFlow, JoinEvent, JoinEffect> = {
  name: JOIN,
  initial: IDLE,
  next,
  isRunning: isJoining,
  journal: journaled(SentJoin, {
    sentOf,
    resume({ before, requestId, ...target }, now, sentAt) {
      const sent: JoinFlow = { phase: 'unclear', target, ...(before && { before }) };
      if (requestId !== null) return followAnew({ ...sent, requestId }, now);
      // The server has had its time by now, or has the rest of it.
      const until = sentAt + SEARCH_FOR_MS;
      return look(now < until ? { ...sent, phase: 'searching', until } : sent, now);
    },
    checkFirst: (flow, now) => look(flow.phase === 'sending' ? { ...flow, phase: 'checking' } : flow, now),
  }),
};

const isPaid = ({ phase }: JoinFlow): boolean => phase === 'queued' || phase === 'joined';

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
      // The phone announces the start only of contests that it has read, and the player may open no page of this one.
      this.ref
        .read(contestRepositoryProvider)
        .getCashBattle(contestId, 1)
        .catch((error) => reportFailure(this.ref, 'getting a joined contest', error));
    },
    moneyHasMoved: () => moneyHasMoved(this.ref),
    showReason: ({ reason }) => {
      this.#stopTiming('errored');
      this.#tell(reason ?? failureText(undefined, this.ref));
    },
    showLost: ({ how }) => this.#tell(this.#lostText(how, this.state.target!)),
    tookTooLong: () => this.#stopTiming('Contest request timed out'),
  };

  #stopTiming = (_error?: string): void => {};
  #stopWaiting = (): void => {};
  /** By then the player may look at another one, so it names the tournament. */
  #lostText(how: 'not in' | 'unclear', { map, fee }: Target): string {
    const say = this.ref.read(textsProvider);
    if (how === 'unclear') return say('joinDrawer.unclear');
    const name = mapName(map);
    return say('contest.notIn', fee > NO_MONEY ? `${name} (₹${formatAmount(fee)})` : name);
  }

  #tell(text: string): void {
    showMessage(this.ref, text);
    if (isOut(this.state)) tellOfDeposit(this.ref, payerOf(this.key));
  }

  override build(): JoinFlow {
    this.ref.onDispose(() => this.#stopTiming('Signed out'));
    this.ref.onDispose(() => this.#stopWaiting());
    return super.build();
  }

  protected override onState(next: JoinFlow, former: JoinFlow): void {
    this.ref.notifier(isAwaitedProvider(this.key)).state = isJoining(next);
    if (isPaid(next) && !isPaid(former)) this.ref.notifier(depositsOnTheirWayProvider).noteFee();
    const { phase, target, asked } = next;
    this.#stopWaiting();
    if (phase === 'unclear' && asked === undefined)
      this.#stopWaiting = runLater(this.ref, LOOK_SILENTLY_EVERY_MS, () => this.askAgain());
    const places = this.ref.notifier(awaitedPlacesProvider);
    if (target && ['queued', 'searching', 'unclear'].includes(phase)) places.add(this.key, target.map);
    else if (isOut(next)) places.remove(this.key);
    else places.removeOnceListed(this.key, next.contestId);
  }

  /** Joins, unless a join of this contest is under way. Tells of its own failures. */
  join(contest: Contest, privateCode?: string): void {
    const target = { hasId: !!this.key.id, fee: contest.fee.full, map: mapOf(contest), privateCode };
    for (const how of ['not in', 'unclear'] as const) withdrawMessage(this.ref, this.#lostText(how, target));
    this.dispatch({ kind: 'started', target });
  }

  /** For a page that is opened or pulled down, and for "Retry". */
  askAgain(): void {
    this.dispatch({ kind: 'askedAgain' });
  }

  async #send(): Promise<JoinEvent> {
    const { id = null, configId = null } = this.key;
    const { privateCode } = this.state.target ?? {};
    if (id) forgetEarlierLeave(this.ref, id);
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
    if (contestId !== null) return { kind: 'searched', contestId };
    const requestId = await this.#findInQueue();
    // A place that was given between the two looks is in neither.
    return {
      kind: 'searched',
      contestId: requestId === undefined ? await this.#findPlace() : null,
      requestId,
    };
  }

  /** A request that waits for its place is in no list of contests, but its fee has been taken. */
  async #findInQueue(): Promise<string | undefined> {
    const { id } = this.key;
    const lines = await this.ref.read(walletRepositoryProvider).getNewestTransactions(1);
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
      this.state.target,
      await this.ref.read(contestRepositoryProvider).getCashBattle(contestId, 1),
    );
  }

  async #ownContests(): Promise<readonly Contest[]> {
    const own = await this.ref.read(contestRepositoryProvider).getUserContests();
    return [...own.upcoming, ...own.live];
  }

  /** Nobody is in a contest that the server does not know any more. */
  async #hasEntry(id: string): Promise<boolean> {
    try {
      return (await this.ref.read(contestRepositoryProvider).getCashBattle(id, 1)).entry !== null;
    } catch (error) {
      if (error instanceof ResourceNotFoundException) return false;
      throw error;
    }
  }

  /** The contest that a request without an answer has taken the player into. */
  async #findPlace(): Promise<string | null> {
    const { id } = this.key;
    if (id) return (await this.#hasEntry(id)) ? id : null;
    const { target, before } = this.state;
    const isNew = (contest: Contest) => !before?.includes(contest.id) && isFor(target, contest);
    return (await this.#ownContests()).find(isNew)?.id ?? null;
  }
}

const isFor = (target: Target | undefined, contest: Contest): boolean =>
  contest.fee.full === target?.fee && mapOf(contest) === target.map;

const member = notifierFamily('joinNotifierProvider', JoinNotifier, { keepAlive: true });

/** The player's way into one contest. */
export const joinNotifierProvider = (key: ContestKey) => member(contestKey(key));

/** The phone may end the app while a paid place is still awaited. Without this only the contest's own page finds it. */
export function followOpenJoins(ref: Reader): void {
  for (const place of ref.read(awaitedPlacesProvider)) ref.read(joinNotifierProvider(place));
}
