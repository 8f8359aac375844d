import { useMemo } from 'react';
import { useContainer, useProvider } from '../../container/react.ts';
import { tells } from '../../models/kit/partial.ts';
import { copy } from '../../value/value.ts';
import { type Contest, layOver } from '../contest.ts';
import { contestNewsProvider, newestContestProvider, withNews } from './contestNews.ts';
import { homeScreenContestNotifierProvider, ownContests } from './homeContests.ts';
import { useSinceStart } from './useSinceStart.ts';

/**
 * A contest from a list, as it is now. Lists of contests to join do not tell whether the player has joined: then home's
 * list of their own contests does.
 */
export function useNewest(listed: Contest): Contest {
  const container = useContainer();
  const { id } = listed;
  const news = useProvider(newestContestProvider({ id }));
  const own = useProvider(homeScreenContestNotifierProvider, (home) =>
    ownContests(home)?.find((contest) => contest.id === id),
  );
  const newest = useMemo(() => {
    const newest = withNews(listed, news);
    if (tells(newest, 'entry')) return newest;
    return own ? layOver(own, newest) : copy(newest, { entry: null });
  }, [listed, news, own]);
  return useSinceStart(newest, () => container.read(contestNewsProvider).askedAt(id));
}
