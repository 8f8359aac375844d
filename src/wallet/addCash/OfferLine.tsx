/*
 * Puts the offer for the chosen amount into one sentence. `promiseOf` is the selector on
 * `selectedCashDealProvider`, so the line follows each change of amount, deal or bundles, and it
 * disappears when there is nothing to promise.
 */
import { useProvider } from '../../container/react.ts';
import type { Sentence } from '../../services/language/localization.ts';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { formatAmount } from '../../ui/text/formatAmount.ts';
import { formatIndianDecimal } from '../../ui/text/formatNumber.ts';
import { MarkupText } from '../../ui/text/MarkupText.tsx';
import text from '../../ui/text/text.module.css';
import { NO_MONEY } from '../../value/paise.ts';
import { selectedCashDealProvider } from './cashField.ts';
import css from './OfferLine.module.css';
import type { SelectedDeal } from './offers.ts';

/**
 * `offerFor` fills in at most one of the two, so the order of the checks does not hide a bundle.
 * The result is a text key with its values, not yet translated.
 */
function promiseOf({ cashDeal, featuredDeal }: SelectedDeal): Sentence | undefined {
  if (featuredDeal) {
    // A percentage of 0 marks a fixed sum, and that sum is named. Otherwise the sentence gives the
    // rate and its limit, such as 10 percent and 100 rupees, not the bonus worked out for the
    // chosen amount.
    const { increasedPercentage, increasedCashbackAmount, maxCashbackAmount } = featuredDeal.bonus;
    return increasedPercentage === 0
      ? ['walletScreen.selectCashDeal.step1', formatAmount(increasedCashbackAmount)]
      : [
          'walletScreen.selectCashDeal.step2',
          formatIndianDecimal(increasedPercentage),
          formatAmount(maxCashbackAmount),
        ];
  }
  // A bundle without a bonus promises none.
  return cashDeal && cashDeal.bonusCashBack > NO_MONEY
    ? ['walletScreen.selectCashDeal.step3', formatAmount(cashDeal.bonusCashBack)]
    : undefined;
}

/** What the selected offer brings. */
export function OfferLine() {
  const promise = useProvider(selectedCashDealProvider, promiseOf);
  if (!promise) return null;
  return (
    <p className={css.line}>
      <Picture name="things/bonus.svg" className={css.coin} />
      <MarkupText text={promise} highlight={text.green} />
    </p>
  );
}
