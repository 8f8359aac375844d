// What other apps leave to the phone's own little faces, in this hand: 🎉 🔥 💯 🥳.
import { at, C, digits, fill, inked, inkedDot, line, tile } from '../draw.mjs';
import { head } from '../people/portraits.mjs';

/**
 * The ellipse is the mouth of the cone: its centre, 31.5, 33.5, is halfway between the corners 20,
 * 22 and 43, 45, and 45 degrees is the slope between them. If the cone moves, change the centre in
 * `rotate` too.
 */
export const popper = tile(
  () =>
    inked('M4 60L20 22L43 45Z', C.indigo, 4) +
    fill('M30 33L41 44.500L9 57Q28 48 30 33Z', C.indigoLo) +
    line('M14 42L25 53M21 30L36 45', C.amberHi, 5) +
    `<ellipse cx="31.500" cy="33.500" rx="17" ry="7.500" transform="rotate(45 31.500 33.500)" fill="${C.amber}" stroke="${C.ink}" stroke-width="4"/>` +
    line('M34 26Q30 14 37 5M42 32Q52 34 58 26', C.ink, 10) +
    line('M34 26Q30 14 37 5', C.red, 4.6) +
    line('M42 32Q52 34 58 26', C.green, 4.6) +
    inked('M44 10L51 6L54 13L47 17Z', C.blueHi, 3) +
    inked('M55 40L61 43L58 50L52 47Z', C.red, 3) +
    inkedDot(49, 21, 4, C.amberHi, 3) +
    inkedDot(20, 10, 4, C.blueHi, 3),
);

/**
 * Only the outer shape has ink; shade and core are plain fills that must follow it.
 */
export const flame = tile(
  () =>
    inked('M32 3Q36 16 46 22Q56 31 55 43Q53 61 32 61T9 43Q9 31 17 24Q18 31 23 32Q20 14 32 3Z', C.red, 4.4) +
    fill('M34 11Q38 20 45 25Q53 33 52 43Q50 58 34 58Q50 44 40 28Q35 20 34 11Z', C.redLo) +
    fill('M32 30Q44 40 43 48Q42 57 32 57T21 48Q22 42 26 39Q28 43 30 42Q29 35 32 30Z', C.amberHi),
);

/**
 * Set out around 0, 0, so that digits and strokes turn together. Ink of 8 under red of 4 leaves a
 * rim of 2.
 */
export const hundred = tile(() =>
  at(
    32,
    28,
    digits(100, 0, 0, 1.7, C.ink, 8) +
      digits(100, 0, 0, 1.7, C.red, 4) +
      line('M-22 22L24 16M-12 31L16 27', C.ink, 11) +
      line('M-22 22L24 16M-12 31L16 27', C.red, 5),
    { turn: -6, size: 0.82 },
  ),
);

/**
 * The hat follows the head, so that its brim lies over the hair.
 */
export const party = tile(
  () =>
    at(31, 42, head('ravi', { mood: 'joy', as: { wears: '', top: 'parted' } }), { size: 0.31 }) +
    inked('M17 24L28 -1L46 20Q32 15 17 24Z', C.green, 3.4) +
    fill('M28.500 3L43.500 18.500Q36 17 32 17.500Z', C.greenLo) +
    line('M23 15L35 12', C.white, 3.4) +
    inkedDot(28, 2, 4, C.amberHi, 3),
);
