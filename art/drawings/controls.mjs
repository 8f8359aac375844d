// White line signs for what is tapped in a bar or on a key, and the few that stand on their own.
import { C, cutPath, fill, line } from '../hand/draw.mjs';
import { back, bell, close, filter, info, question, share } from '../hand/glyphs.mjs';
import { picture } from '../hand/picture.mjs';
import { lens, pencil } from '../hand/things.mjs';

const sign =
  (glyph, weight = 2.8) =>
  () =>
    line(glyph.d, C.white, weight);
const closeButton = () =>
  fill(cutPath(80, 80, 16), C.lift) +
  fill('M0 16L16 0H80V5H18L5 18V64H0Z', '#7F9CC8') +
  line('M27 27L53 53M53 27L27 53', C.white, 9);
const play = () =>
  fill('M4 3L21 12L4 21Z', C.white, `stroke="${C.white}" stroke-width="4" stroke-linejoin="round"`);

// A hand that stays a hand in one flat colour: gaps draw the fingers.
const finger = () =>
  fill(
    'M36 18A14 14 0 0 1 64 18V100H36ZM70 76A11 11 0 0 1 92 76V104H70ZM98 82A10 10 0 0 1 118 82V108H98ZM124 92A9 9 0 0 1 142 92V112H124Z' +
      'M36 106H64V110H92V114H118V118H142V130Q142 158 120 170H60Q46 160 34 144L6 106Q0 94 10 88Q20 84 28 94L36 104ZM58 178H122V194L114 202H58Z',
    C.white,
  );

export default [
  picture('svgs/back.svg', 36, [6, 3.5, 10.5, 17.5], sign(back, 3.4)),
  picture('svgs/close.svg', 80, [4.5, 4.5, 15, 15], sign(close)),
  picture('svgs/close_button.svg', 80, [0, 0, 80, 80], closeButton),
  picture('svgs/filter_set.svg', 60, [1.5, 3.5, 21, 18], sign(filter)),
  picture('svgs/notification.svg', 50, [3.5, 3, 17, 19.5], sign(bell)),
  picture('images/share.svg', 80, [2, 1.5, 20, 21], sign(share)),
  picture('contest/info.svg', 60, [1, 1, 21.5, 21.5], sign(info, 2.6)),
  picture('contest/faq.svg', 40, [6.5, 3, 11.5, 18], sign(question, 3.4)),
  picture('contest/play.svg', 60, [2, 1, 21, 22], play),
  picture('images/edit.svg', 160, [4.5, 1, 60.5, 58.5], pencil.art),
  picture('contest/search.svg', 60, [3, 3, 61, 61], lens.art),
  picture('images/finger.png', 160, [3.5, 4, 138.5, 198.5], finger),
];
