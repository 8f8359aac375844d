import type { ReactNode } from 'react';
import { classes } from '../classes.ts';
import css from './TapCard.module.css';
import { type TapOptions, useTap } from './useTap.ts';

type TapCardProps = TapOptions & {
  /** What the card opens, in words. */
  readonly label: string;
  /** For a card that expands: whether it is open. */
  readonly isOpen?: boolean | undefined;
  readonly children: ReactNode;
  readonly className?: string;
};

/**
 * A card that can be tapped as a whole and has controls of its own. Its button is placed under the content, so that
 * buttons are not nested, and the card's own controls keep their taps.
 */
export function TapCard({ label, isOpen, children, className, ...options }: TapCardProps) {
  const tap = useTap(options);
  return (
    <div className={classes(css.card, className)}>
      <button
        type="button"
        className={css.under}
        aria-label={label}
        aria-expanded={isOpen}
        aria-busy={options.busy || undefined}
        disabled={!options.onTap && !options.onPress}
        {...tap}
      />
      <div className={css.content}>{children}</div>
    </div>
  );
}
