import type { Ref } from '../../container/ref.ts';
import type { ContestPromotionTheme } from '../../models/contestSlots.ts';
import { latestJoinedContestProvider } from './activeContests.ts';
import { getGameContestProvider } from './gameContests.ts';
import { homeScreenContestNotifierProvider } from './homeContests.ts';
import { getContestPromotionThemeNotifierProvider, isSpecialEventTheme } from './promotionTheme.ts';

type Group = { readonly groupID?: string };

/** A promotion has a list for each of its groups; on other days there is one list of everything. */
export const shownGroups = (theme: ContestPromotionTheme | undefined): readonly Group[] =>
  theme && isSpecialEventTheme(theme.theme) ? theme.slotGroups.map(({ id }) => ({ groupID: id })) : [{}];

/**
 * Brings home's contests up to date: after a pull, a join, a contest's start or end. What is shown stays until
 * the answers are there.
 */
export async function refreshHomeContests(ref: Pick<Ref, 'read' | 'notifier'>): Promise<void> {
  const themes = ref.notifier(getContestPromotionThemeNotifierProvider);
  if (themes.state.status === 'error') await themes.refreshHomePromotionTheme();
  ref.notifier(latestJoinedContestProvider).refresh();
  const { status, data } = themes.state;
  // While it is not known which lists there are, none has been loaded either.
  if (data || status === 'error') {
    const lists = shownGroups(data).map((group) => ref.notifier(getGameContestProvider(group)).refresh());
    // The lists of a promotion come in one by one.
    if (!data || !isSpecialEventTheme(data.theme)) await Promise.all(lists);
  }
  await ref.notifier(homeScreenContestNotifierProvider).refresh();
}
