/*
 * Draws the amount of a reward behind a sign that tells bonus cash from other money.
 */
import type { CSSProperties } from 'react';
import { classes } from '../ui/classes.ts';
import { Picture } from '../ui/pictures/Picture.tsx';
import { formatAmount } from '../ui/text/formatAmount.ts';
import { Money } from '../ui/text/Money.tsx';
import type { DailyLoginRewardDesc } from './dailyRewards.ts';
import css from './RewardWorth.module.css';
import { amountOf, isBonusCash } from './rules/calendar.ts';

interface RewardWorthProps {
  readonly reward: DailyLoginRewardDesc;
  readonly size?: 'prize' | 'big' | 'mid';
  readonly className?: string | undefined;
}

/** How much a day brings, beside the sign of the money that it is. */
export function RewardWorth({ reward, size, className }: RewardWorthProps) {
  // The length of the formatted amount, separators and signs included, goes to the styles as
  // --letters, so they can allow for long amounts. The cast is needed because CSSProperties knows
  // no custom properties.
  const amount = amountOf(reward);
  return (
    <span
      className={classes(css.worth, className)}
      style={{ '--letters': formatAmount(amount).length } as CSSProperties}
    >
      <Picture name={isBonusCash(reward) ? 'svgs/bonus.svg' : 'rewards/percent.svg'} className={css.sign} />
      <Money amount={amount} size={size} />
    </span>
  );
}
