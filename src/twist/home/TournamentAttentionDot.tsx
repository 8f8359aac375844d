/*
 * Draws a pulsing dot while the player's own show of one type is waiting or over, and nothing in
 * the phases between.
 */
import { useProvider } from '../../container/react.ts';
import { useServerTime } from '../../services/time/clock.ts';
import { PulseEffect } from '../../ui/motion/PulseEffect.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { ownShowProvider } from '../data/tournaments.ts';
import { whereIs } from '../rules/whereIs.ts';
import css from './TournamentAttentionDot.module.css';

/** Marks a kind of tournament in which the player's own one waits, or is over. */
export function TournamentAttentionDot({ type }: { readonly type: 'mega' | 'quick' }) {
  const say = useText();
  const own = useProvider(ownShowProvider({ type }));
  // Worked out from the server's time, so the dot can come and go without new data. Without a show
  // this is false, which is why the next check looks at the show itself.
  const isRunning = useServerTime(
    (now) => !!own?.tournament && !['waiting', 'over'].includes(whereIs(own.tournament, now).phase),
  );
  if (!own || own.tournament === undefined || isRunning) return null;
  return (
    <span className={css.place}>
      <PulseEffect lowest={0.2}>
        <i className={css.dot} role="img" aria-label={say.plain('twist.isIn')} />
      </PulseEffect>
    </span>
  );
}
