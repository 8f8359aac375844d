import css from './BusyDots.module.css';

/** Three dots that swell one after another. */
export const BusyDots = () => (
  <span className={css.dots} aria-hidden="true">
    <i />
    <i />
    <i />
  </span>
);
