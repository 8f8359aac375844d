// What a screen shows when nothing is there, nothing worked, or something is over.

import { pigeon } from '../hand/animals.mjs';
import { at, C, cutPath, digits, dot, fill, inked, inkedDot, lessInk, line } from '../hand/draw.mjs';
import { kite } from '../hand/logo.mjs';
import { face, figureArt, leg } from '../hand/people/figure.mjs';
import { picture } from '../hand/picture.mjs';
import { moon, stars } from '../hand/places/sky.mjs';
import { block } from '../hand/places/street.mjs';
import { coin, note, pouch } from '../hand/things.mjs';

/* ---- nobody came, so the pigeon wins ---- */

const step = (x, y, w, rank) =>
  inked(`M${x} ${y}H${x + w}V436H${x}Z`, C.indigo, 7) +
  fill(`M${x + w - 22} ${y + 4}H${x + w - 4}V432H${x + w - 22}Z`, C.indigoLo) +
  fill(`M${x + 4} ${y + 4}H${x + w - 4}V${y + 16}H${x + 4}Z`, C.indigoHi) +
  digits(rank, x + w / 2, y + 50, 3.4, C.ink, 6) +
  digits(rank, x + w / 2, y + 50, 3.4, C.white, 2.8);
/**
 * The ribbon's point at y -44 lies below the diamond's top at -48, so the diamond, painted later,
 * covers the join.
 */
const medal = () =>
  line('M24 -66L38 -44L54 -62', C.ink, 9) +
  line('M24 -66L38 -44L54 -62', C.red, 5) +
  inked('M38 -48L50 -36L38 -24L26 -36Z', C.amber, 4);
/**
 * The winner's step is painted after its neighbours, so its outline lies over the shared edges at
 * x 172 and 372. Smaller y is higher: the tops are at 240, 322 and 346, and the three steps end at
 * 436. The pigeon is placed at y 240, the top of step one; move both together.
 */
const podium = () =>
  step(6, 322, 166, 2) +
  step(372, 346, 166, 3) +
  step(172, 240, 200, 1) +
  at(262, 240, pigeon({ wears: medal() }), { size: 1.3 }) +
  at(316, 42, figureArt('sit'), { size: 1.06 });

/* ---- cancelled: a kite in the wires ---- */

const DIM = ['#141C36', '#1E294C'];
/**
 * The wires run from -20 to 1000, beyond a picture 980 wide, so no loose end shows. They meet the
 * mast at x 836, at heights 46 and 76, just where the crossbars sit. The upper one sags to y 71
 * halfway along its long span, since a curve goes only half the way to its control point at 96.
 */
const wires = () =>
  line(
    'M-20 46Q440 96 836 46M-20 76Q440 126 836 76M836 46Q920 74 1000 50M836 76Q920 104 1000 80',
    '#0E1528',
    5,
  ) +
  line('M836 400V14', '#0E1528', 18) +
  line('M786 46H886M796 76H876', '#0E1528', 11);
/**
 * Painted from far to near: sky, glow, houses, wires, kite. The ground comes last, to cover the
 * foot of the mast below y 356. The kite is drawn at 0, 0 and moved by the outer call, so that
 * enlarging it does not shift it.
 */
const cancelled = () =>
  fill('M0 0H980V400H0Z', '#18213D') +
  dot(860, 120, 230, '#1E294C') +
  dot(860, 120, 150, '#25335E') +
  block(744, 286, 70, 240, DIM, 8) +
  block(866, 262, 120, 240, DIM, 12) +
  wires() +
  at(918, 126, kite(0, 0, { turn: 24 }), { size: 1.8 }) +
  fill('M0 356H980V400H0Z', '#121A31');

/* ---- whoever leaves is the chicken ---- */

const wing = (d, shade) => inked(d, C.paper, 6) + line(shade, C.paperLo, 5);
/**
 * Legs and outer wings go before the body, which hides where they join: the legs begin at y 262
 * and the body reaches down to 276. The folded wing and the face follow, as they lie on top of it.
 */
const chicken = () =>
  wing('M60 214Q10 202 2 168Q22 174 30 168Q14 150 20 132Q52 146 84 186Z', 'M26 178Q44 192 62 196') +
  wing(
    'M176 178Q214 150 246 152Q240 166 230 172Q242 178 248 190Q216 216 172 214Z',
    'M192 196Q214 192 230 186',
  ) +
  leg({ joints: '108,262 70,296 88,340', foot: 12, flip: true }) +
  leg({ joints: '150,262 196,270 192,322', foot: -16 }) +
  inked('M131 128Q190 130 194 206Q196 272 131 276Q62 272 66 206Q72 130 131 128Z', C.paper, 6) +
  fill('M168 142Q191 160 190 206Q192 266 134 272Q172 240 168 142Z', C.paperLo) +
  line(
    'M96 190Q104 200 112 190M118 214Q126 224 134 214M92 232Q100 242 108 232M136 246Q144 256 152 246',
    C.paperLo,
    5,
  ) +
  inked('M74 196Q88 240 130 236Q118 206 104 190Q90 180 74 196Z', C.paper, 5) +
  face('shock', { tilt: 4, as: { top: 'chicken', wears: '' } });
/**
 * The shape surrounds 0, 0, so turn and size leave it where x and y put it. The quill runs on to y
 * 32, past the vane's end at 26.
 */
const feather = (x, y, turn, size = 1) =>
  at(x, y, inked('M0 -26Q20 -8 4 26Q-18 2 0 -26Z', C.paper, 4) + line('M1 -14L3 32', C.paperLo, 4), {
    turn,
    size,
  });
/**
 * The ground stays 4 inside the card, clear of the middle of its outline, and slants from 408, 572
 * to 374, 604 to follow the cut corner. The egg reaches y 668, below the card's edge at 608, and
 * the picture's height of 700 leaves room for that.
 */
const leave = () =>
  inked(cutPath(404, 600, 36, 8, 8), '#16224A', 8) +
  dot(212, 216, 168, '#1C2C5C') +
  dot(212, 216, 124, '#243A74') +
  moon(212, 216, 84) +
  kite(344, 92, { size: 0.8, turn: 14, colour: C.green }) +
  fill('M12 470H408V572L374 604H12Z', '#26304F') +
  fill('M12 470H408V482H12Z', '#5A6CA8') +
  at(40, 130, chicken(), { size: 1.42 }) +
  feather(66, 410, -36) +
  feather(352, 330, 30, 0.9) +
  feather(52, 560, 70, 0.8) +
  inked('M82 640Q82 590 108 590T134 640Q134 668 108 668T82 640Z', C.paper, 6) +
  line('M94 630Q96 608 106 604', C.white, 6) +
  line('M124 630Q126 650 112 660', C.paperLo, 6);

/* ---- money, spilt over the edge of a card ---- */

const SPILL = [
  [note.art, 96, 96, -30, 1.6],
  [note.art, 250, 62, 14, 1.3],
  [note.art, 566, 84, 28, 1.7],
  [note.art, 648, 300, -18, 1.2],
  [note.art, 66, 344, 24, 1.4],
  [note.art, 404, 52, -16, 1.6],
  [note.art, 190, 210, -12, 2.4],
  [note.art, 508, 222, 18, 2.5],
  [coin.art, 158, 408, 0, 1.7],
  [coin.art, 40, 214, 0, 0.9],
  [coin.art, 624, 188, 0, 1.1],
  [coin.art, 318, 40, 0, 0.8],
  [coin.art, 560, 410, 0, 1.5],
];
/**
 * Shifting by -32, half of a 64 grid, brings the middle of the thing to 0, 0 before it is turned
 * and sized. So x and y in a row of the list mean its middle: at size 2.5 the shift becomes 80,
 * and the note still centres on 508, 222.
 */
const laid = ([art, x, y, turn, size]) => at(x, y, at(-32, -32, art()), { turn, size });
/**
 * Order in the list is order of painting: the two biggest notes cover the smaller ones before
 * them. Then comes the pouch, and three coins stand in front of it, which is why they are kept out
 * of the list. Enlarging six times would thicken the pouch's outline as well, hence lessInk.
 */
const cash = () =>
  SPILL.map(laid).join('') +
  at(350, 284, at(-32, -32, lessInk(pouch.art(), 0.4)), { size: 6 }) +
  [
    [coin.art, 250, 424, 0, 2.1],
    [coin.art, 456, 428, 0, 1.9],
    [coin.art, 352, 440, 0, 1.7],
  ]
    .map(laid)
    .join('');

/* ---- the wall of fame, with one picture turned round ---- */

const frame = (x, y, w, h, content) =>
  fill(`M${x} ${y}h${w}v${h}h${-w}z`, '#55606E') +
  fill(`M${x + 8} ${y + 8}h${w - 8}v${h - 8}h${8 - w}z`, '#2A323D') +
  fill(`M${x + 8} ${y + 8}h${w - 16}v${h - 16}h${16 - w}z`, '#3A4452') +
  content;
/**
 * The head ends at y 3 and the shoulders begin at 8; that gap of 5 is all that parts two shapes of
 * one colour.
 */
const bustSign = (x, y, size) =>
  at(x, y, dot(0, -14, 17, '#5E6A7A') + fill('M-32 34Q-30 8 0 8T32 34Z', '#5E6A7A'), { size });
/**
 * The back of a picture, with its cross brace and the cord it hangs by. The cord ends at y -118,
 * under the edge that starts at -120, so the board must be painted after it. Everything is set
 * about 0, 0, to let the whole thing hang askew when it is turned.
 */
const turned = () =>
  line('M-74 -118L0 -176L74 -118', '#6B7685', 5) +
  dot(0, -178, 8, '#8A95A5') +
  fill('M-104 -120H104V130H-104Z', '#6A5648') +
  fill('M-104 -120H104V-110H-94V130H-104Z', '#8C7562') +
  fill('M-76 -92H76V102H-76Z', '#4B3D36') +
  line('M-70 -86L70 96M70 -86L-70 96', '#5D4C42', 12) +
  line('M-12 -128V-112M12 -128V-112', '#8A95A5', 5);
/**
 * The right-hand frames span 900 to 1000 and are cut off by the picture's edge at 980, as if the
 * wall went on. The turned one hangs at 760, midway between the columns, which leave 620 to 900
 * free. A bust sits 50 right of and 68 below its frame's corner.
 */
const shame = () =>
  fill('M0 0H980V500H0Z', '#222932') +
  fill('M0 408H980V500H0Z', '#1A2028') +
  fill('M0 402H980V410H0Z', '#38414A') +
  frame(520, 60, 100, 130, bustSign(570, 128, 0.9)) +
  frame(520, 226, 100, 130, bustSign(570, 294, 0.9)) +
  frame(900, 60, 100, 130, bustSign(950, 128, 0.9)) +
  frame(900, 226, 100, 130, bustSign(950, 294, 0.9)) +
  at(760, 234, turned(), { turn: 7, size: 0.94 });

/* ---- the gate is shut ---- */

const mast = () =>
  line('M0 0V400', '#33447A', 12) +
  line('M-4 0V400', '#4A5C96', 3) +
  fill('M-66 -58H66V14H-66Z', '#33447A') +
  [-44, -15, 15, 44].map((x) => dot(x, -38, 11, C.amberHi) + dot(x, -8, 11, C.amberHi)).join('');
/**
 * Heads and headgear to set on one neck. Their lower edges lie between y -18 and -14, below the
 * neck's top at -22, so no gap opens. The fan picks by i % 4, so a fifth shape would need that
 * number raised too.
 */
const TOPS = [
  'M-22 -14Q-26 -50 0 -50T22 -14Z',
  'M-25 -18Q-38 -58 0 -60T25 -18Z',
  'M-22 -14Q-26 -46 -8 -48Q-14 -66 0 -66T8 -48Q26 -46 22 -14Z',
  'M-22 -16Q-34 -40 -18 -44Q-6 -62 10 -50Q32 -50 22 -16Z',
];
// Seen from behind, and all of them got in.
const fan = (x, y, i, colour) =>
  at(
    x,
    y,
    fill('M-54 130V50Q-50 20 -14 16V4Q-23 -6 -22 -22H22Q23 -6 14 4V16Q50 20 54 50V130Z', colour) +
      fill(TOPS[i % 4], colour) +
      (i % 3 === 1 ? line('M40 40L66 8L56 -46', colour, 19) + dot(55, -54, 13, colour) : '') +
      (i % 5 === 1 ? line('M-40 40L-66 8L-56 -46', colour, 19) + dot(-55, -54, 13, colour) : ''),
  );
/**
 * Nine fans, 124 apart. Their heights vary by (i * 7) % 12, which gives 0, 7, 2, 9, 4 and so on:
 * uneven, yet the same at each run. The shift changes hats and raised arms, so two rows do not
 * look alike: with 2 the first fan wears TOPS[2], with 5 TOPS[1].
 */
const fans = (x, y, shift, colour) =>
  Array.from({ length: 9 }, (_, i) => fan(x + i * 124, y + ((i * 7) % 12), i + shift, colour)).join('');
/**
 * The glow goes from the widest disc to the narrowest, or the big one would cover the rest. The
 * paler row of fans stands behind the darker one. Their bodies run down past y 556, where the
 * gate, painted later, cuts them off. Its six seams lie 78 apart, from 660 to 1050.
 */
const shut = () =>
  fill('M0 0H1020V1098H0Z', '#121B3C') +
  [
    [420, '#16224A'],
    [320, '#1A2955'],
    [220, '#1F3163'],
  ]
    .map(([r, c]) => dot(510, 300, r, c))
    .join('') +
  at(510, 0, stars(31, 26, 260), { size: 1.6 }) +
  at(78, 92, mast(), { turn: 8 }) +
  at(942, 92, mast(), { turn: -8 }) +
  fans(-36, 448, 2, '#2D4280') +
  fans(26, 490, 5, '#17224A') +
  fill('M0 556H1020V1098H0Z', '#1B2440') +
  fill('M0 556H1020V574H0Z', '#4A5C96') +
  fill('M0 574H1020V586H0Z', '#141B33') +
  [0, 1, 2, 3, 4, 5].map((i) => fill(`M0 ${660 + i * 78}H1020V${664 + i * 78}H0Z`, '#171F38')).join('') +
  at(925, 558, pigeon(), { size: 1, flip: true });

/* ---- the machine sends it back ---- */

const rejected = () =>
  inked('M74 8H400V372H46V36Z', C.lift, 8) +
  fill('M78 13H394V26H84L64 46V366H52V40Z', '#5A6CA8') +
  fill('M362 30H395V367H362Z', '#1A2538') +
  inked('M92 58H340V206H92Z', C.blue, 6) +
  fill('M97 63H230L150 201H97Z', C.blueHi) +
  line('M142 96L186 110M290 96L246 110', C.ink, 11) +
  inkedDot(170, 134, 13, C.white, 5) +
  inkedDot(262, 134, 13, C.white, 5) +
  dot(172, 138, 5.5, C.ink) +
  dot(260, 138, 5.5, C.ink) +
  line('M186 180Q216 162 246 180', C.ink, 8) +
  inked('M110 240H322V274H110Z', C.ink, 6) +
  inked('M138 256H294L306 412Q262 432 216 412T126 412Z', C.green, 6) +
  fill('M270 262H290L301 407Q284 414 270 416Z', C.greenLo) +
  fill('M154 276H262V392Q236 394 216 386Q186 378 150 388Z', C.greenHi) +
  line('M184 306L244 366M244 306L184 366', C.ink, 26) +
  line('M184 306L244 366M244 306L184 366', C.red, 14) +
  fill('M114 244H318V260H114Z', '#05080D');

/**
 * Pixel width and box width are equal in these seven, so one unit is one pixel. Change the two
 * together to keep that.
 */
export default [
  picture('contest/no_contest_history.webp', 544, [0, 0, 544, 440], podium),
  picture('contest/non_winner.webp', 980, [0, 0, 980, 400], cancelled),
  picture('contest_game/bgmi_leave.webp', 420, [0, 0, 420, 700], leave),
  picture('referral/bgmi_cash_bg.webp', 700, [0, 0, 700, 500], cash),
  picture('hall_of_fame/hos_user_card.webp', 980, [0, 0, 980, 500], shame),
  picture('images/cannot_join_bg.webp', 1020, [0, 0, 1020, 1098], shut),
  picture('images/rejected.webp', 440, [0, 0, 440, 430], rejected),
];
