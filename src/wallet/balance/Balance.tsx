import type { ReactNode } from 'react';
import { Skeleton } from '../../ui/motion/Skeleton.tsx';
import css from './Balance.module.css';

interface BalanceProps {
  readonly label: ReactNode;
  /** Beside the label. */
  readonly hint?: ReactNode;
  /** Nothing while it is not known. */
  readonly amount: ReactNode;
  readonly size?: 'large';
  readonly action: ReactNode;
}

/** A balance and what can be done with it. */
export const Balance = ({ label, hint, amount, size, action }: BalanceProps) => (
  <div className={css.balance}>
    <div className={css.words}>
      <span className={css.label}>
        {label}
        {hint}
      </span>
      <span className={size ? css.large : css.amount}>{amount || <Skeleton className={css.unknown} />}</span>
    </div>
    <div className={css.action}>{action}</div>
  </div>
);
