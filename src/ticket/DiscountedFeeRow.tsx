import type { CSSProperties } from 'react';
import { classes } from '../ui/classes.ts';
import { EASE_IN, type Timeline, type TimelineValue, type TrackRow } from '../ui/motion/timeline.ts';
import { useTimeline } from '../ui/motion/useTimeline.ts';
import { formatAmount } from '../ui/text/formatAmount.ts';
import { Money } from '../ui/text/Money.tsx';
import text from '../ui/text/text.module.css';
import type { Paise } from '../value/paise.ts';
import css from './DiscountedFeeRow.module.css';

const track = <V extends TimelineValue>(start: number, end: number, from: V, to: V): TrackRow<V> => ({
  from,
  to,
  start,
  end,
  curve: EASE_IN,
});

/** The full fee stands alone, is struck through and makes room for the lower one. Offsets are in `--px`. */
const discount: Timeline = {
  actualFeeColor: [
    track(1000, 1100, '#3de377' as const, '#ffffff' as const),
    track(1500, 1800, '#ffffff' as const, '#9e9e9e' as const),
  ],
  actualFeeStrikeOpacity: track(1300, 1500, 0, 1),
  actualFeeOffset: track(1500, 1800, 23, 0),
  actualFeeScale: track(1500, 1800, 2.2727, 1),
  discountedFeeOpacity: track(1500, 1800, 0, 1),
  discountedFeeScale: track(2300, 2600, 1.1905, 1),
  discountedFeeOffset: track(2300, 2600, 23, 2),
};

interface FeesProps {
  readonly discounted: Paise;
  readonly actual: Paise;
}

/** The full fee, struck through, and what is left of it. */
export const DiscountedFeeRow = ({ discounted, actual }: FeesProps) => (
  <>
    <span className={css.was}>
      <Money amount={actual} was />
    </span>
    <Fee amount={discounted} isReduced />
  </>
);

/** The same, animated once when it is first shown. */
export function AnimatedFeeRow({ discounted, actual }: FeesProps) {
  const row = useTimeline<HTMLSpanElement>(discount);
  return (
    <span ref={row} className={css.story}>
      <span style={feeSize(formatAmount(actual))}>
        <Money amount={actual} className={css.actual} />
      </span>
      <span style={feeSize(formatAmount(discounted))}>
        <Money amount={discounted} className={css.discounted} />
      </span>
    </span>
  );
}

interface FeeProps {
  readonly amount: Paise;
  readonly isReduced?: boolean;
}

/** The largest thing in the drawer. */
export const Fee = ({ amount, isReduced }: FeeProps) => (
  <span style={feeSize(formatAmount(amount))}>
    <Money amount={amount} className={classes(css.fee, isReduced && text.green)} />
  </span>
);

/** Longer amounts get smaller, because their column is narrow. */
export const feeSize = (amount: string) =>
  ({ '--fee': `calc(${Math.min(46, Math.round(190 / (amount.length + 1)))} * var(--px))` }) as CSSProperties;
