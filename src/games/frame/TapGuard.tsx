import css from './TapGuard.module.css';

/** For what takes the place of a game that has just ended: the player's last taps were meant for that, and do nothing. */
export const TapGuard = () => <span className={css.guard} aria-hidden="true" />;
