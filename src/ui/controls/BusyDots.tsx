import { useIsPainted } from '../motion/useIsPainted.ts';
import css from './BusyDots.module.css';

/** Three dots that swell one after another. They are drawn a frame later, so that the button responds first. */
export const BusyDots = () =>
  useIsPainted() && (
    <span className={css.dots} aria-hidden="true">
      <i />
      <i />
      <i />
    </span>
  );
