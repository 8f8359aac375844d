import { useCallback, useEffect, useRef, useState } from 'react';
import type { AsyncValue } from '../../container/async.ts';
import { useContainer, useListen, useProvider } from '../../container/react.ts';
import { moneyEpochProvider } from '../../wallet/balance/moneyEpoch.ts';
import type { Contest } from '../contest.ts';
import { contestStateNotifierProvider } from '../data/contestState.ts';

interface FreshContest {
  readonly contest: Contest;
  /** Only "fresh" figures are good enough to pay by. */
  readonly figures: 'loading' | 'fresh' | 'failed';
  readonly reload: () => void;
}

/** A contest as the server knows it now. `listed` fills the time until then; it may be from before a deposit. */
export function useFreshContest(listed: Contest): FreshContest {
  const provider = contestStateNotifierProvider(listed);
  const state = useProvider(provider);
  const container = useContainer();
  const [isLoading, setIsLoading] = useState(true);
  // What stayed when it could not be read anew. Any news since then is good again.
  const [old, setOld] = useState<AsyncValue<Contest>>();
  const loads = useRef(0);
  const { id, configId } = listed;
  const reload = useCallback(async () => {
    const own = ++loads.current;
    const member = contestStateNotifierProvider({ id, configId });
    setIsLoading(true);
    const isRead = await container.notifier(member).reload();
    if (own !== loads.current) return;
    setOld(isRead ? undefined : container.read(member));
    setIsLoading(false);
  }, [container, id, configId]);
  useEffect(() => {
    reload();
  }, [reload]);
  useListen(moneyEpochProvider, reload);

  const isFresh = state.data && state !== old;
  return {
    contest: state.data ?? listed,
    figures: isLoading || state.status === 'loading' ? 'loading' : isFresh ? 'fresh' : 'failed',
    reload,
  };
}
