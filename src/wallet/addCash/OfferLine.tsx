import { useProvider } from '../../container/react.ts';
import { type Texts, useText } from '../../services/localization.ts';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { formatIndianDecimal } from '../../ui/text/formatAmount.ts';
import { MarkupText } from '../../ui/text/MarkupText.tsx';
import text from '../../ui/text/text.module.css';
import { selectedCashDealProvider } from './cashField.ts';
import css from './OfferLine.module.css';
import type { SelectedDeal } from './offers.ts';

function words({ cashDeal, featuredDeal }: SelectedDeal, say: Texts): string | undefined {
  if (featuredDeal) {
    const { increasedPercentage, increasedCashbackAmount, maxCashbackAmount } = featuredDeal.bonus;
    return increasedPercentage === 0
      ? say('walletScreen.selectCashDeal.step1', formatIndianDecimal(increasedCashbackAmount))
      : say(
          'walletScreen.selectCashDeal.step2',
          formatIndianDecimal(increasedPercentage),
          formatIndianDecimal(maxCashbackAmount),
        );
  }
  // A bundle without a bonus promises none.
  return cashDeal?.bonusCashBack
    ? say('walletScreen.selectCashDeal.step3', formatIndianDecimal(cashDeal.bonusCashBack))
    : undefined;
}

/** What the selected offer brings. */
export function OfferLine() {
  const line = words(useProvider(selectedCashDealProvider), useText());
  if (!line) return null;
  return (
    <p className={css.line}>
      <Picture name="things/bonus.svg" className={css.coin} />
      <MarkupText text={line} highlight={text.green} />
    </p>
  );
}
