import { memo, useEffect, useLayoutEffect, useState } from 'react';
import { useNotifier, useProvider } from '../../container/react.ts';
import { afterPaint } from '../../services/time/afterPaint.ts';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import type { PlayableGame } from '../PlayableGame.ts';
import css from './field.module.css';
import { type RoundKey, roundPlayNotifierProvider } from './roundPlay.ts';

interface PuzzlesProps {
  readonly game: PlayableGame;
  readonly round: RoundKey;
  /** Called with the number of puzzles seen in this round. */
  readonly onShown: (count: number) => void;
}

const Puzzle = memo(({ game, puzzle }: { readonly game: PlayableGame; readonly puzzle: unknown }) => (
  <game.Puzzle puzzle={puzzle} />
));

/** The puzzle that is played and the next one, painted and unseen: an answer only swaps them. */
export const Puzzles = memo(({ game, round, onShown }: PuzzlesProps) => {
  const provider = roundPlayNotifierProvider(round);
  const notifier = useNotifier(provider);
  const place = useProvider(provider, ({ play }) => play.place);
  const isLocked = useProvider(provider, ({ play }) => play.isLocked === true);
  const [drawn, setDrawn] = useState(place);

  // Taken in the frame that paints the puzzle: a later time would reject quick answers on a busy phone.
  // biome-ignore lint/correctness/useExhaustiveDependencies: each puzzle is painted anew.
  useLayoutEffect(() => {
    const frame = requestAnimationFrame(() => notifier.show(performance.now()));
    return () => cancelAnimationFrame(frame);
  }, [notifier, place]);
  useEffect(
    () =>
      afterPaint(() => {
        onShown(place + 1);
        if (!game.rules.isOneBoard) setDrawn(place + 1);
      }),
    [game, place, onShown],
  );

  if (game.rules.isOneBoard) {
    return (
      <div className={classes(css.puzzle, css.front)}>
        <Puzzle game={game} puzzle={notifier.puzzle(place)} />
      </div>
    );
  }
  return [0, 1].map((side) => {
    const isFront = place % 2 === side;
    // The last puzzle stays mounted until the next one is drawn, since unmounting it would delay the paint.
    const isNext = !isFront && drawn > place;
    const own = isFront ? place : isNext ? drawn : place - 1;
    return (
      <div
        key={side}
        className={classes(css.puzzle, isFront && css.front, isFront && isLocked && surface.waiting)}
        inert={isNext}
        aria-hidden={!isFront}
      >
        {own >= 0 && <Puzzle game={game} puzzle={notifier.puzzle(own)} />}
      </div>
    );
  });
});
