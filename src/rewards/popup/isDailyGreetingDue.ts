/*
 * Decides whether the daily popup should be shown now. The checks that need no waiting come first,
 * so a popup already seen this Indian day or an open rewards tab ends it early.
 */
import type { Reader } from '../../container/ref.ts';
import { openTabProvider } from '../../navigation/openTab.ts';
import { readServerNow } from '../../services/time/clock.ts';
import { ftueStateNotifierProvider } from '../../user/ftueState.ts';
import { indianDayOf } from '../../value/indianDay.ts';
import { bannerCarouselNotifierProvider } from '../../wallet/bannerCarousel.ts';
import { rewardCalendarProvider } from '../data/rewardCalendar.ts';
import { isAnyWaiting } from '../rules/calendar.ts';

function isWanted(ref: Reader): boolean {
  const { dailyRewardsPopupLastSeen: lastSeen } = ref.read(ftueStateNotifierProvider);
  const wasSeenToday =
    lastSeen !== null && indianDayOf(lastSeen.epochMilliseconds) === indianDayOf(readServerNow(ref));
  return !wasSeenToday && ref.read(openTabProvider) !== 'dailyRewards';
}

/** Whether the player is to be greeted with a reward. It waits for the answers that tell. */
export async function isDailyGreetingDue(ref: Reader): Promise<boolean> {
  if (!isWanted(ref)) return false;
  const [offers, { rewards }] = await Promise.all([
    ref.settled(bannerCarouselNotifierProvider),
    ref.settled(rewardCalendarProvider),
  ]);
  // `isWanted` is asked again because the tab may have been opened, or the popup seen, while the
  // two answers were awaited.
  return offers.some(({ type }) => type === 'dailyLoginReward') && isAnyWaiting(rewards) && isWanted(ref);
}
