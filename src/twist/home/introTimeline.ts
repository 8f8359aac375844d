import type { Curve, Timeline } from '../../ui/motion/timeline.ts';

/** Falls into its place, a little beyond it, and back. Stiffness 400, damping 30, mass 1. */
const spring =
  (seconds: number): Curve =>
  (share) => {
    const time = share * seconds;
    const swing = Math.sqrt(400 - 15 ** 2);
    return 1 - Math.exp(-15 * time) * (Math.cos(swing * time) + (15 / swing) * Math.sin(swing * time));
  };

/**
 * Something falls out of the sky, turns out to be a kite, and hangs itself over the show's name. Offsets are in `--px`
 * from the middle of the stage, angles in degrees.
 */
export const fullIntro: Timeline = {
  offset: [
    { from: [0, -260], to: [0, 0], start: 0, end: 400, curve: spring(0.4) },
    { from: [0, 0], to: [52, -73], start: 1000, end: 1300, curve: spring(0.3) },
  ],
  opacity: [
    { from: 0.2, to: 1, start: 0, end: 400 },
    { from: 1, to: 0, start: 1500, end: 2000 },
  ],
  ball: { from: 1, to: 0, start: 500, end: 600 },
  angle: { from: -123, to: 12, start: 500, end: 700 },
  scale: [
    { from: 1, to: 2, start: 500, end: 700 },
    { from: 2, to: 0.5, start: 1000, end: 1300, curve: spring(0.3) },
  ],
  name: { from: 0, to: 1, start: 1500, end: 2000 },
  rest: { from: 0, to: 0, start: 2000, end: 2500 },
};

/** For those who have seen it today. */
export const shortIntro: Timeline = {
  opacity: { from: 0, to: 0, start: 0, end: 0 },
  name: { from: 1, to: 1, start: 0, end: 700 },
};
