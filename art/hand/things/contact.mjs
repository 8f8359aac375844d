// How people reach each other.
import { at, C, dot, fill, inked, inkedDot, line, poly, tile } from '../draw.mjs';

export const headset = tile(
  () =>
    line('M12 36V30Q12 9 32 9T52 30V36', C.ink, 13) +
    line('M12 36V30Q12 9 32 9T52 30V36', C.indigoHi, 5.5) +
    line('M52 48Q52 58 36 58', C.ink, 9) +
    line('M52 48Q52 58 36 58', C.paperLo, 3) +
    inkedDot(35, 58, 4, C.red, 3) +
    inked('M5 32H19V52H10L5 47Z', C.indigo, 4) +
    inked('M45 32H59V47L54 52H45Z', C.indigo, 4) +
    line('M9 36V44M49 36V44', C.indigoHi, 3),
);

export const horn = tile(() =>
  at(
    31,
    33,
    inked('M-12 9L-8 27H3L1 12Z', C.blueLo, 4) +
      inked('M-27 -9H-12V10H-27Q-32 0 -27 -9Z', C.blue, 4) +
      line('M-26 -5H-16', C.blueHi, 3) +
      inked('M-13 -9L17 -25V26L-13 10Z', C.paper, 4) +
      fill('M-11 4L15 12V23L-11 9Z', C.paperLo) +
      `<ellipse cx="18" cy="0" rx="9" ry="26" fill="${C.red}" stroke="${C.ink}" stroke-width="4"/><ellipse cx="19.5" cy="0" rx="4.5" ry="17" fill="${C.redLo}"/>`,
    { turn: -14 },
  ),
);

export const camera = tile(
  () =>
    inked('M20 17L25 8H43L48 17Z', C.indigoLo, 4) +
    inked('M8 12H17V18H8Z', C.amber, 3.4) +
    inked('M3 17H61V49L55 55H3Z', C.indigo, 4) +
    line('M7 21H20', C.indigoHi, 3) +
    fill('M50 40H59V48L54 53H40Z', C.indigoLo) +
    inkedDot(33, 36, 14, C.paper) +
    inkedDot(33, 36, 8.4, C.blue, 3) +
    line('M29 35A4.5 4.5 0 0 1 32 32', C.white, 3) +
    dot(54, 24, 2.8, C.amberHi),
);

export const talk = tile(
  () =>
    inked('M24 6H61V35H56V45L46 35H24Z', C.blue, 4) +
    line('M28 10.5H46', C.blueHi, 3) +
    inked('M3 20H42V49H22L11 60V49H3Z', C.paper, 4) +
    fill('M34 22H40V47H24Q34 38 34 22Z', C.paperLo) +
    [13, 22.5, 32].map((x) => dot(x, 34.5, 3.6, C.ink)).join(''),
);

export const television = tile(
  () =>
    line('M20 3L32 16L46 4', C.ink, 9) +
    line('M20 3L32 16L46 4', C.steel, 3.4) +
    line('M16 56L12 61M48 56L52 61', C.ink, 8) +
    inked('M3 15H61V51L55 57H3Z', C.amberLo, 4) +
    line('M7 19H26', C.amberHi, 3) +
    inked('M9 23H45V50H9Z', C.blueLo, 3.4) +
    poly('21,28 36,36.5 21,45', C.white) +
    dot(53, 28, 3.4, C.ink) +
    dot(53, 38, 3.4, C.ink),
);
