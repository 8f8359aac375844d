// What there is to read, to look up and to set.
import { at, C, fill, inked, inkedDot, line, round, tile } from '../draw.mjs';
import { tick } from './answers.mjs';

const sheet = () =>
  inked('M10 4H37L54 21V60H10Z', C.paper, 4) +
  fill('M45 24H52V58H32Q46 48 45 24Z', C.paperLo) +
  inked('M37 4V21H54Z', C.steel, 3.4);

export const rulesPage = tile(
  () =>
    sheet() +
    line('M19 17H30', C.indigo, 6) +
    line('M19 29H44M19 38H44M19 47H31', C.steelLo, 4.4) +
    inkedDot(44, 50, 8, C.red, 3.4),
);

export const review = tile(
  () => sheet() + line('M18 17H30M18 27H27', C.indigo, 5) + at(24, 25, lens.art(), { size: 0.64 }),
);

export const checklist = tile(
  () =>
    inked('M8 9H56V54L50 60H8Z', C.amberLo, 4) +
    inked('M14 15H50V54H14Z', C.paper, 3) +
    inked('M22 4H42V16H22Z', C.steel, 4) +
    [27, 42].map((y) => tick(23, y, 0.42, C.greenLo, 12) + line(`M34 ${y}H44`, C.steelLo, 5)).join(''),
);

export const lens = tile(
  () =>
    line('M42 42L56 56', C.ink, 16) +
    line('M42 42L56 56', C.amber, 8) +
    line('M44 47L54 57', C.amberLo, 3) +
    inkedDot(26, 26, 21, C.indigoHi) +
    inkedDot(26, 26, 14, C.blueHi, 3.4) +
    fill('M26 38A12 12 0 0 0 38 26A18 18 0 0 1 26 38Z', C.blue) +
    line('M17.5 25A8.5 8.5 0 0 1 25 17.5', C.white, 4),
);

export const pencil = tile(() =>
  at(
    32,
    32,
    inked('M-36 0L-22 -10H30V10H-22Z', C.paper, 4) +
      inked('M-20 -10H18V10H-20L-16 3L-20 -3Z', C.amber, 4) +
      fill('M-15 3H16V8H-17Z', C.amberLo) +
      line('M-15 -6H12', C.amberHi, 3) +
      fill('M-36 0L-29 -5V5Z', C.ink) +
      inked('M18 -10H24V10H18Z', C.steel, 4) +
      inked('M24 -10H31L34 -6V10H24Z', C.red, 4),
    { turn: -45 },
  ),
);

// Eight teeth, each a flat with two flanks.
const cogs = (teeth, inner, outer) => {
  const point = (radius, turn) => {
    const angle = (turn / teeth) * 2 * Math.PI;
    return `${round(32 + radius * Math.cos(angle))} ${round(32 + radius * Math.sin(angle))}`;
  };
  const tooth = (i) =>
    `${point(inner, i - 0.36)}L${point(outer, i - 0.25)}L${point(outer, i + 0.25)}L${point(inner, i + 0.36)}`;
  return `M${Array.from({ length: teeth }, (_, i) => tooth(i)).join('L')}Z`;
};

export const gear = tile(
  () =>
    inked(cogs(8, 21.5, 30), C.steel, 4) +
    fill('M46.1 17.9A20 20 0 0 1 17.9 46.1Z', C.steelLo) +
    line('M15 29A17.5 17.5 0 0 1 27 15', C.white, 4) +
    inkedDot(32, 32, 9, C.indigo, 4),
);
