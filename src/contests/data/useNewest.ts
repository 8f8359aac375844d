import { useProvider } from '../../container/react.ts';
import type { Contest } from '../contest.ts';
import { newestContestProvider } from './contestNews.ts';

/** A contest from a list, as it is now. */
export const useNewest = (listed: Contest): Contest =>
  useProvider(newestContestProvider({ id: listed.id })) ?? listed;
