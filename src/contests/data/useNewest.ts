import { useMemo } from 'react';
import { useProvider } from '../../container/react.ts';
import type { Contest } from '../contest.ts';
import { newestContestProvider, withNews } from './contestNews.ts';

/** A contest from a list, as it is now. */
export function useNewest(listed: Contest): Contest {
  const news = useProvider(newestContestProvider({ id: listed.id }));
  return useMemo(() => withNews(listed, news), [listed, news]);
}
