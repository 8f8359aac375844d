import { useMemo } from 'react';
import { useProvider } from '../../container/react.ts';
import { type Contest, running } from '../rules/contestFacts.ts';
import { newestContestProvider } from './contestNews.ts';

/** A contest from a list, as it is now. */
export function useNewest(listed: Contest): Contest {
  const newest = useProvider(newestContestProvider({ id: listed.cashBattle?.id }));
  return useMemo(() => (newest ? running(newest) : listed), [newest, listed]);
}
