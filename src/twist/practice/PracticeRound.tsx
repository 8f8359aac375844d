/*
 * Runs one practice round on the phone's own steady clock, from the first look at a puzzle to the
 * summary. A turn goes from ready to running to over: a touch or a short wait begins it, and the
 * end of the time or a call ends it. GameRound reports the puzzles seen, and these start or reset
 * the clock. The seed and the difficulty of the scope, with the game, name the play that begin
 * resumes and PracticeEnd reads, so both must build the same key.
 */
import { useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import { useContainer, useProvider } from '../../container/react.ts';
import type { TwistGame } from '../../games/catalogue.ts';
import { GameRound } from '../../games/frame/GameRound.tsx';
import { roundPlayNotifierProvider } from '../../games/frame/roundPlay.ts';
import { TapGuard } from '../../games/frame/TapGuard.tsx';
import { SHORTEST_LOOK_MS } from '../../games/rules/play.ts';
import { roundScope } from '../../games/rules/roundScope.ts';
import type { RoundTime } from '../../games/rules/roundTime.ts';
import { readServerNow } from '../../services/time/clock.ts';
import { AfterPaint } from '../../ui/motion/AfterPaint.tsx';
import { useText } from '../../ui/text/useText.tsx';
import css from './PracticeRound.module.css';
import { PracticeSummary, type PracticeSummaryProps } from './PracticeSummary.tsx';
import { type Practice, practiceState } from './practiceState.ts';
import { usePracticeLevel } from './usePracticeLevel.ts';

const LENGTH_MS = 30_000;
/** A player who only looks has read the task by then. */
const STANDS_FOR_MS = 3_000;

/**
 * Gives a full round from that moment: 5000 ends at 35000. All times here are on the scale of
 * performance.now(), which the time stamps of events share.
 */
const timeFrom = (steadyMs: number): RoundTime => ({ endsAtMs: steadyMs + LENGTH_MS, lengthMs: LENGTH_MS });

interface PracticeTurn {
  /** "ready" until the player begins. Until then, neither the game nor the clock moves. */
  readonly stage: 'ready' | 'running' | 'over';
  /**
   * Has pausedAtMs in the stages ready and over, which holds the clock, and not while the round
   * runs.
   */
  readonly time: RoundTime;
  /** When the first puzzle could be seen. */
  readonly seenAtMs?: number;
}

interface PracticeRoundProps {
  readonly game: TwistGame;
  /** The difficulty in the page's address, which replaces the usual one. */
  readonly difficulty: number | undefined;
  /**
   * Ends the practice at once, even if the round has not begun.
   */
  readonly isCalled: boolean;
}

export function PracticeRound({ game, difficulty, isCalled }: PracticeRoundProps) {
  const container = useContainer();
  const level = usePracticeLevel(game);
  const [openedAtMs] = useState(() => performance.now());
  // Read once and then kept. A new seed would mean another scope and another play in the middle of
  // the round.
  const [seed] = useState(() => readServerNow(container));
  // A difficulty from the address replaces only the last argument; the level stays the second. As
  // ?? lets 0 through, a difficulty of 0 counts as given.
  const scope = useMemo(() => roundScope(seed, level, difficulty ?? level), [seed, level, difficulty]);
  // Opens with the clock held at the very start, so the full 30 seconds stand on it until the
  // first puzzle is seen.
  const [{ stage, time, seenAtMs }, setTurn] = useState<PracticeTurn>(() => ({
    stage: 'ready',
    time: { ...timeFrom(openedAtMs), pausedAtMs: openedAtMs },
  }));
  const { endsAtMs } = time;
  const isOver = stage === 'over';
  // The last count that GameRound has reported. It is a ref, as a change needs no render.
  const seen = useRef(0);

  const begin = (steadyMs: number) => {
    const play = roundPlayNotifierProvider({ game, seed, difficulty: scope.difficulty });
    // At once, and not with the next render: the touch that begins the round is its first one.
    container.notifier(play).resumeWithTouch(steadyMs);
    // The new time has no pausedAtMs, and that sets the clock going.
    setTurn({ stage: 'running', time: timeFrom(steadyMs) });
  };
  // Called from a timer, and so it has to read the scope of the latest render and not that of the
  // render which set the timer.
  const beginAlone = useEffectEvent(() => begin(performance.now()));
  // Bound to the capture phase, so it runs before the game's own handlers and the play is already
  // resumed when the same touch reaches them. Touches before the first puzzle, or sooner after it
  // than SHORTEST_LOOK_MS, do not begin the round.
  const beginWithTouch = ({ timeStamp }: { readonly timeStamp: number }) => {
    // The tap that has opened the page may have come twice.
    if (stage === 'ready' && seenAtMs !== undefined && timeStamp - seenAtMs >= SHORTEST_LOOK_MS)
      begin(timeStamp);
  };
  // Begins the round for a player who does nothing. If a touch comes first, the stage changes and
  // the cleanup drops the timer, so the round is not begun twice.
  useEffect(() => {
    if (stage !== 'ready' || seenAtMs === undefined) return;
    const timer = setTimeout(() => beginAlone(), STANDS_FOR_MS);
    return () => clearTimeout(timer);
  }, [stage, seenAtMs]);
  const showFirst = (count: number) => {
    const now = performance.now();
    // A toy runs while its first board is on its way.
    if (count === 0) setTurn({ stage: 'running', time: timeFrom(now) });
    else setTurn({ stage: 'ready', time: { ...timeFrom(now), pausedAtMs: now }, seenAtMs: now });
  };
  // The one place where a turn becomes over. A change of endsAtMs clears the old timer and sets
  // one for the new end.
  useEffect(() => {
    if (stage === 'over') return;
    // Keeps a pausedAtMs that is there already, so a round called off while still ready stays held
    // where it was.
    const end = (steadyMs: number) =>
      setTurn(({ time }) => ({ stage: 'over', time: { ...time, pausedAtMs: time.pausedAtMs ?? steadyMs } }));
    // A call may be seen only after the time is up. With an end at 35000 and the clock at 36000,
    // the round is held at 35000 and does not run past its end.
    if (isCalled) return end(Math.min(performance.now(), endsAtMs));
    // While the clock is held its end means nothing, so no timer is set.
    if (stage === 'ready') return;
    // Passes the planned end and not the moment when the timer fires, which may be a little later.
    const timer = setTimeout(() => end(endsAtMs), endsAtMs - performance.now());
    return () => clearTimeout(timer);
  }, [stage, isCalled, endsAtMs]);

  return (
    <div className={css.page}>
      <div
        className={css.round}
        inert={isOver}
        onPointerDownCapture={beginWithTouch}
        onKeyDownCapture={beginWithTouch}
        onClickCapture={beginWithTouch}
      >
        <GameRound
          game={game}
          scope={scope}
          time={time}
          onPuzzleSeen={(count) => {
            // A count of 0 leaves seen at 0, so the first real count comes here again and puts the
            // round back to ready with a full clock. Once a count above 0 is kept, the next puzzle
            // leaves the clock alone.
            if (seen.current === 0 && !isOver) showFirst(count);
            seen.current = count;
          }}
          opensWithJingle
          backdrop={<Watermarks />}
          isOver={isOver}
        />
      </div>
      <PracticeEnd {...{ game, scope, endsAtMs, isOver, isCalled }} startedAt={openedAtMs} />
    </div>
  );
}

/**
 * The result is left out, as PracticeEnd works it out itself.
 */
type PracticeEndProps = Practice & Omit<PracticeSummaryProps, 'result'>;

/** A view of its own, so that the round does not render with each answer. */
function PracticeEnd({ game, scope, endsAtMs, ...practice }: PracticeEndProps) {
  const { seed, difficulty } = scope;
  // Judges the play together with isOver, isCalled and startedAt, which arrive in the rest of the
  // props. The summary appears only when the answer is of the kind 'showingScore'.
  const state = useProvider(roundPlayNotifierProvider({ game, seed, difficulty }), (play) =>
    practiceState(play, practice),
  );
  return (
    state.kind === 'showingScore' && (
      <>
        <PracticeSummary game={game} scope={scope} endsAtMs={endsAtMs} result={state} />
        <TapGuard />
      </>
    )
  );
}

const MARKS = Array.from({ length: 12 }, (_, place) => place);

function Watermarks() {
  // Read once and drawn twelve times. The marks are hidden from screen readers, which would
  // otherwise meet the same words twelve times.
  const mark = useText()('practice.practiceMark');
  return (
    <div className={css.marks} aria-hidden="true">
      <AfterPaint>
        {MARKS.map((place) => (
          <span key={place}>{mark}</span>
        ))}
      </AfterPaint>
    </div>
  );
}
