/*
 * Arranges the content of home and decides which parts are there. A pause that is under way hides
 * the offers and the modes, but leaves the lists of contests, and a switch removes everything
 * about contests. News, offers at the top and the update card must have been there when the visit
 * began, and the offer cards further down wait until the browser is idle.
 */
import { memo, useEffect, useRef, useState } from 'react';
import { useProvider } from '../../container/react.ts';
import { activeContestTileNotifierProvider } from '../../contests/data/activeContests.ts';
import { pauseProvider } from '../../contests/data/pause.ts';
import { ActiveContestTile } from '../../contests/home/ActiveContestTile.tsx';
import { JoinableContests } from '../../contests/home/JoinableContests.tsx';
import { SpecialTournaments } from '../../contests/home/SpecialTournaments.tsx';
import { ContestModeBoxes } from '../../contests/modes/ContestModeBoxes.tsx';
import { CustomContestSection } from '../../custom/home/CustomContestSection.tsx';
import { useSwitch } from '../../services/config/config.ts';
import { whileIdle } from '../../services/time/whileIdle.ts';
import { TwistBanner } from '../../twist/home/TwistBanner.tsx';
import { classes } from '../../ui/classes.ts';
import { updateProvider } from '../../updates/data/latestVersion.ts';
import { UpdateCard } from '../../updates/UpdateCard.tsx';
import { OfferCards } from '../offers/OfferCards.tsx';
import { OfferCarousel } from '../offers/OfferCarousel.tsx';
import { shownOffersProvider } from '../offers/shownOffers.ts';
import { PauseBanner } from '../pause/PauseBanner.tsx';
import css from './HomeContent.module.css';
import { NewsTicker } from './NewsTicker.tsx';
import { tickerTextProvider } from './notificationTicker.ts';

/** The content of home, from the news to the player's own tournaments. */
export const HomeContent = memo(({ visit }: { readonly visit: number }) => {
  // "ahead" only announces a pause, so nothing is hidden yet; "under" means that contests are
  // closed now.
  const pause = useProvider(pauseProvider);
  const isPaused = pause === 'under';
  const hasContests = useSwitch('enable_bgmi');
  // The hook has to run on each render, so it stands before hasContests; the other way round, the
  // switch could skip it and break React's order of hooks.
  const hasOwn =
    useProvider(activeContestTileNotifierProvider, ({ shown }) => shown.length > 0) && hasContests;
  const hasNews = useFromBeginning(visit, useProvider(tickerTextProvider) !== undefined);
  const hasOffers = useFromBeginning(
    visit,
    useProvider(shownOffersProvider({ place: 'top' }), (offers) => offers.length > 0),
  );
  const hasUpdate = useFromBeginning(visit, useProvider(updateProvider) !== 'none');
  const isIdle = useIsIdle();
  // True when there is a ticker or a pause to announce, which changes the style of the place below
  // it.
  const hasLine = hasNews || pause !== undefined;
  // One place holds either the player's own contest or the offers. The own contest wins, even
  // during a pause; offers are left out then. With neither, the place stays but is empty.
  const first = hasOwn ? 'own' : hasOffers && !isPaused ? 'offers' : undefined;
  return (
    <div className={css.content}>
      <PauseBanner />
      {hasNews && <NewsTicker />}
      <div data-place="top" className={classes(css.first, hasLine && css.line, first && css[first])}>
        {first === 'own' && <ActiveContestTile />}
        {first === 'offers' && <OfferCarousel />}
      </div>
      {!isPaused && (
        <>
          {hasContests && <ContestModeBoxes />}
          <TwistBanner />
        </>
      )}
      {hasContests && (
        <>
          <div data-place="days">
            <JoinableContests />
          </div>
          <SpecialTournaments />
        </>
      )}
      {isIdle && !isPaused && <OfferCards />}
      {hasUpdate && <UpdateCard />}
      {hasContests && <CustomContestSection />}
    </div>
  );
});

/**
 * Whether something was there at the beginning of this visit and still is. If it appeared later, it would move the list
 * while the player touches it.
 */
function useFromBeginning(visit: number, isThere: boolean): boolean {
  // If visit 3 begins without news, false is kept, and news that arrives later stays hidden. Visit
  // 4 takes a new look and shows it. What was there at the beginning disappears as soon as it is
  // gone, and may return within the same visit.
  const began = useRef({ visit, isThere });
  // Replaced during rendering, not in an effect, so the first render of a new visit already uses
  // the new value.
  if (began.current.visit !== visit) began.current = { visit, isThere };
  return isThere && began.current.isThere;
}

/**
 * Turns true once and stays so while the component is mounted, so the offer cards do not vanish
 * when the browser is busy again.
 */
function useIsIdle(): boolean {
  const [isIdle, setIsIdle] = useState(false);
  // The result of whileIdle is returned to React as the cleanup, which ends the wait if home is
  // left first.
  useEffect(() => whileIdle(() => setIsIdle(true)), []);
  return isIdle;
}
