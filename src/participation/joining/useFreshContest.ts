import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { useListen, useNotifier, useProvider } from '../../container/react.ts';
import { contestStateNotifierProvider } from '../../contests/contestState.ts';
import { contestsAreStaleProvider } from '../../contests/contestsAreStale.ts';
import { type Contest, idsOf } from '../../contests/model/contestFacts.ts';
import { contestIn } from '../contestIn.ts';

export interface FreshContest {
  readonly contest: Contest;
  /** Only "fresh" figures are good enough to pay by. */
  readonly figures: 'loading' | 'fresh' | 'failed';
  readonly reload: () => void;
}

/** A contest as the server knows it now. `listed` fills the time until then; it may be from before a deposit. */
export function useFreshContest(listed: Contest): FreshContest {
  const provider = contestStateNotifierProvider(idsOf(listed));
  const state = useProvider(provider);
  const notifier = useNotifier(provider);
  const [isLoading, setIsLoading] = useState(true);
  const loads = useRef(0);
  const reload = useCallback(async () => {
    const own = ++loads.current;
    setIsLoading(true);
    await notifier.fetchContest();
    if (own === loads.current) setIsLoading(false);
  }, [notifier]);
  useEffect(() => {
    reload();
  }, [reload]);
  useListen(contestsAreStaleProvider, reload);

  const loaded = useMemo(() => contestIn(state), [state]);
  // A reload that fails does not take away what was there.
  const [known, setKnown] = useState(listed);
  if (loaded && loaded !== known) setKnown(loaded);
  return {
    contest: loaded ?? known,
    figures: isLoading || state.kind === 'loading' ? 'loading' : loaded ? 'fresh' : 'failed',
    reload,
  };
}
