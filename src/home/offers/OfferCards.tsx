/*
 * Lays out a card for each offer of the bottom place, keyed by the offer's id because two deals
 * share one type.
 */
import { useProvider } from '../../container/react.ts';
import { OfferCard } from './OfferCard.tsx';
import css from './OfferCards.module.css';
import { shownOffersProvider } from './shownOffers.ts';

/** The offers further down on home, side by side. */
export function OfferCards() {
  const offers = useProvider(shownOffersProvider({ place: 'bottom' }));
  // Without offers the wrapper is left out too, so no empty box takes up room on home.
  if (offers.length === 0) return null;
  return (
    <div className={css.cards}>
      {offers.map((offer) => (
        <OfferCard key={offer.id} offer={offer} />
      ))}
    </div>
  );
}
