import { memo, useLayoutEffect, useRef } from 'react';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { catalogue, type TwistGame } from '../catalogue.ts';
import css from './GameRound.module.css';

const SHAKE_MS = 1000;
const SHAKE = [
  { to: 0, offset: 0, easing: 'ease-in-out' },
  { to: -6, offset: 0.13 },
  { to: 5, offset: 0.37 },
  { to: -3, offset: 0.63 },
  { to: 2, offset: 0.87 },
  { to: 0, offset: 1 },
].map(({ to, ...frame }) => ({ ...frame, transform: `translateX(calc(${to} * var(--px)))` }));

const LONGEST_ON_ONE_LINE = 30;

interface QuestionLineProps {
  readonly game: TwistGame;
  /** Each further one shakes it. */
  readonly mistakes: number;
}

/** What the player is to do. */
export const QuestionLine = memo(({ game, mistakes }: QuestionLineProps) => {
  const line = useRef<HTMLParagraphElement>(null);
  useLayoutEffect(() => {
    if (mistakes === 0) return;
    const shake = line.current!.animate(SHAKE, SHAKE_MS);
    return () => shake.cancel();
  }, [mistakes]);
  const { question } = catalogue[game];
  return (
    <p
      ref={line}
      className={classes(surface.cut, css.question, question.length > LONGEST_ON_ONE_LINE && css.long)}
    >
      {question}
    </p>
  );
});
