// The studio of the live show: a stage on a roof of the same city, with the moon as its first lamp.
import { at, C, cutPath, dot, fill, inked, line, round, svg } from '../draw.mjs';
import { city } from './city.mjs';

// A hard cone of light from a lamp at the truss down to the floor.
const beam = ([from, to, width], colour) =>
  fill(`M${from - 9} 26H${from + 9}L${to + width} 345H${to - width}Z`, colour, 'opacity=".16"') +
  fill(`M${from - 5} 26H${from + 5}L${to + width * 0.5} 345H${to - width * 0.5}Z`, colour, 'opacity=".14"');

const truss = (lamps) =>
  fill('M-80 0H995V5H-80ZM-80 20H995V25H-80Z', '#3D5280') +
  line(
    Array.from({ length: 45 }, (_, i) => `M${i * 24 - 80} 22L${i * 24 - 68} 3L${i * 24 - 56} 22`).join(''),
    '#2C3E68',
    3,
  ) +
  lamps
    .map(([x, to]) =>
      at(
        x,
        28,
        fill('M-8 -8H8L12 12H-12Z', '#141B33') +
          fill('M-8 -8H-3L-8 12H-12Z', '#5A6CA8') +
          fill('M-12 12H12L9 17H-9Z', C.white),
        {
          turn: round((x - to) / 12),
        },
      ),
    )
    .join('');

// Bulbs along an edge, every second one lit: the show is on.
const marquee = (y, from, to, step = 22) =>
  Array.from({ length: Math.ceil((to - from) / step) }, (_, i) => {
    const x = from + i * step;
    return i % 2
      ? dot(x, y, 4, '#8A5A1C')
      : dot(x, y, 7, C.amberHi, 'opacity=".25"') + dot(x, y, 4, C.amberHi);
  }).join('');

const floor = (y, light) =>
  fill(`M-80 ${y}H995V520H-80Z`, '#1B2350') +
  fill(`M-80 ${y}H995V${y + 5}H-80Z`, '#5A6CA8') +
  `<ellipse cx="457" cy="${y + 34}" rx="330" ry="25" fill="${light}" opacity=".35"/><ellipse cx="457" cy="${y + 34}" rx="220" ry="16" fill="${light}" opacity=".55"/>`;

// Where the bulbs of a frame sit, one after the other along its edges.
const spots = (width, height) => {
  const along = (length, spot) => {
    const count = Math.round((length - 60) / 36) * 2;
    return Array.from({ length: count }, (_, i) => spot(32 + (i / count) * (length - 64)));
  };
  return [
    ...along(width, (x) => [x, 12]),
    ...along(height, (y) => [width - 12, y]),
    ...along(width, (x) => [width - x, height - 12]),
    ...along(height, (y) => [12, height - y]),
  ];
};

// A frame, 16 wide, around a picture. Its bulbs are off.
export const bulbFrame = (width, height) =>
  inked(cutPath(width - 6, height - 6, 20, 3, 3), '#26275C', 6) +
  line(`M6 ${height - 8}V24L24 6H${width - 8}`, C.indigoHi, 2.4) +
  spots(width, height)
    .map(([x, y]) => dot(x, y, 3.4, C.amberDeep))
    .join('');

// Every second bulb of that frame, lit. With both halves in turn the light runs.
export const bulbs = (width, height, half) =>
  spots(width, height)
    .filter((_, i) => i % 2 === half)
    .map(([x, y]) => dot(x, y, 4, C.white) + dot(x, y, 2.6, C.amberHi))
    .join('');

const LAMPS = [
  [112, 250, 70],
  [262, 380, 60],
  [652, 540, 60],
  [803, 670, 70],
];

// `light` is the colour of the hour: each phase of the show has its own. `behind` is drawn in the sky, `more` on the stage.
export const stage = ({ light = C.indigoHi, ground = 318, lamps = LAMPS, behind = '', more = '' } = {}) =>
  svg(
    915,
    412,
    at(150, ground - 508, city(true), { size: 1.2 }) +
      behind +
      lamps.map((lamp) => beam(lamp, light)).join('') +
      floor(ground, light) +
      marquee(392, -2, 930) +
      truss(lamps) +
      more,
    { name: 'scene', fit: 'xMidYMid slice' },
  );
