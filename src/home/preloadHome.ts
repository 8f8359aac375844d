import type { Reader } from '../container/ref.ts';
import { latestJoinedContestProvider } from '../contests/data/activeContests.ts';
import { homeScreenContestNotifierProvider } from '../contests/data/homeContests.ts';
import { homeListsProvider } from '../contests/data/homeLists.ts';
import { getContestPromotionThemeNotifierProvider } from '../contests/data/promotionTheme.ts';
import { rewardCalendarProvider } from '../rewards/data/rewardCalendar.ts';
import { walletStateNotifierProvider } from '../wallet/balance/walletState.ts';
import { bannerCarouselNotifierProvider } from '../wallet/bannerCarousel.ts';
import { notificationTickerMessageProvider } from './tab/notificationTicker.ts';

/** Starts loading home's data before home is shown. Home itself handles failures. */
export async function preloadHome(ref: Reader): Promise<void> {
  // The lists of contests wait for it, so it is asked for first.
  const theme = ref.settled(getContestPromotionThemeNotifierProvider).catch(() => {});
  ref.read(homeScreenContestNotifierProvider);
  ref.read(latestJoinedContestProvider);
  ref.read(bannerCarouselNotifierProvider);
  ref.read(notificationTickerMessageProvider);
  // The first offers depend on these.
  ref.read(walletStateNotifierProvider);
  ref.read(rewardCalendarProvider);
  await theme;
  ref.read(homeListsProvider);
}
