import type { Ref } from 'react';
import { classes } from '../../ui/classes.ts';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { MarkupText } from '../../ui/text/MarkupText.tsx';
import { type ContestModeStyle, contestModes } from './contestModes.ts';
import css from './ModeSign.module.css';

interface ModeSignProps {
  readonly style: ContestModeStyle;
  readonly className?: string | undefined;
  readonly ref?: Ref<HTMLSpanElement>;
}

/** The emblem of one kind of contest. Its "10x" is text and not part of the picture, as it may change. */
export const ModeSign = ({ style, className, ref, ...flight }: ModeSignProps) => (
  <span ref={ref} className={classes(css.sign, className)} aria-hidden="true" {...flight}>
    <Picture name={contestModes[style].sign} className={css.picture} />
    {style === 'multiplier' && (
      <span className={css.times}>
        <MarkupText text={['contestModeList.upTo', '10x']} highlight={css.figure} />
      </span>
    )}
  </span>
);
