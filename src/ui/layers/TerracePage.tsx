import type { ReactNode } from 'react';
import { Picture, type PictureName } from '../pictures/Picture.tsx';
import css from './TerracePage.module.css';

interface TerracePageProps {
  /** Stands in the sky. */
  readonly title: ReactNode;
  /** Stands on the terrace. */
  readonly figure: PictureName;
  readonly header?: ReactNode;
  readonly children: ReactNode;
}

/** A page for one message: what has happened, and below it what the player can do. */
export const TerracePage = ({ title, figure, header, children }: TerracePageProps) => (
  <main className={css.page}>
    {header && <div className={css.header}>{header}</div>}
    <header className={css.title}>{title}</header>
    <div className={css.scene}>
      <Picture name="places/terrace_high.webp" className={css.place} />
      <Picture key={figure} name={figure} className={css.figure} />
    </div>
    <section className={css.foot}>{children}</section>
  </main>
);
