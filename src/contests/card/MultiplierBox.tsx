import type { CSSProperties } from 'react';
import { classes } from '../../ui/classes.ts';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { MarkupText } from '../../ui/text/MarkupText.tsx';
import css from './MultiplierBox.module.css';

/** A note of money, a little askew. */
const CashCoin = ({ className }: { className?: string }) => (
  <Picture name="images/cash.webp" className={classes(css.coin, className)} />
);

interface MultiplierBoxProps {
  /** With markup: "Up to\n:10x:". */
  readonly text: string;
  /** In `--px`. */
  readonly width?: number;
  readonly ratio?: number;
  /** Of the text. */
  readonly size?: number;
}

/** Says on a small board, with money behind it, how many times the fee can be won. */
export const MultiplierBox = ({ text, width = 60, ratio = 16 / 9, size = 11.5 }: MultiplierBoxProps) => (
  <span className={css.box} style={{ '--width': width, '--text': size, aspectRatio: ratio } as CSSProperties}>
    <CashCoin />
    <CashCoin className={css.turned} />
    <MarkupText text={text} className={css.label} highlight={css.times} />
  </span>
);
