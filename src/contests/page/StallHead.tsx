import { type CSSProperties, type ReactNode, type RefObject, useRef } from 'react';
import { classes } from '../../ui/classes.ts';
import { Picture, type PictureName } from '../../ui/pictures/Picture.tsx';
import { Place } from '../../ui/pictures/Place.tsx';
import text from '../../ui/text/text.module.css';
import { useWholeWords } from '../../ui/text/useWholeWords.ts';
import css from './StallHead.module.css';
import { TitleBar } from './TitleBar.tsx';

/** How much is scrolled, in widths of the view, when the title would pass under the Back key. */
const TITLE_REACHES_KEY = 0.06;

interface StallHeadProps {
  readonly title: ReactNode;
  readonly stall: PictureName;
  /** Where the board below begins, in `--px`. */
  readonly height?: number;
  /** What scrolls. */
  readonly view: RefObject<HTMLElement | null>;
  readonly onBack?: (() => void) | undefined;
  /** Stands at the right of its upper line. */
  readonly action?: ReactNode;
  readonly children?: ReactNode;
}

/** The head of a page on a player's own tournament: its title, and the stall that stands for its host. */
export function StallHead({ title, stall, height = 196, view, onBack, action, children }: StallHeadProps) {
  const words = useRef<HTMLHeadingElement>(null);
  useWholeWords(words);
  return (
    <>
      <Place name="custom/terrace.webp" height={300} className={css.place} />
      <TitleBar title={title} view={view} showsTitleAt={TITLE_REACHES_KEY} onBack={onBack}>
        {action}
      </TitleBar>
      <div className={css.head} style={{ '--height': height } as CSSProperties}>
        <h1 ref={words} className={classes(text.title, text.inked)}>
          {title}
        </h1>
        {children}
        <Picture name={stall} className={css.stall} />
      </div>
    </>
  );
}
