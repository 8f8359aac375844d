import { useEffect, useState } from 'react';
import { useContainer, useProvider } from '../../container/react.ts';
import { useNavigation } from '../../navigation/navigation.ts';
import { readServerNow, useServerTime } from '../../services/clock.ts';
import { ownShowProvider } from '../data/tournaments.ts';
import { showCall } from '../rules/showCall.ts';

/** Leads from this page to the player's show when it begins. Gives the seconds until then, once it calls him. */
export function useShowCall(): number | undefined {
  const container = useContainer();
  const navigation = useNavigation();
  const [openedAt] = useState(() => readServerNow(container));
  const mega = useProvider(ownShowProvider({ type: 'mega' }));
  const quick = useProvider(ownShowProvider({ type: 'quick' }));
  const call = useServerTime((now) =>
    [mega, quick]
      .map((own) => own?.tournament && { id: own.id, seconds: showCall(own.tournament, openedAt, now) })
      .find((known) => known?.seconds !== undefined),
  );
  const dueId = call?.seconds === 0 ? call.id : undefined;
  useEffect(() => {
    if (dueId) navigation.replace('tournamentPage', { id: dueId });
  }, [navigation, dueId]);
  return call?.seconds;
}
