import { useProvider } from '../../container/react.ts';
import { formatAmount } from '../../ui/text/formatAmount.ts';
import { Money } from '../../ui/text/Money.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import css from './AddCashConfirmHeader.module.css';
import { cashFieldDataProvider } from './cashField.ts';

/** Says what is being paid until the checkout shows it. */
export function AddCashConfirmHeader() {
  const say = useText();
  const amount = useProvider(cashFieldDataProvider);
  return (
    <p className={css.header} role="status">
      <span className={text.bold}>{say('walletScreen.youAreAdding')}</span>
      <Money amount={formatAmount(amount ?? 0)} size="mid" className={text.green} />
    </p>
  );
}
