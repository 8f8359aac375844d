import { useEffect, useEffectEvent } from 'react';
import { useServerTime } from '../../services/time/clock.ts';
import type { Contest } from '../contest.ts';
import { nextTurn } from '../rules/phases.ts';

/** The server takes a moment to start or end a contest. */
const RELOAD_AFTER_MS = 2000;
/** Each further wait is twice as long. */
const RELOAD_AGAIN_AFTER_MS = 10_000;

/** Reloads when one of the contests should have begun or ended, and repeats that until it has. */
export function useReloadAtTurn(contests: readonly Contest[], reload: (isFirst: boolean) => void): void {
  const turn = Math.min(
    ...contests.map((contest) => nextTurn(contest)?.epochMilliseconds ?? Number.POSITIVE_INFINITY),
  );
  const reloads = useServerTime((now) => {
    const late = Math.max(0, now - turn - RELOAD_AFTER_MS);
    return Math.ceil(Math.log2(1 + late / RELOAD_AGAIN_AFTER_MS));
  });
  const onTurn = useEffectEvent(reload);
  useEffect(() => {
    if (reloads > 0) onTurn(reloads === 1);
  }, [reloads]);
}
