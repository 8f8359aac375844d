import { type CSSProperties, type ReactNode, useContext } from 'react';
import { useProvider } from '../../container/react.ts';
import { fillIn, type Sentence, templatesProvider } from '../../services/language/localization.ts';
import { type MarkupIcon, type MarkupSegment, parseMarkup } from '../../services/language/markup.ts';
import { SightScope } from '../../services/time/clock.ts';
import { classes } from '../classes.ts';
import { TrackedTapArea } from '../controls/TrackedTapArea.tsx';
import { Picture, type PictureName } from '../pictures/Picture.tsx';
import css from './MarkupText.module.css';
import { markWords } from './markWords.tsx';

const ICONS: Readonly<Record<MarkupIcon, PictureName>> = {
  rupees: 'rewards/rupees.webp',
  currency_coin: 'rewards/currency_coin.webp',
};

/** A class, or properties where they are computed. */
export type TextStyle = string | CSSProperties;

interface MarkupTextProps {
  /** A text of the app, or one of the configuration that is written with the same markup. */
  readonly text: Sentence | string;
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

/** A label with its markup, for those whose emphasised words need a look or a tap; else ask `useText`. */
export function MarkupText({ text, className, style, ...props }: MarkupTextProps) {
  // On a covered page another language comes with the view around it.
  const template = useProvider(templatesProvider, (template) => template, useContext(SightScope));
  const [written, ...args] = typeof text === 'string' ? [text] : [template(...text), ...text.slice(1)];
  const segments = parseMarkup(written, props.items?.length, props.delimiter);
  return (
    <span className={classes(css.text, className)} style={style}>
      {segments.map((segment, position) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a segment is its place in the text.
        <Segment key={position} segment={segment} args={args} {...props} />
      ))}
    </span>
  );
}

interface SegmentProps extends Omit<MarkupTextProps, 'text'> {
  readonly segment: MarkupSegment;
  readonly args: readonly (string | number)[];
}

function Segment({ segment, args, ...props }: SegmentProps) {
  switch (segment.kind) {
    case 'text':
      return markWords(fillIn(segment.text, args));
    case 'icon':
      return <Picture name={ICONS[segment.icon]} className={css.icon} />;
    case 'item':
      return <span className={css[props.itemAlign ?? 'bottom']}>{props.items?.[segment.index]}</span>;
    case 'emphasis': {
      const given = props.highlights?.[segment.index] ?? props.highlight;
      const look = typeof given === 'object' ? { style: given } : { className: given ?? css.bold };
      const word = <b {...look}>{markWords(fillIn(segment.text, args))}</b>;
      const onTap = props.onTaps?.[segment.index];
      if (!onTap) return word;
      return (
        <TrackedTapArea hasText onTap={onTap} className={css.link}>
          {word}
        </TrackedTapArea>
      );
    }
  }
}
