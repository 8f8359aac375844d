import { futureProvider, provider, providerFamily, stateProvider } from '../../container/providers.ts';
import type { Writer } from '../../container/ref.ts';
import type { CarouselDeal } from '../../models/carousel.ts';
import { readServerNow } from '../../services/time/clock.ts';
import type { Paise } from '../../value/paise.ts';
import { walletRepositoryProvider } from '../balance/walletRepository.ts';
import { bannerCarouselNotifierProvider, isLive } from '../bannerCarousel.ts';
import { cashBackOf, offerFor, type SelectedDeal } from './offers.ts';

/** The amount that will be paid. */
export const cashFieldDataProvider = stateProvider<Paise | null>('cashFieldDataProvider', () => null);

/** The deal that led to the add-cash screen. */
const openedDealProvider = stateProvider<CarouselDeal | undefined>('openedDealProvider', () => undefined);

export const cashBundlesProvider = futureProvider('cashBundlesProvider', (ref) =>
  ref.read(walletRepositoryProvider).getCashBundles(),
);

const featuredDealProvider = provider<CarouselDeal | undefined>('featuredDealProvider', (ref) => {
  const offered = ref
    .watch(bannerCarouselNotifierProvider)
    .data?.find((item) => item.type === 'depositDeal' && isLive(item, readServerNow(ref)));
  return ref.watch(openedDealProvider) ?? offered?.deal ?? undefined;
});

/** What an amount brings with it. */
const offerOfProvider = providerFamily<{ readonly amount: Paise | null }, SelectedDeal>(
  'offerOfProvider',
  (ref, { amount }) =>
    offerFor(amount, ref.watch(featuredDealProvider), ref.watch(cashBundlesProvider).data ?? []),
);

/** Computed from amount and offers, so that it never belongs to an earlier amount. */
export const selectedCashDealProvider = provider<SelectedDeal>('selectedCashDealProvider', (ref) =>
  ref.watch(offerOfProvider({ amount: ref.watch(cashFieldDataProvider) })),
);

/** The bonus that comes with an amount. */
export const cashBackProvider = providerFamily<{ readonly amount: Paise | null }, Paise>(
  'cashBackProvider',
  (ref, { amount }) => cashBackOf(ref.watch(offerOfProvider({ amount })), amount),
);

/** Typed into the field, or tapped. */
export function chooseAmount(ref: Writer, amount: Paise | null): void {
  ref.notifier(cashFieldDataProvider).state = amount;
}

/** A deal is for one deposit. The next one gets what the server offers then. */
export function forgetOpenedDeal(ref: Writer): void {
  ref.notifier(openedDealProvider).state = undefined;
}

/** For the screen: when it opens, and without arguments when it is left. */
export function openCashField(ref: Writer, amount: Paise | null = null, deal?: CarouselDeal): void {
  ref.notifier(openedDealProvider).state = deal;
  chooseAmount(ref, amount);
}
