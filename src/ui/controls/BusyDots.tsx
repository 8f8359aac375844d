import { useIsPainted } from '../motion/useIsPainted.ts';
import css from './BusyDots.module.css';

/** Three dots that swell one after another. They are more work than the key that they stand on, which answers first. */
export const BusyDots = () =>
  useIsPainted() && (
    <span className={css.dots} aria-hidden="true">
      <i />
      <i />
      <i />
    </span>
  );
