import { Children, type ReactNode } from 'react';
import css from './EnterInTurn.module.css';

interface EnterInTurnProps {
  readonly children: ReactNode;
  /** From one item to the next. */
  readonly gapMs?: number;
  /** What each takes. */
  readonly durationMs?: number;
  readonly className?: string;
}

/** Its items come in one after the other: they fade in and slide down a little. */
export const EnterInTurn = ({ children, gapMs = 100, durationMs = 400, className }: EnterInTurnProps) => (
  <div className={className}>
    {Children.toArray(children).map((item, place) => (
      <div
        // biome-ignore lint/suspicious/noArrayIndexKey: an item is its place.
        key={place}
        className={css.item}
        style={{ animationDelay: `${place * gapMs}ms`, animationDuration: `${durationMs}ms` }}
      >
        {item}
      </div>
    ))}
  </div>
);
