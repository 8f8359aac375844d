// Games of numbers.
import { at, C, cutPath, digits, fill, inked, inkedDot, line } from '../draw.mjs';

/**
 * Draws number tiles, a sum and a pile of cubes from parts centred on their own 0, 0. Scenes list
 * where the parts go and join the markup in that order, so the order of a list also decides what
 * covers what. Numerals are strokes from `digits`, not text.
 */
const block = (x, y, size, colour, dark, content = '') =>
  at(
    x,
    y,
    inked(cutPath(size, size + 4, 6, -size / 2, -size / 2), dark, 4) +
      fill(cutPath(size, size, 6, -size / 2, -size / 2), colour) +
      line(
        `M${3 - size / 2} ${size / 2 - 6}V${7.5 - size / 2}L${7.5 - size / 2} ${3 - size / 2}H${size / 2 - 6}`,
        '#FFFFFF',
        2.4,
        'opacity=".6"',
      ) +
      content,
  );

/**
 * The faces in `cube` have 13 and 7.5 written out, which are 0.87 and 0.5 of this, so they must
 * change with it.
 */
const CUBE = 15;

/**
 * A column goes right and down, a row left and down, a level straight up: 1, 0, 0 lands at about
 * 73, 83.5.
 */
const cube = (column, row, level) =>
  at(
    60 + (column - row) * CUBE * 0.87,
    76 + (column + row) * CUBE * 0.5 - level * CUBE,
    inked(`M0 -${CUBE}L13 -7.5V7.5L0 ${CUBE}L-13 7.5V-7.5Z`, '#E0519F', 3.4) +
      fill('M0 -14L12 -7.2L0 0L-12 -7.2Z', '#FFC3E6') +
      fill('M0 0L12 -7V7L0 14Z', '#A32E78') +
      line('M0 0V13M-12 -7L0 0L12 -7', C.ink, 1.8),
  );

/**
 * A tile's place in the list gives its number. The line behind has its own coordinates and won't
 * follow a moved tile.
 */
export const numberFinder = () =>
  line('M28 84L42 30L78 80L94 28', C.ink, 9) +
  line('M28 84L42 30L78 80L94 28', C.amberHi, 4, 'stroke-dasharray="1 8"') +
  [
    [28, 84, C.green, C.greenLo],
    [40, 31, C.blue, C.blueLo],
    [79, 82, C.amber, C.amberLo],
    [93, 29, C.indigoHi, C.indigoLo],
  ]
    .map(([x, y, colour, dark], i) =>
      block(
        x,
        y,
        34,
        colour,
        dark,
        digits(i + 1, 0, 0, 1.45, C.ink, 6.4) + digits(i + 1, 0, 0, 1.45, C.white, 3.2),
      ),
    )
    .join('');

/**
 * Plus and equals are lines of their own, as `digits` has shapes for 0 to 9 only.
 */
export const wrongMath = () =>
  line('M34 84L24 106M86 84L96 106', C.ink, 10) +
  line('M34 84L24 106M86 84L96 106', '#C98A4E', 4) +
  inked(cutPath(100, 62, 8, 10, 24), '#C98A4E', 4) +
  fill(cutPath(88, 50, 5, 16, 30), '#17352F') +
  digits(2, 27, 55, 1.25, C.white, 3.4) +
  digits(2, 60, 55, 1.25, C.white, 3.4) +
  digits(5, 92, 55, 1.25, C.amberHi, 3.4) +
  line('M39 55H48M43.5 50.5V59.5M72 52H81M72 58H81', C.white, 4) +
  inkedDot(94, 84, 15, C.red, 4) +
  line('M88 78L100 90M100 78L88 90', C.white, 5);

/**
 * Column, row and level, from back to front: 1, 1, 0 comes last because it stands before its
 * neighbours.
 */
export const cubyCounty = () =>
  [
    [0, 0, 0],
    [0, 0, 1],
    [0, 0, 2],
    [1, 0, 0],
    [1, 0, 1],
    [2, 0, 0],
    [0, 1, 0],
    [0, 2, 0],
    [1, 1, 0],
  ]
    .map((place) => at(-18, -22, cube(...place), { size: 1.3 }))
    .join('');
