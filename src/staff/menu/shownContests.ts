import { provider } from '../../container/providers.ts';
import { useProvider } from '../../container/react.ts';
import type { Contest } from '../../contests/contest.ts';
import { contestStateNotifierProvider } from '../../contests/data/contestState.ts';
import { homeScreenContestNotifierProvider } from '../../contests/data/homeContests.ts';
import { homeListsProvider } from '../../contests/data/homeLists.ts';

/** What home shows: the player's own contests, then those on offer. */
export const shownContestsProvider = provider('shownContestsProvider', (ref): readonly Contest[] => {
  const { data: own } = ref.watch(homeScreenContestNotifierProvider);
  const groups = ref
    .watch(homeListsProvider)
    .flatMap(({ data }) => (data ? [...data.today, ...data.tomorrow, ...data.later] : []));
  const all = [
    ...(own?.upcoming ?? []),
    ...(own?.live ?? []),
    ...groups.flatMap(({ joinableContests }) => joinableContests),
  ];
  // One that is only planned has no id yet.
  return [...new Map(all.map((contest) => [contest.id, contest])).values()].filter(({ id }) => id);
});

/** The contest as it is now: a list does not tell who joins meanwhile. */
export const useFollowed = (listed: Contest): Contest =>
  useProvider(contestStateNotifierProvider({ id: listed.id }), ({ data }) => data) ?? listed;
