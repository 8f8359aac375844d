/*
 * Shows home to a signed-in player as a stack of visited tabs above the navigation bar. The route
 * parameter decides which tab is chosen; a tap in the bar only navigates, and the new parameter
 * then comes back through useRoute. While the tabs are mounted, their effects keep the background
 * work going, and each returns its way to stop as the cleanup. Signing out removes Tabs, so the
 * list of visited tabs and the last reported tab start afresh.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useContainer, useListen, useProvider } from '../container/react.ts';
import { onResultReady } from '../contests/data/onResultReady.ts';
import { refreshHomeContests } from '../contests/data/refreshHomeContests.ts';
import { HomeStartCall } from '../contests/home/HomeStartCall.tsx';
import { useNavigation, usePage, usePageEvents, useRoute } from '../navigation/navigation.ts';
import { openTabProvider } from '../navigation/openTab.ts';
import { trackEvent } from '../services/analytics/analytics.ts';
import { i18nNotifierProvider } from '../services/language/localization.ts';
import { classes } from '../ui/classes.ts';
import { followLatestVersion } from '../updates/data/followLatestVersion.ts';
import { currentUserStateNotifierProvider } from '../user/currentUser.ts';
import { moneyHasMoved } from '../wallet/balance/moneyEpoch.ts';
import { fetchWhileIdle } from './fetchWhileIdle.ts';
import css from './HomeScreen.module.css';
import { type HomeTabName, homeTabs } from './homeTabs.ts';
import { NavigationBar } from './NavigationBar.tsx';
import { followPause } from './pause/followPause.ts';
import { useHomePopups } from './popups/homePopups.ts';
import { refreshOnReturn } from './refreshOnReturn.ts';
import { TabContent } from './TabContent.tsx';
import { HomeTab } from './tab/HomeTab.tsx';
import { notificationTickerMessageProvider } from './tab/notificationTicker.ts';

export default function HomeScreen() {
  const isSignedIn = useProvider(currentUserStateNotifierProvider, (user) => user !== null);
  return isSignedIn && <Tabs />;
}

/** A tab is built at its first visit. Then it stays and keeps its scroll positions. */
function Tabs() {
  const navigation = useNavigation();
  const { homeScreenTab } = useRoute('home').params;
  // The route also accepts myContests, which is no tab of its own and is shown as home.
  const chosen: HomeTabName = homeScreenTab === 'myContests' ? 'home' : homeScreenTab;
  const [visited, setVisited] = useState<readonly HomeTabName[]>([chosen]);
  // Setting state while rendering makes React render again before it draws, so the new tab is
  // there at once. The check keeps this from looping. Tabs stand in the order of their first
  // visit, not in that of the bar.
  if (!visited.includes(chosen)) setVisited([...visited, chosen]);
  const homeView = useRef<HTMLDivElement>(null);
  useReportTab(chosen);
  useHomePopups();
  const container = useContainer();
  useEffect(() => refreshOnReturn(container), [container]);
  // The prize arrives with the result, on whatever page or tab the player is.
  useEffect(() => onResultReady(container, () => moneyHasMoved(container)), [container]);
  // The server names the lists in the player's language.
  useListen(i18nNotifierProvider, () => refreshHomeContests(container));
  useEffect(() => followPause(container), [container]);
  useEffect(
    () => followLatestVersion(container, () => container.invalidate(notificationTickerMessageProvider)),
    [container],
  );
  useEffect(() => fetchWhileIdle(container), [container]);

  const open = (name: HomeTabName) => {
    // A tap on home while it is already open scrolls it back to the top. The ref stays empty until
    // home has been visited.
    if (name === 'home' && chosen === 'home') homeView.current?.scrollTo({ top: 0, behavior: 'smooth' });
    navigation.go('home', { homeScreenTab: name });
  };
  return (
    <div className={css.home}>
      <main className={classes(css.tabs, visited.length > 1 && css.changing)}>
        {visited.map((name) => (
          <div key={name} className={css.tab} aria-hidden={name !== chosen || undefined}>
            {name === 'home' ? <HomeTab view={homeView} /> : <TabContent name={name} />}
          </div>
        ))}
        <HomeStartCall />
      </main>
      <NavigationBar chosen={chosen} onChoose={open} />
    </div>
  );
}

/**
 * Reports each tab that the player sees. Below a page that a link has opened, home counts only once that page is
 * closed.
 */
function useReportTab(chosen: HomeTabName): void {
  // A tab chosen below another page is left unreported, and the uncovered event tries again once
  // that page has gone.
  const container = useContainer();
  const page = usePage();
  const reported = useRef<HomeTabName>(undefined);
  const report = () => {
    // Only the last reported tab is remembered. Going from wallet to home and back to wallet
    // therefore gives three events, while uncovering the same tab again gives none. The tab must
    // not be noted before the page is on top, or its event would be lost.
    if (reported.current === chosen || !page.isOnTop()) return;
    reported.current = chosen;
    trackEvent(container, homeTabs[chosen].event);
  };
  // As an effect event it reads the latest page without making the effect below depend on it, so
  // that effect runs only for a new tab.
  const onChoice = useEffectEvent(report);
  useEffect(() => {
    // This is set even while another page covers home; only the event waits.
    container.notifier(openTabProvider).state = chosen;
    onChoice();
  }, [container, chosen]);
  usePageEvents((event) => event === 'uncovered' && report());
}
