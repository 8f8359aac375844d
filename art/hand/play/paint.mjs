// Words in wet paint. They are outlines, so the words are made once and take their colour from the page.

import { pigeon } from '../animals.mjs';
import { at, C, dice, fill, inked, line, round, svg } from '../draw.mjs';
import { outline } from '../lettering.mjs';

const SIZE = 100;
const isHindi = (text) => /[\u0900-\u097f]/.test(text);
// The letters of Hindi hang on one line.
const styleOf = (text) => ({ style: '900-normal', spacing: isHindi(text) ? 0 : 0.02 });
const FEET = {
  A: [0.2, 0.8],
  B: [0.3, 0.62],
  D: [0.3],
  E: [0.3, 0.72],
  G: [0.55],
  H: [0.24, 0.76],
  L: [0.3, 0.76],
  N: [0.2, 0.8],
  O: [0.5],
  P: [0.28],
  R: [0.2, 0.76],
  U: [0.5],
  W: [0.34, 0.68],
  Y: [0.5],
  ल: [0.24, 0.82],
  ह: [0.55],
  र: [],
  न: [0.8],
  प: [0.76],
  'ा': [0.5],
  'ी': [0.5],
};

// Where a letter ends below, paint runs down from it.
const drips = (word) => {
  const roll = dice([...word].reduce((sum, letter) => sum * 31 + letter.charCodeAt(0), 7));
  return [...word]
    .flatMap((letter, i) => {
      const from = outline(word.slice(0, i), SIZE, styleOf(word)).width;
      const width = outline(letter, SIZE, styleOf(word)).width;
      return FEET[letter].map((foot) => [from + foot * width, roll() < 0.72 ? 8 + roll() * 26 : 0]);
    })
    .filter(([, length]) => length)
    .map(([x, length]) => {
      const [a, b, end] = [x - 5.5, x + 5.5, length].map(round);
      return `M${a - 3} -4H${b + 3}Q${b} 0 ${b} 7V${end}A5.5 5.5 0 0 1 ${a} ${end}V7Q${a} 0 ${a - 3} -4Z`;
    })
    .join('');
};

// `currentColor` is the paint.
export const painted = (word) => {
  const { d, width } = outline(word, SIZE, styleOf(word));
  const shape = d + drips(word);
  const id = `paint-${word}`;
  const w = round(width + 14);
  // Some signs of Hindi stand above its line.
  const rise = isHindi(word) ? 30 : 0;
  return svg(
    w,
    134 + rise,
    at(
      5,
      82 + rise,
      `<clipPath id="${id}"><path d="${shape}"/></clipPath>` +
        at(0, 4, inked(shape, C.ink, 9)) +
        inked(shape, C.ink, 9) +
        fill(shape, 'currentColor') +
        `<g clip-path="url(#${id})">${fill(shape, C.white, 'opacity=".5"')}${at(2.6, 3.2, fill(shape, 'currentColor'))}</g>`,
    ),
    { name: 'painted' },
  );
};

// What has run down already, and who stood below.
export const puddle = () =>
  svg(
    300,
    130,
    inked(
      'M18 96Q14 84 46 84Q70 74 112 78Q160 70 206 80Q262 78 276 94Q286 110 240 112Q190 122 140 116Q90 122 62 112Q22 112 18 96Z',
      'currentColor',
      5,
    ) +
      line('M44 92Q74 84 112 87', C.white, 5, 'opacity=".6"') +
      at(
        206,
        101,
        pigeon({
          wears:
            inked(
              'M20 -82Q14 -113 41 -114Q66 -113 63 -96Q60 -92 56 -96Q50 -102 43 -98Q34 -97 32 -88V-74Q31 -68 26.5 -68T21 -74Z',
              'currentColor',
              4,
            ) + line('M25 -92Q27 -105 38 -108', C.white, 3.6, 'opacity=".7"'),
        }),
        { size: 0.84 },
      ),
    { name: 'puddle' },
  );
