/*
 * Renders the card of one round's game, and with it either the number of players above or the
 * PlayAgainKey below, never both. Which one it is follows from whether the round is the last of
 * the configuration and whether the caller calls it past. The component is memoised, so a render
 * of the parent with equal props passes it by.
 */
import { memo } from 'react';
import type { TwistGame } from '../../games/catalogue.ts';
import { GameCoverCard } from '../../games/GameCoverCard.tsx';
import { Board } from '../../ui/boards/Board.tsx';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { Picture } from '../../ui/pictures/Picture.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import type { TwistTournament } from '../records.ts';
import { PlayAgainKey } from './PlayAgainKey.tsx';
import css from './RoundInfoColumn.module.css';

interface RoundInfoColumnProps {
  readonly tournament: TwistTournament;
  /** Undefined if this version of the app does not know the game. */
  readonly game: TwistGame | undefined;
  /**
   * Counts from 1, so the last round equals the length of config.rounds.
   */
  readonly round: number;
  /** Whether later rounds have been played. */
  readonly isPast: boolean;
}

/** What was played, and by how many. */
export const RoundInfoColumn = memo(({ tournament, game, round, isPast }: RoundInfoColumnProps) => {
  const say = useText();
  // Of 5 rounds, round 2 shows the player count while it is the latest. Opened again later it is
  // past, and gets the key and the other wording on its tag. Round 5 gets the key in either case.
  const isFinal = round === tournament.config.rounds.length;
  return (
    <div className={css.column}>
      {!isFinal && !isPast && (
        <p className={classes(surface.cut, css.players)}>
          {say('twist.totalPlayers', tournament.playerCount)}
        </p>
      )}
      <div className={css.card}>
        {game ? (
          <GameCoverCard game={game} className={css.cover} />
        ) : (
          <Board className={classes(css.cover, css.closed)}>
            <Picture name="show/closed.svg" className={css.question} />
            <p className={text.bold}>{say('twist.newerGame')}</p>
          </Board>
        )}
        <b className={classes(surface.tag, css.tag)}>
          {isPast ? say('twist.playedInRound', round) : say('twist.roundTitle', round)}
        </b>
      </div>
      {(isFinal || isPast) && <PlayAgainKey />}
    </div>
  );
});
