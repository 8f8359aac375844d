import { useMemo } from 'react';
import { useProvider } from '../../container/react.ts';
import { answerOf, type Contest, withAnswer } from '../contest.ts';
import { newestContestProvider, tellsEntry, withNews } from './contestNews.ts';
import { homeScreenContestNotifierProvider, ownContests } from './homeContests.ts';

/** A contest from a list, as it is now. Lists do not say whether the player is in it, but home's own contests do. */
export function useNewest(listed: Contest): Contest {
  const { id } = listed;
  const news = useProvider(newestContestProvider({ id }));
  const own = useProvider(homeScreenContestNotifierProvider, (home) =>
    ownContests(home)?.find((contest) => contest.id === id),
  );
  return useMemo(() => withOwnEntry(withNews(listed, news), own), [listed, news, own]);
}

function withOwnEntry(contest: Contest, own: Contest | undefined): Contest {
  if (!own || tellsEntry(contest)) return contest;
  return withAnswer(contest, { currentUser: answerOf(own).currentUser });
}
