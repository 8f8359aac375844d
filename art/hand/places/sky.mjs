// The sky over every place: light falls off in hard rings, never in a blur.
import { at, C, dice, dot, fill, poly, round } from '../draw.mjs';

/**
 * Steps go from the largest radius to the smallest, since a later disc covers the middle of the
 * one before.
 */
export const rings = (x, y, sky, steps) =>
  `<rect x="-400" y="-200" width="1240" height="900" fill="${sky}"/>` +
  steps.map(([r, c]) => dot(x, y, r, c)).join('');
/**
 * A star takes four rolls in a fixed order: x, y, size, opacity. One more roll in between would
 * move the stars after it.
 */
export const stars = (seed, n, h, c = C.white) => {
  const d = dice(seed);
  return Array.from({ length: n }, () => {
    const x = d() * 640 - 160;
    const y = d() * h;
    const s = 1 + d() * 1.6;
    return poly(
      `${round(x)},${round(y - s)} ${round(x + s)},${round(y)} ${round(x)},${round(y + s)} ${round(x - s)},${round(y)}`,
      c,
      `opacity="${round(0.3 + d() * 0.6)}"`,
    );
  }).join('');
};
export const cloud = (x, y, s, c, hi) =>
  at(
    x,
    y,
    fill('M-46 10Q-48 -4 -32 -4Q-28 -20 -10 -17Q2 -28 16 -15Q32 -18 34 -3Q48 -2 46 10Z', c) +
      (hi ? fill('M-46 10Q-48 -4 -32 -4Q-28 -20 -10 -17Q-20 -10 -18 -2Q-34 0 -34 10Z', hi) : ''),
    { size: s },
  );

// Its face is the same wherever it stands.
const CRATERS = [
  [-0.58, -0.48, 0.144],
  [-0.33, 0.5, 0.087],
  [0.6, -0.58, 0.106],
  [0.75, 0.13, 0.154],
  [-0.69, 0.04, 0.067],
];
/**
 * Craters are given in shares of the radius: with r = 104 the first lies 60 left of the middle and
 * 50 above it, 15 in radius.
 */
export const moon = (x, y, r) =>
  dot(x, y, r, '#FFF0C4') +
  CRATERS.map(([dx, dy, size]) => dot(x + dx * r, y + dy * r, size * r, '#F2DCA6')).join('');
