import type { Container } from '../container/container.ts';
import { refreshPromotion } from '../contests/data/refreshHomeContests.ts';
import { onCatchUp } from '../services/phone/onCatchUp.ts';
import { walletStateNotifierProvider } from '../wallet/balance/walletState.ts';
import { bannerCarouselNotifierProvider, specialCarouselDealsProvider } from '../wallet/bannerCarousel.ts';

/** Without them home would stay without offers, and nobody would be greeted with his daily reward. */
const OFFERS = [bannerCarouselNotifierProvider, specialCarouselDealsProvider];

/** Money and promotions have moved on while the app was away, or without network. */
export const refreshOnReturn = (container: Container): (() => void) =>
  onCatchUp(container, () => {
    container.notifier(walletStateNotifierProvider).refresh();
    refreshPromotion(container);
    for (const list of OFFERS) if (container.read(list).status === 'error') container.invalidate(list);
  });
