/*
 * Runs one round: finds the game by name and gives GameRound its scope, clock, score and the score
 * to beat. Points flow the other way, from the game through a time stamp into the points notifier.
 * The state of that notifier then decides which sign is shown with the game.
 */
import { useState } from 'react';
import { useContainer, useProvider } from '../../container/react.ts';
import { twistGameByName } from '../../games/catalogue.ts';
import { GameRound } from '../../games/frame/GameRound.tsx';
import { RoundClock } from '../../games/frame/RoundClock.tsx';
import { serverTimeAt } from '../../services/time/clock.ts';
import { Board } from '../../ui/boards/Board.tsx';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { pointsNotifierProvider } from '../data/points.ts';
import { useRoundScope } from '../data/useRoundScope.ts';
import { useRoundTime } from '../data/useRoundTime.ts';
import { scoreToBeat } from '../rules/board.ts';
import { isPlayedElsewhere } from '../rules/uploadMachine.ts';
import { StagePage } from '../stage/StagePage.tsx';
import { WaitingSign } from '../WaitingSign.tsx';
import css from './PlayingGame.module.css';
import type { PhaseProps } from './phase.ts';

/** A round while it is played. Every player of the tournament is dealt the same. */
export function PlayingGame({ id, state }: PhaseProps<'playingGame'>) {
  const { tournament, round, score, leaderboard, playEndsAt, miniGameId } = state;
  const say = useText();
  const container = useContainer();
  const userId = useProvider(currentUserStateNotifierProvider, (user) => user?.id) ?? '';
  const points = pointsNotifierProvider({ id });
  // Uploads still in the sent list bring up the waiting sign, unless the notice about play
  // elsewhere takes its place.
  const isWaiting = useProvider(points, ({ sent }) => sent.length > 0);
  const isElsewhere = useProvider(points, (uploads) => isPlayedElsewhere(uploads, round));
  // Rounds count from 1 and the list from 0, so round 3 reads rounds[2]. The round must lie within
  // the configuration.
  const roundConfig = tournament.config.rounds[round - 1]!;
  const time = useRoundTime(tournament, playEndsAt, roundConfig.playTimeInSeconds);
  const scope = useRoundScope(tournament, round);
  // Read once per mount, so the starting figure does not grow as puzzles are shown. A stored count
  // belongs to its own round: 5 puzzles noted for round 2 give 5 there and 0 in round 3.
  const [puzzlesSeen] = useState(() => {
    const before = container.read(points);
    return before.round === round ? before.puzzlesShown : 0;
  });

  // An unknown name gives no game, and then a message is shown while the clock stays in view. The
  // hooks all stand above this return, as React requires.
  const game = twistGameByName(miniGameId);
  if (!game) {
    return (
      <StagePage end={<RoundClock time={time} />}>
        <Board roomy>
          <h1 className={text.title}>{say('twist.newerGame')}</h1>
        </Board>
      </StagePage>
    );
  }
  return (
    <GameRound
      game={game}
      scope={scope}
      time={time}
      score={score}
      lastRewardedScore={scoreToBeat(leaderboard, roundConfig, { userId, points: score })}
      puzzlesSeen={puzzlesSeen}
      onPuzzleSeen={(count) => container.notifier(points).show(round, count)}
      onPoints={(change, steadyMs, puzzles) => {
        // The steady reading becomes server time, and the tournament's offset is then taken off:
        // 10,000 with an offset of 400 is stored as 9,600.
        const atMs = serverTimeAt(container, steadyMs) - tournament.offset;
        container.notifier(points).score(round, change, atMs, puzzles);
      }}
      sign={
        isElsewhere ? (
          <p role="alert" className={classes(surface.cut, text.amber, css.refusal)}>
            {say('twist.playedElsewhere')}
          </p>
        ) : (
          isWaiting && <WaitingSign what="points" className={css.waiting} />
        )
      }
    />
  );
}
