import type { ReactNode } from 'react';
import css from './PaintedFrame.module.css';
import { Shape } from './Shape.tsx';
import { labelTag } from './shapes.ts';

/** Lays a tag under its content. */
export const PaintedFrame = ({ children }: { readonly children: ReactNode }) => (
  <Shape of={labelTag} className={css.frame}>
    {children}
  </Shape>
);
