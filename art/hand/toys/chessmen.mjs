// Chessmen as toys, each on a cell of 84, drawn around its middle. The player's man is white and wears his moustache,
// whatever he turns into. The black ones keep an eye on him, and those he can take have noticed.
import { at, C, cutPath, dot, fill, inked, inkedDot, line } from '../draw.mjs';
import { moustache } from '../people/face.mjs';

const WHITE = { face: C.paper, low: C.paperLo, high: C.white };
const BLACK = { face: '#434C6E', low: '#2B3150', high: '#8490BC' };
/**
 * Colours both the moustache and the eyebrows of the white man.
 */
const HAIR = { face: '#2B2854', high: '#5654A6' };

/**
 * Shared by all six men and drawn after the body. Each body ends at 22 and the foot begins at 21,
 * so the foot hides the lower edge; a new man needs to end there too.
 */
const foot = ({ face, low, high }) =>
  inked('M-27 37V26Q-27 21 -22 21H22Q27 21 27 26V37Z', face, 5) +
  fill('M12 23.5H22Q24.5 24 24.5 27V34.5H12Z', low) +
  line('M-22 26H4', high, 3);

// Each man: outline, its dark right side, its lit edge, and where his face sits.
const MEN = {
  pawn: {
    draw: ({ face, low, high }) =>
      inked('M-15 22Q-12 10 -8 2H8Q12 10 15 22Z', face, 5) +
      fill('M4 4H6.5Q10 12 12 19.5H3Z', low) +
      inkedDot(0, -9, 19, face, 5) +
      fill('M8 -24Q17 -18 16.500 -8T2 7.5Q14 -4 8 -24Z', low) +
      line('M-12.5 -10Q-12 -19 -4 -21.500', high, 3.6),
    face: [0, -8],
  },
  rook: {
    draw: ({ face, low, high }) =>
      inked('M-19 22L-16 -14H16L19 22Z', face, 5) +
      fill('M9 -12H13.6L16.400 19.5H8Z', low) +
      inked('M-24 -37H-13V-30H-6V-37H6V-30H13V-37H24V-15H-24Z', face, 5) +
      fill('M15 -34.500H21.500V-17.500H12Z', low) +
      line('M-20 -20V-33', high, 3.4),
    face: [0, 1],
  },
  bishop: {
    draw: ({ face, low, high }) =>
      inkedDot(0, -36, 5, face, 4.6) +
      inked('M0 -33Q25 -14 21 4Q19 15 13 22H-13Q-19 15 -21 4Q-25 -14 0 -33Z', face, 5) +
      fill('M4 -27Q20 -12 18.500 3Q17 13 11.500 19.500H4Q16 -2 4 -27Z', low) +
      line('M-16 -3Q-15 -14 -6 -22', high, 3.6) +
      line('M9 -25L1 -12', C.ink, 4.6),
    face: [0, 4],
  },
  knight: {
    // The outline is in coordinates of its own, and the shift by -46, -68 brings its base from 90
    // to 22, where the foot expects it. The face below is given in cell coordinates, after that
    // shift.
    draw: ({ face, low, high }) =>
      at(
        -46,
        -68,
        inked(
          'M24 90Q22 74 42 62Q34 64 28 71L14 67Q11 53 24 45L33 32L34 18L46 29Q72 36 73 68Q73 80 72 90Z',
          face,
          5,
        ) +
          fill('M48 32Q70 38 70 68Q70 80 69.500 87.500H56Q62 56 48 32Z', low) +
          line('M26 50Q32 44 36 36', high, 3.4),
      ),
    face: [-8, -20],
    side: true,
  },
  queen: {
    draw: ({ face, low, high }) =>
      inked('M-16 22L-18 -8H18L16 22Z', face, 5) +
      fill('M9 -6H15.400L13.600 19.500H8Z', low) +
      inked('M-27 -28L-13 -20L-10 -36L0 -22L10 -36L13 -20L27 -28L20 -7H-20Z', face, 5) +
      fill('M14 -17L22.500 -22L18 -9.500H10Z', low) +
      line('M-20 -21L-17 -12', high, 3.2) +
      [
        [-28, -30],
        [-10.5, -38],
        [10.5, -38],
        [28, -30],
      ]
        .map(([x, y]) => inkedDot(x, y, 3.6, high, 3.6))
        .join(''),
    face: [0, 5],
  },
  king: {
    // The cross is stroked twice, 12 wide in ink and then 4 wide in the light tone, which leaves
    // an edge of 4 all round.
    draw: ({ face, low, high }) =>
      line('M0 -39V-16M-8.5 -31H8.500', C.ink, 12) +
      line('M0 -39V-16M-8.5 -31H8.500', high, 4) +
      inked('M-15 22Q-28 2 -24 -10Q-14 -20 0 -13Q14 -20 24 -10Q28 2 15 22Z', face, 5) +
      fill('M10 -13Q18 -14 21.500 -8.500Q24 2 13.500 19.500H6Q18 2 10 -13Z', low) +
      line('M-20 -3Q-20 -10 -13 -11.500', high, 3.6),
    face: [0, 1],
  },
};

// His pupils are a part of their own, so that they can follow somebody.
const eyes = ([x, y], side, mood) => {
  const r = mood === 'scared' ? 7.4 : 5.8;
  // A man seen from the side shows one eye at x; the others have two, 8.5 to either side of it.
  const places = side ? [x] : [x - 8.5, x + 8.5];
  const each = (draw) => places.map(draw).join('');
  // The mood must be scared, glad or calm. Another one finds no mouth here, and the word undefined
  // would end up in the drawing of a man with two eyes.
  const mouth = {
    scared: inkedDot(x, y + 11.5, 2.6, '#5B1F2B', 2.2),
    glad: line(`M${x - 7} ${y + 9}Q${x} ${y + 16} ${x + 7} ${y + 9}`, C.white, 3),
    calm: '',
  }[mood];
  // The order matters: whites, then pupils, then the lids of a calm man, so pupils that are moved
  // slide under the lids. The lids have the black men's face colour, so these eyes suit only them.
  // A man seen from the side gets no mouth.
  return (
    each((ex) => inkedDot(ex, y, r, C.white, 2.6)) +
    `<g data-part="pupils">${each((ex) => dot(ex, y, mood === 'scared' ? 2.5 : 3, C.ink))}</g>` +
    (mood === 'calm'
      ? each(
          (ex) =>
            fill(`M${ex - r} ${y - 1}A${r} ${r} 0 0 1 ${ex + r} ${y - 1}Z`, BLACK.face) +
            line(`M${ex - r} ${y - 1.5}H${ex + r}`, C.ink, 2.8),
        )
      : '') +
    (side ? '' : mouth)
  );
};

/**
 * The names come in the order in which MEN lists them, from pawn to king.
 */
export const men = Object.keys(MEN);

export const black = (man, mood) =>
  MEN[man].draw(BLACK) + foot(BLACK) + eyes(MEN[man].face, MEN[man].side, mood);

/**
 * He does not use eyes: his are plain dots with brows, without whites and without a pupils part,
 * so only the black men's gaze can be moved. The mood reaches nothing but the moustache.
 */
export const white = (man, mood) => {
  const { draw, face, side } = MEN[man];
  const [x, y] = face;
  // The knight's moustache sits by his muzzle, at -21, -4, a little larger and tilted; on the
  // others it is centred on the face.
  const lip = side
    ? at(x - 13, y + 16, moustache(mood, HAIR), { size: 0.5, turn: 12 })
    : at(x, y - 1, moustache(mood, HAIR), { size: 0.46 });
  const eye = (ex) =>
    dot(ex, y - 2, 3.4, C.ink) + line(`M${ex - 5} ${y - 9}Q${ex} ${y - 12} ${ex + 5} ${y - 9}`, HAIR.face, 3);
  return draw(WHITE) + foot(WHITE) + (side ? eye(x + 1) : eye(x - 8) + eye(x + 8)) + lip;
};

const CRACKS = [
  'M-6 -8L4 0L0 10M14 6L22 12',
  'M10 -12L2 -4L8 6M-16 8L-8 14',
  'M-14 -6L-4 -2L-8 8M12 -10L18 -2',
];
/**
 * Three finished drawings, made once on loading, that differ only in their cracks. Adding a line
 * to CRACKS adds a rock.
 */
export const rocks = CRACKS.map(
  (cracks) =>
    inked(cutPath(66, 66, 12, -33, -30), '#4F5B4A', 5) +
    fill(cutPath(61, 52, 10, -30.5, -27.5), '#8A9A80') +
    fill('M-27.500 -19L-19 -25H28V-20H-17L-22 -15V22H-27.500Z', '#BFCDB2') +
    line(cracks, '#66745E', 4),
);

/**
 * Four brackets with arms of 17, their corners 37 from the middle, while the cell's edge is at 42.
 * What stands in the cell stays uncovered between them.
 */
const CORNERS = 'M-37 -20V-37H-20M20 -37H37V-20M37 20V37H20M-20 37H-37V20';
// Where the white man can go: around somebody whom he takes, or on a free cell.
export const aim = line(CORNERS, C.ink, 12) + line(CORNERS, C.blue, 6);
/**
 * Like aim, this is a finished string around 0, 0 and not a function, so it has to be put in its
 * place by whoever draws it.
 */
export const spot = inkedDot(0, 0, 12, C.blue, 5) + line('M-5 -1Q-4 -6 1 -6', C.blueHi, 3);
