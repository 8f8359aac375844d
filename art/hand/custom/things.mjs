// What an organiser needs: scissors for his cut, badges of the players' tiers, ways to talk, chairs for those who come.
import { at, C, fill, inked, inkedDot, line, tile } from '../draw.mjs';
import { talk } from '../things/contact.mjs';

const blade = (colour) =>
  line('M-12 0H0', C.ink, 14) +
  `<circle cx="-20" cy="0" r="8.5" fill="none" stroke="${C.ink}" stroke-width="14"/>` +
  inked('M-8 -5H28Q33 -3 29 0L22 5H-8Z', C.steel, 4.5) +
  fill('M-4 1.500H26L21 3.500H-4Z', C.steelLo) +
  line('M-12 0H-5', colour, 6) +
  `<circle cx="-20" cy="0" r="8.5" fill="none" stroke="${colour}" stroke-width="5.5"/>`;
export const scissors = tile(() =>
  at(
    34,
    32,
    `<g transform="rotate(27) scale(1 -1)">${blade(C.redLo)}</g><g transform="rotate(-27)">${blade(C.red)}</g>` +
      inkedDot(0, 0, 4, C.amberHi, 3),
    { size: 0.9 },
  ),
);

/* ---- tiers: one badge, ten faces ---- */

const sign = (d, x, y, size = 1) => at(x, y, inked(d, C.white, 4 / size), { size });
const CHEVRON = 'M-13 -7L0 0L13 -7V1L0 9L-13 1Z';
const GEM = 'M0 -14L11 0L0 14L-11 0Z';
const CROWN = 'M-16 -9L-8 -2L0 -13L8 -2L16 -9L12 10H-12Z';
const STAR =
  'M0 -14L4.2 -4.200L14.8 -3.400L6.7 3.400L9.2 13.800L0 8.200L-9.2 13.800L-6.7 3.400L-14.8 -3.400L-4.2 -4.200Z';

// Its name, the badge's three tones and what is on it. The order is that of the game's own list.
export const TIERS = [
  ['Bronze', ['#E08A55', '#FFBE8F', '#A65428'], sign(CHEVRON, 32, 30)],
  ['Silver', [C.steel, C.white, C.steelLo], sign(CHEVRON, 32, 24) + sign(CHEVRON, 32, 37)],
  [
    'Gold',
    [C.amber, C.amberHi, C.amberLo],
    sign(CHEVRON, 32, 21, 0.9) + sign(CHEVRON, 32, 32, 0.9) + sign(CHEVRON, 32, 43, 0.9),
  ],
  ['Platinum', ['#2FA8A0', '#8FEADF', '#176A72'], sign(GEM, 32, 31, 1.1)],
  ['Diamond', [C.blue, C.blueHi, C.blueLo], sign(GEM, 22, 31, 0.8) + sign(GEM, 42, 31, 0.8)],
  ['Crown', [C.indigo, C.indigoHi, C.indigoLo], sign(CROWN, 32, 32)],
  ['Ace', [C.red, C.redHi, C.redLo], sign(STAR, 32, 31)],
  ['Ace Master', ['#B5479B', '#F29AD9', '#6B1F63'], sign(STAR, 32, 24, 0.8) + sign(CHEVRON, 32, 43)],
  [
    'Ace Dominator',
    ['#7A3BC0', '#C79BFF', '#45207A'],
    sign(STAR, 32, 20, 0.72) + sign(CHEVRON, 32, 36) + sign(CHEVRON, 32, 47),
  ],
  ['Conqueror', ['#FFD45E', C.white, C.amberDeep], sign(CROWN, 32, 24, 0.9) + sign(STAR, 32, 45, 0.6)],
];
export const tier = tile((i) => {
  const [, [face, high, low], on] = TIERS[i];
  return (
    inked('M32 2L58 11V36Q56 50 32 62Q8 50 6 36V11Z', face, 4.5) +
    fill('M32 6L54 13.500V36Q52 47 32 57.500Z', low, 'opacity=".75"') +
    fill('M10 14L32 6V10.500L14 17V38Q11 34 10 30Z', high) +
    on
  );
});

/* ---- chats ---- */

const call = tile(
  () =>
    inked('M32 4Q60 4 60 30T32 56Q24 56 18 53L5 60L10 46Q4 39 4 30Q4 4 32 4Z', C.green, 4) +
    fill('M44 8Q57 14 57 30T32 53Q27 53 24 52Q52 46 44 8Z', C.greenLo) +
    line('M9 27Q11 13 24 9', C.greenHi, 3.4) +
    inked(
      'M21 17L27 16L30 25L26 28.500Q29 35 35.5 38L39 34L48 37.500L47 43.500Q43 47 37 45.500Q20 40 17.5 24Q17 19 21 17Z',
      C.white,
      3,
    ),
);
const plane = tile(
  () =>
    inkedDot(32, 32, 28, C.blue, 4) +
    fill('M50 14A26 26 0 0 1 20 55Q50 46 50 14Z', C.blueLo) +
    line('M9 28A23.5 23.5 0 0 1 24 10', C.blueHi, 3.4) +
    inked('M10 32L52 15L43 49L30 39.500L24 47L22 36.500Z', C.white, 3) +
    fill('M22 36.500L47 19L30 39.500L24 45Z', C.paperLo),
);
export const CHATS = { Discord: talk, Whatsapp: call, Telegram: plane };

/* ---- a chair for everybody who comes ---- */

// Stands on 0, 0; about 76 wide and 104 high. Its seat lies at y = -48.
export const chair = () =>
  line('M-26 -44L-31 -4M26 -44L31 -4M-17 -44L-20 -10M17 -44L20 -10', C.ink, 12) +
  line('M-17 -44L-20 -10M17 -44L20 -10', C.redLo, 4.5) +
  line('M-26 -44L-31 -4M26 -44L31 -4', C.red, 5) +
  inked('M-30 -100Q0 -110 30 -100L27 -50H-27Z', C.red, 5) +
  fill('M20 -100.500L27 -98.500L24.5 -53H17Z', C.redLo) +
  line('M-23 -97Q-10 -101 4 -101', C.redHi, 3.5) +
  line('M-14 -88L-13 -64M0 -90V-64M14 -88L13 -64', C.ink, 6) +
  inked('M-36 -52H36L33 -40H-33Z', C.red, 5) +
  line('M-30 -48H6', C.redHi, 3);

/* ---- what he keeps is a bank note, and it is cut in two ---- */

// 240 x 92 whole. `side` is -1 for its left half and 1 for its right: 120 wide, with a ragged edge where it was cut.
const RAGGED = [0, 11, 2, 13, 4, 12, 1, 11, 0];
export const bill = (side = 0) => {
  const [w, h] = [side ? 120 : 240, 92];
  const rag = (inset) =>
    RAGGED.map((x, i) => `L${w - x - inset} ${inset + (i * (h - 2 * inset)) / (RAGGED.length - 1)}`).join('');
  const sheet = (inset) =>
    side
      ? `M${inset} ${inset}${rag(inset)}L${inset} ${h - inset}Z`
      : `M${inset} ${inset}H${w - inset}V${h - inset}H${inset}Z`;
  const corner = (x, y) => inkedDot(x, y, 6.5, C.greenLo, 0);
  const body =
    inked(sheet(0), C.green, 7) +
    fill(sheet(9), '#1F7A41') +
    corner(17, 17) +
    corner(17, h - 17) +
    (side ? '' : corner(w - 17, 17) + corner(w - 17, h - 17));
  const lit = fill(`M2 2H${w - (side ? 6 : 2)}V6H6V${h - 2}H2Z`, C.greenHi);
  return side === 1 ? at(120, 0, body, { flip: true }) + fill('M12 2H118V6H14Z', C.greenHi) : body + lit;
};
