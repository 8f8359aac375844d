import type { Container } from '../container/container.ts';
import { refreshPromotion } from '../contests/data/refreshHomeContests.ts';
import { onCatchUp } from '../services/phone/onCatchUp.ts';
import { walletStateNotifierProvider } from '../wallet/balance/walletState.ts';
import { bannerCarouselNotifierProvider, specialCarouselDealsProvider } from '../wallet/bannerCarousel.ts';

/** If these have failed, they load again: the offers and the popup for the daily reward need them. */
const OFFERS = [bannerCarouselNotifierProvider, specialCarouselDealsProvider];

/** Refreshes money and promotions after a time in the background or without network. */
export const refreshOnReturn = (container: Container): (() => void) =>
  onCatchUp(container, () => {
    container.notifier(walletStateNotifierProvider).refresh();
    refreshPromotion(container);
    for (const list of OFFERS) if (container.read(list).status === 'error') container.invalidate(list);
  });
