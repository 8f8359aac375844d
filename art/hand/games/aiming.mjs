// Games for a steady hand.
import { at, C, cutPath, dot, fill, inked, inkedDot, line, poly } from '../draw.mjs';
import { gift } from '../things.mjs';
import { ball } from './colours.mjs';

/**
 * Draws four scenes as strings of SVG markup for a field of 120 x 120 and keeps nothing between
 * calls. The parts are joined in paint order, so what comes later covers what came before. Open
 * strokes that need an outline are laid twice along one path, wide in ink and then narrow in
 * colour, so both copies of a path have to change together.
 */
export const circleShot = () =>
  at(
    60,
    60,
    inked(cutPath(88, 56, 10, -44, -25), '#141F2F', 4) +
      inked(cutPath(88, 52, 10, -44, -27), C.lift, 4) +
      fill(cutPath(74, 40, 6, -37, -21), '#0F1922') +
      `<circle cx="18" cy="-1" r="13" fill="none" stroke="${C.green}" stroke-width="5"/>` +
      line('M-28 -9H-22M-30 0H-25', C.redHi, 3) +
      ball(-11, -1, 9, C.red, C.white),
    { turn: 16 },
  ) +
  line('M92 20Q108 28 108 46M102 41L108 47L113 40M28 100Q12 92 12 74M6 79L12 73L18 80', C.ink, 9) +
  line('M92 20Q108 28 108 46M102 41L108 47L113 40M28 100Q12 92 12 74M6 79L12 73L18 80', C.white, 4);

/**
 * The bat is drawn upright around its own 0, 0, then enlarged and turned about that point. Its
 * handle's end at 0, -50 thus lands near 103, 12, in front of the stumps, which are painted first.
 */
export const cricketShot = () =>
  line('M82 54V102M94 54V102M106 54V102', C.ink, 9) +
  line('M82 54V102M94 54V102M106 54V102', '#F7C795', 4) +
  at(
    66,
    56,
    inked('M-4 -50H4V-18H-4Z', C.indigo, 4) +
      line('M-3 -44L3 -41M-3 -36L3 -33M-3 -28L3 -25', C.indigoHi, 2.4) +
      inked('M-10 -16Q-10 -22 0 -22T10 -16V34Q10 40 0 40T-10 34Z', '#F0C48E', 4) +
      fill('M3 -18Q8 -18 8 -14V33Q8 37 3 37Z', '#C98A4E') +
      line('M-5.5 -12V26', C.white, 2.6, 'opacity=".7"'),
    { turn: 40, size: 1.15 },
  ) +
  at(
    30,
    50,
    inked(
      'M0 -26L6 -13L19 -18L14 -5L27 0L14 6L18 19L5 13L0 26L-6 13L-19 18L-14 5L-27 0L-14 -6L-18 -19L-5 -13Z',
      C.amberHi,
      4,
    ) +
      ball(0, 0, 12, C.red, C.redHi) +
      line('M-4 9Q5 4 7 -8', C.white, 2.2, 'stroke-dasharray="2.5 3.5"'),
  );

/**
 * Each row holds a pillar's middle, its lower end, its colour and its highlight: 84 and 44 give
 * one from x = 76 to 92 that ends at 44. They start at -130, above the stage's own top at -120, so
 * a taller card shows no upper end.
 */
export const birdGame = () =>
  [
    [8, 34, '#16302E', '#2A4F4A'],
    [27, 52, '#16302E', '#2A4F4A'],
    [84, 44, '#FF5F9A', '#FFB0CD'],
    [103, 62, '#16302E', '#2A4F4A'],
  ]
    .map(
      ([x, h, colour, high]) =>
        inked(`M${x - 8} -130H${x + 8}V${h}H${x - 8}Z`, colour, 4) + line(`M${x - 4} -130V${h - 5}`, high, 3),
    )
    .join('') +
  at(
    56,
    76,
    inked('M-24 2L-42 -6L-38 4L-44 12L-24 12Z', C.blueLo, 4) +
      inked('M-28 4Q-26 -20 0 -20Q24 -20 24 2T-2 24Q-26 24 -28 4Z', C.blue, 4) +
      fill('M-18 12Q2 22 20 8Q16 21 -2 21Q-14 21 -18 12Z', C.paper) +
      inked('M20 -6L38 2L21 8Z', C.amber, 4) +
      inkedDot(12, -6, 7, C.white, 3) +
      dot(14, -6, 3, C.ink) +
      inked('M-4 2Q-26 2 -32 -22Q-8 -24 4 -4Z', C.blueHi, 4),
    { turn: -12 },
  );

/**
 * The rim comes last because it hides the upper ends of the basket's slats, as the dark ball hides
 * the foot of its fuse.
 */
export const catchTheGifts = () =>
  line('M30 10V20M44 4V16M88 8V16', C.white, 3, 'opacity=".6"') +
  at(18, 20, gift.art(), { size: 0.66 }) +
  line('M90 30Q92 20 100 22', C.ink, 8) +
  line('M90 30Q92 20 100 22', C.paperLo, 3) +
  poly('102,12 105,19 112,20 107,25 108,32 102,28 95,31 98,24 93,19 100,19', C.amber) +
  inkedDot(87, 44, 15, '#2A2F3A', 4) +
  line('M78 42Q79 35 86 34', '#8C97AB', 3.4) +
  inked('M12 72H78L70 106H20Z', C.amberLo, 4) +
  fill('M58 74H74L67 103H52Z', C.amberDeep) +
  line('M20 84H72M23 94H69M32 74L35 104M46 74V104M59 74L56 104', C.amberHi, 2.6, 'opacity=".75"') +
  inked('M8 67H82V77H8Z', C.amber, 4);
