import type { Writer } from '../../container/ref.ts';
import type { ContestPromotionTheme } from '../contestSlots.ts';
import { getGameContestProvider } from './gameContests.ts';
import { homeScreenContestNotifierProvider } from './homeContests.ts';
import { getContestPromotionThemeNotifierProvider, isSpecialEventTheme } from './promotionTheme.ts';

type Group = { readonly groupID?: string };

/** A promotion has a list for each of its groups. Without groups there is one list of everything. */
export const shownGroups = (theme: ContestPromotionTheme | undefined): readonly Group[] =>
  theme && isSpecialEventTheme(theme.theme) && theme.slotGroups.length > 0
    ? theme.slotGroups.map(({ id }) => ({ groupID: id }))
    : [{}];

/**
 * Reloads all lists of home: after a pull, a return to the app or a change of language. At a contest's start or end,
 * each view reloads only its own. What is shown stays until the answers are there.
 */
export async function refreshHomeContests(ref: Writer): Promise<void> {
  await Promise.all([refreshLists(ref), ref.notifier(homeScreenContestNotifierProvider).refresh(true)]);
}

/** For the return to home. News keeps the contests current, so only old lists are reloaded. */
export async function catchUpHomeContests(ref: Writer): Promise<void> {
  await Promise.all([
    refreshLists(ref, LISTS_STAY_GOOD_MS),
    ref.notifier(homeScreenContestNotifierProvider).refresh(false),
  ]);
}

/** For the return from the background. Another promotion has other lists, which may be hours old. */
export async function refreshPromotion(ref: Writer): Promise<void> {
  const themes = ref.notifier(getContestPromotionThemeNotifierProvider);
  const before = themes.state.data?.theme;
  await themes.refreshHomePromotionTheme();
  if (themes.state.data?.theme !== before) await refreshLists(ref, LISTS_STAY_GOOD_MS);
}

export const LISTS_STAY_GOOD_MS = 30_000;

/** Only those that can be joined, if they are at least this old. */
export async function refreshLists(ref: Writer, leastAgeMs = 0): Promise<void> {
  const themes = ref.notifier(getContestPromotionThemeNotifierProvider);
  if (themes.state.status === 'error') await themes.refreshHomePromotionTheme();
  const { status, data } = themes.state;
  // Until the theme is known, no list has been loaded.
  if (!data && status !== 'error') return;
  const lists = shownGroups(data).map((group) =>
    ref.notifier(getGameContestProvider(group)).refresh(leastAgeMs),
  );
  // The lists of a promotion are shown one by one, so the caller does not wait for all of them.
  if (!data || !isSpecialEventTheme(data.theme)) await Promise.all(lists);
}
