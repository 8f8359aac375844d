/*
 * Animates the ball with two nested elements, the outer one across and the inner one down, so that
 * each axis keeps its own easing. The delivery runs from the moment the ball was shown. Once play
 * has an answer time, the flight replaces it, starting at the spot where the ball was at that
 * time, and a star bursts there.
 */
import { useMemo } from 'react';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { Drawing } from '../../ui/pictures/Drawing.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { useRoundPlay } from '../frame/round.ts';
import { useRoundAnimation } from '../frame/useRoundAnimation.ts';
import { deliveryFrames, flightFrames, hintFrames, spotOf } from './ballFrames.ts';
import css from './CricketShot.module.css';
import { type CricketShotState, cricketShot } from './cricketShot.ts';
import { ball as drawing } from './drawings.ts';

/**
 * Over the 400 ms of the flight the star grows for 120 ms, then fades for 280 ms.
 */
const STAR_FRAMES = [
  { opacity: 1, transform: 'scale(0.6)' },
  { opacity: 1, transform: 'scale(1)', offset: 0.3 },
  { opacity: 0, transform: 'scale(1.1)' },
];
const FLIGHT_MS = cricketShot.restsMs!;

/** On its way to the bat, or off it. */
export function Ball({ ball }: { readonly ball: CricketShotState }) {
  const say = useText();
  const { shownAtMs, answeredAtMs: hitAtMs } = useRoundPlay(({ play }) => play);
  const delivery = useMemo(() => ({ ...deliveryFrames(ball), hint: hintFrames(ball) }), [ball]);
  // spotOf counts from the moment the ball was shown, hence the difference. Without both times
  // there is no spot, and so neither flight nor star.
  const spot = useMemo(
    () => (hitAtMs === undefined || shownAtMs === undefined ? undefined : spotOf(ball, hitAtMs - shownAtMs)),
    [ball, hitAtMs, shownAtMs],
  );
  const flight = useMemo(() => spot && flightFrames(spot, FLIGHT_MS), [spot]);

  const { across, down, duration } = flight ?? delivery;
  // Frames and start time have to change together: flight frames timed from shownAtMs would
  // already be over or far along at the hit.
  const move = { fromMs: flight ? hitAtMs : shownAtMs, duration };
  const way = useRoundAnimation<HTMLDivElement>(across, move);
  const height = useRoundAnimation<HTMLDivElement>(down, move);
  // The hint stays on the delivery's clock, even after a hit.
  const hint = useRoundAnimation<HTMLParagraphElement>(delivery.hint, {
    fromMs: shownAtMs,
    duration: delivery.duration,
  });
  const star = useRoundAnimation<SVGSVGElement>(spot && STAR_FRAMES, {
    fromMs: hitAtMs,
    duration: FLIGHT_MS,
  });
  return (
    <>
      <p ref={hint} className={classes(surface.cut, css.hint)}>
        {say(`games.lengths.${ball.ballLength}`)}, {say(`games.speeds.${ball.ballSpeed}`)}
      </p>
      <svg
        ref={star}
        className={css.star}
        style={spot && { left: `calc(${spot.x} * var(--px))`, top: `calc(${spot.y} * var(--px))` }}
        viewBox="-56 -56 112 112"
        aria-hidden="true"
      >
        <path d="M0 -48L11 -27L34 -36L27 -12L49 0L27 12L34 36L11 27L0 48L-11 27L-34 36L-27 12L-49 0L-27 -12L-34 -36L-11 -27Z" />
      </svg>
      <div ref={way} className={css.way}>
        <div ref={height} className={css.way}>
          <Drawing of={drawing} label={say.plain('games.things.ball')} className={css.ball} />
        </div>
      </div>
    </>
  );
}
