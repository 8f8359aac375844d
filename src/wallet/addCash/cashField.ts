import { futureProvider, provider, providerFamily, stateProvider } from '../../container/providers.ts';
import type { Ref } from '../../container/ref.ts';
import type { CarouselDeal } from '../../models/carousel.ts';
import type { CashBundle } from '../../models/wallet.ts';
import { bannerCarouselNotifierProvider } from '../../rewards/bannerCarousel.ts';
import type { Paise } from '../../value/paise.ts';
import { walletRepositoryProvider } from '../balance/walletRepository.ts';
import { offerFor, type SelectedDeal } from './offers.ts';

/** The amount that will be paid. */
export const cashFieldDataProvider = stateProvider<Paise | null>('cashFieldDataProvider', () => null);

/** The bundle that was tapped. It holds until another amount is typed. */
const tappedBundleProvider = stateProvider<CashBundle | undefined>('tappedBundleProvider', () => undefined);

/** The deal that led to the add-cash screen. */
const openedDealProvider = stateProvider<CarouselDeal | undefined>('openedDealProvider', () => undefined);

export const cashBundlesProvider = futureProvider('cashBundlesProvider', (ref) =>
  ref.read(walletRepositoryProvider).getCashBundles(),
);

const featuredDealProvider = provider<CarouselDeal | undefined>('featuredDealProvider', (ref) => {
  const offered = ref.watch(bannerCarouselNotifierProvider).data?.find(({ type }) => type === 'depositDeal');
  return ref.watch(openedDealProvider) ?? offered?.deal ?? undefined;
});

/** Follows from amount and offers, so that no offer outlives the amount that it was made for. */
export const selectedCashDealProvider = provider<SelectedDeal>('selectedCashDealProvider', (ref) => {
  const cashDeal = ref.watch(tappedBundleProvider);
  if (cashDeal) return { isFeaturedDeal: false, cashDeal };
  const bundles = ref.watch(cashBundlesProvider).data ?? [];
  return offerFor(ref.watch(cashFieldDataProvider), ref.watch(featuredDealProvider), bundles);
});

/** Whether this bundle is the selected one. */
export const selectedCashDealNotifierProvider = providerFamily<{ readonly id: string }, boolean>(
  'selectedCashDealNotifierProvider',
  (ref, { id }) => ref.watch(selectedCashDealProvider, ({ cashDeal }) => cashDeal?.id === id),
);

type Writer = Pick<Ref, 'notifier'>;

export function typeAmount(ref: Writer, amount: Paise | null): void {
  ref.notifier(tappedBundleProvider).state = undefined;
  ref.notifier(cashFieldDataProvider).state = amount;
}

export function chooseBundle(ref: Writer, bundle: CashBundle): void {
  ref.notifier(cashFieldDataProvider).state = bundle.amount;
  ref.notifier(tappedBundleProvider).state = bundle;
}

/** For the screen: when it opens, and without arguments when it is left. */
export function openCashField(ref: Writer, amount: Paise | null = null, deal?: CarouselDeal): void {
  ref.notifier(openedDealProvider).state = deal;
  typeAmount(ref, amount);
}
