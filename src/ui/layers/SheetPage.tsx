import type { ReactNode } from 'react';
import { Board } from '../boards/Board.tsx';
import { Picture, type PictureName } from '../pictures/Picture.tsx';
import css from './SheetPage.module.css';

interface SheetPageProps {
  /** The place, from the upper edge down to behind the sheet. */
  readonly place: PictureName;
  /** Shown above the sheet, and hidden while the keyboard is up. */
  readonly title?: ReactNode;
  /** Stays while the keyboard is up. */
  readonly header?: ReactNode;
  /** Stand behind the sheet, below the title. */
  readonly figures?: ReactNode;
  /** Drawn on the sheet's upper edge. */
  readonly holder?: ReactNode;
  readonly children: ReactNode;
}

/** A page with one thing to fill in: a place at night, and a sheet at its foot. */
export const SheetPage = ({ place, title, header, figures, holder, children }: SheetPageProps) => (
  <main className={css.page}>
    <Picture name={place} className={css.place} />
    {header}
    {title && <div className={css.title}>{title}</div>}
    {figures && <div className={css.figures}>{figures}</div>}
    <div className={css.foot} data-foot>
      <Board className={css.sheet}>
        <div className={css.content}>{children}</div>
      </Board>
      {holder && <div className={css.holder}>{holder}</div>}
    </div>
  </main>
);
