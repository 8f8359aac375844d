import type { CSSProperties } from 'react';
import { classes } from '../classes.ts';
import { Picture, type PictureName } from './Picture.tsx';
import css from './Place.module.css';

interface PlaceProps {
  readonly name: PictureName;
  /** How far down the page it reaches, in `--px`. Without it the whole picture is shown. */
  readonly height?: number;
  /** The height of the lower part that fades into the page, in `--px`. */
  readonly fade?: number;
  readonly className?: string | undefined;
}

/** The scene at the top of a page. It runs to the screen's edges, behind the status bar. */
export const Place = ({ name, height, fade = 100, className }: PlaceProps) => (
  <Picture
    name={name}
    className={classes(css.place, fade > 0 && css.fading, height !== undefined && css.cropped, className)}
    style={{ '--height': height, '--fade': fade } as CSSProperties}
  />
);
