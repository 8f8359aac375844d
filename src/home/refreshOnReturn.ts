import type { Container } from '../container/container.ts';
import { refreshPromotion } from '../contests/data/refreshHomeContests.ts';
import { onCatchUp } from '../services/onCatchUp.ts';
import { walletStateNotifierProvider } from '../wallet/balance/walletState.ts';

/** Money and promotions have moved on while the app was away, or without network. */
export const refreshOnReturn = (container: Container): (() => void) =>
  onCatchUp(container, () => {
    container.notifier(walletStateNotifierProvider).refresh();
    refreshPromotion(container);
  });
