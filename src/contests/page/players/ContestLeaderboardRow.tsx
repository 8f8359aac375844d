/*
 * Draws one row of a contest's player list and reports taps on it. A player who is banned or
 * disqualified gets a sign and a reason where others have their rank and figures. The row places
 * itself by its index, because the list draws just a part of its rows at a time. It also notes
 * whether a tap hit the warning about cancelled games, so that this can be counted apart before
 * the player is opened.
 */
import { memo, useRef } from 'react';
import { useContainer } from '../../../container/react.ts';
import type { CachedLeaderboardEntry } from '../../../models/cashBattle.ts';
import { analyticsServiceProvider } from '../../../services/analytics/analytics.ts';
import { RankBadge } from '../../../ui/boards/RankBadge.tsx';
import surface from '../../../ui/boards/surfaces.module.css';
import { classes } from '../../../ui/classes.ts';
import { TrackedTapArea } from '../../../ui/controls/TrackedTapArea.tsx';
import { Picture } from '../../../ui/pictures/Picture.tsx';
import { capitalize } from '../../../ui/text/capitalize.ts';
import { Money } from '../../../ui/text/Money.tsx';
import text from '../../../ui/text/text.module.css';
import { useText } from '../../../ui/text/useText.tsx';
import { NO_MONEY } from '../../../value/paise.ts';
import { equals } from '../../../value/value.ts';
import css from './ContestPlayers.module.css';
import { ReviewStatusLabel } from './ReviewStatusLabel.tsx';

interface RowProps {
  readonly player: CachedLeaderboardEntry;
  /**
   * Counted from 0 over the whole list, not over the rows drawn. It sets the distance from the
   * top, the stripe on odd rows and, plus one, the position told to screen readers.
   */
  readonly index: number;
  readonly isOwn: boolean;
  /**
   * Drops the prize column; the title row must leave out the same one, or the columns would no
   * longer match.
   */
  readonly hidesWon: boolean;
  readonly contestId: string;
  readonly isDone: boolean;
  readonly onOpen: (player: CachedLeaderboardEntry) => void;
}

/** One player of a contest: rank, name, what they have done and what they would win. A tap leads to their games. */
export const ContestLeaderboardRow = memo(
  ({ player, index, isOwn, hidesWon, contestId, isDone, onOpen }: RowProps) => {
    const say = useText();
    const container = useContainer();
    // Stays null for a player without cancelled games, as the warning is not drawn then.
    const warning = useRef<HTMLSpanElement>(null);
    // A ref rather than state: it is read at the next tap and has no effect on what is drawn.
    const isOnWarning = useRef(false);
    // Opens the player in either case; a tap on the warning is merely tracked in addition.
    const open = () => {
      if (isOnWarning.current)
        container.read(analyticsServiceProvider).trackButton('cancelledGameAlertIconTapped');
      onOpen(player);
    };
    // Takes away the rank, the top ten sign, the review status and the figures together. For the
    // viewer's own row it also removes the plate and changes the highlight. Where both flags are
    // set, the ban decides the sign and the wording.
    const isOut = player.banned || player.disqualified;
    return (
      <li
        className={classes(css.row, index % 2 === 1 && css.odd, isOwn && (isOut ? css.ownOut : css.own))}
        style={{ top: `calc(${index} * var(--row))` }}
        aria-posinset={index + 1}
        aria-current={isOwn || undefined}
        onClickCapture={({ target }) => {
          // The capture phase goes from the outside in, so this is noted before a click handler
          // inside the row runs. Every click writes it anew, so an earlier tap on the warning does
          // not linger. Without a warning the answer is false.
          isOnWarning.current = warning.current?.contains(target as Node) ?? false;
        }}
      >
        {isOwn && !isOut && <i className={classes(surface.board, surface.yours, css.plate)} />}
        <TrackedTapArea
          hasText
          button="cashBattleUserTransparency"
          className={classes(css.cells, hidesWon && css.practice)}
          onTap={open}
        >
          {isOut ? (
            <Picture name={player.banned ? 'things/ban.svg' : 'things/warning.svg'} className={css.ban} />
          ) : (
            <RankBadge rank={player.rank} />
          )}
          <span className={css.name}>
            {isDone && !isOut && player.rank >= 1 && player.rank <= 10 && (
              <Picture name="svgs/top_10.svg" label={say.plain('contest.top', 10)} className={css.topTen} />
            )}
            <span>
              {player.username}
              {!isOut && <ReviewStatusLabel userId={player.userID} contestId={contestId} isDone={isDone} />}
            </span>
            {player.invalidatedGameSessionCount > 0 && (
              <span ref={warning} className={css.warning}>
                <Picture name="svgs/cancelled_warning.svg" label={say.plain('contest.oneGameCancelled')} />
              </span>
            )}
          </span>
          {isOut ? <Reason player={player} /> : <Feats player={player} hidesWon={hidesWon} />}
        </TrackedTapArea>
      </li>
    );
  },
  equals,
);

/**
 * An empty or missing reason falls back to the general text about cheating.
 */
function Reason({ player }: { player: CachedLeaderboardEntry }) {
  const say = useText();
  return (
    <span className={classes(css.reason, text.small, text.soft)}>
      <b className={player.banned ? text.red : text.amber}>
        {say(player.banned ? 'contest.banned' : 'contest.disqualified')}
      </b>
      : {player.dqReason ? capitalize(player.dqReason) : say('contest.cheating')}
    </span>
  );
}

/**
 * The order must follow the titles above the list: kills, first places, top places, points, prize.
 * With fewer than 1 point the prize is shown as no money, whatever the estimate says.
 */
const Feats = ({ player, hidesWon }: { player: CachedLeaderboardEntry; hidesWon: boolean }) => (
  <>
    <span>{player.kills}</span>
    <span>{player.numTopOnes}</span>
    <span>{player.numTopTens}</span>
    <b>{player.battlePoints}</b>
    {!hidesWon && <Money amount={player.battlePoints < 1 ? NO_MONEY : player.estCashReward} />}
  </>
);
