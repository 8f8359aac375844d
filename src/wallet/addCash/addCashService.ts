import type { Writer } from '../../container/ref.ts';
import type { CarouselDeal } from '../../models/carousel.ts';
import { NO_MONEY, toRupees } from '../../value/paise.ts';
import { juspayPaymentNotifierProvider } from '../payment/juspayPayment.ts';
import { cashFieldDataProvider, forgetOpenedDeal, selectedCashDealProvider } from './cashField.ts';
import { cashBackOf } from './offers.ts';

/** The add-cash screen, as the owner of its payments. */
export const ADD_CASH = 'addCash';

/** Pays the typed amount with the offer that goes with it. `deal` is the one that led to the screen. */
export function addCash(ref: Writer, deal: CarouselDeal | undefined): void {
  const amount = ref.read(cashFieldDataProvider) ?? NO_MONEY;
  const offer = ref.read(selectedCashDealProvider);
  ref.notifier(juspayPaymentNotifierProvider).createOrder({
    owner: ADD_CASH,
    amount,
    bundleID: offer.cashDeal?.id,
    dealIDs: offer.featuredDeal && [offer.featuredDeal.id],
    propertiesOf: (status) => ({
      amount: toRupees(amount),
      cashback: toRupees(cashBackOf(offer, amount)),
      provider: 'juspay',
      deal_id: deal?.id ?? (status === 'success' ? '' : null),
      deal_name: deal?.name ?? (status === 'success' ? '' : null),
    }),
    onEnd: (status) => status === 'success' && forgetOpenedDeal(ref),
  });
}

/** For a new amount: the result of the last payment need not be shown any more. */
export const clearFinishedPayment = (ref: Writer): void =>
  ref.notifier(juspayPaymentNotifierProvider).clear(ADD_CASH);
