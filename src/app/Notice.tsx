import type { ReactNode } from 'react';
import { Board } from '../ui/Board.tsx';
import { classes } from '../ui/classes.ts';
import { Picture, type PictureName } from '../ui/Picture.tsx';
import surface from '../ui/surfaces.module.css';
import text from '../ui/text.module.css';
import styles from './Notice.module.css';

interface NoticeProps {
  readonly picture: PictureName;
  readonly title: string;
  readonly children: ReactNode;
}

/** A page that has one thing to say: a picture, a word, what happened, and what can be done. */
export const Notice = ({ picture, title, children }: NoticeProps) => (
  <main className={styles.page}>
    <Board className={styles.board}>
      <div className={classes(surface.inset, styles.scene)}>
        <Picture name="places/roofs.svg" className={styles.place!} />
        <Picture name={picture} className={styles.picture!} />
      </div>
      <div className={styles.content}>
        <h1 className={text.mega}>{title}</h1>
        {children}
      </div>
    </Board>
  </main>
);
