import { Notifier } from '../../container/notifier.ts';
import { notifierProvider } from '../../container/providers.ts';
import { wait } from '../../value/wait.ts';

const READ_WITHIN_MS = 1_500;

/**
 * Whether a payment has just ended, and lines about deposits have come up with that: a finger that taps on has not read
 * them.
 */
class AreLinesNewNotifier extends Notifier<boolean> {
  build(): boolean {
    return false;
  }

  async paymentEnded(): Promise<void> {
    const isLast = this.begin('reading');
    this.state = true;
    await wait(READ_WITHIN_MS);
    if (isLast()) this.state = false;
  }
}

export const areLinesNewProvider = notifierProvider('areLinesNewProvider', AreLinesNewNotifier, {
  keepAlive: true,
});
