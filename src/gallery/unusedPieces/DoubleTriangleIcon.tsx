import css from './DoubleTriangleIcon.module.css';
import { Shape } from './Shape.tsx';
import { triangle } from './shapes.ts';

/** Two triangles, one above the other: the icon for noon. `size` is in `--px`. */
export const DoubleTriangleIcon = ({ size = 21 }: { size?: number }) => (
  <span className={css.icon} style={{ width: `calc(${size} * var(--px))` }}>
    <Shape of={triangle} className={css.upper} />
    <Shape of={triangle} className={css.lower} />
  </span>
);
