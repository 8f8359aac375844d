import { Glyph } from '../pictures/Glyph.tsx';
import css from './CopyableInfoRow.module.css';
import { CopyBubble } from './CopyBubble.tsx';

interface CopyableInfoRowProps {
  readonly title: string;
  readonly value: string;
  /** What is copied, where the value shows only a part of it. */
  readonly copyText?: string;
  readonly copiedMessage: string;
}

/** A title and a value that a tap copies. */
export const CopyableInfoRow = ({ title, value, copyText = value, copiedMessage }: CopyableInfoRowProps) => (
  <CopyBubble hasText className={css.row} text={copyText} message={copiedMessage}>
    <span>
      <small>{title}</small>
      <b>{value}</b>
    </span>
    <Glyph name="copy" className={css.sign} />
  </CopyBubble>
);
