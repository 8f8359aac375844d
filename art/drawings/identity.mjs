// Who somebody is: avatars, the lock of an account, and the photo board of the identity check.

import { goat, pigeon } from '../hand/animals.mjs';
import { at, C, cutPath, dot, fill, inked, inkedDot, lessInk, line } from '../hand/draw.mjs';
import { kiteSign } from '../hand/logo.mjs';
import { arm, face, figureArt, fingers } from '../hand/people/figure.mjs';
import { head } from '../hand/people/portraits.mjs';
import { picture } from '../hand/picture.mjs';
import { lock, phone, shield } from '../hand/things.mjs';

/* ---- the photo board: a card as tall as a man, with a hole for the face ---- */

const BITTEN =
  'M20 0H440V176Q420 170 416 188Q396 184 394 204Q374 204 376 224Q356 228 360 248Q342 256 350 272H0V20Z';
/**
 * The face is drawn last, over the dark ellipse, so it seems to look through a hole. Callers place
 * it near the hole's centre at 109, 146. A bitten board has shorter lower lines: its edge is
 * already near 394 at the height of the third line, where the usual end at 408 would hang in the
 * air.
 */
const board = (filled, { bitten = false } = {}) =>
  line('M70 200V328M370 200V328', C.ink, 26) +
  line('M70 200V328M370 200V328', '#99623A', 15) +
  line('M66 200V326M366 200V326', '#D9A05B', 5) +
  inked(bitten ? BITTEN : cutPath(440, 272, 20), C.paper, 7) +
  inked('M20 0H440V48H0V20Z', C.indigo, 6) +
  line('M76 10H250', C.indigoHi, 6) +
  kiteSign(46, 25, 1.25, C.indigo) +
  inked('M24 70H194V248H24Z', C.blueHi, 5) +
  // painted below the hole: a suit and a tie, so everybody looks the part
  fill('M28 246Q32 206 78 200H140Q186 206 190 246Z', C.lift) +
  fill('M86 200L109 246L132 200Z', C.white) +
  fill('M103 208H115L120 236L109 246L98 236Z', C.red) +
  `<ellipse cx="109" cy="146" rx="48" ry="60" fill="${C.night}" stroke="${C.ink}" stroke-width="5"/>` +
  line('M222 92H330M222 126H408M222 160H380', C.paperLo, 13) +
  (bitten
    ? line('M222 194H340M222 228H310', C.paperLo, 13)
    : line('M222 194H408M222 228H300', C.paperLo, 13)) +
  filled;

/**
 * The dashed oval is 34 by 45 in a hole of 48 by 60, which leaves a dark rim. The figure starts at
 * 600, beyond the box's 560, and is flipped to reach back in.
 */
const verification = () =>
  at(
    4,
    56,
    board(
      `<ellipse cx="109" cy="146" rx="34" ry="45" fill="none" stroke="${C.amberHi}" stroke-width="5" stroke-dasharray="10 9"/>`,
    ),
  ) + at(600, 8, figureArt('point'), { size: 1.08, flip: true });

/**
 * The arm comes before the board so that its start is covered. It begins at 424 and the board ends
 * at 444, so it seems to reach out from behind.
 */
const completed = () =>
  at(424, 150, arm({ joints: '0,14 26,14 50,8', hand: 'thumb' }), { size: 1.5 }) +
  at(4, 56, board(at(109, 146, head('ravi', { mood: 'joy' }), { size: 0.94 }))) +
  at(262, 212, lessInk(shield.art(), 0.7), { size: 2.5 });

/**
 * Order gives the depth: the shocked face is behind the board, the goat in its hole, and the
 * fingers lie over the upper edge.
 */
const failed = () => {
  // It has the board's paper colour and a piece of its grey writing, so it reads as the missing
  // corner.
  const scrap = inked('M16 40L50 32L58 56L24 58Z', C.paper, 4) + line('M34 44L48 41', C.paperLo, 5);
  return (
    at(150, -6, face('shock', { tilt: 10 }), { size: 1.2 }) +
    at(60, 116, board(at(109, 150, goat({ chews: scrap }), { size: 0.96 }), { bitten: true })) +
    at(212, 100, fingers(), { size: 1.15 }) +
    at(372, 100, fingers(), { size: 1.15 })
  );
};

/* ---- help is one call away, if the line holds a pigeon ---- */

const shoulders = (coat, low) =>
  inked('M-134 128Q-124 62 -56 52H56Q124 62 134 128Z', coat, 7) + fill('M60 56Q118 68 128 124H78Z', low);
const booth = (x, wall, light, body) =>
  at(
    x,
    0,
    inked(cutPath(340, 346, 30, 0, 4), wall, 7) + fill('M31 8H336V17H35L13 39V346H4V35Z', light) + body,
  );
/**
 * Drawn around the head's own origin, so it has to be joined to the head before both are moved and
 * scaled. Each band is a wide ink line under a narrower coloured one: 18 under 8 leaves an outline
 * of 5 on both sides.
 */
const headset = () =>
  line('M-54 -10Q-66 -112 2 -112T60 -10', C.ink, 18) +
  line('M-54 -10Q-66 -112 2 -112T60 -10', C.red, 8) +
  line('M62 14Q58 52 24 50', C.ink, 12) +
  line('M62 14Q58 52 24 50', C.paperLo, 5) +
  inkedDot(22, 50, 7, C.red) +
  inked('M-68 -24H-48V22H-62L-68 16Z', C.red) +
  inked('M50 -24H72V16L66 22H50Z', C.red) +
  line('M-62 -16V8', C.redHi, 4);
const support = () => {
  // The cord is drawn first because its ends, at 300 and 690, lie inside the two booths and are
  // hidden by them. It passes through 490, 190, where the pigeon holds it.
  const cord = (colour, width) => line('M300 250C380 330 420 190 490 190S600 330 690 250', colour, width);
  const caller =
    at(-2, -20, head('ravi', { mood: 'sad' }), { size: 1.25 }) +
    at(76, -32, phone.art(), { size: 1.5 }) +
    at(162, -12, fingers(), { size: 1.2, turn: 98 });
  return (
    cord(C.ink, 20) +
    cord(C.paperLo, 8) +
    booth(4, C.indigo, C.indigoHi, at(160, 222, shoulders(C.amber, C.amberLo) + caller)) +
    booth(
      636,
      C.greenLo,
      C.greenHi,
      at(
        172,
        222,
        shoulders(C.indigo, C.indigoLo) +
          at(0, -20, head('meera', { mood: 'glad', left: true }) + headset(), { size: 1.25 }),
      ),
    ) +
    at(492, 188, pigeon(), { size: 1.05 })
  );
};

/* ---- one account, one phone ---- */

const garland = (x1, y1, x2, y2, sag) => {
  const count = 25;
  const spots = Array.from({ length: count }, (_, i) => {
    // The factor 4t(1 - t) is 0 at both ends and 1 halfway, so sag is the depth at the middle.
    // From 104, 246 to 214, 246 with a sag of 128, flower 12 hangs at 159, 374.
    const t = i / (count - 1);
    return [x1 + (x2 - x1) * t, y1 + (y2 - y1) * t + sag * 4 * t * (1 - t)];
  });
  const flower = ([x, y], i) =>
    dot(x, y, 13, i % 4 ? C.amber : C.red) + dot(x - 3, y - 3, 6, i % 4 ? C.amberHi : C.redHi);
  // All ink discs come before the flowers. They are wider than the gaps, so drawn in turn each
  // would cover part of the flower before it.
  return spots.map(([x, y]) => dot(x, y, 18, C.ink)).join('') + spots.map(flower).join('');
};
const shyPhone = () =>
  inked('M18 0H150V250L132 268H0V18Z', C.lift, 6) +
  fill('M20 5H144V12H23L12 23V262H5V20Z', '#5A6CA8') +
  fill('M26 26H138V222L122 238H14V38Z', C.blue) +
  fill('M26 26H92L14 170V38Z', C.blueHi) +
  line('M42 74Q54 62 66 74M88 74Q100 62 112 74', C.ink, 7) +
  line('M62 98Q77 112 92 98', C.ink, 7) +
  dot(42, 92, 9, C.redHi) +
  dot(112, 92, 9, C.redHi);
// Man and phone, joined for good: the knot of their scarves is a lock.
const locked = () =>
  at(-48, -14, figureArt('hug'), { size: 1.6 }) +
  at(290, 168, shyPhone(), { size: 1.42 }) +
  at(512, 236, fingers(), { size: 1.5, turn: 90 }) +
  garland(104, 246, 214, 246, 128) +
  garland(300, 196, 496, 196, 190) +
  line('M160 386Q260 470 398 400', C.ink, 24) +
  line('M160 386Q260 470 398 400', C.red, 13) +
  at(224, 380, lock.art(), { size: 1.9 });

/**
 * Both avatars use one figure. The shifts and sizes differ, yet each puts about x 132 of the
 * figure in the middle: (150 + 50) / 1.52 and (160 + 64) / 1.7. The failed check is 60 taller than
 * its siblings because its board hangs 60 lower, to make room for the face above.
 */
export default [
  picture('identity/avatars/avatar_2.webp', 300, [0, 0, 300, 560], () =>
    at(-50, 4, figureArt('stand'), { size: 1.52 }),
  ),
  picture('identity/avatars/avatar_half_2.webp', 320, [0, 0, 320, 320], () =>
    at(-64, -10, figureArt('stand'), { size: 1.7 }),
  ),
  picture('fingerprint/locked_mock.webp', 540, [0, 0, 540, 570], locked),
  picture('kyc/kyc_verification.webp', 560, [0, 0, 560, 400], verification),
  picture('kyc/kyc_completed.webp', 560, [0, 0, 560, 400], completed),
  picture('kyc/kyc_failed.webp', 560, [0, 0, 560, 460], failed),
  picture('kyc/contact_support.webp', 980, [0, 0, 980, 360], support),
];
