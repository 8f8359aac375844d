import surface from '../ui/boards/surfaces.module.css';
import { classes } from '../ui/classes.ts';
import { Picture, type PictureName } from '../ui/pictures/Picture.tsx';
import { catalogue, type TwistGame } from './catalogue.ts';
import css from './GameCoverCard.module.css';

/** "colorClash" is drawn in "color_clash.webp": tall, wide, and without colour for a game that is over. */
export const pictureOf = (game: TwistGame, cut: 'side' | 'wide' | 'grey' = 'side') =>
  `svgs/game/cover_${cut}/${game.replaceAll(/[A-Z]/g, (letter) => `_${letter.toLowerCase()}`)}.webp` as PictureName;

/** A game's picture and its name. */
export const GameCoverCard = ({ game, className }: { game: TwistGame; className?: string }) => (
  <section className={classes(surface.board, css.card, className)}>
    <Picture name={pictureOf(game)} className={classes(surface.inset, css.picture)} />
    <h2 className={css.name}>{catalogue[game].displayName}</h2>
  </section>
);
