/*
 * Draws home: a pull-to-refresh view holding the header and the contests, with a bar for unseen
 * tournaments beside it. Contests are fetched again by three paths: when a page above is closed,
 * when the phone catches up, and when the player pulls. Each of them also advances the `visit`
 * counter, which goes down to `HomeContent` as the sign that late content may now appear. The
 * content is held back until `useIsTopKnown` answers true, and an effect on the route handles
 * requests to scroll or to open the player's own contests.
 */
import { type RefObject, useEffect, useState } from 'react';
import { useContainer, useProvider } from '../../container/react.ts';
import { catchUpHomeContests, refreshHomeContests } from '../../contests/data/refreshHomeContests.ts';
import { ownTournamentsProvider } from '../../custom/data/ownTournaments.ts';
import { useNavigation, usePageEvents, useRoute } from '../../navigation/navigation.ts';
import { trackEvent } from '../../services/analytics/analytics.ts';
import { useSwitch } from '../../services/config/config.ts';
import { onCatchUp } from '../../services/phone/onCatchUp.ts';
import { PullToRefresh } from '../../ui/lists/PullToRefresh.tsx';
import { Place } from '../../ui/pictures/Place.tsx';
import { usePreparedPages } from '../../ui/pictures/usePreparedPages.ts';
import { usePreparedPictures } from '../../ui/pictures/usePreparedPictures.ts';
import { bannerCarouselNotifierProvider, specialCarouselDealsProvider } from '../../wallet/bannerCarousel.ts';
import { menuPictures } from '../menu/menuRows.ts';
import { showThemeBasedGradientProvider } from '../offers/shownOffers.ts';
import { HomeContent } from './HomeContent.tsx';
import css from './HomeTab.module.css';
import { notificationTickerMessageProvider } from './notificationTicker.ts';
import { scrollToPlace } from './scrollToPlace.ts';
import { showListedContests } from './showListedContests.ts';
import { UnseenTournamentsBar } from './UnseenTournamentsBar.tsx';
import { useIsTopKnown } from './useIsTopKnown.ts';
import { WelcomeHeader } from './WelcomeHeader.tsx';

export function HomeTab({ view }: { view: RefObject<HTMLDivElement | null> }) {
  const container = useContainer();
  const navigation = useNavigation();
  const route = useRoute('home');
  // Once true, this stays true while home is mounted, and its timers bound the wait: with the own
  // contest known it turns true after 300 ms at the latest, otherwise after 1000 ms.
  const isTopKnown = useIsTopKnown();
  usePreparedPictures(menuPictures);
  const hasShow = useSwitch('enable_twist');
  // With the switch off, the last argument is `false` instead of a page name.
  usePreparedPages(
    'tournament',
    'addCash',
    'contestMode',
    'settings',
    'joinCustomContest',
    'dailyRewardsCrowning',
    hasShow && 'gameHome',
  );
  const isArabianNight = useProvider(showThemeBasedGradientProvider);
  /** Content that has loaded too late for one visit is shown at the next. */
  const [visit, setVisit] = useState(0);
  // Counts from the last value, so calls that fall together still add up and no caller needs the
  // current `visit`.
  const beginVisit = () => setVisit((last) => last + 1);

  usePageEvents((event) => {
    // Other page events must not advance the visit, or late content would push in while the player
    // is looking.
    if (event !== 'uncovered') return;
    beginVisit();
    catchUpHomeContests(container);
  });
  // What `onCatchUp` returns becomes the effect's cleanup, so the subscription ends with home.
  useEffect(
    () =>
      onCatchUp(container, () => {
        // Set directly, not through `beginVisit`: that function is new on each render, and as a
        // dependency it would make the effect subscribe anew each time.
        setVisit((last) => last + 1);
        // While home is covered, this waits until it is uncovered.
        if (navigation.isOnTop('home')) refreshHomeContests(container);
      }),
    [container, navigation],
  );
  // `route` is another object each time home is opened, even with the same parameters.
  useEffect(() => {
    const { params, extra } = route;
    if (extra?.scrollTo && view.current) scrollToPlace(view.current, extra.scrollTo);
    // Not awaited. It waits for the contests itself, and opens nothing if the list is empty or
    // another page covers home by then. Without a tab in the address it takes live and upcoming
    // contests together.
    if (params.homeScreenTab === 'myContests') showListedContests(container, params.myContestScreenTab);
  }, [container, route, view]);

  const refresh = async () => {
    trackEvent(container, 'pullDownToRefresh', { page: 'home' });
    container.invalidate(bannerCarouselNotifierProvider);
    container.invalidate(specialCarouselDealsProvider);
    container.invalidate(notificationTickerMessageProvider);
    container.invalidate(ownTournamentsProvider);
    // Only the contests are awaited here; the banners, deals, news and own tournaments invalidated
    // above load at their own pace.
    await refreshHomeContests(container);
    // Comes last, so that the new visit starts with the refreshed contests and not with the old
    // ones.
    beginVisit();
  };
  // The header shows at once, while an empty block stands in for the contests until the top is
  // known. The bar is placed outside the scrolled content, so it does not move away with it.
  return (
    <>
      <PullToRefresh toEdges view={view} onRefresh={refresh}>
        <div className={css.content}>
          <Place name="places/roofs.svg" height={250} className={css.place} />
          {isArabianNight && <i className={css.night} />}
          <WelcomeHeader />
          {isTopKnown ? <HomeContent visit={visit} /> : <div className={css.empty} />}
        </div>
      </PullToRefresh>
      {isTopKnown && <UnseenTournamentsBar view={view} />}
    </>
  );
}
