import { stateProvider } from '../../container/providers.ts';
import type { Writer } from '../../container/ref.ts';

/** Goes up after money has moved. What shows money, or hangs on it, says `{ staleWith: moneyEpochProvider }`. */
export const moneyEpochProvider = stateProvider('moneyEpochProvider', () => 0, { keepAlive: true });

/** Call it after a deposit, a withdrawal, a join, a leave and a refund. */
export function moneyHasMoved(ref: Writer): void {
  ref.notifier(moneyEpochProvider).state += 1;
}
