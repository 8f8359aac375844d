/*
 * Shows the text styles, from the largest to the smallest. The larger ones pass their text through
 * `words`, while the last three have theirs written out here.
 */
import { classes } from '../classes.ts';
import type { Examples } from '../examples.ts';
import { MarkupText } from './MarkupText.tsx';
import text from './text.module.css';

export default {
  Mega: ({ words }) => (
    <p className={classes(text.mega, text.inked)}>
      <MarkupText text={words('Erangel')} />
    </p>
  ),
  Title: ({ words }) => (
    <p className={text.title}>
      <MarkupText text={words('Better luck next time!')} />
    </p>
  ),
  Head: ({ words }) => (
    <p className={text.head}>
      <MarkupText text={words('Enter Phone Number')} />
    </p>
  ),
  // The part between the colons is emphasised; without `highlight` or `onTaps` it is bold and no
  // link.
  Body: () => <MarkupText text="By continuing, I agree to Tarvelin's :T&C:" />,
  Hindi: () => <MarkupText text="आगे बढ़ने पर मैं :नियम और शर्तें: मानता हूँ" />,
  Small: () => <p className={classes(text.small, text.soft)}>Rank 4</p>,
} satisfies Examples;
