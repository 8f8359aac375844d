import { apiProvider } from '../../api/client.ts';
import { failureText, isOutcomeUnknown } from '../../api/failures.ts';
import { Notifier } from '../../container/notifier.ts';
import { notifierProvider } from '../../container/providers.ts';
import { openRouterProvider } from '../../navigation/navigation.ts';
import { reportFailure } from '../../services/errorReporter.ts';
import { type Texts, textsProvider } from '../../services/localization.ts';
import { showWords } from '../../ui/layers/messages.ts';
import { wait } from '../../value/wait.ts';
import { moneyHasMoved } from '../balance/moneyEpoch.ts';
import { walletRepositoryProvider } from '../balance/walletRepository.ts';
import { createWithdrawalWithUPI } from '../operations.ts';
import {
  isUnderWay,
  type Known,
  next,
  type SendingEvent,
  type WithdrawalRequest,
  WithdrawalSending,
} from './sendingMachine.ts';

const PERIOD = 2_000;

/** Sends one withdrawal at a time, and keeps at it until it is known what became of it, whoever is looking. */
class WithdrawalSendingNotifier extends Notifier<WithdrawalSending> {
  build(): WithdrawalSending {
    return WithdrawalSending.idle({});
  }

  async send(request: WithdrawalRequest, before: Known): Promise<void> {
    if (isUnderWay(this.state)) return;
    const isCurrent = this.begin('send');
    this.#hear({ kind: 'confirmed', request, before });
    try {
      if (!(await this.#isStillToSend(isCurrent))) return;
      const isTaken = await this.ref.read(apiProvider).send(createWithdrawalWithUPI, { ...request });
      if (!isCurrent()) return;
      if (!isTaken) return this.#hear({ kind: 'refused' });
      const recent = await this.ref
        .read(walletRepositoryProvider)
        .getRecentMIMOs(1)
        .catch(() => undefined);
      if (isCurrent()) this.#hear({ kind: 'accepted', recent });
    } catch (error) {
      if (!isCurrent()) return;
      reportFailure(this.ref, 'sending a withdrawal', error);
      if (!isOutcomeUnknown(error)) return this.#hear({ kind: 'refused', reason: failureText(error) });
      this.#hear({ kind: 'lost' });
      await this.#lookForIt(isCurrent);
    }
  }

  /** The player has seen how the last one ended. One that is under way stays. */
  seen(): void {
    this.#hear({ kind: 'seen' });
  }

  /** One that never turned up may have been taken later than anybody waits. Then no second one goes out. */
  async #isStillToSend(isCurrent: () => boolean): Promise<boolean> {
    if (this.state.kind === 'sending' && this.state.isAfterLost) {
      await this.#readKnown(isCurrent).catch(() => this.#hear({ kind: 'refused' }));
    }
    return isCurrent() && this.state.kind === 'sending';
  }

  async #lookForIt(isCurrent: () => boolean): Promise<void> {
    while (isCurrent() && this.state.kind === 'checking') {
      await this.#readKnown(isCurrent).catch(() => {});
      if (isCurrent() && this.state.kind === 'checking') await wait(PERIOD);
    }
  }

  async #readKnown(isCurrent: () => boolean): Promise<void> {
    const repository = this.ref.read(walletRepositoryProvider);
    // Of the clock that nobody sets.
    const asked = performance.now();
    const [withdrawalsToday, recent] = await Promise.all([
      repository.getTodaysWithdrawalCount(1),
      repository.getRecentMIMOs(1),
    ]);
    if (isCurrent()) this.#hear({ kind: 'read', asked, withdrawalsToday, recent });
  }

  #hear(event: SendingEvent): void {
    const before = this.state;
    const after = next(before, event);
    if (after === before) return;
    if (after.kind === 'booked' && 'request' in before) {
      const { upi: id, upiName: name } = before.request;
      this.ref
        .read(walletRepositoryProvider)
        .storeUPI({ id, name })
        .catch((error) => reportFailure(this.ref, 'keeping the UPI id', error));
    }
    this.state = after;
    if (after.kind !== 'booked' && after.kind !== 'refused') return;
    // The server knows better than what the form was checked against.
    moneyHasMoved(this.ref);
    if (after.kind === 'refused') this.#tellElsewhere(refusalText(this.ref.read(textsProvider), after));
  }

  /** The form shows it by itself. */
  #tellElsewhere(words: string): void {
    const router = this.ref.read(openRouterProvider);
    if (router && !router.navigation.isOnTop('withdrawal')) showWords(this.ref, words);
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
