import type { ReactNode } from 'react';
import css from './field.module.css';

/** Where a game is played: 915 x 412 `--px`, whatever the phone's shape. */
export const GameField = ({ children }: { children: ReactNode }) => (
  <div className={css.field}>{children}</div>
);

/** The keys at the right edge, under the thumb. */
export const Answers = ({ children }: { children: ReactNode }) => (
  <div className={css.answers}>{children}</div>
);
