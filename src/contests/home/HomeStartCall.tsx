/*
 * Announces that one of the player's own contests has gone live, for as long as home is the page
 * on top. The time of arrival on home goes to `StartCall` together with the contests that can be
 * played.
 */
import { useState } from 'react';
import { useContainer, useProvider } from '../../container/react.ts';
import { useWhileOnTop } from '../../navigation/navigation.ts';
import { readServerNow } from '../../services/time/clock.ts';
import { activeContestTileNotifierProvider } from '../data/activeContests.ts';
import { StartCall } from '../page/bar/StartCall.tsx';
import { contestView } from '../rules/contestView.ts';

/** Calls a player who waits on home when one of their own contests turns live there. */
export function HomeStartCall() {
  const container = useContainer();
  // Undefined while home is covered, which takes `StartCall` off the page.
  const [waitsSince, setWaitsSince] = useState<number>();
  useWhileOnTop(() => {
    // Uses the server's clock, so that a wrong device clock does not shift the time.
    setWaitsSince(readServerNow(container));
    return () => setWaitsSince(undefined);
  });
  // Includes the contests that have no card on home.
  const playing = useProvider(activeContestTileNotifierProvider, ({ shown, more }) =>
    [...shown, ...more].filter((contest) => contestView(contest).bar === 'playNote'),
  );
  return (
    <div role="status">
      {waitsSince !== undefined && <StartCall contests={playing} waitsSince={waitsSince} />}
    </div>
  );
}
