import type { Paise } from '../../value/paise.ts';
import { classes } from '../classes.ts';
import { formatAmount } from './formatAmount.ts';
import css from './Money.module.css';

interface MoneyProps {
  readonly amount: Paise;
  /** For screens that write their amounts in another way. */
  readonly format?: (amount: Paise) => string;
  readonly size?: 'prize' | 'big' | 'mid';
  /** Stands before the amount: whether it was got or paid. */
  readonly sign?: '+' | '-';
  /** A former price, struck through. */
  readonly was?: boolean;
  readonly className?: string;
}

/** Long amounts step down, so that each fits where a short one does. */
export const fitOf = ({ length }: string): string | false | undefined =>
  length > 12 ? css.crores : length > 9 ? css.longest : length > 6 && css.long;

/** An amount with its rupee sign. */
export function Money({ amount, format = formatAmount, size, sign, was, className }: MoneyProps) {
  const text = format(amount);
  return (
    <span className={classes(css.money, size && css[size], fitOf(text), was && css.was, className)}>
      {sign && `${sign} `}
      <i className={css.rupee}>₹</i>
      {text}
    </span>
  );
}
