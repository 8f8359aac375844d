import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { useContainer, useListen, useProvider } from '../../container/react.ts';
import { moneyEpochProvider } from '../../wallet/balance/moneyEpoch.ts';
import { type ContestState, contestStateNotifierProvider } from '../data/contestState.ts';
import { contestIn } from '../page/contestIn.ts';
import { type Contest, idsOf } from '../rules/contestFacts.ts';

interface FreshContest {
  readonly contest: Contest;
  /** Only "fresh" figures are good enough to pay by. */
  readonly figures: 'loading' | 'fresh' | 'failed';
  readonly reload: () => void;
}

/** A contest as the server knows it now. `listed` fills the time until then; it may be from before a deposit. */
export function useFreshContest(listed: Contest): FreshContest {
  const provider = contestStateNotifierProvider(idsOf(listed));
  const state = useProvider(provider);
  const container = useContainer();
  const [isLoading, setIsLoading] = useState(true);
  // What stayed when it could not be read anew. Any news since then is good again.
  const [old, setOld] = useState<ContestState>();
  const loads = useRef(0);
  const { id, configId } = idsOf(listed);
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

  const contest = useMemo(() => contestIn(state), [state]);
  const isFresh = contest && state !== old;
  return {
    contest: contest ?? listed,
    figures: isLoading || state.kind === 'loading' ? 'loading' : isFresh ? 'fresh' : 'failed',
    reload,
  };
}
