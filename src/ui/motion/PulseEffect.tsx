import type { CSSProperties, ReactNode } from 'react';
import css from './PulseEffect.module.css';

/** Makes its children pulse, to draw attention. `lowest` is the lowest opacity. */
export const PulseEffect = ({ children, lowest = 0 }: { children: ReactNode; lowest?: number }) => (
  <span className={css.pulse} style={{ '--lowest': lowest } as CSSProperties}>
    {children}
  </span>
);
