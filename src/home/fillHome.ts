/*
 * Starts the requests behind home early, so that their providers are already at work when home
 * reads them. Only the promotion theme is awaited. The returned promise therefore says nothing
 * about whether the other requests are done.
 */
import type { Reader } from '../container/ref.ts';
import { latestJoinedContestProvider } from '../contests/data/activeContests.ts';
import { homeScreenContestNotifierProvider } from '../contests/data/homeContests.ts';
import { homeListsProvider } from '../contests/data/homeLists.ts';
import { getContestPromotionThemeNotifierProvider } from '../contests/data/promotionTheme.ts';
import { rewardCalendarProvider } from '../rewards/data/rewardCalendar.ts';
import { walletStateNotifierProvider } from '../wallet/balance/walletState.ts';
import { bannerCarouselNotifierProvider } from '../wallet/bannerCarousel.ts';
import { notificationTickerMessageProvider } from './tab/notificationTicker.ts';

/** Asks for what home shows, before home is there. Whatever fails is told on home itself. */
export async function fillHome(ref: Reader): Promise<void> {
  ref.read(homeScreenContestNotifierProvider);
  ref.read(latestJoinedContestProvider);
  ref.read(bannerCarouselNotifierProvider);
  ref.read(notificationTickerMessageProvider);
  // What the first offers hang on.
  ref.read(walletStateNotifierProvider);
  ref.read(rewardCalendarProvider);
  // The lists are read only after the theme has settled. A failure is swallowed, so that they are
  // still asked for without a theme.
  await ref.settled(getContestPromotionThemeNotifierProvider).catch(() => {});
  ref.read(homeListsProvider);
}
