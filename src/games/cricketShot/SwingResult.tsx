/*
 * Flashes the verdict and the ball's speed whenever the round's answer changes. The speed is kept
 * in a ref together with its answer, because the ball in the props may be replaced before the
 * words have faded.
 */
import { useLayoutEffect, useRef } from 'react';
import { classes } from '../../ui/classes.ts';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { useRoundPlay } from '../frame/round.ts';
import css from './CricketShot.module.css';
import type { CricketShotState } from './cricketShot.ts';

/**
 * Of the 800 ms, 200 fade in, 400 hold and 200 fade out.
 */
const FRAMES = [{ opacity: 0 }, { opacity: 1, offset: 0.25 }, { opacity: 1, offset: 0.75 }, { opacity: 0 }];
const SHOWN_MS = 800;

/** "Hit!" or "Miss!", and how fast the ball was. */
export function SwingResult({ ball }: { readonly ball: CricketShotState }) {
  const say = useText();
  const answer = useRoundPlay((round) => round.answer);
  const words = useRef<HTMLParagraphElement>(null);
  /** The next ball comes while the words are still there. */
  const speed = useRef({ answer, kmph: 0 });
  // With an unchanged answer, a new ball at 166 km/h leaves the 80 of the one before.
  if (speed.current.answer !== answer) speed.current = { answer, kmph: ball.ballSpeedKmph };
  useLayoutEffect(() => {
    if (!answer) return;
    const move = words.current!.animate(FRAMES, SHOWN_MS);
    return () => move.cancel();
  }, [answer]);
  return (
    <p ref={words} className={classes(text.mega, text.inked, css.result)}>
      {say(answer?.verdict === 'right' ? 'games.hit' : 'games.miss')}
      <span className={css.speed}>{say('games.kmph', speed.current.kmph)}</span>
    </p>
  );
}
