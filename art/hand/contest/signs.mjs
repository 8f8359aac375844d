// Signs around a contest: the badge of ranked games, the plate of multipliers, the referee.

import { pigeon } from '../animals.mjs';
import { at, C, cutPath, fill, inked, line } from '../draw.mjs';
import { lettering } from '../lettering.mjs';
import { coin, starSign } from '../things/money.mjs';

const wing = () =>
  inked(
    'M40 -44Q86 -78 148 -70Q146 -52 132 -44Q144 -42 140 -26Q130 -14 116 -14Q124 -8 116 4Q92 22 44 14Z',
    C.paper,
    6,
  ) +
  fill('M48 2Q90 10 112 0Q100 18 46 10Z', C.paperLo) +
  line('M70 -40Q100 -52 128 -48M72 -20Q98 -26 120 -20', C.paperLo, 5);

// About 300 wide and 210 high, its middle at 0, 0.
export const ranked = () =>
  at(0, 0, wing(), { flip: true }) +
  wing() +
  inked('M0 -104L84 -18L0 92L-84 -18Z', C.amber, 7) +
  fill('M0 -98L79 -18L0 86Z', C.amberLo) +
  fill('M0 -98L-79 -18L-64 -18L0 -82Z', C.amberHi) +
  inked('M0 -76L60 -16L0 62L-60 -16Z', C.indigo, 5) +
  fill('M0 -71L56 -16L0 57Z', C.indigoLo) +
  at(0, -34, starSign(0, 0, 1.5)) +
  line('M-24 6L0 26L24 6', C.ink, 15) +
  line('M-24 6L0 26L24 6', C.white, 7) +
  at(
    0,
    66,
    inked('M-128 -14L-100 -22V26L-128 34L-116 10ZM128 -14L100 -22V26L128 34L116 10Z', C.redLo, 6) +
      inked('M-108 -26Q0 -6 108 -26V18Q0 38 -108 18Z', C.red, 6) +
      fill('M-104 -21Q0 -1 104 -21V-15Q0 5 -104 -15Z', C.redHi) +
      lettering('RANKED', 38, { x: -2, y: 18, anchor: 0.5, ink: 3.5, spacing: 0.02 }),
  );

// Two coins look over the plate that tells how many they may become: 140 wide, as on home.
export const plate = () =>
  at(2, 2, coin.art(), { size: 1.05 }) +
  at(72, 2, coin.art(), { size: 1.05 }) +
  inked(cutPath(132, 88, 18, 4, 46), '#1B2A3E', 7) +
  fill('M23 50H132V57H26L11 72V130H8V65Z', C.amber);

const card = () =>
  inked('M-22 -30H22V30H-22Z', C.red, 5) +
  fill('M-19 -27H19V-21H-13V27H-19Z', C.redHi) +
  fill('M8 -20H19V27H-4Q10 6 8 -20Z', C.redLo);

// The pigeon has a whistle, a cap and the last word. Stands on 0, 0, about 150 high.
export const referee = () =>
  at(-30, -136, card(), { turn: -14 }) +
  inked('M-44 -40Q-60 -78 -44 -112Q-30 -120 -22 -106Q-6 -76 8 -44Z', '#C5D1EC', 5) +
  line('M-34 -56L-38 -84M-20 -52L-26 -80', '#5F6D98', 5) +
  pigeon({
    wears:
      at(
        43,
        -98,
        inked('M-24 2Q-24 -22 0 -22T24 0L44 4L42 10L-24 8Z', C.lift, 4) +
          fill('M-18 -4Q-14 -16 -2 -17L-4 -11Q-12 -10 -14 -2Z', '#7C96BC'),
        { turn: -6 },
      ) +
      inked('M68 -84H92V-74H84Q82 -66 74 -67T68 -76Z', C.amber, 4) +
      line('M98 -92L106 -98M102 -82H112M98 -72L106 -66', C.white, 4),
  });
