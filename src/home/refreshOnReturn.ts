import type { Container } from '../container/container.ts';
import { refreshPromotion } from '../contests/data/refreshHomeContests.ts';
import { onReturn } from '../services/onReturn.ts';
import { walletStateNotifierProvider } from '../wallet/balance/walletState.ts';

/** Money and promotions have moved on while the app was in the background. */
export const refreshOnReturn = (container: Container): (() => void) =>
  onReturn(container, () => {
    container.notifier(walletStateNotifierProvider).refresh();
    refreshPromotion(container);
  });
