import type { Paise } from '../../value/paise.ts';
import { classes } from '../classes.ts';
import { formatAmount } from './formatAmount.ts';
import css from './Money.module.css';

interface MoneyProps {
  readonly amount: Paise;
  /** For screens that write their amounts in another way. */
  readonly format?: (amount: Paise) => string;
  readonly size?: 'prize' | 'big' | 'mid';
  /** Says whether it came or went. */
  readonly sign?: '+' | '-';
  /** A former price, struck through. */
  readonly was?: boolean;
  readonly className?: string;
}

/** Money stands upright and still. Long amounts step down, so that each fits where a short one does. */
export function Money({ amount, format = formatAmount, size, sign, was, className }: MoneyProps) {
  const text = format(amount);
  const length = text.length > 9 ? css.longest : text.length > 6 && css.long;
  return (
    <span className={classes(css.money, size && css[size], length, was && css.was, className)}>
      {sign && `${sign} `}
      <i className={css.rupee}>₹</i>
      {text}
    </span>
  );
}
