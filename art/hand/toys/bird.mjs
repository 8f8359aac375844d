// The bird, its columns, and the valley it flies through.

import { at, C, dice, dot, fill, inked, inkedDot, line, round, svg } from '../draw.mjs';
import { palm } from '../places/country.mjs';
import { ROOM } from '../play/rooms.mjs';

/**
 * Each pose holds the wing's outline first and its light stroke second, and bird picks the pair by
 * its wing option, so only up and down are valid there.
 */
const WINGS = {
  up: ['M4 8Q-20 20 -42 2Q-60 -18 -56 -46Q-22 -44 2 -16Q8 -6 4 8Z', 'M-44 -32Q-26 -28 -12 -10'],
  down: ['M4 0Q10 28 -16 50Q-42 44 -42 14Q-34 -4 -12 -8Q0 -8 4 0Z', 'M-28 34Q-32 18 -20 6'],
};
// Its middle is at 0, 0, about 130 wide; it looks to the right. The headband has flown off a certain head.
export const bird = ({ wing = 'down', hurt = false } = {}) =>
  inked('M-28 -18Q-50 -36 -74 -26Q-62 -22 -60 -16Q-74 -14 -80 -2Q-52 -4 -26 -8Z', C.red, 5) +
  line('M-40 -20Q-52 -27 -62 -24', C.redHi, 3.4) +
  inked('M-30 6L-60 0L-52 12L-61 24L-30 20Z', C.blueLo, 5) +
  inked('M-14 -30Q-16 -46 -4 -56Q-6 -46 6 -50Q4 -42 14 -42Q10 -36 14 -30Z', C.blueLo, 5) +
  inked('M-38 4Q-38 -34 0 -34T38 2Q38 34 2 34T-38 4Z', C.blue, 5) +
  fill('M-20 23Q4 30 34 12Q27 31.500 2 31.500Q-12 31.500 -20 23Z', C.paper) +
  fill('M35.500 2Q36 8 34 12Q27 31.500 2 31.500Q26 20 28 -2Z', C.blueLo, 'opacity=".35"') +
  inked('M-33 -18Q0 -30 31 -21L36 -10Q2 -19 -37 -8Z', C.red, 4.4) +
  line('M-27 -15Q-12 -20 4 -20', C.redHi, 3) +
  (hurt
    ? inked('M34 2L53 8L34 13ZM33 15L48 22L29 23Z', C.amber, 4.4) + line('M8 -4L22 10M22 -4L8 10', C.ink, 6)
    : inked('M33 -3L60 9L31 17Z', C.amber, 5) +
      fill('M36 3L50 9H36Z', C.amberHi) +
      inkedDot(16, 2, 10.5, C.white, 4) +
      dot(20, 2, 4.8, C.ink) +
      dot(18, 0, 1.6, C.white)) +
  inked(WINGS[wing][0], C.blueHi, 5) +
  line(WINGS[wing][1], C.white, 4);

// What a column is worth: nothing but trouble, 1, 2 or 5.
const PAINT = {
  0: ['#1B4A44', '#102E2E', '#3C8472'],
  1: ['#F2E24E', '#B98F12', '#FFFBC0'],
  2: ['#FF5F9A', '#B92E68', '#FFB8D2'],
  5: ['#FF3B41', '#A9162E', '#FF9A94'],
};
// Only the end of a coloured column counts, so only that is bright.
const END = 23;
/**
 * The column hangs from 30 above its own origin down to height, with x running from 0 to width.
 * The worth must be a key of PAINT, since any other value fails as the colours are unpacked.
 */
export const column = (width, height, worth) => {
  const [face, low, high] = PAINT[worth];
  // The dark side takes 36 percent of the width but stops at 20: a column of 40 gets 14.4, one of
  // 80 gets 20, which leaves 60 lit.
  const shade = Math.min(width * 0.36, 20);
  const wide = width > 60;
  const lit = width - shade;
  // This is the tail of a path that has just run along H to the right edge. It cuts 5 off the
  // bottom right corner, and body and bright end share it so that their outlines match.
  const corner = `V${height - 5}L${width - 5} ${height}H0Z`;
  const ends = worth
    ? inked(`M0 ${height - END}H${width}${corner}`, face, wide ? 6 : 5) +
      line(`M${wide ? 9 : 5.5} ${height - END + 6}V${height - 7}`, high, wide ? 5 : 3)
    : fill(`M${lit} -30H${width - 2.4}V${height - 6}L${width - 6} ${height - 2.4}H${lit}Z`, low) +
      (wide
        ? fill(`M3 ${height - 34}H${width - 3}V${height - 24}H3Z`, low) +
          fill(`M3 ${height - 24}H${lit}V${height - 20}H3Z`, high)
        : '');
  // The light stroke stops short of whatever closes the column: 31 above the bottom for a coloured
  // end, 42 for the collar of a wide dark one, otherwise 10.
  const lineEnd = height - (worth ? END + 8 : wide ? 42 : 10);
  // The ends go over the body, so a coloured column is drawn whole in its low tone first and then
  // gets the bright face on its last 23 units.
  return (
    inked(`M0 -30H${width}${corner}`, worth ? low : face, wide ? 6 : 5) +
    ends +
    line(`M${wide ? 9 : 5.5} -30V${lineEnd}`, worth ? face : high, wide ? 5 : 3)
  );
};

// What is left behind in the air where it struck a dark one.
const FEATHER = 'M-16 0Q-6 -9 14 -3L18 0L14 3Q-6 9 -16 0Z';
export const feathers = () => {
  const d = dice(17);
  return Array.from({ length: 8 }, (_, i) => {
    // The angles run from about 112 to 283 degrees. With y pointing down that is from below, round
    // the left, to just above, which is behind a bird that looks right.
    const a = Math.PI * (0.62 + (i / 7) * 0.95);
    const far = 62 + d() * 34;
    return at(Math.cos(a) * far, Math.sin(a) * far, inked(FEATHER, [C.blueHi, C.blue, C.white][i % 3], 4), {
      turn: Math.round(d() * 360),
      size: round(0.8 + d() * 0.4),
    });
  }).join('');
};
export const bump = (x, y, size = 1) =>
  at(
    x,
    y,
    inked(
      'M0 -46L11 -18L38 -34L24 -6L50 4L22 12L32 40L6 22L-12 46L-16 18L-46 22L-24 0L-44 -24L-14 -16Z',
      C.red,
      6,
    ) +
      fill('M0 -24L7 -9L20 -16L12 -2L26 3L10 7L14 20L2 11L-6 22L-8 8L-24 10L-12 0L-22 -12L-7 -8Z', C.amberHi),
    { size },
  );

export const star = (x, y, s, colour = C.amberHi) =>
  at(x, y, inked('M0 -21L8 -8L21 0L8 8L0 21L-8 8L-21 0L-8 -8Z', colour, 5), { size: s });

const hill = (y, peaks, colour, light) => {
  // Each peak rises on a Q curve, and T mirrors it down again, so [360, 40] at y 330 tops out at
  // 290 and is back at 330 by x 500. The next peak starts there, hence the peaks must go from left
  // to right.
  const d =
    `M-60 530V${y}` +
    peaks.map(([x, h]) => `Q${x - 70} ${y - h} ${x} ${y - h}T${x + 140} ${y}`).join('') +
    'V530Z';
  // The same shape 5 lower in the darker colour leaves a thin light rim along the ridge.
  return fill(d, light) + at(0, 5, fill(d, colour));
};
/**
 * Leaf and trunk get one colour for light and dark alike, which turns the palm into a flat
 * silhouette.
 */
const tree = (x, y, size, colour, flip) =>
  palm(x, y, size, { flip, leaf: colour, lo: colour, trunk: colour, tLo: colour });
export const valley = () =>
  svg(
    915,
    412,
    fill('M-60 -90H975V530H-60Z', '#2D7F63') +
      dot(520, 250, 420, '#3C9670') +
      dot(520, 250, 300, '#5CC38A') +
      dot(520, 250, 190, '#86DCA0') +
      dot(520, 250, 96, '#E9FBC9') +
      tree(636, 250, 0.8, '#4BAF7E') +
      hill(
        330,
        [
          [60, 70],
          [360, 40],
          [640, 90],
          [930, 60],
        ],
        '#4BAF7E',
        '#7FD69B',
      ) +
      tree(204, 334, 1.1, '#2F8B68') +
      tree(838, 322, 1.3, '#2F8B68') +
      tree(890, 352, 1, '#2F8B68', true) +
      hill(
        372,
        [
          [-20, 60],
          [240, 50],
          [520, 36],
          [800, 70],
        ],
        '#2F8B68',
        '#5CC38A',
      ),
    { box: ROOM },
  );

// The wood below the bird passes by: six pieces of it, 230 wide each, so that it can begin again after one.
export const wood = () => {
  // The steps add up to 60 + 56 + 64 + 50 = 230 across and -2 + 0 - 2 + 4 = 0 down. A piece thus
  // ends at the height where it began, and the repeats join without a step.
  const piece = 'q30 -20 60 -2q30 -16 56 0q34 -18 64 -2q26 -12 50 4';
  return svg(1380, 120, fill(`M0 28${piece.repeat(6)}V120H0Z`, '#184E44'));
};
