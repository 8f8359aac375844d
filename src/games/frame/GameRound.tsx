import { type ReactNode, useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { useContainer, useNotifier, useProvider } from '../../container/react.ts';
import { useWorksOffline } from '../../services/phone/connectivity.ts';
import { soundEffectServiceProvider } from '../../services/sound/sound.ts';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { LogoLoader } from '../../ui/motion/LogoLoader.tsx';
import { useAfterPaint } from '../../ui/motion/useAfterPaint.ts';
import { Drawing } from '../../ui/pictures/Drawing.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { catalogue, type TwistGame } from '../catalogue.ts';
import type { PlayableGame } from '../PlayableGame.ts';
import { isToy, type PlayableToy } from '../PlayableToy.ts';
import type { GameRoundScope } from '../rules/roundScope.ts';
import { type RoundTime, timeLeft } from '../rules/roundTime.ts';
import { NO_SCORE } from '../rules/score.ts';
import field from './field.module.css';
import css from './GameRound.module.css';
import { Puzzles } from './Puzzles.tsx';
import { QuestionLine } from './QuestionLine.tsx';
import { RoundClock } from './RoundClock.tsx';
import { type Mood, RoundScorePanel } from './RoundScorePanel.tsx';
import { type Round, RoundScope } from './round.ts';
import { gameProvider, type RoundKey, type RoundPlay, roundPlayNotifierProvider } from './roundPlay.ts';
import { roundSounds } from './roundSounds.ts';
import { StreakMeter } from './StreakMeter.tsx';
import { ToyField } from './ToyField.tsx';
import { streakSound, useFeedback } from './useFeedback.ts';
import { useGameIntro } from './useGameIntro.ts';

interface GameRoundProps {
  readonly game: TwistGame;
  readonly scope: GameRoundScope;
  readonly time: RoundTime;
  /** The score to show, if the caller keeps it. Absent: that of this round. */
  readonly score?: number;
  /** The score that the last prize needs at the moment, if there are prizes. */
  readonly lastRewardedScore?: number | undefined;
  /** How many puzzles of this round were seen before a reload of the page. */
  readonly puzzlesSeen?: number;
  /**
   * Called for each change of the score. `steadyMs`: when the finger came down. `puzzlesSeen`: including the puzzle
   * that comes after this answer.
   */
  readonly onPoints?: (points: number, steadyMs: number, puzzlesSeen: number) => void;
  readonly onPuzzleSeen?: (count: number) => void;
  /** Plays the game's jingle each time, and not only in its first round on this phone. */
  readonly opensWithJingle?: boolean;
  /** A sign beside the score. */
  readonly sign?: ReactNode;
  /** Is drawn over the room and behind the puzzle. */
  readonly backdrop?: ReactNode;
  /** Removes the puzzle, and leaves the rest of the round on screen. */
  readonly isOver?: boolean;
}

/** A game while it is played, in a live tournament or for practice. */
export function GameRound(props: GameRoundProps) {
  const { game, scope, time } = props;
  const say = useText();
  const code = useGameCode(game);
  useWorksOffline();
  return (
    <main className={css.round}>
      {code ? (
        <Play {...props} code={code} />
      ) : (
        <>
          <div className={css.missing}>
            <LogoLoader />
          </div>
          <QuestionLine game={game} mistakes={0} />
        </>
      )}
      <p className={classes(surface.cut, css.name)}>
        {catalogue[game].displayName}
        <span>{say('round.level', scope.difficulty)}</span>
      </p>
      <RoundClock time={time} className={css.clock} />
    </main>
  );
}

const TRY_AGAIN_AFTER_MS = 1000;

/** Fetches the game's code, again and again if that fails: the round's time is running. */
function useGameCode(game: TwistGame): PlayableGame | PlayableToy | undefined {
  const container = useContainer();
  const provider = gameProvider({ game });
  const { data, status } = useProvider(provider);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a member is the same when its id is.
  useEffect(() => {
    if (status !== 'error') return;
    const timer = setTimeout(() => container.invalidate(provider), TRY_AGAIN_AFTER_MS);
    return () => clearTimeout(timer);
  }, [container, provider.id, status]);
  return data;
}

const MOODS: Readonly<Record<number, Mood>> = { 1: 'proud', 2: 'busy', 4: 'glad', 7: 'keen', 10: 'joy' };

function moodOf({ answer, score }: RoundPlay): Mood {
  if (!answer) return 'calm';
  return score.reducedWithTimer ? 'shock' : (MOODS[score.streak] ?? 'sad');
}

function Play({ code, ...props }: GameRoundProps & { readonly code: PlayableGame | PlayableToy }) {
  const { game, scope, time, puzzlesSeen = 0, backdrop, isOver = false, opensWithJingle = false } = props;
  const { seed, difficulty } = scope;
  const container = useContainer();
  const key = useMemo(() => ({ game, seed, difficulty }), [game, seed, difficulty]);
  const provider = roundPlayNotifierProvider(key);
  const notifier = useNotifier(provider);
  const { pausedAtMs } = time;
  // These must happen before the first render, or a puzzle would flash up that the player knows or that is to wait.
  useMemo(() => notifier.skipTo(puzzlesSeen), [notifier, puzzlesSeen]);
  useState(() => pausedAtMs !== undefined && notifier.pause(pausedAtMs));
  const hasBegun = useProvider(provider, (play) => play.score !== NO_SCORE);
  useGameIntro(game, { hasAnswered: hasBegun || isOver, opensWithJingle });
  const latest = useRef(props);
  latest.current = props;

  const giveFeedback = useFeedback();
  const round = useMemo<Round>(
    () => ({
      key,
      answer(touch, steadyMs) {
        if (timeLeft(latest.current.time, steadyMs) === 0) return;
        const change = notifier.touch(touch, steadyMs);
        if (change === 0) return giveFeedback(undefined, 'buttonTap');
        const { onPoints } = latest.current;
        const puzzles = notifier.state.play.place + 1;
        // A timeout lets the next puzzle be painted first. A frame callback may be late on a busy phone.
        setTimeout(() => onPoints?.(change, steadyMs, puzzles));
        const verdict = change > 0 ? 'success' : 'error';
        const isHidden = !isToy(code) && code.hidesVerdictFromHand;
        giveFeedback(isHidden ? 'light' : verdict, 'buttonTap', streakSound(change));
      },
    }),
    [notifier, key, code, giveFeedback],
  );
  const seen = useMemo(() => (count: number) => latest.current.onPuzzleSeen?.(count), []);

  useLayoutEffect(() => {
    if (pausedAtMs === undefined) notifier.resume();
    else notifier.pause(pausedAtMs);
  }, [notifier, pausedAtMs]);
  useEffect(() => container.read(soundEffectServiceProvider).prepare(...roundSounds), [container]);

  return (
    <RoundScope value={round}>
      <Drawing of={code.room} className={field.room} />
      {backdrop}
      {!isOver &&
        (isToy(code) ? (
          <ToyField
            key={provider.id}
            toy={code}
            round={key}
            dealtBefore={puzzlesSeen}
            endsAtMs={time.endsAtMs}
            onPoints={props.onPoints}
            onDealt={seen}
          />
        ) : (
          <Puzzles game={code} round={key} onShown={seen} />
        ))}
      <Standing {...props} round={key} />
    </RoundScope>
  );
}

type StandingProps = Pick<GameRoundProps, 'game' | 'score' | 'lastRewardedScore' | 'sign'> & {
  readonly round: RoundKey;
};

/** The score and all that follows from the answers. It changes after the next puzzle is painted. */
function Standing({ game, round, score, lastRewardedScore, sign }: StandingProps) {
  const play = useProvider(roundPlayNotifierProvider(round), (play) => ({
    points: play.score,
    mood: moodOf(play),
    mistakes: play.mistakes,
  }));
  const { points, mood, mistakes } = useAfterPaint(play);
  return (
    <>
      <div className={css.standing}>
        <RoundScorePanel score={score ?? points.score} lastRewardedScore={lastRewardedScore} mood={mood}>
          {sign}
        </RoundScorePanel>
      </div>
      <QuestionLine game={game} mistakes={mistakes} />
      <div className={css.streak}>
        <StreakMeter score={points} />
      </div>
    </>
  );
}
