// What a player is told: yes, no, beware, wait.
import { at, C, dot, fill, inked, inkedDot, line, tile } from '../draw.mjs';

export const tick = (x, y, size, colour = C.white, width = 7) =>
  at(x, y, line('M-11 0L-3 8L12 -9', colour, width), { size });

export const done = tile(
  () =>
    inkedDot(32, 32, 27, C.green) +
    fill('M32 57A25 25 0 0 0 51 16Q52 44 20 54Q26 57 32 57Z', C.greenLo) +
    line('M10 29A22.5 22.5 0 0 1 27 10', C.greenHi, 3.6) +
    tick(32, 33, 1.25, C.ink, 11) +
    tick(32, 33, 1.25, C.white, 6.4),
);

export const shield = tile(
  () =>
    inked('M32 4L56 12V30C56 46 46 55 32 61C18 55 8 46 8 30V12Z', C.green, 4) +
    fill('M32 7.5L53 14.5V30C53 44 44 52 32 57.5Z', C.greenLo) +
    fill('M13 16L27 11V16L18 19V33Q18 38 20 42Q13 36 13 29Z', C.greenHi) +
    line('M21 32L29 40L44 23', C.ink, 11) +
    line('M21 32L29 40L44 23', C.white, 6),
);

export const lock = tile(
  () =>
    line('M19 32V20Q19 8 32 8T45 20V32', C.ink, 15) +
    line('M19 32V20Q19 8 32 8T45 20V32', C.paperLo, 7) +
    line('M17.5 24V19Q18 8 30 6.5', C.white, 2.6) +
    inked('M15 28H55V54L49 60H9V34Z', C.amber, 4) +
    fill('M44 30H53V53L48 58H36Q46 46 44 30Z', C.amberLo) +
    fill('M16 31H26L14 43V33Z', C.amberHi) +
    dot(32, 41, 5, C.ink) +
    line('M32 43V50', C.ink, 5),
);

export const ban = tile(
  () =>
    inkedDot(32, 32, 27, C.red, 4) +
    dot(32, 32, 17.5, C.paper) +
    line('M20 20L44 44', C.red, 9) +
    line('M9.5 29A22.5 22.5 0 0 1 27 10', C.redHi, 3.6),
);

export const alarm = tile(
  () =>
    inked('M32 5L61 57H3Z', C.red, 5) +
    fill('M32 10L56 54H36Q44 36 32 10Z', C.redLo) +
    line('M12 50L27 22', C.redHi, 4) +
    line('M32 25V39', C.white, 7) +
    dot(32, 48, 4, C.white),
);

export const warning = tile(
  () =>
    inked('M32 5L61 57H3Z', C.amber, 5) +
    fill('M32 10L56 54H36Q44 36 32 10Z', C.amberLo) +
    line('M12 50L27 22', C.amberHi, 4) +
    line('M32 25V39', C.ink, 7) +
    dot(32, 48, 4, C.ink),
);

// Two arrows that chase each other: work that goes on.
const chase = (body, width) =>
  line('M11 28A21.5 21.5 0 0 1 46 15.5M53 36A21.5 21.5 0 0 1 18 48.5', body, width) +
  `<path d="M56 23L36 24L50 6ZM8 41L28 40L14 58Z" fill="${body}" stroke="${body}" stroke-width="${width - 8}" stroke-linejoin="round"/>`;

export const cycle = tile(
  () => chase(C.ink, 17) + chase(C.blue, 9) + line('M12 25A21.5 21.5 0 0 1 28 11', C.blueHi, 3),
);
