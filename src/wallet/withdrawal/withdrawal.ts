import { apiProvider } from '../../api/client.ts';
import { failureText } from '../../api/failures.ts';
import { ANSWER_WITHIN_MS, journaled } from '../../api/journal.ts';
import {
  ask,
  type EffectsOf,
  type Machine,
  MachineNotifier,
  type RunnerEvent,
  refusedOrLost,
  type Step,
} from '../../api/machine.ts';
import { notifierProvider } from '../../container/providers.ts';
import { or, rupees, text, whole, wholeList } from '../../models/kit/kinds.ts';
import { record } from '../../models/kit/record.ts';
import { MIMO } from '../../models/wallet.ts';
import { openRouterProvider } from '../../navigation/navigation.ts';
import { type Texts, textsProvider } from '../../services/language/localization.ts';
import { reportFailure } from '../../services/log/errorReporter.ts';
import { showMessage } from '../../ui/layers/messages.ts';
import { NO_MONEY } from '../../value/paise.ts';
import { type StateOf, state } from '../../value/states.ts';
import { moneyHasMoved } from '../balance/moneyEpoch.ts';
import { walletRepositoryProvider } from '../balance/walletRepository.ts';
import { createWithdrawalWithUPI } from '../operations.ts';

/** How long a withdrawal that nobody has seen may still turn up. */
const MISSING_FOR_MS = 10_000;
/** How long the server's answers may lack a withdrawal that has been booked. */
const BEHIND_FOR_MS = 10_000;

/** Where the money comes from. */
export type WalletType = 'winnings' | 'earnings';

export type WithdrawalRequest = StateOf<typeof WithdrawalRequest>;
export const WithdrawalRequest = state(
  'WithdrawalRequest',
  { amount: NO_MONEY, upi: '', upiName: '', walletType: 'winnings' as WalletType },
  ['upi', 'upiName'],
);

/** The player's withdrawals as they are known. */
export interface Known {
  readonly withdrawalsToday: number;
  readonly recent: readonly MIMO[];
  /** How many more are known to be booked whose records could not be read yet. */
  readonly unlisted?: number;
  /** When the last of them was booked, if this run of the app was there. */
  readonly bookedAt?: number | undefined;
}

/** What was known when it was sent. A newer payout or a higher count means that it was taken. */
interface Sent {
  readonly request: WithdrawalRequest;
  readonly before: Known;
}

/** What the next withdrawal has to know of those before it. */
interface Last {
  readonly known: Known;
  /** The answer got lost and it was not found, but it may have been taken after all. */
  readonly isInDoubt: boolean;
}

/** One withdrawal on its way to the server. */
export type WithdrawalFlow = { readonly asked?: number | undefined } & (
  | { readonly phase: 'idle'; readonly last?: Last | undefined }
  /** The withdrawal before this one was not found, and may have been taken after all. */
  | ({ readonly phase: 'checking' } & Sent)
  | ({ readonly phase: 'sending'; readonly isAfterLost: boolean } & Sent)
  /** The answer got lost. `missingSince`: when it was first looked for in vain; `lookedAt`: when it was last. */
  | ({ readonly phase: 'searching'; readonly missingSince?: number; readonly lookedAt: number } & Sent)
  /** `payout` is undefined when its record could not be read. */
  | { readonly phase: 'booked'; readonly payout?: MIMO | undefined; readonly last: Last }
  /** Nothing was taken. `reason`: what the server says of it, if anything. */
  | {
      readonly phase: 'refused';
      readonly request: WithdrawalRequest;
      readonly reason?: string | undefined;
      readonly last: Last;
    }
);

type WithdrawalEvent =
  | ({ readonly kind: 'started' } & Sent)
  | { readonly kind: 'accepted'; readonly recent?: readonly MIMO[] | undefined }
  | { readonly kind: 'refused'; readonly reason?: string }
  | { readonly kind: 'lost' }
  | ({ readonly kind: 'read' } & Known)
  | { readonly kind: 'unread'; readonly reason: string }
  /** The player has seen how it ended, or changes something. */
  | { readonly kind: 'seen' }
  | RunnerEvent;

type WithdrawalEffect =
  | { readonly kind: 'read' | 'moneyHasMoved' }
  | { readonly kind: 'send' | 'keepAccount'; readonly request: WithdrawalRequest }
  | { readonly kind: 'showReason'; readonly reason?: string | undefined };

type WithdrawalStep = Step<WithdrawalFlow, WithdrawalEffect>;

type OnItsWay = WithdrawalFlow & { readonly phase: 'checking' | 'sending' | 'searching' };
const ON_ITS_WAY: readonly WithdrawalFlow['phase'][] = ['checking', 'sending', 'searching'];
export const isWithdrawing = (flow: WithdrawalFlow): flow is OnItsWay => ON_ITS_WAY.includes(flow.phase);

function next(flow: WithdrawalFlow, event: WithdrawalEvent, now: number): WithdrawalStep {
  const { phase } = flow;
  switch (event.kind) {
    case 'started': {
      if (isWithdrawing(flow)) return [flow, []];
      const { request, before } = event;
      const { last } = flow;
      if (last?.isInDoubt) return check({ request, before: last.known }, now);
      return send({ request, before: withBooked(before, last?.known, now) }, false, now);
    }
    case 'seen':
      if (phase === 'idle' || isWithdrawing(flow)) return [flow, []];
      return [{ phase: 'idle', last: flow.last }, []];
    case 'accepted':
      return phase === 'sending' ? book(flow, event.recent, now) : [flow, []];
    case 'refused':
      return phase === 'sending' ? refuse(flow, flow.isAfterLost, event.reason) : [flow, []];
    case 'lost': {
      if (phase !== 'sending') return [flow, []];
      const { request, before } = flow;
      return look({ phase: 'searching', request, before }, now);
    }
    case 'read': {
      if (phase !== 'checking' && phase !== 'searching') return [flow, []];
      const isTaken = event.withdrawalsToday > flow.before.withdrawalsToday;
      if (isTaken || newPayout(flow.before, event.recent)) return book(flow, event.recent, now);
      if (phase === 'checking') return send(flow, true, now);
      const { missingSince = flow.lookedAt } = flow;
      if (flow.lookedAt - missingSince >= MISSING_FOR_MS) return refuse(flow, true);
      return [{ ...flow, missingSince }, []];
    }
    case 'unread':
      // What came of the one before stays open, so this one is not sent.
      return phase === 'checking' ? refuse(flow, true, event.reason) : [flow, []];
    case 'timePassed':
    case 'resumed':
      return phase === 'searching' && flow.asked === undefined ? look(flow, now) : [flow, []];
  }
}

/** What this machine knows of its last booking, as long as the form may not have heard of it. */
const withBooked = (before: Known, own: Known | undefined, now: number): Known =>
  own?.bookedAt !== undefined && now - own.bookedAt < BEHIND_FOR_MS
    ? { ...own, withdrawalsToday: Math.max(own.withdrawalsToday, before.withdrawalsToday) }
    : before;

const send = ({ request, before }: Sent, isAfterLost: boolean, now: number): WithdrawalStep =>
  ask({ phase: 'sending', request, before, isAfterLost }, { kind: 'send', request }, now);

const check = ({ request, before }: Sent, now: number): WithdrawalStep =>
  ask({ phase: 'checking', request, before }, { kind: 'read' }, now);

const look = (flow: Omit<WithdrawalFlow & { phase: 'searching' }, 'lookedAt'>, now: number): WithdrawalStep =>
  ask({ ...flow, lookedAt: now }, { kind: 'read' }, now);

/**
 * Compared by time and not by id: an older payout can move up into the short list of recent records. The newest counts
 * only once those booked before it are listed, too.
 */
function newPayout({ unlisted = 0, ...before }: Known, recent: readonly MIMO[] = []): MIMO | undefined {
  const latest = Math.max(...before.recent.map(({ createdAt }) => createdAt.epochMilliseconds));
  const newer = recent.filter(
    ({ type, createdAt }) => type === 'withdrawal' && createdAt.epochMilliseconds > latest,
  );
  return newer.length > unlisted ? newer[0] : undefined;
}

function book({ request, before }: Sent, recent: readonly MIMO[] | undefined, now: number): WithdrawalStep {
  const payout = newPayout(before, recent);
  const known: Known = {
    withdrawalsToday: before.withdrawalsToday + 1,
    ...(payout ? { recent: [payout] } : { recent: before.recent, unlisted: (before.unlisted ?? 0) + 1 }),
    bookedAt: now,
  };
  return [
    { phase: 'booked', payout, last: { known, isInDoubt: false } },
    // One that was found again does not tell to whom it went.
    [...(request.upi ? [{ kind: 'keepAccount', request } as const] : []), { kind: 'moneyHasMoved' }],
  ];
}

const refuse = ({ request, before }: Sent, isInDoubt: boolean, reason?: string): WithdrawalStep => [
  { phase: 'refused', request, reason, last: { known: before, isInDoubt } },
  // The refusal may mean that the form was checked against old figures, so they are read again.
  [{ kind: 'moneyHasMoved' }, { kind: 'showReason', reason }],
];

/** What the phone keeps of a withdrawal until its end is known. It stays when the player signs out, so it names nobody. */
const SentWithdrawal = record('SentWithdrawal', () => ({
  amount: rupees,
  walletType: or(text, 'winnings'),
  withdrawalsToday: whole,
  recent: wholeList(MIMO),
  unlisted: or(whole, 0),
}));

const sentOf = (flow: WithdrawalFlow) =>
  isWithdrawing(flow) ? SentWithdrawal({ ...flow.request, ...flow.before }) : undefined;

/** All rules of withdrawing. It never goes from "searching" back to "sending": one request for each confirmation. */
const withdrawalMachine: Machine<WithdrawalFlow, WithdrawalEvent, WithdrawalEffect> = {
  name: 'withdrawal',
  initial: { phase: 'idle' },
  next,
  isRunning: isWithdrawing,
  journal: journaled(SentWithdrawal, {
    sentOf,
    resume({ withdrawalsToday, recent, unlisted, ...sent }, now, sentAt) {
      const walletType = sent.walletType === 'earnings' ? 'earnings' : 'winnings';
      const request = WithdrawalRequest({ ...sent, walletType });
      const missingSince = Math.max(now, sentAt + ANSWER_WITHIN_MS);
      const before = { withdrawalsToday, recent, unlisted };
      return look({ phase: 'searching', request, before, missingSince }, now);
    },
    checkFirst(flow, now) {
      if (!isWithdrawing(flow)) return [flow, []];
      return flow.phase === 'searching' ? look(flow, now) : check(flow, now);
    },
  }),
};

/** Sends one withdrawal at a time, and keeps at it until it is known what became of it. */
class WithdrawalSendingNotifier extends MachineNotifier<WithdrawalFlow, WithdrawalEvent, WithdrawalEffect> {
  protected readonly machine = withdrawalMachine;
  protected readonly effects: EffectsOf<WithdrawalEvent, WithdrawalEffect> = {
    send: ({ request }) => this.#send(request),
    read: () => this.#read(),
    keepAccount: ({ request: { upi: id, upiName: name } }) => {
      this.ref
        .read(walletRepositoryProvider)
        .storeUPI({ id, name })
        .catch((error) => reportFailure(this.ref, 'keeping the UPI id', error));
    },
    moneyHasMoved: () => moneyHasMoved(this.ref),
    showReason: (refusal) => {
      // The form shows it by itself.
      const router = this.ref.read(openRouterProvider);
      if (!router || router.navigation.isOnTop('withdrawal')) return;
      showMessage(this.ref, refusalText(this.ref.read(textsProvider), refusal));
    },
  };

  send(request: WithdrawalRequest, before: Known): void {
    this.dispatch({ kind: 'started', request, before });
  }

  /** The player has seen how the last one ended. One that is under way stays. */
  seen(): void {
    this.dispatch({ kind: 'seen' });
  }

  async #send(request: WithdrawalRequest): Promise<WithdrawalEvent> {
    try {
      const isTaken = await this.ref.read(apiProvider).send(createWithdrawalWithUPI, { ...request });
      if (!isTaken) return { kind: 'refused' };
    } catch (error) {
      reportFailure(this.ref, 'sending a withdrawal', error);
      return refusedOrLost(error, this.ref);
    }
    const reading = this.ref.read(walletRepositoryProvider).getRecentMIMOs(1);
    return { kind: 'accepted', recent: await reading.catch(() => undefined) };
  }

  async #read(): Promise<WithdrawalEvent> {
    const repository = this.ref.read(walletRepositoryProvider);
    try {
      const [withdrawalsToday, recent] = await Promise.all([
        repository.getTodaysWithdrawalCount(1),
        repository.getRecentMIMOs(1),
      ]);
      return { kind: 'read', withdrawalsToday, recent };
    } catch (error) {
      return { kind: 'unread', reason: failureText(error, this.ref) };
    }
  }
}

/** The server's own sentence, or that nothing has come of it. */
export const refusalText = (say: Texts, { reason }: { readonly reason?: string | undefined }): string =>
  reason || say('walletScreen.withdrawNotTaken');

export const withdrawalSendingProvider = notifierProvider(
  'withdrawalSendingProvider',
  WithdrawalSendingNotifier,
  { keepAlive: true },
);
