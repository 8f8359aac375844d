import type { ReactNode } from 'react';
import { Place } from '../../ui/pictures/Place.tsx';
import css from './RoofsPage.module.css';

interface RoofsPageProps {
  /** How far down the roofs reach, in pixels of the look's pictures. */
  readonly height: number;
  readonly children: ReactNode;
}

/** A page that begins over the roofs, and whose parts scroll by themselves. */
export const RoofsPage = ({ height, children }: RoofsPageProps) => (
  <main className={css.page}>
    <Place name="places/roofs_left.svg" height={height} className={css.place} />
    {children}
  </main>
);
