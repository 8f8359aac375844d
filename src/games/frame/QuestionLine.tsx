/*
 * Shows the task of a game in one or two lines, and shakes it after a mistake. The text is looked
 * up by `game`, while `mistakes` only starts an animation on the paragraph itself.
 */
import { memo, useLayoutEffect, useRef } from 'react';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { markWords } from '../../ui/text/markWords.tsx';
import { useText } from '../../ui/text/useText.tsx';
import type { TwistGame } from '../catalogue.ts';
import css from './GameRound.module.css';

const SHAKE_MS = 1000;
/**
 * The easing of the first frame holds only until the second; the stretches after it are linear.
 */
const SHAKE = [
  { to: 0, offset: 0, easing: 'ease-in-out' },
  { to: -6, offset: 0.13 },
  { to: 5, offset: 0.37 },
  { to: -3, offset: 0.63 },
  { to: 2, offset: 0.87 },
  { to: 0, offset: 1 },
].map(({ to, ...frame }) => ({ ...frame, transform: `translateX(calc(${to} * var(--px)))` }));

const LONGEST_LINE = 20;

/** A long question stands in two lines, broken by hand so that its board is no wider than they are. */
function inLines(question: string): string {
  if (question.length <= LONGEST_LINE) return question;
  const fromMiddle = (place: number) => Math.abs(place - question.length / 2);
  const spaces = [...question.matchAll(/ /g)].map(({ index }) => index);
  // Needs at least one space, as `reduce` has no start value. With 28 characters and spaces at 3,
  // 7, 15 and 22, the one at 15 is nearest to 14 and becomes the line break. On a tie the earlier
  // space stays.
  const middle = spaces.reduce((best, space) => (fromMiddle(space) < fromMiddle(best) ? space : best));
  return `${question.slice(0, middle)}\n${question.slice(middle + 1)}`;
}

interface QuestionLineProps {
  readonly game: TwistGame;
  /** The line shakes whenever this goes up. */
  readonly mistakes: number;
}

/** What the player is to do. */
export const QuestionLine = memo(({ game, mistakes }: QuestionLineProps) => {
  const say = useText();
  const line = useRef<HTMLParagraphElement>(null);
  useLayoutEffect(() => {
    // No shake when a round starts without mistakes.
    if (mistakes === 0) return;
    const shake = line.current!.animate(SHAKE, SHAKE_MS);
    return () => shake.cancel();
  }, [mistakes]);
  const question = say.plain(`games.tasks.${game}`);
  return (
    <p ref={line} className={classes(surface.cut, css.question)}>
      {markWords(inLines(question))}
    </p>
  );
});
