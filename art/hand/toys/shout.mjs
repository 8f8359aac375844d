// "Hit!" and "Miss!" over a game: a word on a burst.
import { at, C, fill, inked, svg } from '../draw.mjs';
import { lettering } from '../lettering.mjs';

const STAR =
  'M0 -100L30 -62L78 -84L74 -40L142 -36L100 0L142 38L76 42L78 86L28 62L-4 104L-30 64L-78 86L-74 42L-142 38L-102 2L-142 -38L-76 -42L-80 -86L-28 -64Z';
const TONES = { hit: [C.amber, C.amberHi], miss: ['#7F8EA8', '#B9C6DA'] };
/**
 * More than four characters get smaller type and a higher baseline: "Hit!" has four and is set at
 * 92, "Miss!" has five and is set at 76. The kind must be a key of TONES, hit or miss.
 */
export const shout = (word, kind) =>
  svg(
    300,
    220,
    at(
      150,
      110,
      inked(STAR, TONES[kind][0], 8) +
        at(0, 0, fill(STAR, TONES[kind][1]), { size: 0.78 }) +
        lettering(word, word.length > 4 ? 76 : 92, {
          anchor: 0.5,
          x: -4,
          y: word.length > 4 ? 27 : 32,
          ink: 8,
        }),
      { turn: -6 },
    ),
    { name: 'shout' },
  );
