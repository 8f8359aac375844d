// Heads of grown people, all from the same parts, for lists and for the player's own figure.
// The player is one of them. His moustache is his mood: up when he wins, down when he does not.
import { at, C, cutPath, dot, fill, inked, line, svg } from '../draw.mjs';
import { brow, eye, moustache, mouth, nose } from './face.mjs';
import { TOPS } from './hair.mjs';

/**
 * Mind the order of the arguments: the main tone, then the light one, then the shade.
 */
const tones = (face, high, low) => ({ face, high, low });

/**
 * Besides the heads, the necks in the crew and the player's own hands take their tones from here.
 */
export const SKIN = {
  clay: tones('#C0764A', '#E39F6C', '#96522F'),
  wheat: tones('#DFA06C', '#F7C795', '#B56F45'),
  earth: tones('#8A5234', '#B2754D', '#643621'),
};
const HAIR = {
  night: tones('#2B2854', '#5654A6'),
  black: tones('#26202B', '#5A4C63'),
  brown: tones('#4A2620', '#8A4A38'),
  grey: tones('#8C97AB', '#D5DDE9'),
};
const RED = tones(C.red, C.redHi, C.redLo);
const BLUE = tones(C.blue, C.blueHi, C.blueLo);
const GREEN = tones('#2FB866', C.greenHi, '#14713A');
const INDIGO = tones(C.indigo, C.indigoHi, C.indigoLo);
const AMBER = tones(C.amber, C.amberHi, C.amberLo);

// `wall` is the colour behind the head.
export const PEOPLE = {
  ravi: {
    skin: 'clay',
    hair: 'night',
    top: 'tuft',
    wears: 'goggles',
    moustache: true,
    stubble: true,
    coat: AMBER,
    wall: C.indigo,
  },
  meera: { skin: 'wheat', hair: 'black', top: 'long', woman: true, coat: GREEN, wall: C.red },
  kabir: {
    skin: 'clay',
    hair: 'black',
    top: 'cap',
    cloth: RED,
    moustache: true,
    beard: true,
    coat: INDIGO,
    wall: C.blue,
  },
  zoya: {
    skin: 'wheat',
    hair: 'black',
    top: 'scarf',
    cloth: GREEN,
    woman: true,
    coat: GREEN,
    wall: '#F2B84B',
  },
  jaspal: {
    skin: 'clay',
    hair: 'black',
    top: 'turban',
    cloth: BLUE,
    moustache: true,
    beard: true,
    coat: RED,
    wall: '#2FB866',
  },
  lata: {
    skin: 'earth',
    hair: 'grey',
    top: 'bun',
    wears: 'glasses',
    woman: true,
    coat: INDIGO,
    wall: C.amber,
  },
  dev: {
    skin: 'earth',
    hair: 'black',
    top: 'curls',
    wears: 'glasses',
    stubble: true,
    coat: RED,
    wall: C.indigoHi,
  },
  isha: { skin: 'clay', hair: 'brown', top: 'bob', woman: true, coat: AMBER, wall: C.indigo },
  joseph: { skin: 'earth', hair: 'grey', top: 'bald', moustache: true, beard: true, coat: BLUE, wall: C.red },
  arun: { skin: 'wheat', hair: 'grey', top: 'parted', moustache: true, coat: GREEN, wall: C.blueLo },
};

/**
 * Left open on purpose: it ends at 48, 4, where each JAW goes on, and JAW closes it at -46, 4. A
 * jaw has no starting point of its own, so those ends must stay the same in both.
 */
const SKULL = 'M-46 4V-38C-46 -72 -26 -86 1 -86S48 -72 48 -38V4';
const JAW = {
  heavy: 'C48 26 44 38 36 47L20 60Q2 66 -16 60L-33 47C-42 38 -46 26 -46 4Z',
  soft: 'C48 28 36 46 18 56Q2 64 -14 56C-34 46 -46 28 -46 4Z',
};

/**
 * Drawn before the skull, which covers their inner edges. The right ear is in shade all over, as
 * is that side of the face.
 */
const ears = (skin) =>
  inked('M-45 -8C-60 -15 -62 12 -45 14Z', skin.face) +
  line('M-53 -3Q-55 3 -50 6', skin.low, 3) +
  inked('M47 -8C60 -15 62 12 47 14Z', skin.low);
const earrings = () => dot(-50, 18, 4, C.amberHi) + dot(53, 18, 4, C.amberHi);

const skull = (skin, jaw) =>
  inked(SKULL + JAW[jaw], skin.face) +
  fill('M46 -34V4C46 26 42 37 34 45L19 57.5Q10 61 0 61C22 50 33 34 33 8V-34Z', skin.low, 'opacity=".6"') +
  fill('M-43 -34H-34L-36 8Q-37 20 -42 14Z', skin.high, 'opacity=".75"');

/**
 * One dark tone at little more than a third of full strength, so the skin shows through; it does
 * not follow the hair's colour.
 */
const stubble = () =>
  fill(
    'M-44 2L-38 12Q-30 24 -18 18Q1 10 20 18Q34 22 40 12L46 2C46 26 42 37 34 45L19 57.5Q2 63 -15 57.5L-31 45C-40 37 -44 26 -44 2Z',
    '#3A2A3C',
    'opacity=".38"',
  );
/**
 * The last shape lays skin back over the beard, to leave a clear patch for the mouth. The features
 * must therefore come after the beard.
 */
const beard = (hair, skin) =>
  fill(
    'M-45 -4L-37 6Q-32 20 -18 17Q1 8 20 17Q34 20 40 6L47 -4V8C47 30 43 42 35 50L20 64Q2 72 -16 64L-32 50C-41 42 -45 30 -45 8Z',
    hair.face,
  ) +
  line('M-34 36Q-26 52 -10 58', hair.high, 4) +
  fill('M-11 30H24Q22 50 6 50T-11 30Z', skin.face);

export const WEARS = {
  // Jump goggles, pushed up: ready for the next drop.
  goggles: () =>
    inked('M-54 -48Q0 -32 56 -48L55 -30Q0 -15 -54 -30Z', C.red) +
    line('M-48 -42Q-40 -39 -34 -38', C.redHi, 3.5) +
    at(
      3.5,
      -37,
      inked('M-36 -15Q-38 11 -23 12L-11 11Q-2 3 0 3T11 11L25 11Q38 9 36 -15Q19 -21 0 -20T-36 -15Z', C.paper),
    ) +
    at(
      3.5,
      -37,
      fill(
        'M-30 -10Q-31 5 -21 6L-12 5Q-5 -1 -5 -12Q-20 -14 -30 -10ZM30 -10Q31 5 23 5L12 5Q5 -1 5 -12Q20 -14 30 -10Z',
        C.blue,
      ),
    ) +
    at(3.5, -37, fill('M-27 -9L-18 -11L-25 3L-28 0ZM9 -11L18 -11L11 2L8 -3Z', C.white, 'opacity=".85"')),
  glasses: () => {
    // The glass is nearly clear, as it is drawn over the finished eyes. The lenses centre on x =
    // -13 and 25, close to the eyes at -13 and 23 once `head` has moved the features 5 to the
    // right.
    const lens = (x) =>
      `<rect x="${x}" y="-13" width="30" height="25" rx="7" fill="#ffffff30" stroke="${C.ink}" stroke-width="4"/>`;
    return lens(-28) + lens(10) + line('M2 -3H10M-28 -4L-41 -8M40 -4L49 -8', C.ink, 4);
  },
};

// Centred on the bridge of the nose, about 94 wide and 150 high. The face looks a little to the right, or to the `left`.
// `as` dresses somebody up: it overrules entries of PEOPLE.
export const head = (who = 'ravi', { mood = 'calm', left = false, as = {} } = {}) => {
  // Later entries win, so `as` can change a single thing, such as the top, and keep the rest. With
  // a name that PEOPLE lacks, `as` would have to bring skin, hair and top itself.
  const me = { ...PEOPLE[who], ...as };
  const skin = SKIN[me.skin];
  const hair = HAIR[me.hair];
  // Each top gives two pieces: one to go behind the whole head, one to lie on it.
  const [behind, on] = TOPS[me.top]({ hair, cloth: me.cloth });
  // These tops cover the ears, so earrings are left out with them too. Nobody in PEOPLE wears
  // "chicken"; it can come only through `as`.
  const showsEars = !['scarf', 'chicken'].includes(me.top);
  const browWidth = me.woman ? 4.5 : 7;
  // Kept as one piece, so that a single shift and flip turns the whole face. The moustache comes
  // last and overlaps the nose and the upper lip.
  const features =
    eye(-1, mood, me.woman) +
    eye(1, mood, me.woman) +
    brow(-1, mood, hair, browWidth) +
    brow(1, mood, hair, browWidth) +
    nose(skin) +
    at(0, me.woman ? -4 : 0, mouth(mood, me.woman)) +
    (me.moustache ? moustache(mood, hair) : '');
  // From back to front: ears, skull, beard, earrings, features, hair or hat, and then what is
  // worn, so that goggles sit on the hair. Only the features turn with `left`; skull, ears and top
  // stay as they are.
  return (
    behind +
    (showsEars ? ears(skin) : '') +
    skull(skin, me.woman ? 'soft' : 'heavy') +
    (me.stubble ? stubble() : '') +
    (me.beard ? beard(hair, skin) : '') +
    (me.woman && showsEars ? earrings() : '') +
    at(left ? -5 : 5, 0, features, { flip: left }) +
    on +
    (me.wears ? WEARS[me.wears]() : '')
  );
};

// For lists: head and shoulders on a cut tile of the person's own colour.
export const portrait = (who = 'ravi', { mood = 'calm' } = {}) => {
  const { coat, wall } = PEOPLE[who];
  const tile =
    fill(cutPath(100, 100, 16), wall) + fill('M16 0H100V4H17.7L4 17.7V100H0V16Z', C.white, 'opacity=".45"');
  // No neck is needed: at half size a heavy chin reaches about 59 + 63 x 0.5 = 90, below the
  // shoulders' top at 84. They run on to 104, so their lower edge falls outside the picture.
  const shoulders =
    inked('M6 104Q8 87 30 84H70Q92 87 95 104Z', coat.face, 3.5) + fill('M70 86Q88 88 92 102H74Z', coat.low);
  return svg(100, 100, tile + shoulders + at(49, 59, head(who, { mood }), { size: 0.5 }), {
    name: 'portrait',
  });
};
