/*
 * Links the withdrawal machine to the outside: the machine decides, and the effects here make the
 * calls. send dispatches "started", the effects that follow run #send or #read, and the event each
 * of them returns tells the machine how the call ended. Both turn a rejected call into an event,
 * so the machine can still act on it.
 */
import { apiProvider } from '../../api/client.ts';
import { failureText } from '../../api/failures.ts';
import { refusedOrLost } from '../../api/sendOnce.ts';
import { type EffectsOf, MachineNotifier } from '../../container/machine.ts';
import { notifierProvider } from '../../container/providers.ts';
import { openRouterProvider } from '../../navigation/navigation.ts';
import { type Texts, textsProvider } from '../../services/language/localization.ts';
import { reportFailure } from '../../services/log/errorReporter.ts';
import { showMessage } from '../../ui/layers/messages.ts';
import { moneyHasMoved } from '../balance/moneyEpoch.ts';
import { walletRepositoryProvider } from '../balance/walletRepository.ts';
import { createWithdrawalWithUPI } from '../operations.ts';
import {
  type Known,
  type WithdrawalEffect,
  type WithdrawalEvent,
  type WithdrawalFlow,
  type WithdrawalRequest,
  withdrawalMachine,
} from './withdrawalMachine.ts';

/** Sends one withdrawal at a time, and keeps at it until it is known what became of it. */
class WithdrawalSendingNotifier extends MachineNotifier<WithdrawalFlow, WithdrawalEvent, WithdrawalEffect> {
  protected readonly machine = withdrawalMachine;
  protected readonly effects: EffectsOf<WithdrawalEvent, WithdrawalEffect> = {
    send: ({ request }) => this.#send(request),
    read: () => this.#read(),
    // Not awaited: a failure to store the account is only reported and does not change the outcome
    // of the withdrawal.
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

  /**
   * The figures in before must be up to date: an earlier payout missing from them could later be
   * taken for this one.
   */
  send(request: WithdrawalRequest, before: Known): void {
    this.dispatch({ kind: 'started', request, before });
  }

  /** The player has seen how the last one ended. One that is under way stays. */
  seen(): void {
    this.dispatch({ kind: 'seen' });
  }

  async #send(request: WithdrawalRequest): Promise<WithdrawalEvent> {
    try {
      // A false answer is a refusal without a reason, for which refusalText has a general
      // sentence; for a thrown error, refusedOrLost decides between the two outcomes.
      const isTaken = await this.ref.read(apiProvider).send(createWithdrawalWithUPI, { ...request });
      if (!isTaken) return { kind: 'refused' };
    } catch (error) {
      reportFailure(this.ref, 'sending a withdrawal', error);
      return refusedOrLost(error, this.ref);
    }
    // Outside the try, because the withdrawal is already taken: a failed read must not count as
    // refused or lost, so it yields "accepted" with recent undefined.
    const reading = this.ref.read(walletRepositoryProvider).getRecentMIMOs(1);
    return { kind: 'accepted', recent: await reading.catch(() => undefined) };
  }

  async #read(): Promise<WithdrawalEvent> {
    const repository = this.ref.read(walletRepositoryProvider);
    try {
      // If either call fails the result is "unread", so the machine does not judge by half the
      // figures.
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

/**
 * Kept alive so that a withdrawal under way is still followed when no screen uses the provider.
 */
export const withdrawalSendingProvider = notifierProvider(
  'withdrawalSendingProvider',
  WithdrawalSendingNotifier,
  { keepAlive: true },
);
