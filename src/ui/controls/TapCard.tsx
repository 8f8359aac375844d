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
 * A card that can be tapped as a whole and has controls of its own. Its button lies under the content, so that
 * no button stands in a button; the controls lie above and answer alone.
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
