import type { ReactNode } from 'react';
import { classes } from '../classes.ts';
import { Glyph } from '../pictures/Glyph.tsx';
import css from './Steps.module.css';
import surface from './surfaces.module.css';

const SIGNS = { done: 'check', now: 'more', bad: 'close' } as const;

export interface Step {
  readonly title: ReactNode;
  readonly text?: ReactNode;
  /** Nothing while it is still to come. */
  readonly state?: keyof typeof SIGNS | undefined;
}

/** The stations of something that takes its time, from the first to the last. */
export const Steps = ({ steps }: { steps: readonly Step[] }) => (
  <ol>
    {steps.map(({ title, text, state }, position) => (
      <li
        // biome-ignore lint/suspicious/noArrayIndexKey: a station is its place on the way.
        key={position}
        className={classes(css.step, state && css[state])}
        aria-current={state === 'now' && 'step'}
      >
        <span className={classes(surface.cut, css.point)}>{state && <Glyph name={SIGNS[state]} />}</span>
        <div className={css.words}>
          <span className={css.title}>{title}</span>
          {text && <span className={css.text}>{text}</span>}
        </div>
      </li>
    ))}
  </ol>
);
