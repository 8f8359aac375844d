import { useProvider } from '../../container/react.ts';
import { formatAmount } from '../../ui/text/formatAmount.ts';
import { useText } from '../../ui/text/useText.tsx';
import { ownLimitsProvider } from '../withdrawal/withdrawalFigures.ts';
import css from './LeastWithdrawal.module.css';

/** For keys that ask for an identity: nobody gives it for an amount that cannot be withdrawn yet. */
export function LeastWithdrawal() {
  const say = useText();
  const limits = useProvider(ownLimitsProvider);
  return (
    <p className={css.least}>
      {limits && say('walletScreen.minAmount', formatAmount(limits.minAmountPerWithdrawal))}
    </p>
  );
}
