import { provider } from '../../container/providers.ts';
import type { Contest } from '../../contests/contest.ts';
import { homeScreenContestNotifierProvider } from '../../contests/data/homeContests.ts';
import { homeListsProvider } from '../../contests/data/homeLists.ts';

interface ShownContests {
  readonly contests: readonly Contest[];
  readonly status: 'loading' | 'error' | 'data';
}

/** The contests that home shows: the player's own, then those that can be joined. */
export const shownContestsProvider = provider('shownContestsProvider', (ref): ShownContests => {
  const { data: own } = ref.watch(homeScreenContestNotifierProvider);
  const lists = ref.watch(homeListsProvider);
  const all = [
    ...(own?.upcoming ?? []),
    ...(own?.live ?? []),
    ...lists
      .flatMap(({ data }) => (data ? [...data.today, ...data.tomorrow, ...data.later] : []))
      .flatMap(({ joinableContests }) => joinableContests),
  ];
  const worst = (['error', 'loading'] as const).find((status) =>
    lists.some((list) => list.status === status),
  );
  return {
    // One that is only planned has no id yet.
    contests: [...new Map(all.map((contest) => [contest.id, contest])).values()].filter(({ id }) => id),
    status: worst ?? 'data',
  };
});
