/*
 * Draws one offer as a banner by joining two sources: the fixed look and texts from the offers
 * table, and the figure and target worked out for this player. An offer with a figure puts it
 * inside a sentence, and one without shows a title with an optional line below. The key at the end
 * is only a picture of a button, since the tap area around everything opens the target.
 */
import { useContainer } from '../../container/react.ts';
import { openTarget } from '../../navigation/openTarget.ts';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { TrackedTapArea } from '../../ui/controls/TrackedTapArea.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { formatAmount } from '../../ui/text/formatAmount.ts';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import css from './OfferBanner.module.css';
import { OfferFigure } from './OfferFigure.tsx';
import { offers } from './offers.ts';
import type { ShownOffer } from './shownOffers.ts';
import walls from './walls.module.css';

/** An offer as wide as the screen. All of it can be tapped. */
export function OfferBanner({ offer: { type, figure, target } }: { offer: ShownOffer }) {
  const say = useText();
  const container = useContainer();
  // The table is partial, but shownOffersProvider makes an offer only after finding its row, so
  // the lookup succeeds for any offer that comes from there.
  const { picture, wall, name, more, action } = offers[type]!;
  // The sentence gets the large figure first and the plain amount second. For a deposit deal of 10
  // percent up to 500 rupees, the first is 10% and the second is the maximum of 500.
  return (
    <TrackedTapArea hasText className={css.banner} onTap={() => openTarget(container, target)}>
      <span className={classes(surface.board, css.board)} />
      <span className={classes(surface.cut, walls.wall, walls[wall], css.wall)}>
        <Picture name={picture} className={css.picture} />
      </span>
      <span className={classes(css.words, text.inked)}>
        {figure ? (
          say(figure.text, <OfferFigure figure={figure} />, <span>{`₹${formatAmount(figure.amount)}`}</span>)
        ) : (
          <>
            <b className={classes(text.title, css.title)}>{say(name)}</b>
            {more && <span>{say(more)}</span>}
          </>
        )}
      </span>
      <span className={classes(surface.key, css.key)}>
        <span className={surface.face}>{say(action)}</span>
      </span>
    </TrackedTapArea>
  );
}
