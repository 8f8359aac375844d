import type { CarouselDeal } from '../../models/carousel.ts';
import type { CashBundle } from '../../models/wallet.ts';
import { multiply, NO_MONEY, type Paise, smaller } from '../../value/paise.ts';

/** The offer that goes with an amount: a bundle, the featured deal, or none. */
export interface SelectedDeal {
  readonly cashDeal?: CashBundle | undefined;
  readonly isFeaturedDeal: boolean;
  readonly featuredDeal?: CarouselDeal | undefined;
}

const NO_OFFER: SelectedDeal = { isFeaturedDeal: false };

/** The one offer for an amount, typed or tapped: the featured deal, unless a bundle of that amount gives more. */
export function offerFor(
  amount: Paise | null,
  deal: CarouselDeal | undefined,
  bundles: readonly CashBundle[],
): SelectedDeal {
  if (amount === null) return NO_OFFER;
  const cashDeal = bundles.find((bundle) => bundle.amount === amount);
  const ofBundle = cashDeal ? { isFeaturedDeal: false, cashDeal } : NO_OFFER;
  if (!deal || amount < deal.amount.minDeposit || amount > deal.amount.maxDeposit) return ofBundle;
  const ofDeal = { isFeaturedDeal: true, featuredDeal: deal };
  return cashBackOf(ofBundle, amount) > cashBackOf(ofDeal, amount) ? ofBundle : ofDeal;
}

/** The bonus that a deposit of this amount brings. */
export function cashBackOf({ cashDeal, featuredDeal }: SelectedDeal, amount: Paise | null): Paise {
  if (!featuredDeal) return cashDeal?.bonusCashBack ?? NO_MONEY;
  if (amount === null) return NO_MONEY;
  const { increasedPercentage, increasedCashbackAmount, maxCashbackAmount } = featuredDeal.bonus;
  // A fixed sum may come without a limit.
  if (increasedPercentage === 0 && maxCashbackAmount === NO_MONEY) return increasedCashbackAmount;
  const cashBack =
    increasedPercentage === 0 ? increasedCashbackAmount : multiply(amount, increasedPercentage / 100);
  return smaller(cashBack, maxCashbackAmount);
}
