import { classes } from '../classes.ts';
import css from './Drawing.module.css';

interface DrawingProps {
  /** The text of an `svg` element, from a module that `npm run art` has written. */
  readonly of: string;
  /** What it says to a screen reader. Without it the drawing only decorates. */
  readonly label?: string;
  readonly className?: string | undefined;
}

/** A drawing that came with the code: it needs no file, and takes `currentColor` from the page. */
export const Drawing = ({ of, label, className }: DrawingProps) => (
  <span
    className={classes(css.drawing, className)}
    role="img"
    aria-label={label}
    aria-hidden={!label}
    // biome-ignore lint/security/noDangerouslySetInnerHtml: it is ours, and never holds words of people.
    dangerouslySetInnerHTML={{ __html: of }}
  />
);
