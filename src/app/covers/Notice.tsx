import type { ReactNode } from 'react';
import { Board } from '../../ui/boards/Board.tsx';
import { Picture, type PictureName } from '../../ui/pictures/Picture.tsx';
import text from '../../ui/text/text.module.css';
import css from './Notice.module.css';
import { ShrugScene } from './ShrugScene.tsx';

interface NoticeProps {
  readonly picture: PictureName;
  readonly title: ReactNode;
  readonly children: ReactNode;
}

/** A page with one message: a picture, a title, what happened, and what the player can do. */
export const Notice = ({ picture, title, children }: NoticeProps) => (
  <main className={css.page}>
    <Board className={css.board}>
      <ShrugScene>
        <Picture name={picture} className={css.picture} />
      </ShrugScene>
      <div className={css.content}>
        <h1 className={text.mega}>{title}</h1>
        {children}
      </div>
    </Board>
  </main>
);
