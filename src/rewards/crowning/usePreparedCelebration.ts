import { useEffect, useRef } from 'react';
import { useNavigation } from '../../navigation/navigation.ts';
import { preparePage } from '../../ui/pictures/usePreparedPages.ts';
import { wait } from '../../value/wait.ts';

const WAIT_AT_MOST_MS = 2000;

/** Has the page ready that celebrates a reward. The returned function waits until it can be shown whole. */
export function usePreparedCelebration(isNeeded = true): () => Promise<unknown> {
  const navigation = useNavigation();
  const ready = useRef<Promise<unknown>>(undefined);
  useEffect(() => {
    if (isNeeded) ready.current = preparePage(navigation, 'dailyRewardsCrowning');
  }, [navigation, isNeeded]);
  return () => Promise.race([ready.current, wait(WAIT_AT_MOST_MS)]);
}
