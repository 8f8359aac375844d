import { classes } from '../../ui/classes.ts';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { UserAvatar } from '../../ui/pictures/UserAvatar.tsx';
import css from './SearchingPlayersAnimation.module.css';

/** From left to right. The magnifying glass begins at the right one. */
const PLAYERS = ['third', 'second', 'first'] as const;

/** Plays while players are looked for, or their games are checked. */
export const SearchingPlayersAnimation = () => (
  <div className={css.box} aria-hidden="true">
    <b className={css.dots}>. . .</b>
    {PLAYERS.map((player) => (
      <span key={player} className={classes(css.player, css[player])}>
        <UserAvatar userId={player} size={26} />
      </span>
    ))}
    <Picture name="things/lens.svg" className={css.lens} />
  </div>
);
