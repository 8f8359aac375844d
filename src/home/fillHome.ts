import type { Ref } from '../container/container.ts';
import { latestJoinedContestProvider } from '../contests/activeContests.ts';
import { homeScreenContestNotifierProvider } from '../contests/homeContests.ts';
import { homeListsProvider } from '../contests/homeLists.ts';
import { getContestPromotionThemeNotifierProvider } from '../contests/promotionTheme.ts';

/** Asks for what home shows, before home is there. Whatever fails is told on home itself. */
export async function fillHome(ref: Pick<Ref, 'read' | 'settled'>): Promise<void> {
  ref.read(homeScreenContestNotifierProvider);
  ref.read(latestJoinedContestProvider);
  await ref.settled(getContestPromotionThemeNotifierProvider).catch(() => {});
  ref.read(homeListsProvider);
}
