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

export const pictureAddress = (name: PictureName) => `${import.meta.env.BASE_URL}assets/${name}`;

/** Pictures as wide as the stage have a smaller second file for phones with fewer pixels. */
const sourcesOf = (name: PictureName) => {
  const file = pictureAddress(name);
  return name.endsWith('.webp') && pictures[name][0] === 1080
    ? { srcset: `${file.replace('.webp', '_720.webp')} 720w, ${file} 1080w`, sizes: '100vw', src: file }
    : { src: file };
};

/**
 * Decodes a picture before it is shown, so that it appears together with its page. It stays decoded while the caller
 * keeps the returned image.
 */
export async function preparePicture(name: PictureName): Promise<HTMLImageElement> {
  const image = Object.assign(new Image(), sourcesOf(name));
  await image.decode().catch(() => {});
  return image;
}

const kept = new Map<PictureName, Promise<HTMLImageElement>>();

/** Decodes pictures that are shown again and again, and keeps them for as long as the app runs. */
export function keepPictures(names: readonly PictureName[]): void {
  for (const name of names) if (!kept.has(name)) kept.set(name, preparePicture(name));
}

const NOTHING = 'data:image/gif;base64,R0lGODlhAQABAAAAACH5BAEKAAEALAAAAAABAAEAAAICTAEAOw==';

/** A missing file leaves an empty space instead of the browser's icon for broken images. */
function showNothing({ currentTarget }: SyntheticEvent<HTMLImageElement>): void {
  // The browser prefers it to `src`, and would ask for the missing file again and again.
  currentTarget.srcset = '';
  currentTarget.src = NOTHING;
}

/** A picture that ships. Its place has the right size before the file is there. */
export function Picture({ name, width, tint, grey, label, className, style }: PictureProps) {
  const [units, height] = pictures[name];
  const look = classes(css.picture, grey && css.grey, tint && css.tinted, className);
  const size: CSSProperties & Record<`--${string}`, string | number> = {
    '--units': units,
    aspectRatio: `${units} / ${height}`,
  };
  if (width !== undefined) size.width = `calc(${width} * var(--px))`;
  if (!tint) {
    return (
      <img
        {...sourcesOf(name)}
        alt={label ?? ''}
        className={look}
        draggable={false}
        style={{ ...size, ...style }}
        onError={showNothing}
      />
    );
  }
  size['--file'] = `url("${pictureAddress(name)}")`;
  size['--tint'] = tint;
  return (
    <span role="img" aria-label={label} aria-hidden={!label} className={look} style={{ ...size, ...style }} />
  );
}
