import { classes } from '../../ui/classes.ts';
import { Picture } from '../../ui/pictures/Picture.tsx';
import type { LightPart } from './lightUp.ts';
import css from './TurningLight.module.css';

interface TurningLightProps {
  readonly part: (name: LightPart) => object;
  /** Says where its middle is. */
  readonly className?: string | undefined;
}

export const TurningLight = ({ part, className }: TurningLightProps) => (
  <span {...part('light')} className={classes(css.light, className)} aria-hidden="true">
    <span {...part('rays')} className={css.rays}>
      <Picture name="show/burst.svg" className={css.picture} />
    </span>
  </span>
);
