import { type CSSProperties, useState } from 'react';
import { classes } from '../classes.ts';
import text from '../text/text.module.css';
import css from './RollingNumberText.module.css';

interface RollingNumberTextProps {
  /** A text is shown as it is written, such as "1,250". */
  readonly value: number | string;
  /** From one value to the next. */
  readonly durationMs?: number;
  readonly fractionDigits?: number;
  readonly className?: string;
}

/** A number whose digits roll when it changes. */
export function RollingNumberText(props: RollingNumberTextProps) {
  const { value, durationMs = 400, fractionDigits = 0, className } = props;
  const words = typeof value === 'string' ? value : value.toFixed(fractionDigits);
  const [firstLength] = useState(words.length);
  return (
    <span className={className} style={{ '--duration': `${durationMs}ms` } as CSSProperties}>
      <span className={text.unseen}>{words}</span>
      <span className={css.number} aria-hidden="true">
        {Array.from(words, (sign, place) => {
          // Counted from the right, a digit keeps its place when the number grows longer.
          const key = words.length - place;
          if (!/\d/.test(sign)) return <span key={key}>{sign}</span>;
          return (
            // A share of its height, instead of a length, would keep the browser from moving it beside the main thread.
            <span key={key} className={css.digit}>
              <span
                className={classes(css.strip, key > firstLength && css.added)}
                style={{ '--sign': sign } as CSSProperties}
              >
                {'0\n1\n2\n3\n4\n5\n6\n7\n8\n9'}
              </span>
            </span>
          );
        })}
      </span>
    </span>
  );
}
