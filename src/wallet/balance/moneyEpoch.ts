import { Notifier } from '../../container/notifier.ts';
import { notifierProvider, stateProvider } from '../../container/providers.ts';
import type { Writer } from '../../container/ref.ts';
import { runLater } from '../../services/phone/tryAgain.ts';

/** Goes up after money has moved. */
export const moneyEpochProvider = stateProvider('moneyEpochProvider', () => 0, { keepAlive: true });

/** The server may answer from a copy that is so far behind, and the first look then shows how things were. */
export const LOOK_AGAIN_AFTER_MS = 3000;

class SecondLookNotifier extends Notifier<number> {
  build(): number {
    let stop = () => {};
    this.ref.onDispose(() => stop());
    this.ref.listen(moneyEpochProvider, () => {
      stop();
      stop = runLater(this.ref, LOOK_AGAIN_AFTER_MS, () => {
        this.state += 1;
      });
    });
    return 0;
  }
}

/** Goes up some seconds after money has last moved. */
export const secondLookProvider = notifierProvider('secondLookProvider', SecondLookNotifier, {
  keepAlive: true,
});

/** The options of what shows money, or hangs on it. */
export const followsMoney = { staleWith: moneyEpochProvider, readAgainWith: secondLookProvider } as const;

/** Call it after a deposit, a withdrawal, a join, a leave and a refund. */
export function moneyHasMoved(ref: Writer): void {
  ref.notifier(moneyEpochProvider).state += 1;
}
