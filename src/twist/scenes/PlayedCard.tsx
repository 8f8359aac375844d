/*
 * Draws the card of a played game: its grey picture and the round in which it was played. With
 * `faded`, the coloured picture is drawn first and the grey one after it, so that the props can
 * bring the grey in over the colour.
 */
import { twistGameByName } from '../../games/catalogue.ts';
import { pictureOf } from '../../games/GameCoverCard.tsx';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { useText } from '../../ui/text/useText.tsx';
import css from './PlayedCard.module.css';

interface PlayedCardProps {
  readonly name: string | undefined;
  /** From 1. */
  readonly round: number;
  /** Of the grey picture, where the card has been in colour until now. */
  readonly faded?: object;
  /**
   * Added to the card's own classes, not in place of them.
   */
  readonly className?: string | undefined;
}

/** A game that is over has lost its colour. */
export function PlayedCard({ name = '', round, faded, className }: PlayedCardProps) {
  const say = useText();
  // Without a known game the pictures are left out, but the frame and the words stay.
  const game = twistGameByName(name);
  return (
    <section className={classes(surface.board, css.card, className)}>
      <span className={classes(surface.inset, css.shot)}>
        {game && faded && <Picture name={pictureOf(game, 'side')} className={css.picture} />}
        {game && (
          <span {...faded} className={css.picture}>
            <Picture name={pictureOf(game, 'grey')} className={css.picture} />
          </span>
        )}
      </span>
      <b className={css.words}>{say('twist.playedInRound', round)}</b>
    </section>
  );
}
