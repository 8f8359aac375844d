import { useEffect, useState } from 'react';
import { InfiniteScrollDataNotifier, type PageArgs } from '../../api/pagedList.ts';
import { notifierFamily } from '../../container/providers.ts';
import type { Contest } from '../../contests/contest.ts';
import { LISTS_STAY_GOOD_MS } from '../../contests/data/refreshHomeContests.ts';
import { startStopwatch } from '../../value/stopwatch.ts';
import { fetchTournaments } from './fetchTournaments.ts';

class CustomTournaments extends InfiniteScrollDataNotifier<Contest, { readonly search: string }> {
  readonly pageSize = 10;
  #ageMs = startStopwatch();

  protected readonly fetchPage = (page: PageArgs) => {
    if (!page.after) this.#ageMs = startStopwatch();
    return fetchTournaments(this.ref, { page, search: this.key.search });
  };

  /** For a return to the page: tournaments may have changed meanwhile. */
  catchUp = () => {
    if (this.#ageMs() >= LISTS_STAY_GOOD_MS) this.reloadAll();
  };
}

/** The tournaments that players have created, filtered by a text in their name. */
export const customTournamentsProvider = notifierFamily('customTournamentsProvider', CustomTournaments);

const MIN_LENGTH = 3;
const TYPING_PAUSE_MS = 500;

/** The text to search for, once the player has stopped typing. Texts of one or two letters are ignored. */
export function useSearchQuery(typed: string): string {
  const [query, setQuery] = useState('');
  useEffect(() => {
    const wanted = typed.trim();
    if (wanted.length > 0 && wanted.length < MIN_LENGTH) return;
    const timer = setTimeout(() => setQuery(wanted), TYPING_PAUSE_MS);
    return () => clearTimeout(timer);
  }, [typed]);
  return query;
}
