import type { CSSProperties, ReactNode } from 'react';
import { Picture } from '../../ui/pictures/Picture.tsx';
import css from './RoofsPage.module.css';

interface RoofsPageProps {
  /** How far down the roofs reach, in pixels of the look's pictures. */
  readonly height: number;
  readonly children: ReactNode;
}

/** A page that begins over the roofs, and whose parts scroll by themselves. */
export const RoofsPage = ({ height, children }: RoofsPageProps) => (
  <main className={css.page} style={{ '--roofs': height } as CSSProperties}>
    <Picture name="places/roofs_left.svg" className={css.place} />
    {children}
  </main>
);
