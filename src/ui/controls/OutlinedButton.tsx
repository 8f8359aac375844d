import type { ReactNode } from 'react';
import surface from '../boards/surfaces.module.css';
import { classes } from '../classes.ts';
import { markWords } from '../text/markWords.tsx';
import { BusyDots } from './BusyDots.tsx';
import css from './OutlinedButton.module.css';
import { type TapOptions, useTap } from './useTap.ts';

export interface OutlinedButtonProps extends TapOptions {
  readonly children: ReactNode;
  /** What it does, where its face shows figures alone. */
  readonly label?: string | undefined;
  /** "plain" is for the less important of two, "red" for what gives something up. */
  readonly kind?: 'plain' | 'red';
  /**
   * In `--px`, or more for a longer text. "wide" fills the row, for the page's next step; "text" is as wide as its text.
   */
  readonly width?: number | 'wide' | 'text';
  /** Asks for attention with a pulsing frame. */
  readonly highlight?: boolean;
  /** A small plate at its upper corner. */
  readonly corner?: ReactNode;
  readonly className?: string;
}

/** The app's button. Without `onTap` it is grey and disabled. */
export function OutlinedButton({
  children,
  label,
  kind,
  width = 216,
  highlight,
  corner,
  className,
  ...options
}: OutlinedButtonProps) {
  const tap = useTap({ minIntervalMs: 600, ...options });
  const isOff = !options.onTap && !options.onPress;
  return (
    <button
      type="button"
      className={classes(
        surface.key,
        css.key,
        isOff ? surface.off : kind && surface[kind],
        width === 'wide' && surface.wide,
        className,
      )}
      style={typeof width === 'number' ? { minWidth: `calc(${width} * var(--px))` } : undefined}
      disabled={isOff}
      aria-label={label}
      aria-busy={options.busy || undefined}
      aria-disabled={options.busy || undefined}
      {...tap}
    >
      {highlight && <i className={css.highlight} />}
      <span className={surface.face}>
        <span className={classes(css.text, options.busy && css.hidden)}>
          {typeof children === 'string' ? markWords(children) : children}
        </span>
        {options.busy && <BusyDots />}
      </span>
      {corner && <span className={css.corner}>{corner}</span>}
    </button>
  );
}
