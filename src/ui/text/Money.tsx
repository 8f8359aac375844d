import type { Paise } from '../../value/paise.ts';
import { classes } from '../classes.ts';
import { formatAmount } from './formatAmount.ts';
import css from './Money.module.css';

interface MoneyProps {
  readonly amount: Paise;
  /** For screens that write their amounts in another way. */
  readonly format?: (amount: Paise) => string;
  readonly size?: 'prize' | 'big' | 'mid';
  /** Shown before the amount: received or paid. */
  readonly sign?: '+' | '-';
  /** A former price, struck through. */
  readonly was?: boolean;
  readonly className?: string;
}

/** The class that makes a long amount smaller, so that it fits in the same space. */
export const sizeForLength = ({ length }: string): string | false | undefined =>
  length > 12 ? css.crores : length > 9 ? css.longest : length > 6 && css.long;

/** An amount with its rupee sign. */
export function Money({ amount, format = formatAmount, size, sign, was, className }: MoneyProps) {
  const text = format(amount);
  return (
    <span className={classes(css.money, size && css[size], sizeForLength(text), was && css.was, className)}>
      {sign && `${sign} `}
      <i className={css.rupee}>₹</i>
      {text}
    </span>
  );
}
