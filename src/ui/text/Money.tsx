import { classes } from '../classes.ts';
import { formatIndianDecimal } from './formatAmount.ts';
import css from './Money.module.css';

interface MoneyProps {
  /** A number is grouped the Indian way; a text is shown as it is, for screens with a format of their own. */
  readonly amount: number | string;
  readonly size?: 'prize' | 'big' | 'mid';
  /** Says whether it came or went. */
  readonly sign?: '+' | '-';
  /** A former price, struck through. */
  readonly was?: boolean;
  readonly className?: string;
}

/** Money stands upright and still. Long amounts step down, so that each fits where a short one does. */
export function Money({ amount, size, sign, was, className }: MoneyProps) {
  const text = typeof amount === 'number' ? formatIndianDecimal(amount) : amount;
  const length = text.length > 9 ? css.longest : text.length > 6 && css.long;
  return (
    <span className={classes(css.money, size && css[size], length, was && css.was, className)}>
      {sign && `${sign} `}
      <i className={css.rupee}>₹</i>
      {text}
    </span>
  );
}
