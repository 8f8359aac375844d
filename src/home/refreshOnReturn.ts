import type { Container } from '../container/container.ts';
import { getContestPromotionThemeNotifierProvider } from '../contests/promotionTheme.ts';
import { platformProvider } from '../platform/platform.ts';
import { walletStateNotifierProvider } from '../wallet/walletState.ts';

/** Money and promotions have moved on while the app was in the background. */
export const refreshOnReturn = (container: Container): (() => void) =>
  container.read(platformProvider).appLife.onForegroundChange((isInForeground) => {
    if (!isInForeground) return;
    container.notifier(walletStateNotifierProvider).refresh();
    container.notifier(getContestPromotionThemeNotifierProvider).refreshHomePromotionTheme();
  });
