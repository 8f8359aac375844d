// Who lives here, and the way in and out.
import { C, dot, fill, inked, line, tile } from '../draw.mjs';

export const house = tile(
  () =>
    inked('M12 28H52V58H12Z', C.paper, 4) +
    fill('M40 30H50V56H40Z', C.paperLo) +
    inked('M25 58V42Q32 34 39 42V58Z', C.indigo, 3.6) +
    inked('M42 8H51V20H42Z', C.redLo, 4) +
    inked('M4 31L32 6L60 31L54 37L32 18L10 37Z', C.red, 4) +
    line('M10 31L32 11', C.redHi, 3),
);

export const door = tile(
  () =>
    inked('M12 4H52V60H12Z', C.indigoLo, 4) +
    fill('M20 12H48V58H20Z', C.amberHi) +
    inked('M16 8L38 14V62L16 58Z', C.red, 4) +
    fill('M30 14L36 15.5V59L30 58Z', C.redLo) +
    line('M20 14V52', C.redHi, 3) +
    dot(31, 37, 3, C.white),
);

export const player = tile(
  () =>
    inked('M2 60Q2 38 22 38T42 60Z', C.amber, 4) +
    fill('M30 41Q39 46 39.5 58H31Z', C.amberLo) +
    inked('M10 24V18Q10 6 22 6T34 18V24Q34 36 22 36T10 24Z', '#C0764A', 4) +
    fill('M9 21Q8 4 22 4T36 20Q26 18 24 13Q18 20 9 21Z', '#2B2854') +
    line('M16 28Q22 25 28 28', '#2B2854', 4.5),
);

export const friends = tile(
  () =>
    inked('M30 58Q30 38 46 38T62 58Z', C.blue, 4) +
    inked('M36 26V20Q36 10 46 10T56 20V26Q56 36 46 36T36 26Z', '#DFA06C', 4) +
    fill('M35 22Q36 8 46 8T57 22Q48 20 46 16Q42 21 35 22Z', C.ink) +
    player.art(),
);

export const bulb = tile(
  () =>
    inked('M22 44H42V54L37 60H27L22 54Z', C.indigo, 4) +
    line('M26 51H38', C.indigoHi, 3) +
    inked('M32 4C47 4 55 15 55 26C55 36 44 38 43 46H21C20 38 9 36 9 26C9 15 17 4 32 4Z', C.amber, 4) +
    fill('M39 8C48 11 52 18 52 26C52 34 43 36 41 43H33C46 32 46 18 39 8Z', C.amberLo) +
    line('M17 26Q17 15 27 11', C.white, 4),
);
