import type { CSSProperties, SyntheticEvent } from 'react';
import { classes } from '../classes.ts';
import css from './Picture.module.css';
import { pictures } from './pictures.ts';

export type PictureName = keyof typeof pictures;

interface PictureProps {
  readonly name: PictureName;
  /** In `--px`. Without it: the width that `className` gives, or the picture's own. */
  readonly width?: number;
  /** Draws the silhouette alone, in this colour. "currentColor" takes that of the text. */
  readonly tint?: string;
  readonly grey?: boolean;
  /** What it says to a screen reader. Without it the picture only decorates. */
  readonly label?: string;
  readonly className?: string;
  readonly style?: CSSProperties;
}

const pictureAddress = (name: PictureName) => `${import.meta.env.BASE_URL}assets/${name}`;

const NOTHING = 'data:image/gif;base64,R0lGODlhAQABAAAAACH5BAEKAAEALAAAAAABAAEAAAICTAEAOw==';

/** A missing file leaves its place empty, without the browser's own sign for it. */
function showNothing({ currentTarget }: SyntheticEvent<HTMLImageElement>): void {
  currentTarget.src = NOTHING;
}

/** A picture that ships. Its place has the right size before the file is there. */
export function Picture({ name, width, tint, grey, label, className, style }: PictureProps) {
  const [units, height] = pictures[name];
  const shared = {
    className: classes(css.picture, grey && css.grey, tint && css.tinted, className),
    role: 'img' as const,
    'aria-label': label,
    'aria-hidden': !label,
  };
  const size: CSSProperties & Record<`--${string}`, string | number> = {
    '--units': units,
    aspectRatio: `${units} / ${height}`,
  };
  if (width !== undefined) size.width = `calc(${width} * var(--px))`;
  const file = pictureAddress(name);
  if (!tint) {
    return (
      <img
        {...shared}
        src={file}
        alt=""
        draggable={false}
        style={{ ...size, ...style }}
        onError={showNothing}
      />
    );
  }
  size['--file'] = `url("${file}")`;
  size['--tint'] = tint;
  return <span {...shared} style={{ ...size, ...style }} />;
}
