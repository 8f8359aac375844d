import { useRef, useState } from 'react';
import { stateFamily } from '../../container/providers.ts';
import { useContainer, useProvider } from '../../container/react.ts';
import { useWhileOnTop } from '../../navigation/navigation.ts';
import { whileIdle } from '../../services/time/whileIdle.ts';
import { PageDots } from '../../ui/lists/PageDots.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { OfferBanner } from './OfferBanner.tsx';
import css from './OfferCarousel.module.css';
import { type ShownOffer, shownOffersProvider } from './shownOffers.ts';

/** Which page each carousel shows. */
const carouselIndicatorNotifierProvider = stateFamily<{ readonly name: string }, number>(
  'carouselIndicatorNotifierProvider',
  () => 0,
  { keepAlive: true },
);

const NEXT_AFTER_MS = 4000;
const loadCarousel = () => import('../../ui/lists/Carousel.tsx');

/** The offers at the top of home. The first banner is there at once, the others follow when the app is idle. */
export function OfferCarousel() {
  const say = useText();
  const container = useContainer();
  const page = useProvider(carouselIndicatorNotifierProvider({ name: 'default' }));
  const offers = useStableFirst(useProvider(shownOffersProvider({ place: 'top' })));
  const [loaded, setLoaded] = useState<Awaited<ReturnType<typeof loadCarousel>>>();
  // If this fails, only the first banner is shown. It waits while home is covered, so that it does not load during a
  // game.
  useWhileOnTop(() => whileIdle(() => loadCarousel().then(setLoaded, () => {})));
  const [first] = offers;
  if (!first) return null;

  const shown = Math.min(page, offers.length - 1);
  const turn = (next: number) => {
    container.notifier(carouselIndicatorNotifierProvider({ name: 'default' })).state = next;
  };
  return (
    <section className={css.offers}>
      {loaded && offers.length > 1 ? (
        <loaded.Carousel
          key={offers.length}
          label={say.plain('offers.top')}
          items={offers.map((offer) => <OfferBanner key={offer.id} offer={offer} />)}
          initialPage={shown}
          advanceEveryMs={NEXT_AFTER_MS}
          enlargeCentre
          className={css.several}
          onPageChange={turn}
        />
      ) : (
        <div className={css.one}>
          <OfferBanner offer={offers[loaded ? 0 : shown] ?? first} />
        </div>
      )}
      <div className={css.dots}>{offers.length > 1 && <PageDots count={offers.length} index={shown} />}</div>
    </section>
  );
}

/** Keeps the offer first that the player has seen first. */
function useStableFirst(offers: readonly ShownOffer[]): readonly ShownOffer[] {
  const firstSeen = useRef(offers[0]?.id);
  firstSeen.current ??= offers[0]?.id;
  const isFirst = ({ id }: ShownOffer) => id === firstSeen.current;
  return [...offers.filter(isFirst), ...offers.filter((offer) => !isFirst(offer))];
}
