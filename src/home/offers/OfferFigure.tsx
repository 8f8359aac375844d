/*
 * Draws the number of an offer, either as a percentage or as money, coloured green if the player
 * stands to gain it.
 */
import { classes } from '../../ui/classes.ts';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { Money } from '../../ui/text/Money.tsx';
import text from '../../ui/text/text.module.css';
import css from './OfferFigure.module.css';
import type { Figure } from './offers.ts';

/** The share of a deposit that comes back, or the amount. */
export function OfferFigure({ figure, size }: { figure: Figure; size?: 'mid' }) {
  const { amount, isGain, isBonus, percent } = figure;
  const color = isGain && text.green;
  // A deal with 0 percent arrives without a percent, as the offers table then gives a flat amount,
  // so it takes the money path below.
  if (percent !== undefined)
    return (
      <b data-figure className={classes(css.percent, size && css.mid, color)}>
        {percent}%
      </b>
    );
  // The coin goes only with a bonus in the large size. Without a size the money is drawn big.
  return (
    <span data-figure className={css.sum}>
      {isBonus && !size && <Picture name="things/bonus.svg" className={css.coin} />}
      <Money amount={amount} size={size ?? 'big'} className={classes(color)} />
    </span>
  );
}
