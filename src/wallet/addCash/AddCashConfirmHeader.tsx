import { useProvider } from '../../container/react.ts';
import { Money } from '../../ui/text/Money.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { NO_MONEY } from '../../value/paise.ts';
import css from './AddCashConfirmHeader.module.css';
import { cashFieldDataProvider } from './cashField.ts';

/** Says what is being paid until the checkout shows it. */
export function AddCashConfirmHeader() {
  const say = useText();
  const amount = useProvider(cashFieldDataProvider);
  return (
    <p className={css.header} role="status">
      <span className={text.bold}>{say('walletScreen.youAreAdding')}</span>
      <Money amount={amount ?? NO_MONEY} size="mid" className={text.green} />
    </p>
  );
}
