// The sign of the house is a paper kite: its spine and bowed spar make a T.
import { at, C, dot, fill, line, poly, svg } from './draw.mjs';

export const mark = ({ paper = C.white, spar = C.night } = {}) =>
  svg(
    96,
    104,
    fill('M48 2L94 48L58 84L70 102H26L38 84L2 48Z', paper) + line('M20 46Q48 18 76 46M48 33V76', spar, 11),
    {
      name: 'mark',
    },
  );

// The same sign as one shape with the T cut out of it, so that it survives any tint.
const SHAPE =
  'M48 2L94 48L58 84L70 102H26L38 84L2 48Z' +
  'M16.1 42.1Q48 10.2 79.9 42.1A5.5 5.5 0 0 1 72.1 49.9Q62.8 40.6 53.5 38.5V76A5.5 5.5 0 0 1 42.5 76V38.5Q33.2 40.6 23.9 49.9A5.5 5.5 0 0 1 16.1 42.1Z';
const LIT_HALF =
  'M48 2V84H38L2 48Z' +
  'M48 26.2Q32 26.2 16.1 42.1A5.5 5.5 0 0 0 23.9 49.9Q33.2 40.6 42.5 38.5V76A5.5 5.5 0 0 0 48 81.5Z';
export const silhouette = (colour = C.white) => fill(SHAPE, colour, 'fill-rule="evenodd"');
export const colouredMark = () =>
  silhouette(C.amber) +
  fill(LIT_HALF, C.amberHi, 'fill-rule="evenodd"') +
  fill('M38 84H58L70 102H26Z', C.red);

// The same sign at the size of a stamp, for what belongs to the house.
export const kiteSign = (x, y, size, colour) =>
  at(x, y, poly('0,-12 12,0 0,12 -12,0', C.white) + line('M-7 1Q0 -6 7 1M0 -3V7', colour, 2.8), { size });

// A kite in the sky, with a lantern on its tail after dark.
export const kite = (x, y, { size = 1, colour = C.red, turn = 0 } = {}) =>
  at(
    x,
    y,
    line('M0 30C-6 44 8 52 0 66S-8 84 2 96', colour, 3, 'opacity=".75"') +
      poly('0,-30 30,0 0,30 -30,0', colour) +
      poly('0,-30 0,30 -30,0', C.white, 'opacity=".22"') +
      poly('0,22 10,38 -10,38', colour) +
      line('M-30 0Q0 -22 30 0M0 -30V30', C.ink, 2.4, 'opacity=".55"') +
      dot(0, 50, 5, C.amberHi),
    { size, turn },
  );
