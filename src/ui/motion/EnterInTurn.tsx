import { Children, type CSSProperties, type ReactNode } from 'react';
import css from './EnterInTurn.module.css';

interface EnterInTurnProps {
  readonly children: ReactNode;
  /** Milliseconds from one item to the next. */
  readonly gap?: number;
  /** Milliseconds that each takes. */
  readonly duration?: number;
  readonly className?: string;
}

/** Its items come in one after the other: they fade in and slide down a little. */
export const EnterInTurn = ({ children, gap = 100, duration = 400, className }: EnterInTurnProps) => (
  <div className={className}>
    {Children.toArray(children).map((item, place) => (
      <div
        // biome-ignore lint/suspicious/noArrayIndexKey: an item is its place.
        key={place}
        className={css.item}
        style={{ animationDelay: `${place * gap}ms`, animationDuration: `${duration}ms` } as CSSProperties}
      >
        {item}
      </div>
    ))}
  </div>
);
