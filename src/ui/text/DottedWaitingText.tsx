import css from './DottedWaitingText.module.css';
import { MarkupText } from './MarkupText.tsx';
import text from './text.module.css';

/** A text whose dots come one after another. Its width stays the same. */
export const DottedWaitingText = ({
  text: words,
  className = text.head,
}: {
  text: string;
  className?: string;
}) => (
  <p className={className}>
    <MarkupText text={words} />
    <span className={css.dots} aria-hidden="true">
      <i>.</i>
      <i>.</i>
      <i>.</i>
    </span>
  </p>
);
