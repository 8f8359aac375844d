// The festivals of the house, and he in each of them.
import { at, C, fill, inked, inkedDot, line } from '../draw.mjs';
import { figureArt, fingers } from '../people/figure.mjs';

/* ---- splash and shoot ---- */

const squirter = () =>
  inked('M-30 -4H8L2 40H-22Z', C.red, 5) +
  fill('M-8 0H4L-1 36H-10Z', C.redLo) +
  inked('M-46 -38H62V-6H-34L-46 -16Z', C.amber, 6) +
  fill('M20 -35H59V-9H6Q20 -20 20 -35Z', C.amberLo) +
  line('M-38 -30H-6', C.amberHi, 5) +
  inked('M-26 -74H30L36 -40H-32Z', C.blueHi, 6) +
  fill('M-25 -58H32L35 -43H-28Z', C.blue) +
  line('M-18 -66H-4', C.white, 5) +
  inked('M60 -32H88V-14H60Z', C.red, 5);
/**
 * The jet starts at its own x = 0. In the splash that falls at x = 344, just inside the nozzle,
 * whose tip spans 346 - 28 to 346. The squirter is drawn later and covers the joint.
 */
const water = () =>
  inked('M0 -6Q60 -34 118 -6Q150 10 160 40Q140 22 112 14Q60 -4 0 8Z', C.blueHi, 5) +
  fill('M20 -7Q70 -22 112 -2Q134 8 146 24Q120 6 90 0Q56 -6 20 0Z', C.white) +
  [
    [168, 62, 9],
    [150, 78, 6],
    [184, 36, 6],
    [132, 46, 6],
  ]
    .map(([x, y, r]) => inkedDot(x, y, r, C.blueHi, 4))
    .join('');

// Feet on y = 356; the jet ends at about x = 520.
export const splash = () =>
  at(344, 148, water()) +
  figureArt('shoot') +
  at(258, 176, squirter()) +
  at(232, 204, fingers(), { turn: -84, size: 0.98 });

/* ---- nights of old tales ---- */

const carpet = () => {
  // Three strands hang from one knot by relative moves. The same path is drawn 12 wide in ink and
  // then 5 wide in amber, which leaves a dark rim of 3.5 on either side.
  const tassel = (x, y) =>
    line(`M${x} ${y}l-14 22M${x} ${y}l-2 26M${x} ${y}l10 24`, C.ink, 12) +
    line(`M${x} ${y}l-14 22M${x} ${y}l-2 26M${x} ${y}l10 24`, C.amber, 5);
  // The tassels come first so that the cloth lies over their knots. The diamonds take their
  // heights from a second list by index, to follow the wave of the cloth; another diamond needs
  // another height there, or "undefined" lands in its path.
  return (
    [-168, -140].map((x) => tassel(x, 18)).join('') +
    [
      [158, 18],
      [182, 8],
    ]
      .map(([x, y]) => tassel(x, y))
      .join('') +
    inked('M-196 -6Q-120 -40 -30 -10T196 -26L176 20Q90 34 -10 24T-170 30Z', C.red, 7) +
    fill('M-184 0Q-112 -28 -30 -2T182 -16L177 -6Q60 18 -30 8T-178 12Z', C.redHi) +
    line('M-160 17Q-100 6 -20 15T168 6', C.amberHi, 6) +
    [-110, -40, 40, 110]
      .map((x, i) => fill(`M${x} ${[-2, 0, 4, -2][i]}l12 9l-12 9l-12 -9Z`, C.amber))
      .join('')
  );
};

// The carpet lies on y = 330; about 400 wide.
export const ride = () => at(132, 322, carpet()) + figureArt('ride');

/* ---- several tournaments at once ---- */

export const three = () =>
  at(-110, 30, figureArt('run'), { size: 0.86 }) +
  at(10, 14, figureArt('run'), { size: 0.93 }) +
  at(130, 0, figureArt('run'));
