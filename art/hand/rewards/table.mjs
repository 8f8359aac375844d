// Who eats, and who delivers.

import { pigeon } from '../animals.mjs';
import { at, C, fill, inked, line } from '../draw.mjs';
import { arm, figureArt, fingers } from '../people/figure.mjs';
import { tiffin } from './kitchen.mjs';

// Four fingers round a handle.
const grip = () => at(-13, 25, fingers(), { turn: -90, size: 1.12 });

const fork = () =>
  line('M0 -46V52', C.ink, 15) +
  line('M-12 -92V-70Q-12 -52 0 -50Q12 -52 12 -70V-92M0 -92V-50', C.ink, 15) +
  line('M0 -50V52', C.steel, 6) +
  line('M-12 -92V-70Q-12 -52 0 -50Q12 -52 12 -70V-92M0 -92V-50', C.steel, 5.5);
const spoon = () =>
  line('M0 -46V52', C.ink, 15) +
  inked('M0 -100Q20 -98 19 -72Q18 -48 0 -46T-19 -72Q-20 -98 0 -100Z', C.steel, 5) +
  fill('M5 -95Q16 -92 15 -72Q14 -54 2 -50Q9 -72 5 -95Z', C.steelLo) +
  line('M-10 -82Q-9 -88 -4 -90', C.white, 4) +
  line('M0 -47V52', C.steel, 6);

const napkin = () =>
  inked('M96 146Q131 168 166 146L160 190L132 222L102 190Z', C.white, 5) +
  fill('M163 152L157 188L133 216Q150 184 150 158Z', '#CBD8EE') +
  line('M108 168L128 176M112 186L130 194', C.red, 4);

// He cannot wait. The table's edge is at y = 244; about 250 wide.
export const hungry = ({ mood = 'joy' } = {}) =>
  figureArt('table', { mood }) +
  arm({ joints: '162,164 232,200 204,222', flip: true }) +
  napkin() +
  at(74, 206, fork(), { turn: -10 }) +
  at(190, 206, spoon(), { turn: 10 }) +
  at(74, 224, grip(), { turn: -8 }) +
  at(190, 224, grip(), { turn: 8, flip: true });

// Lunch is on its way: a cap of the trade, and the tin in its beak. Looks to the right; about 190 wide.
const cap = () =>
  at(
    42,
    -102,
    inked('M-29 5Q-27 -10 -15 -16Q6 -25 25 -14Q31 -8 31 2Q2 -5 -29 5Z', C.white, 4) +
      fill('M25 -12Q28 -7 28 -1Q16 -4 2 -3Q16 -8 10 -17Q18 -16 25 -12Z', C.paperLo) +
      line('M-15 -13Q2 -5 24 -11', C.paperLo, 3),
    { turn: -6 },
  );
// When he is `done`, his beak is free.
export const delivery = ({ done = false } = {}) =>
  (done ? '' : at(82, -72, at(0, 56, tiffin({ open: false }), { size: 0.46 }), { turn: 4 })) +
  pigeon({ wears: cap() });
