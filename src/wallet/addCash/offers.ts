import type { CarouselDeal } from '../../models/carousel.ts';
import type { CashBundle } from '../../models/wallet.ts';
import { toPaise, toRupees } from '../../value/paise.ts';

/** The offer that goes with an amount: a bundle, the featured deal, or none. */
export interface SelectedDeal {
  readonly cashDeal?: CashBundle | undefined;
  readonly isFeaturedDeal: boolean;
  readonly featuredDeal?: CarouselDeal | undefined;
}

const NO_OFFER: SelectedDeal = { isFeaturedDeal: false };

/** The offer for a typed amount. The featured deal goes before a bundle of the same amount. */
export function offerFor(
  amount: number | null,
  deal: CarouselDeal | undefined,
  bundles: readonly CashBundle[],
): SelectedDeal {
  if (amount === null) return NO_OFFER;
  if (deal && deal.amount.minDeposit <= amount && amount <= deal.amount.maxDeposit) {
    return { isFeaturedDeal: true, featuredDeal: deal };
  }
  const cashDeal = bundles.find((bundle) => bundle.amount === amount);
  return cashDeal ? { isFeaturedDeal: false, cashDeal } : NO_OFFER;
}

/** The bonus, in rupees, that a deposit of this amount brings. */
export function cashBackOf({ cashDeal, featuredDeal }: SelectedDeal, amount: number | null): number {
  if (!featuredDeal) return cashDeal?.bonusCashBack ?? 0;
  if (amount === null) return 0;
  const { increasedPercentage, increasedCashbackAmount, maxCashbackAmount } = featuredDeal.bonus;
  const cashBack = increasedPercentage === 0 ? increasedCashbackAmount : (amount * increasedPercentage) / 100;
  return toRupees(toPaise(Math.min(cashBack, maxCashbackAmount)));
}
