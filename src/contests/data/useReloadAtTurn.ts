import { useEffect, useEffectEvent, useRef } from 'react';
import { useContainer } from '../../container/react.ts';
import { useRepeatOnTop } from '../../navigation/useRepeatOnTop.ts';
import { runLater } from '../../services/phone/tryAgain.ts';
import { readServerNow, useServerTime } from '../../services/time/clock.ts';
import type { Contest } from '../contest.ts';
import { isFilling, isRunning, nextTurn } from '../rules/phases.ts';
import { lastTimeToAsk } from '../rules/turns.ts';

/** Phones that show the same list do not all ask in the same second. */
const SPREAD_MS = 15_000;
const ASK_FOR_TURN_EVERY_MS = 20_000;

/**
 * Reloads when one of the contests should have begun or ended, and repeats that until it has. `isForAll`: many phones
 * show them, so each of them waits a little longer, and does not ask in the background. `reload` hears how long it has
 * been due: what was loaded since then is new enough.
 */
export function useReloadAtTurn(
  contests: readonly Contest[],
  reload: (dueForMs: number) => void,
  isForAll = false,
): void {
  const container = useContainer();
  const turns = contests.map((contest) => nextTurn(contest)?.epochMilliseconds ?? Number.POSITIVE_INFINITY);
  const due = useServerTime((now) => lastTimeToAsk(turns, now));
  const last = useRef(Number.NEGATIVE_INFINITY);
  const stopWaiting = useRef<() => void>(undefined);
  const onTurn = useEffectEvent(() => {
    stopWaiting.current = undefined;
    reload(readServerNow(container) - last.current);
  });
  // Each time to ask that is later than the last one brings one reload.
  useEffect(() => {
    // The phone's clock was ahead, and is right again.
    if (last.current > readServerNow(container)) last.current = due;
    // It is an earlier one when a contest has left the list.
    if (due <= last.current) return;
    last.current = due;
    if (isForAll) stopWaiting.current ??= runLater(container, Math.random() * SPREAD_MS, () => onTurn());
    else onTurn();
  }, [container, due, isForAll]);
  useEffect(() => () => stopWaiting.current?.(), []);
}

/** Reloads while nobody knows when one of the player's own contests begins or ends: some wait for enough players. */
export function useReloadUntilTurnIsKnown(contests: readonly Contest[], reload: () => void): void {
  const isTurnUnknown = contests.some(
    (contest) => contest.entry && (isFilling(contest) || isRunning(contest)) && !nextTurn(contest),
  );
  useRepeatOnTop(isTurnUnknown, ASK_FOR_TURN_EVERY_MS, reload);
}
