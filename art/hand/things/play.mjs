// What he plays with.
import { at, C, dot, fill, inked, inkedDot, line, tile } from '../draw.mjs';
import { kiteSign } from '../logo.mjs';

export const phone = tile(() =>
  at(
    32,
    32,
    inked('M-17 -27H13L18 -22V27H-13L-18 22Z', C.lift, 4) +
      fill('M-13 -22H11L14 -19V22H-11L-14 19Z', C.blue) +
      fill('M-13 -22H4L-14 6Z', C.blueHi) +
      kiteSign(0, 0, 1, C.blueLo),
    { turn: 8 },
  ),
);

// Held across in both hands, a phone shows us its back.
export const phoneBack = tile(
  () =>
    inked('M4 15H55L60 20V50H9L4 45Z', C.blue, 4) +
    fill('M8 18.5H34L20 46.5H11L8 43Z', C.blueHi) +
    kiteSign(32, 32, 0.9, C.blueLo),
);

export const pad = tile(
  () =>
    inked('M14 16H50Q62 18 61 44Q60 56 50 52L42 42H22L14 52Q4 56 3 44Q2 18 14 16Z', C.indigo, 4) +
    fill('M50 19Q58 24 58 44Q57 51 51 48L46 40Q54 34 50 19Z', C.indigoLo) +
    line('M8 34Q8 22 16 20H28', C.indigoHi, 3.4) +
    line('M20 24V36M14 30H26', C.ink, 8) +
    line('M20 25V35M15 30H25', C.white, 4) +
    inkedDot(42, 34, 4, C.amber, 2.6) +
    inkedDot(49, 26, 4, C.red, 2.6),
);

export const plug = tile(() =>
  at(
    32,
    32,
    line('M-30 0H-18M18 0H30', C.ink, 9) +
      line('M-30 0H-18M18 0H30', C.paperLo, 3.4) +
      inked('M-20 -13H-5V13H-20Q-24 0 -20 -13Z', C.red, 4) +
      line('M-17 -9H-9', C.redHi, 3) +
      line('M-5 -6H2M-5 6H2', C.ink, 6) +
      inked('M9 -13H20Q24 0 20 13H9Z', C.blue, 4) +
      line('M12 -9H18', C.blueHi, 3) +
      line('M-2 -24L1 -17M8 -26L6 -18M-2 24L1 17', C.amber, 4),
    { turn: -20 },
  ),
);

export const aim = tile(
  () =>
    `<circle cx="32" cy="32" r="19" fill="none" stroke="${C.ink}" stroke-width="16"/>` +
    line('M32 5V18M32 46V59M5 32H18M46 32H59', C.ink, 14) +
    `<circle cx="32" cy="32" r="19" fill="none" stroke="${C.red}" stroke-width="7.5"/>` +
    line('M14 27A19 19 0 0 1 27 14', C.redHi, 3) +
    line('M32 5V18M32 46V59M5 32H18M46 32H59', C.white, 6) +
    dot(32, 32, 4.4, C.white),
);
