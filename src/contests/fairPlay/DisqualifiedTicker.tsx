/*
 * Steps through the names of a contest's disqualified players. The provider supplies the list and
 * `shown` is the index into it; each render with a next player arms one timer, which raises the
 * index and so leads to the next render.
 */
import { useEffect, useState } from 'react';
import { useProvider } from '../../container/react.ts';
import { MarkupText } from '../../ui/text/MarkupText.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import type { Contest } from '../contest.ts';
import css from './DisqualifiedTicker.module.css';
import { getDQUserForContestProvider } from './disqualifiedUsers.ts';

const EACH_MS = 2000;

/** Shows the disqualified players one after the other, and stops at the last one. */
export function DisqualifiedTicker({ contest }: { contest: Contest }) {
  const say = useText();
  const { data: players } = useProvider(getDQUserForContestProvider({ id: contest.id }));
  const [shown, setShown] = useState(0);
  // With three players, index 2 gives 3 < 3, so no further timer is set. A list that is still
  // loading counts as length 0.
  const hasNext = shown + 1 < (players?.length ?? 0);
  useEffect(() => {
    if (!hasNext) return;
    const timer = setTimeout(() => setShown(shown + 1), EACH_MS);
    return () => clearTimeout(timer);
  }, [shown, hasNext]);

  if (!players) return null;
  // The list gets shorter when a disqualification is withdrawn.
  const player = players[Math.min(shown, players.length - 1)];
  // For an empty list the index is min(0, -1) = -1, which finds no player.
  if (!player) {
    const none =
      contest.state === 'done' ? 'contest.disqualifiedPlayers.none' : 'contest.disqualifiedPlayers.noneYet';
    return <span className={css.one}>{say(none)}</span>;
  }
  // The key changes with the player, so each name mounts a new element.
  return (
    <MarkupText
      key={player.user.id}
      text={['contest.disqualifiedPlayers.one', player.user.username ?? '']}
      highlight={text.red}
      className={css.one}
    />
  );
}
