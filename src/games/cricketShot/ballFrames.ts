import { type TrackRow, valueAt } from '../../ui/motion/timeline.ts';
import { ballTimeline, type CricketShotState } from './cricketShot.ts';

/** The ground before the bat, in `--px` of the field. The bat's reach lies where the batsman's bat is drawn. */
const FIELD = { left: 196, width: 348, height: 238, depth: 108 };

const acrossAt = (offset: number) => FIELD.left + ((offset + 1) / 2) * FIELD.width;
const downAt = (offset: number) => FIELD.height + offset * FIELD.depth;

const move = (axis: 'X' | 'Y', to: number, turn = 0) =>
  `translate${axis}(calc(${to.toFixed(1)} * var(--px)))${turn ? ` rotate(${turn}turn)` : ''}`;

type Curve = readonly [number, number, number, number];
const easing = (curve: Curve) => `cubic-bezier(${curve.join()})`;

/** It falls faster and faster, and rises slower and slower. How far it has come is the rules' matter. */
const FALL: Curve = [0.62, 0, 1, 0.8];
const RISE: Curve = [0, 0.3, 0.5, 1];

function heightOf(ball: CricketShotState): readonly TrackRow<number>[] {
  const [fall, rise] = ballTimeline(ball).ballOffset;
  return [
    { from: fall.from[1], to: 1, start: fall.start, end: fall.end, curve: FALL },
    { from: 1, to: rise.to[1], start: rise.start, end: rise.end, curve: RISE },
  ];
}

interface BallFrames {
  readonly across: readonly Keyframe[];
  readonly down: readonly Keyframe[];
  readonly duration: number;
}

/** A ball from the bowler's hand to the bat. */
export function deliveryFrames(ball: CricketShotState): BallFrames {
  const { ballOffset, ballOpacity } = ballTimeline(ball);
  const [fall, rise] = ballOffset;
  const duration = rise.end;
  const start = move('X', acrossAt(fall.from[0]));
  const high = move('Y', downAt(fall.from[1]));
  const [released, bounces] = [fall.start / duration, fall.end / duration];
  return {
    duration,
    across: [
      { offset: 0, transform: start, opacity: 0 },
      { offset: ballOpacity.end / duration, transform: start, opacity: 1 },
      { offset: released, transform: start, opacity: 1, easing: easing(fall.curve) },
      { offset: bounces, transform: move('X', acrossAt(fall.to[0])), opacity: 1, easing: easing(rise.curve) },
      { offset: 1, transform: move('X', acrossAt(rise.to[0])), opacity: 1 },
    ],
    down: [
      { offset: 0, transform: high },
      { offset: released, transform: high, easing: easing(FALL) },
      { offset: bounces, transform: move('Y', downAt(1), 1), easing: easing(RISE) },
      { offset: 1, transform: move('Y', downAt(rise.to[1]), 1.5) },
    ],
  };
}

const FLIGHT = easing([0.39, 0.575, 0.565, 1]);

/** Where a ball was at a time, in `--px` of the field. */
export function spotOf(ball: CricketShotState, atMs: number): { readonly x: number; readonly y: number } {
  const [across] = valueAt<readonly number[]>(ballTimeline(ball).ballOffset, atMs);
  return { x: acrossAt(across!), y: downAt(valueAt(heightOf(ball), atMs)) };
}

/** A ball that was hit flies over the stand. */
export const flightFrames = (
  from: { readonly x: number; readonly y: number },
  duration: number,
): BallFrames => ({
  duration,
  across: [
    { transform: move('X', from.x), opacity: 1, easing: FLIGHT },
    { transform: move('X', acrossAt(0)), opacity: 1 },
  ],
  down: [{ transform: move('Y', from.y), easing: FLIGHT }, { transform: move('Y', downAt(-2), 0.125) }],
});

/** What kind of ball it is can be read while the bowler runs up. */
export function hintFrames(ball: CricketShotState): readonly Keyframe[] {
  const { ballHintOpacity, ballOffset } = ballTimeline(ball);
  const duration = ballOffset[1].end;
  const [come, go] = ballHintOpacity;
  return [
    { offset: 0, opacity: 0 },
    { offset: come.end / duration, opacity: 1 },
    { offset: go.start / duration, opacity: 1 },
    { offset: go.end / duration, opacity: 0 },
    { offset: 1, opacity: 0 },
  ];
}
