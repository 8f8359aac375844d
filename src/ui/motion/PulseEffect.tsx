import type { CSSProperties, ReactNode } from 'react';
import css from './PulseEffect.module.css';

/** Draws the eye to what it holds. `lowest` is how much of it can be seen at least. */
export const PulseEffect = ({ children, lowest = 0 }: { children: ReactNode; lowest?: number }) => (
  <span className={css.pulse} style={{ '--lowest': lowest } as CSSProperties}>
    {children}
  </span>
);
