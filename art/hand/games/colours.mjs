// Games of colours.
import { at, C, fill, inked, inkedDot, line } from '../draw.mjs';

/**
 * Builds scenes from small parts that return SVG markup, which the scenes place and join in paint
 * order. The ball takes its middle and radius in the caller's coordinates and scales its
 * highlight's path with the radius, though not the stroke widths, so the scenes for aiming can use
 * it at other sizes.
 */
export const ball = (x, y, r, colour, high) =>
  inkedDot(x, y, r, colour, 3.6) +
  line(`M${x - r * 0.55} ${y - r * 0.1}Q${x - r * 0.5} ${y - r * 0.55} ${x} ${y - r * 0.6}`, high, 3);

/**
 * Drawn around 0, 0 and tilted there. The body covers the feet of the handle, and the paint comes
 * after the body to run down over it.
 */
const tin = (x, turn, label, labelLow, paint, paintHi) =>
  at(
    x,
    62,
    line('M-20 -18Q-24 -42 0 -42T20 -18', C.ink, 7) +
      line('M-20 -18Q-24 -42 0 -42T20 -18', C.paperLo, 2.4) +
      inked('M-21 -20H21V30Q0 38 -21 30Z', label, 4) +
      fill('M8 -20H19V28.5Q14 31 8 32Z', labelLow) +
      line('M-18 25Q0 31 18 25', C.white, 3, 'opacity=".8"') +
      inked(
        'M-21 -20Q0 -30 21 -20V-8Q21 -3 17 -3T13 -8Q13 -12 9 -12T5 -8V9Q5 14 0 14T-5 9V-6Q-5 -10 -9 -10T-13 -6V0Q-13 4 -17 4T-21 0Z',
        paint,
        3.6,
      ) +
      line('M-15 -19Q-6 -23 4 -23', paintHi, 3.4),
    { turn },
  );

// The player's own hand, its fingertip at x and y.
const hand = (x, y, turn = -24) =>
  at(
    x,
    y,
    inked('M0 58H20V96H0Z', C.amber, 4) +
      inked('M-3 50H23V60H-3Z', C.indigo, 4) +
      inked(
        'M-6 6Q-6 -1 0 -1T6 6V21Q11 17 14 22Q19 19 21 25Q26 24 26 30V40Q26 50 18 52H1Q-7 50 -11 41L-18 31Q-20 25 -15 24Q-11 24 -6 30Z',
        '#C0764A',
        4,
      ) +
      line('M6 23V31M14 24V31M21 27V32', '#96522F', 2.6) +
      line('M-2 5V20', '#E39F6C', 3),
    { turn },
  );

/**
 * `flatMap` makes one flat list of nine strings, row by row. With nested rows, `join` would put
 * commas into the markup.
 */
const grid = (draw) => [0, 1, 2].flatMap((row) => [0, 1, 2].map((column) => draw(column, row))).join('');

/**
 * The second tin swaps the first one's label and paint; the clash rests on that.
 */
export const colorClash = () =>
  tin(37, -7, C.red, C.redLo, C.blue, C.blueHi) + tin(84, 7, C.blue, C.blueLo, C.red, C.redHi);

/**
 * The fingertip at 66, 64 lies within the middle ball, whose centre is 60, 58.
 */
export const whatTheColor = () =>
  grid((column, row) => {
    const odd = column === 1 && row === 1;
    // The odd ball's face has the others' highlight colour, so its own highlight must be white to
    // show.
    return ball(27 + column * 33, 25 + row * 33, 14, odd ? '#FF9BD0' : '#E0409A', odd ? C.white : '#FF9BD0');
  }) + hand(66, 64);

/**
 * A ring of radius 8 is about 50.3 round and a dash with its gap takes 8.4, so six fit almost
 * evenly. Another radius needs other dashes.
 */
export const recallColors = () =>
  inked(
    'M24 60Q6 58 10 42Q6 26 24 24Q30 8 48 13Q62 2 76 13Q96 8 99 27Q114 32 109 46Q108 60 90 60Z',
    C.white,
    4,
  ) +
  fill('M96 30Q108 36 104 46Q102 56 88 56H60Q92 54 96 30Z', C.paperLo) +
  ball(34, 39, 11, C.red, C.redHi) +
  ball(60, 36, 11, C.green, C.white) +
  ball(86, 39, 11, C.amber, C.white) +
  inkedDot(50, 70, 4.5, C.white, 3) +
  [28, 60, 92]
    .map(
      (x) =>
        inkedDot(x, 93, 13.5, '#1A1038', 4) +
        `<circle cx="${x}" cy="93" r="8" fill="none" stroke="#A58CEB" stroke-width="2.6" stroke-dasharray="4 4.4"/>`,
    )
    .join('');
