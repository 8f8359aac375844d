/*
 * Shows a line that can be tapped to fetch a contest's players again. The time until which the
 * loaded players count as cached decides the wording: a countdown while that time lies ahead, an
 * offer to refresh afterwards. Until such a time is known, only an empty span stands there.
 */
import { useNotifier, useProvider } from '../../../container/react.ts';
import { useServerTime } from '../../../services/time/clock.ts';
import { classes } from '../../../ui/classes.ts';
import { TrackedTapArea } from '../../../ui/controls/TrackedTapArea.tsx';
import { Glyph } from '../../../ui/pictures/Glyph.tsx';
import { CountdownText } from '../../../ui/text/CountdownText.tsx';
import text from '../../../ui/text/text.module.css';
import { useText } from '../../../ui/text/useText.tsx';
import { contestUsersNotifierProvider } from '../../data/contestUsers.ts';
import css from './ContestPlayers.module.css';

const SECOND_MS = 1000;

/** Asks for the players anew, and says when there may be something new. */
export function LeaderboardRefreshHint({ contestId }: { contestId: string }) {
  const say = useText();
  const players = contestUsersNotifierProvider({ contestId });
  const until = useProvider(players, ({ data }) => data?.cachedUntil);
  const notifier = useNotifier(players);
  // Compared in whole seconds, so the countdown gives way before it would stand at zero: with 1000
  // ms left it is still shown, with 999 the offer to refresh takes its place. The result is also
  // the key of the span below, so React mounts a new span at the change.
  const isFresh = useServerTime((now) => until !== undefined && until - now >= SECOND_MS);
  // Its place is kept, so that the players' titles stand still when it comes.
  if (until === undefined) return <span className={css.refresh} />;
  return (
    <TrackedTapArea
      hasText
      button="refreshLeaderboard"
      className={classes(css.refresh, text.small, text.soft)}
      onTap={() => notifier.refreshLeaderboardIfStale()}
    >
      <Glyph name="refresh" className={css.sign} />
      <span key={String(isFresh)} className={css.changing}>
        {isFresh
          ? say('contest.refreshIn', <CountdownText target={until} className={text.lavender} />)
          : say('contest.refresh')}
      </span>
    </TrackedTapArea>
  );
}
