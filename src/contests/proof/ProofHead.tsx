/*
 * Heads the page with a back button and adds the rest as its data arrives. The back button needs
 * nothing, the name and the number of contests played need the player, the starting time needs the
 * contest too, and so does the block about fair play.
 */
import { useProvider } from '../../container/react.ts';
import type { CachedLeaderboardEntry } from '../../models/cashBattle.ts';
import type { TextKey } from '../../services/language/localization.ts';
import { useServerTime } from '../../services/time/clock.ts';
import { classes } from '../../ui/classes.ts';
import { AppBackButton } from '../../ui/controls/AppBackButton.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { epochOf, type Moment } from '../../value/moment.ts';
import type { Contest } from '../contest.ts';
import { FairPlayBlock } from './FairPlayBlock.tsx';
import css from './ProofHead.module.css';
import { contestsPlayedProvider } from './playerGames.ts';
import { timeAgo } from './timeAgo.ts';

interface ProofHeadProps {
  readonly contest: Contest | undefined;
  readonly player: CachedLeaderboardEntry | undefined;
}

/** Whose games these are. */
export const ProofHead = ({ contest, player }: ProofHeadProps) => (
  <header className={css.head}>
    <AppBackButton />
    {player && (
      <div className={css.who}>
        <h1 className={classes(text.title, css.name)}>
          {player.username}
          <span>#{player.userTag}</span>
        </h1>
        <p className={classes(text.small, text.soft)}>
          <Played userId={player.userID} />
          {contest?.startsAt && (
            <>
              {' | '}
              <Started at={contest.startsAt} />
            </>
          )}
        </p>
      </div>
    )}
    {contest && player && <FairPlayBlock contest={contest} player={player} />}
  </header>
);

function Played({ userId }: { userId: string }) {
  const say = useText();
  const { data, status } = useProvider(contestsPlayedProvider({ userId }));
  // Data goes before status, so a known number is shown whatever the status is, and 0 counts as
  // known. Without data a dash stands for a failure and dots for loading.
  return say('contest.proof.played', data ?? (status === 'error' ? '–' : '…'));
}

function Started({ at }: { at: Moment }) {
  const say = useText();
  const ago = useServerTime((now) => timeAgo(epochOf(at), now));
  // `ago` holds a count and the last part of a text key. When it is missing, the key ends in
  // 'justNow' and the count below is 0.
  const key: TextKey = `contest.proof.${ago?.[1] ?? 'justNow'}`;
  const [count = 0] = ago ?? [];
  // The span is made into a plain string first and then set into the sentence around it.
  return say('contest.proof.started', say.plain(key, count));
}
