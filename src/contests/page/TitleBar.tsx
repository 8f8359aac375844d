import type { CSSProperties, ReactNode, RefObject } from 'react';
import { classes } from '../../ui/classes.ts';
import { AppBackButton } from '../../ui/controls/AppBackButton.tsx';
import { useIsScrolled } from '../../ui/lists/useIsScrolled.ts';
import text from '../../ui/text/text.module.css';
import css from './TitleBar.module.css';

interface TitleBarProps {
  /** Read out from the page's heading, not from here. */
  readonly title: ReactNode;
  readonly view: RefObject<HTMLElement | null>;
  /** How much of the page is scrolled when the title comes up, in widths of the view. */
  readonly showsTitleAt?: number;
  readonly onBack?: (() => void) | undefined;
  readonly className?: string | undefined;
  readonly style?: CSSProperties | undefined;
  /** Keys at the right. */
  readonly children?: ReactNode;
}

/** Stays above a page on a contest. It takes over the title once the heading is scrolled away. */
export function TitleBar({ title, view, showsTitleAt, onBack, className, style, children }: TitleBarProps) {
  const showsTitle = useIsScrolled(view, showsTitleAt);
  return (
    <header className={classes(css.bar, showsTitle && css.titled, className)} style={style}>
      <AppBackButton {...(onBack && { onTap: onBack })} />
      <p className={classes(text.head, css.title)} aria-hidden="true">
        {title}
      </p>
      {children}
    </header>
  );
}
