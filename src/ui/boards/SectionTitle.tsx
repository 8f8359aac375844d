import { classes } from '../classes.ts';
import css from './SectionTitle.module.css';

/** A title with a rule that takes the rest of the row. */
export const SectionTitle = ({ text, className }: { readonly text: string; readonly className?: string }) => (
  <h2 className={classes(css.title, className)}>{text}</h2>
);
