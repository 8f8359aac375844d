/*
 * Draws one offer as a small card from the same table and the same ShownOffer as the banner.
 * Unlike the banner, only the button opens the target, and the name is always shown, with the
 * figure below it if there is one.
 */
import { useContainer } from '../../container/react.ts';
import { openTarget } from '../../navigation/openTarget.ts';
import { Board } from '../../ui/boards/Board.tsx';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { useText } from '../../ui/text/useText.tsx';
import css from './OfferCard.module.css';
import { OfferFigure } from './OfferFigure.tsx';
import { offers } from './offers.ts';
import type { ShownOffer } from './shownOffers.ts';
import walls from './walls.module.css';

/** A small card for an offer, beside others. */
export function OfferCard({ offer: { type, figure, target } }: { offer: ShownOffer }) {
  const say = useText();
  const container = useContainer();
  // The row exists for offers made by shownOffersProvider, which drops types that the table lacks.
  // The line called more is not taken, as a card has no place for it.
  const { picture, wall, name, action } = offers[type]!;
  // With the middle size a bonus figure comes without its coin. A deposit deal of 10 percent up to
  // 500 rupees shows just 10%, without the maximum.
  return (
    <Board className={css.card}>
      <div className={classes(surface.inset, walls.wall, walls[wall], css.wall)} />
      <Picture name={picture} className={css.picture} />
      <p className={css.words}>
        <span>{say(name)}</span>
        {figure && <OfferFigure figure={figure} size="mid" />}
      </p>
      <OutlinedButton
        kind="plain"
        width="text"
        className={css.key}
        onTap={() => openTarget(container, target)}
      >
        {say(action)}
      </OutlinedButton>
    </Board>
  );
}
