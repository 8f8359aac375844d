/*
 * Draws one tappable row with a picture, a title and a forward glyph, and leaves the effect of a
 * tap to the caller. The caller's class is joined to the row's own class, so it adds to the look
 * and does not replace it.
 */
import type { ReactNode } from 'react';
import { classes } from '../../ui/classes.ts';
import { TrackedTapArea } from '../../ui/controls/TrackedTapArea.tsx';
import { Glyph } from '../../ui/pictures/Glyph.tsx';
import { Picture, type PictureName } from '../../ui/pictures/Picture.tsx';
import css from './MenuRow.module.css';

interface MenuRowProps {
  readonly picture: PictureName;
  readonly title: ReactNode;
  readonly onTap: () => void;
  readonly className?: string;
}

/** A row that opens something. */
export const MenuRow = ({ picture, title, onTap, className }: MenuRowProps) => (
  <TrackedTapArea hasText className={classes(css.row, className)} onTap={onTap}>
    <Picture name={picture} className={css.picture} />
    <span className={css.title}>{title}</span>
    <Glyph name="forward" className={css.forward} />
  </TrackedTapArea>
);
