import { useEffect, useRef, useState } from 'react';
import { useProvider } from '../../container/react.ts';
import { homeScreenContestNotifierProvider } from '../../contests/data/homeContests.ts';
import { areOffersKnownProvider } from '../offers/shownOffers.ts';
import { notificationTickerMessageProvider } from './notificationTicker.ts';

/** How long the list waits for the news and offers above it, and for the player's own contest. */
const WAIT_FOR_NEWS_MS = 300;
const WAIT_FOR_OWN_MS = 1000;

/** Whether everything above the list of contests is known, so that the list will not move any more. */
export function useIsTopKnown(): boolean {
  const isOwnKnown = useProvider(
    homeScreenContestNotifierProvider,
    ({ data, status }) => data !== undefined || status === 'error',
  );
  const areOffersKnown = useProvider(areOffersKnownProvider);
  const isNewsKnown = useProvider(notificationTickerMessageProvider, ({ status }) => status !== 'loading');
  const [waitedMs, setWaitedMs] = useState(0);
  useEffect(() => {
    const timers = [WAIT_FOR_NEWS_MS, WAIT_FOR_OWN_MS].map((time) => setTimeout(setWaitedMs, time, time));
    return () => timers.forEach(clearTimeout);
  }, []);
  const wasPlaced = useRef(false);
  wasPlaced.current ||=
    (isOwnKnown || waitedMs >= WAIT_FOR_OWN_MS) &&
    ((areOffersKnown && isNewsKnown) || waitedMs >= WAIT_FOR_NEWS_MS);
  return wasPlaced.current;
}
