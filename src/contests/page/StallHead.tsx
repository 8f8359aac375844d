import type { CSSProperties, ReactNode, RefObject } from 'react';
import { classes } from '../../ui/classes.ts';
import { AppBackButton } from '../../ui/controls/AppBackButton.tsx';
import { useIsScrolled } from '../../ui/lists/useIsScrolled.ts';
import { Picture, type PictureName } from '../../ui/pictures/Picture.tsx';
import { Place } from '../../ui/pictures/Place.tsx';
import text from '../../ui/text/text.module.css';
import css from './StallHead.module.css';

/** How much is scrolled, in widths of the view, when the title would pass under the Back key. */
const TITLE_REACHES_KEY = 0.06;

interface StallHeadProps {
  readonly title: ReactNode;
  readonly stall: PictureName;
  /** Where the board below begins, in `--px`. */
  readonly height?: number;
  /** What scrolls. Once the head has gone, one line of it stays. */
  readonly view: RefObject<HTMLElement | null>;
  readonly onBack?: (() => void) | undefined;
  /** Stands at the right of its upper line. */
  readonly action?: ReactNode;
  readonly children?: ReactNode;
}

/** The head of a page on a player's own tournament: its title, and the stall that stands for its host. */
export function StallHead({ title, stall, height = 196, view, onBack, action, children }: StallHeadProps) {
  const isSmall = useIsScrolled(view, TITLE_REACHES_KEY);
  return (
    <>
      <Place name="custom/terrace.webp" height={300} className={css.place} />
      <header className={classes(css.bar, isSmall && css.small)}>
        <AppBackButton {...(onBack && { onTap: onBack })} />
        <p className={classes(text.head, css.line)} aria-hidden="true">
          {title}
        </p>
        {action}
      </header>
      <div className={css.head} style={{ '--height': height } as CSSProperties}>
        <h1 className={classes(text.title, text.inked)}>{title}</h1>
        {children}
        <Picture name={stall} className={css.stall} />
      </div>
    </>
  );
}
