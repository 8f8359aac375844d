/*
 * Watches the player's mega and quick shows against server time and reports the one that calls.
 * While the seconds run the caller gets the show's id and the time left; at zero the current page
 * is replaced by the show's page.
 */
import { useState } from 'react';
import { useContainer, useProvider } from '../../container/react.ts';
import { useNavigation, useWhileOnTop } from '../../navigation/navigation.ts';
import { readServerNow, useServerTime } from '../../services/time/clock.ts';
import { ownShowProvider } from '../data/tournaments.ts';
import { showCall } from '../rules/showCall.ts';

interface ShowCall {
  /** Of the show. */
  readonly id: string;
  /** Until its page opens. */
  readonly seconds: number;
}

/** Opens the player's show three seconds after it has begun. Undefined until it begins. */
export function useShowCall(): ShowCall | undefined {
  const container = useContainer();
  const navigation = useNavigation();
  const [openedAt] = useState(() => readServerNow(container));
  const mega = useProvider(ownShowProvider({ type: 'mega' }));
  const quick = useProvider(ownShowProvider({ type: 'quick' }));
  const call = useServerTime((now) => {
    // Mega comes first, so it wins when both shows call at once.
    for (const own of [mega, quick]) {
      const seconds = own?.tournament ? showCall(own.tournament, openedAt, now) : undefined;
      if (own && seconds !== undefined) return { id: own.id, seconds };
    }
    return undefined;
  });
  // Stays undefined until zero, so the effect below sees one change of its key and not one each
  // second.
  const dueId = call?.seconds === 0 ? call.id : undefined;
  useWhileOnTop(() => {
    if (dueId) navigation.replace('tournamentPage', { id: dueId });
    return undefined;
  }, dueId);
  return call;
}
