import type { ReactNode } from 'react';
import text from '../text/text.module.css';
import css from './EmptyView.module.css';

interface EmptyViewProps {
  /** Usually a `Picture`. */
  readonly figure?: ReactNode;
  readonly title: ReactNode;
  readonly children?: ReactNode;
}

/** For an empty list: says so, and what the player can do. */
export const EmptyView = ({ figure, title, children }: EmptyViewProps) => (
  <section className={css.empty}>
    {figure}
    <h2 className={text.title}>{title}</h2>
    {children}
  </section>
);
