import type { CSSProperties, ReactNode } from 'react';
import { classes } from '../classes.ts';
import { TrackedTapArea } from '../controls/TrackedTapArea.tsx';
import { Picture } from '../pictures/Picture.tsx';
import css from './MarkupText.module.css';
import { type MarkupSegment, markupIcons, parseMarkup } from './markup.ts';
import { markWords } from './markWords.tsx';

/** A class, or properties where they are computed. */
export type TextStyle = string | CSSProperties;

interface MarkupTextProps {
  readonly text: string;
  readonly className?: string | undefined;
  readonly style?: CSSProperties;
  /** Of emphasised words, which are bold without it. */
  readonly highlight?: TextStyle;
  /** Of the first, second, … emphasised word. */
  readonly highlights?: readonly (TextStyle | undefined)[];
  /** What a tap on the first, second, … emphasised word does. */
  readonly onTaps?: readonly ((() => void) | undefined)[];
  /** What "~1~", "~2~", … stand for. Texts from people go in here, never into the text itself. */
  readonly items?: readonly ReactNode[];
  readonly itemAlign?: 'top' | 'middle' | 'bottom';
  readonly delimiter?: ':' | '`';
}

/** The app's labels, with their small markup. They take the type around them. */
export function MarkupText({ text, className, style, ...props }: MarkupTextProps) {
  const segments = parseMarkup(text, props.items?.length, props.delimiter);
  return (
    <span className={classes(css.text, className)} style={style}>
      {segments.map((segment, position) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a segment is its place in the text.
        <Segment key={position} segment={segment} {...props} />
      ))}
    </span>
  );
}

function Segment({ segment, ...props }: { segment: MarkupSegment } & Omit<MarkupTextProps, 'text'>) {
  switch (segment.kind) {
    case 'text':
      return markWords(segment.text);
    case 'icon':
      return <Picture name={markupIcons[segment.icon]} className={css.icon} />;
    case 'item':
      return <span className={css[props.itemAlign ?? 'bottom']}>{props.items?.[segment.index]}</span>;
    case 'emphasis': {
      const given = props.highlights?.[segment.index] ?? props.highlight;
      const look = typeof given === 'object' ? { style: given } : { className: given ?? css.bold };
      const onTap = props.onTaps?.[segment.index];
      if (!onTap) return <b {...look}>{markWords(segment.text)}</b>;
      return (
        <TrackedTapArea hasText onTap={onTap} className={css.link}>
          <b {...look}>{markWords(segment.text)}</b>
        </TrackedTapArea>
      );
    }
  }
}
