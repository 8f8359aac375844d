// The show's name turns in the wind: each letter leans its own way, and a kite is the dot of the i.
import { at, C, fill, inked, line, svg } from './draw.mjs';
import { lettering, outline } from './lettering.mjs';

/**
 * Each entry is a letter, its turn and its drop below the base height of 92, so the w stands at
 * 95. The third has no dot of its own: the amber diamond drawn at places[2] is its dot, and must
 * follow it if the order changes.
 */
const LETTERS = [
  ['T', -5, 0],
  ['w', 4, 3],
  ['ı', -3, -2],
  ['s', 5, 2],
  ['t', -5, 0],
];
export const twist = () => {
  let x = 14;
  const places = LETTERS.map(([letter, turn, drop]) => {
    const place = [letter, x, drop, turn];
    x += outline(letter, 84).width + (letter === 'T' ? -7 : 1);
    return place;
  });
  const word = (colour, ink) =>
    places
      .map(([letter, x, drop, turn]) => at(x, 92 + drop, lettering(letter, 84, { colour, ink }), { turn }))
      .join('');
  const end = x + 2;
  const ribbon = `M12 107Q70 93 ${end * 0.53} 104T${end - 8} 98`;
  // Later shapes cover earlier ones: the ink copy lies 4 units lower, so it shows as a shade under
  // the white letters.
  return svg(
    end + 8,
    122,
    line(ribbon, C.ink, 17) +
      at(0, 4, word(C.ink, 7)) +
      word(C.white, 7) +
      word(C.white, 0) +
      line(ribbon, C.red, 7) +
      line(`M16 104.5Q70 92 ${end * 0.5} 101`, C.redHi, 2.6) +
      at(
        places[2][1] + 21,
        22,
        inked('M0 -16L16 0L0 16L-16 0Z', C.amber, 6) + fill('M0 -12L-12 0H0Z', C.amberHi),
        { turn: 12 },
      ),
    { name: 'twist' },
  );
};
