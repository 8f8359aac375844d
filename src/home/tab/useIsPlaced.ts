import { useEffect, useRef, useState } from 'react';
import { useProvider } from '../../container/react.ts';
import { homeScreenContestNotifierProvider } from '../../contests/data/homeContests.ts';
import { areOffersKnownProvider } from '../offers/shownOffers.ts';
import { notificationTickerMessageProvider } from './notificationTicker.ts';

/** The contests wait so long for what stands above them, and longer for one in which the player's money is. */
const WAIT_FOR_NEWS_MS = 300;
const WAIT_FOR_OWN_MS = 1000;

/** Whether it is known what stands at the top of home, so that nothing below moves any more. */
export function useIsPlaced(): boolean {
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
