// A reward a day comes like lunch: in a tin, in more tins, in the cooker at its seventh whistle, in the wedding pot.
// Each stands on 0, 0 and is centred there.
import { at, C, dot, fill, inked, inkedDot, lessInk, line } from '../draw.mjs';
import { kiteSign } from '../logo.mjs';
import { brow, eye, moustache, mouth } from '../people/face.mjs';
import { figureArt } from '../people/figure.mjs';
import { bonus } from '../things.mjs';

const STEEL = { face: '#C3CFE2', high: C.white, low: '#8392B0', deep: '#5A6889' };
const HAIR = { face: '#2B2854', high: '#5654A6' };
// His face, for things that are of the family.
export const features = (mood, x, y, size) =>
  at(
    x,
    y,
    eye(-1, mood) +
      eye(1, mood) +
      brow(-1, mood, HAIR, 7) +
      brow(1, mood, HAIR, 7) +
      mouth(mood) +
      moustache(mood, HAIR),
    { size },
  );

const coin = (x, y, size, turn = 0) => at(x, y, at(-32, -32, lessInk(bonus.art(), 0.8)), { size, turn });

/* ---- the tin ---- */

const tier = (y, high = 52) =>
  inked(`M-66 ${y - high}H66V${y - 14}Q66 ${y} 50 ${y}H-50Q-66 ${y} -66 ${y - 14}Z`, STEEL.face, 6) +
  fill(
    `M34 ${y - high + 3}H63V${y - 14}Q63 ${y - 3} 50 ${y - 3}H12Q34 ${y - 10} 34 ${y - high + 3}Z`,
    STEEL.low,
  ) +
  line(`M-52 ${y - high + 20}V${y - 16}`, STEEL.high, 7) +
  inked(`M-72 ${y - high - 5}H72V${y - high + 9}H-72Z`, C.amber, 5) +
  fill(`M30 ${y - high - 2}H69V${y - high + 6}H24Z`, C.amberLo) +
  line(`M-64 ${y - high}H-30`, C.amberHi, 3.5);

const lid = () =>
  inkedDot(0, -36, 9, C.amber, 5) +
  inked('M-68 0Q-66 -30 -24 -32H24Q66 -30 68 0Z', STEEL.face, 6) +
  fill('M30 -29Q62 -24 65 -3H20Q34 -12 30 -29Z', STEEL.low) +
  line('M-50 -12Q-44 -22 -24 -23', STEEL.high, 6);

// What holds the tins together, and what it is carried by.
const frame = (top, colour, width) =>
  line(
    `M-80 -18V${top + 10}Q-80 ${top - 24} -46 ${top - 26}H46Q80 ${top - 24} 80 ${top + 10}V-18`,
    colour,
    width,
  );
const carrier = (top) =>
  frame(top, C.ink, 19) +
  frame(top, STEEL.deep, 8) +
  inked(`M-34 ${top - 38}H34V${top - 15}H-34Z`, C.red, 5) +
  line(`M-26 ${top - 31}H10`, C.redHi, 4);

// `tiers` tins on top of each other. An open one shows what is for lunch.
export const tiffin = ({ tiers = 1, open = true } = {}) => {
  const top = -tiers * 56;
  const tins =
    Array.from({ length: tiers }, (_, i) => tier(-i * 56)).join('') + kiteSign(0, -24, 1.15, STEEL.deep);
  if (!open) return carrier(top - 40) + tins + at(0, top - 3, lid());
  return (
    coin(-34, top - 14, 0.92, -12) +
    coin(38, top - 12, 0.9, 14) +
    coin(2, top - 26, 1.18) +
    inked('M-82 -40H-60V-14H-82Z', C.red, 5) +
    inked('M60 -40H82V-14H60Z', C.redLo, 5) +
    tins
  );
};

/* ---- the cooker ---- */

const steam = (x, y, size, flip) =>
  at(
    x,
    y,
    inked(
      'M-30 12Q-44 8 -40 -8Q-38 -22 -22 -22Q-16 -40 4 -36Q22 -38 26 -20Q42 -20 42 -4Q42 12 28 12Z',
      C.white,
      5,
    ) + fill('M8 -32Q20 -32 22 -17Q38 -17 38 -4Q38 9 28 9H6Q28 2 8 -32Z', '#CBD8EE'),
    { size, flip },
  );

const kettle = (mood) =>
  inked('M84 -96H158Q170 -96 170 -86V-78Q170 -68 158 -68H84Z', '#2B2854', 6) +
  line('M96 -87H150', '#5654A6', 5) +
  inked('M-84 -92H-106Q-114 -92 -114 -84V-76Q-114 -68 -106 -68H-84Z', '#2B2854', 6) +
  inked('M-92 -104H92V-34Q92 0 58 0H-58Q-92 0 -92 -34Z', STEEL.face, 7) +
  fill('M58 -100H88V-34Q88 -4 58 -4H20Q62 -18 58 -100Z', STEEL.low) +
  line('M-76 -74V-36Q-76 -22 -66 -16', STEEL.high, 8) +
  features(mood, 0, -56, 0.98);
const rim = (y) =>
  inked(`M-102 ${y - 16}H102V${y}H-102Z`, C.amber, 6) +
  fill(`M40 ${y - 13}H99V${y - 3}H34Z`, C.amberLo) +
  line(`M-94 ${y - 10}H-50`, C.amberHi, 4);
// Its edge lies on y = 0.
const cover = () =>
  inked('M-14 -50H14V-66H-14Z', STEEL.low, 5) +
  inked('M-24 -62H24V-86Q24 -92 18 -92H-18Q-24 -92 -24 -86Z', C.red, 6) +
  line('M-15 -84V-72', C.redHi, 5) +
  inked('M-100 0Q-98 -50 -40 -54H40Q98 -50 100 0Z', STEEL.face, 7) +
  fill('M52 -50Q92 -40 96 -3H40Q62 -20 52 -50Z', STEEL.low) +
  line('M-80 -18Q-74 -36 -44 -40', STEEL.high, 8);

// `whistles`: it is done, and says so.
export const cooker = ({ whistles = true, mood = 'keen' } = {}) =>
  (whistles ? steam(-34, -206, 0.9) + steam(30, -226, 1.15, true) : '') +
  kettle(mood) +
  at(0, -100, cover()) +
  rim(-92);

// The lid flies, and what comes out is he. About 430 high.
export const surprise = () =>
  steam(-128, -214, 1.1) +
  steam(136, -226, 1.2, true) +
  at(-131, -332, figureArt('burst')) +
  at(8, -311, cover(), { turn: -9, size: 0.7 }) +
  coin(-134, -128, 0.9, -14) +
  coin(140, -140, 1, 12) +
  coin(-66, -112, 1, -10) +
  coin(62, -110, 1.05, 10) +
  kettle('joy') +
  rim(-92);

/* ---- the wedding pot ---- */

// Who swims in it is drawn behind its edge.
export const pot = ({ mood = 'joy', swims = '' } = {}) =>
  swims +
  coin(-84, -192, 1.5, -14) +
  coin(86, -190, 1.5, 16) +
  coin(-32, -212, 1.7, -6) +
  coin(38, -210, 1.7, 8) +
  coin(2, -184, 1.9) +
  inked('M-118 -176H118Q158 -120 150 -70Q140 0 70 0H-70Q-140 0 -150 -70Q-158 -120 -118 -176Z', '#D9783F', 8) +
  fill('M76 -172H114Q152 -118 145 -70Q136 -5 70 -5H8Q108 -30 76 -172Z', '#A14C22') +
  line('M-128 -118Q-140 -80 -124 -46', '#FFC29A', 11) +
  inked('M-136 -192H136V-168H-136Z', C.amber, 7) +
  fill('M52 -188H132V-172H44Z', C.amberLo) +
  line('M-124 -184H-60', C.amberHi, 5) +
  features(mood, -4, -84, 1.4);

/* ---- and the sweets that one works for ---- */

const laddoo = (x, y) =>
  inkedDot(x, y, 17, C.amber, 5) +
  dot(x + 4, y + 5, 8, C.amberLo, 'opacity=".6"') +
  dot(x - 6, y - 6, 4.5, C.amberHi);
export const sweets = () =>
  inked('M-78 -54L-62 -112H78L66 -54Z', C.redLo, 6) +
  fill('M-70 -58L-56 -106H10L2 -58Z', C.red) +
  [-42, -4, 34].map((x) => laddoo(x, -66)).join('') +
  laddoo(-23, -80) +
  laddoo(15, -80) +
  inked('M-80 -56H72L66 0H-70Z', C.amber, 6) +
  fill('M38 -53H69L63 -3H22Q40 -24 38 -53Z', C.amberLo) +
  line('M-70 -46H-30', C.amberHi, 5) +
  kiteSign(-4, -26, 1.25, C.amberLo);
