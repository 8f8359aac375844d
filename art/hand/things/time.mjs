// When it starts, how long it takes.
import { C, dot, fill, inked, inkedDot, line, tile } from '../draw.mjs';

export const clock = tile(
  () =>
    line('M14 52L9 60M50 52L55 60', C.ink, 7) +
    inked('M26 3H38V12H26Z', C.redLo, 4) +
    inkedDot(32, 34, 25, C.red) +
    inkedDot(32, 34, 17.5, C.paper, 3) +
    fill('M32 34V19A15 15 0 0 1 45 41.5Z', C.redHi) +
    line('M32 22V34L41 39', C.ink, 4.5) +
    line('M11 29A22 22 0 0 1 23 14', C.white, 3.4),
);

export const sand = tile(
  () =>
    inked('M16 10H48Q48 26 36 32Q48 38 48 54H16Q16 38 28 32Q16 26 16 10Z', C.blueHi, 4) +
    fill('M22 20H42Q40 26 32 30Q24 26 22 20ZM20 52Q22 42 32 41Q42 42 44 52Z', C.amber) +
    inked('M10 4H54V12H10ZM10 52H54V60H10Z', C.indigo, 4) +
    line('M14 7H26', C.indigoHi, 3),
);

export const calendar = tile(
  () =>
    inked('M7 13H57V58H13L7 52Z', C.paper, 4) +
    fill('M48 28H55V56H36Q48 50 48 28Z', C.paperLo) +
    inked('M7 11H57V26H7Z', C.red, 4) +
    line('M11 15H28', C.redHi, 3) +
    line('M19 6V16M45 6V16', C.ink, 8) +
    line('M19 7V15M45 7V15', C.white, 3) +
    line('M22 42L29 49L43 34', C.greenLo, 6),
);

export const bell = tile(
  () =>
    inkedDot(32, 53, 7, C.amberLo) +
    inked('M32 6C46 6 49 18 49 30C49 40 56 42 56 50H8C8 42 15 40 15 30C15 18 18 6 32 6Z', C.amber, 4) +
    fill('M38 9C46 13 46 22 46 30C46 40 52 43 53 47H40C43 34 43 20 38 9Z', C.amberLo) +
    line('M21 29Q21 16 28 12', C.white, 3.6),
);

// Go, and not before.
export const lights = tile(
  () =>
    inked('M18 2H48V56L42 62H12V8Z', C.amber, 4) +
    fill('M41 5H46V55L41 60Z', C.amberLo) +
    line('M15.5 56V9.5L19 5.5H36', C.amberHi, 2.6) +
    fill('M20 9H40V55H20Z', C.ink) +
    dot(30, 16, 6, C.redLo, 'opacity=".7"') +
    dot(30, 30, 6, C.amberDeep) +
    inkedDot(30, 46, 10, C.green, 3) +
    line('M25.5 44A5.5 5.5 0 0 1 29 41', C.white, 3) +
    line('M2 38L6 40M1 51L6 50M54 40L58 38M54 50L59 51', C.green, 4),
);
