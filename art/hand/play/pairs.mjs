// Twenty-two things that look back, each on a field of 100 x 100 around 0, 0. There are four pictures of each: awake, winking,
// in disguise, and awake with something else `changed`.
import { at, C, cutPath, dot, fill, inked, inkedDot, line, poly, svg } from '../draw.mjs';
import { face } from './faces.mjs';

const WOOD = '#C98A4E';
const WOOD_LO = '#99623A';
/**
 * Shared by two things: the panes of `window`, and the sky in the changed `frame`.
 */
const NIGHT = '#2A3E7C';

/**
 * Like the other things it is drawn without its face, which is a layer of its own on top, so a
 * change has to lie where the face leaves it in sight. Here the stone goes and a flat hollow of
 * the same place and size stays. Its top at y = 13 is below the smile of a face at -9.
 */
const avacado = (changed) =>
  inked(
    'M0 -46C13 -46 18 -32 24 -14C36 2 39 14 37 24C33 41 17 46 0 46S-33 41 -37 24C-39 14 -36 2 -24 -14C-18 -32 -13 -46 0 -46Z',
    '#2C8A45',
    4,
  ) +
  fill(
    'M0 -39C10 -39 13 -27 18 -11C29 3 31 14 30 22C27 36 14 40 0 40S-27 36 -30 22C-31 14 -29 3 -18 -11C-13 -27 -10 -39 0 -39Z',
    '#E4F29A',
  ) +
  (changed
    ? dot(0, 25, 12, '#B9CC5F')
    : inkedDot(0, 25, 12, '#9A5B3A', 3.6) + line('M-6 23Q-5 18 0 17', '#E2A566', 3.4));

/**
 * The white field runs from x = -41 to 12, which is why the face stands at -14 and not at 0. The
 * change is in the upper right field: another colour and another glint.
 */
const bento = (changed) =>
  inked('M-46 -32H46V36H-46Z', C.redLo, 4) +
  fill('M-41 -27H12V31H-41Z', C.white) +
  fill('M18 -27H41V0H18Z', changed ? '#FF8A7A' : '#FFD13D') +
  fill('M18 6H41V31H18Z', C.greenLo) +
  line('M22 12L37 26M22 26L37 12', C.greenHi, 3.4) +
  (changed ? line('M22 -20Q34 -24 36 -6', C.white, 4) : fill('M21 -24H31V-19H21Z', C.white)) +
  dot(-14, -19, 4.4, C.red) +
  line('M-42 -29H-14', C.redHi, 3);

/**
 * `at` is here for the turn alone. The face is another layer and stays upright. Changed, the upper
 * of the two white stripes is missing.
 */
const board = (changed) =>
  at(
    0,
    0,
    inked('M0 -49Q26 -30 26 10Q25 36 12 47H-12Q-25 36 -26 10Q-26 -30 0 -49Z', C.blue, 4) +
      fill('M6 -42Q23 -24 23 10Q22 34 11 44H2Q18 0 6 -42Z', C.blueLo) +
      fill('M-23 20Q0 30 23 20V30Q0 40 -22 30Z', C.white) +
      (changed ? '' : fill('M-18 -20Q0 -12 18 -20L15 -28Q0 -20 -15 -28Z', C.white)) +
      line('M-19 -2Q-18 -22 -9 -34', C.blueHi, 4),
    { turn: 10 },
  );

/**
 * The pages come first and the cover last. The bookmark lies between them: it starts at y = 24 and
 * the cover ends at 28, so its top is tucked in.
 */
const book = (changed) =>
  inked('M-32 -40H34V44H-32Z', C.paper, 4) +
  line('M-26 38H32M-26 33H32', C.paperLo, 2.4) +
  (changed ? '' : inked('M14 24H25V50L19.5 45L14 50Z', C.red, 3.2)) +
  inked('M-36 -42Q-36 -46 -32 -46H34V28H-30Q-36 30 -36 36Z', C.indigo, 4) +
  fill('M-34 -43H-24V27Q-32 28 -34 31Z', C.indigoLo) +
  line('M-18 -39H16', C.indigoHi, 4);

/**
 * The butter is what goes. It ends at y = -20, above the eyes of a face that stands at 2.
 */
const bread = (changed) =>
  inked('M-34 44V-4Q-46 -10 -44 -24Q-40 -42 0 -42T44 -24Q46 -10 34 -4V44Z', '#C77A35', 4) +
  fill('M-27 38V-8Q-38 -14 -36 -24Q-32 -36 0 -36T36 -24Q38 -14 27 -8V38Z', '#F8D79B') +
  (changed ? '' : inked('M-10 -34H12L15 -20H-7Z', '#FFE14D', 3.2)) +
  line('M-30 -22Q-26 -31 -16 -32', C.white, 4);

/**
 * Built from the bottom up, so that a layer hides the upper edge of the one below it. Two things
 * change at once: the cheese is gone and the wavy layer has another colour.
 */
const burger = (changed) =>
  inked('M-42 26H42Q42 44 28 44H-28Q-42 44 -42 26Z', '#D9893B', 4) +
  inked('M-44 14H44V27H-44Z', '#7A4526', 4) +
  (changed ? '' : inked('M-44 8H44L30 22L18 12L-40 13Z', '#FFC52E', 3.4)) +
  inked(
    'M-47 4Q-40 -2 -32 4T-16 4T0 4T16 4T32 4Q40 -2 47 4Q46 14 36 13Q28 10 20 13T4 13T-12 13T-28 13Q-46 16 -47 4Z',
    changed ? '#D08BE8' : C.green,
    3.6,
  ) +
  inked('M-43 2Q-42 -42 0 -42T43 2Z', '#E79A47', 4) +
  fill('M24 -33Q39 -22 40 0H22Q34 -16 24 -33Z', '#C2702B') +
  line('M-32 -14Q-28 -30 -12 -35', '#FFCB8A', 5) +
  line('M4 -34L8 -33M20 -26L23 -24M-8 -29L-5 -30', C.white, 4);

const card = (changed) => {
  // The turn of 180 for the lower corner shows in the changed shape alone, since a diamond looks
  // the same upside down. The large one in the middle changes its colour but not its shape.
  const pip = (x, y, turn) =>
    at(x, y, changed ? poly('0,-7 6,3 2,3 4,8 -4,8 -2,3 -6,3', C.ink) : poly('0,-8 6,0 0,8 -6,0', C.red), {
      turn,
    });
  return (
    inked('M-32 -40Q-32 -46 -26 -46H26Q32 -46 32 -40V40Q32 46 26 46H-26Q-32 46 -32 40Z', C.white, 4) +
    fill('M24 -43Q29 -43 29 -39V39Q29 43 24 43H14Q26 0 24 -43Z', C.paperLo) +
    pip(-20, -32, 0) +
    pip(20, 32, 180) +
    poly('0,-26 23,0 0,26 -23,0', changed ? C.lift : C.red)
  );
};

/**
 * The stripes on the forehead are what goes. The whiskers reach x = 52, a little out of the field,
 * which the scale of 0.88 in `onCard` still leaves room for.
 */
const cat = (changed) =>
  inked(
    'M-38 -10L-40 -46L-16 -32H16L40 -46L38 -10Q44 8 34 24Q20 42 0 42T-34 24Q-44 8 -38 -10Z',
    '#FF9A3D',
    4,
  ) +
  fill('M30 -34L37 -39L35 -9Q40 8 31 22Q18 39 2 39Q34 18 24 -22Z', '#D96C16') +
  (changed ? '' : line('M-9 -30V-18M0 -31V-15M9 -30V-18', '#B8530A', 6.4)) +
  fill('M-34 -36L-20 -28L-33 -16ZM34 -36L20 -28L33 -16Z', '#FFD0B0') +
  line('M-52 8L-36 12M-52 22L-36 20M52 8L36 12M52 22L36 20', C.ink, 3.4);

/**
 * Feet and bells come before the dial, which covers their inner ends. A foot is two lines, 12 and
 * 5 wide, which leaves 3.5 of ink on both sides. Changed, the bells are red and the hand points to
 * the left.
 */
const clockv2 = (changed) =>
  line('M-24 34L-32 46M24 34L32 46', C.ink, 12) +
  line('M-24 34L-32 46M24 34L32 46', C.indigo, 5) +
  at(-25, -34, inked('M-14 6Q-12 -12 0 -12T14 6Z', changed ? C.red : C.amber, 4), { turn: -38 }) +
  at(25, -34, inked('M-14 6Q-12 -12 0 -12T14 6Z', changed ? C.red : C.amber, 4), { turn: 38 }) +
  inkedDot(0, 2, 39, C.indigo, 4) +
  inkedDot(0, 2, 29, C.white, 3.4) +
  line('M0 -22V-18M0 22V26M-24 2H-20M20 2H24', C.steelLo, 3.6) +
  line('M-34 -4A34 34 0 0 1 -12 -29', C.indigoHi, 4) +
  line(changed ? 'M0 2L-14 -10' : 'M0 2L15 -10', C.red, 4.4);

/**
 * The light comes first, so the lamp's head covers its narrow end. Switched off, it also loses the
 * white of its rim, which turns to steel.
 */
const flashlight = (changed) =>
  (changed ? '' : fill('M-26 -18L-52 -50H52L26 -18Z', '#FFE98A')) +
  inked('M-28 -24H28L18 2H-18Z', C.red, 4) +
  fill('M12 -22H25L16 0H6Z', C.redLo) +
  inked('M-30 -30H30V-20H-30Z', changed ? C.steel : C.white, 4) +
  inked('M-18 0H18V46H-18Z', C.red, 4) +
  fill('M10 2H16V44H6Z', C.redLo) +
  line('M-12 6V38', C.redHi, 4);

const football = (changed) => {
  // One patch at the top, turned around the middle of the ball in steps of 72 degrees. The change
  // picks its patch by that number, so 72 has to stay in the list below.
  const patch = (turn) =>
    at(
      0,
      0,
      fill('M-13 -37.5Q0 -42 13 -37.5L15 -28L0 -20L-15 -28Z', changed && turn === 72 ? C.red : C.lift),
      { turn },
    );
  return (
    inkedDot(0, 0, 42, C.white, 4) +
    fill('M28 -28A40 40 0 0 1 -14 37.5Q34 26 28 -28Z', C.paperLo) +
    [0, 72, 144, 216, 288].map(patch).join('')
  );
};

/**
 * The picture inside turns from day to night: the sky darkens and the sun is left out. The hills
 * end 2 short of the inner edge to keep its ink in sight.
 */
const frame = (changed) =>
  line('M-18 -38L0 -50L18 -38', C.ink, 4) +
  inked('M-42 -38H42V42H-42Z', C.amber, 4) +
  fill('M34 -36H40V40H-40V34H34Z', C.amberLo) +
  line('M-37 34V-33H30', C.amberHi, 3.4) +
  inked('M-31 -27H31V31H-31Z', changed ? NIGHT : C.blueHi, 3.4) +
  (changed ? '' : dot(20, -16, 7, C.white)) +
  fill('M-29 29V16L-12 0L6 18L16 8L29 20V29Z', C.greenLo);

/**
 * Heights belong to the sticks by index, so both lists need the same length. The rim of the box
 * dips to y = 0 in the middle and the sticks end at 6, so their feet are hidden. Changed, the
 * second one, at x = -17, is missing.
 */
const fries = (changed) =>
  [-28, -17, -6, 6, 17, 28]
    .map((x, i) =>
      changed && i === 1
        ? ''
        : inked(
            `M${x - 6} 6V${[-26, -42, -34, -46, -32, -24][i]}H${x + 6}V6Z`,
            i % 2 ? '#FFD13D' : '#FFBE2E',
            3.6,
          ),
    )
    .join('') +
  inked('M-37 -10Q0 10 37 -10L28 46H-28Z', C.red, 4) +
  fill('M26 -5L34 -7L26 44H10Q24 20 26 -5Z', C.redLo) +
  line('M-30 -1L-24 34', C.redHi, 4);

/**
 * The lenses stand at -23 and 23. The entry in THINGS has to fit them: half an eye distance of
 * 18.4 at size 1.25 is 23, so an eye sits in the middle of its lens. Move one and the other must
 * follow.
 */
const glasses = (changed) =>
  line('M-38 -10L-46 -26M38 -10L46 -26', C.ink, 10) +
  line('M-38 -10L-46 -26M38 -10L46 -26', C.red, 4) +
  line('M-8 -2Q0 -8 8 -2', C.ink, 11) +
  line('M-8 -2Q0 -8 8 -2', C.red, 4.4) +
  [-23, 23]
    .map(
      (x) =>
        inkedDot(x, 4, 23, C.red, 4) +
        inkedDot(x, 4, 15.5, changed ? C.amberHi : C.blueHi, 3.4) +
        line(`M${x - 18} 0Q${x - 16} -12 ${x - 5} -15`, C.redHi, 3.4),
    )
    .join('');

/**
 * The light starts at y = 10 and the shade ends at 12, so no gap opens between them. It has to be
 * painted before the shade; changed, it is off.
 */
const lamp = (changed) =>
  (changed ? '' : fill('M-40 10H40L50 46H-50Z', '#FFF0A8')) +
  line('M0 8V40', C.ink, 11) +
  line('M0 8V40', C.steel, 4.4) +
  inked('M-22 38H22V47H-22Z', C.indigoLo, 4) +
  inked('M-20 -42H20L42 12H-42Z', C.green, 4) +
  fill('M12 -40H18L39 10H20Z', C.greenLo) +
  line('M-18 -34L-32 4', C.greenHi, 5);

/**
 * Here the change adds something: a straw, painted first so that it comes out from behind the cap.
 * The wave on the carton changes its colour too.
 */
const milk = (changed) =>
  (changed ? line('M14 -34L22 -54L32 -54', C.ink, 9) + line('M14 -34L22 -54L32 -54', C.red, 4) : '') +
  inked('M-18 -46H18V-34H-18Z', C.blue, 4) +
  inked('M-18 -36H18L30 -14V46H-30V-14Z', C.white, 4) +
  fill('M14 -34H17L28 -13V44H14Z', C.paperLo) +
  fill('M-28 30Q-21 24 -14 30T0 30T14 30T28 30V44H-28Z', changed ? '#FF8AB5' : C.blue) +
  line('M-30 -14H30', C.ink, 3.6) +
  line('M-24 -8V12', C.white, 4);

/**
 * The change is on the belly, below the beak: a plain blue patch in place of the feathered one.
 * The feathers belong to the second branch, so they go with it.
 */
const owl = (changed) =>
  inked('M-33 -24L-38 -49L-15 -37H15L38 -49L33 -24Q44 44 0 44T-33 -24Z', '#9A5B3A', 4) +
  fill('M27 -36L34 -43L31 -22Q39 42 4 41Q34 18 27 -36Z', '#733F26') +
  (changed
    ? fill('M-20 16H20Q18 39 0 39T-20 16Z', C.blueHi)
    : fill('M-20 20Q0 4 20 20Q18 39 0 39T-20 20Z', '#F0C48E') +
      line('M-10 22L-5 26L0 22L5 26L10 22M-5 31L0 35L5 31', '#9A5B3A', 2.8)) +
  line('M-30 4Q-30 18 -26 27', '#C98A4E', 4.4);

const paint = (changed) => {
  // The glint is swapped together with the paint, so that it stays a lighter shade of the same
  // colour.
  const [colour, high] = changed ? [C.green, C.greenHi] : [C.red, C.redHi];
  return (
    line('M-34 -24Q-38 -50 0 -50T34 -24', C.ink, 8) +
    line('M-34 -24Q-38 -50 0 -50T34 -24', C.paperLo, 3) +
    inked('M-35 -26H35V36Q0 50 -35 36Z', C.steel, 4) +
    fill('M22 -24H33V34Q28 38 18 40Q28 10 22 -24Z', C.steelLo) +
    inked(
      'M-35 -26Q0 -42 35 -26V-14Q35 -7 29 -7T23 -14Q23 -19 17 -19T11 -14V-12Q11 -6 5 -6T-1 -12Q-1 -18 -7 -18T-13 -12V-9Q-13 -3 -19 -3T-25 -9Q-25 -14 -30 -14T-35 -18Z',
      colour,
      3.8,
    ) +
    line('M-24 -27Q-10 -32 6 -32', high, 4)
  );
};

/**
 * The tuft of hair is added by the change. It is painted before the head, whose edge covers its
 * roots at y = -36 and -34.
 */
const smiley = (changed) =>
  (changed ? inked('M-14 -36Q-12 -54 4 -52Q0 -46 4 -44Q14 -52 20 -44Q12 -42 12 -34Z', '#2B2854', 3.6) : '') +
  inkedDot(0, 0, 42, '#FFD13D', 4) +
  fill('M28 -28A39 39 0 0 1 -14 37Q34 26 28 -28Z', '#EFA01F') +
  line('M-34 -4A34 34 0 0 1 -12 -31', C.white, 5);

const spider = (changed) => {
  // Four legs on the left, then their mirror images on the right, from top to bottom. They start
  // inside the body, which is painted later and hides the joints.
  const legs = [
    'M-20 -6Q-36 -24 -46 -12',
    'M-22 4Q-40 -6 -50 10',
    'M-20 14Q-38 14 -44 32',
    'M-14 22Q-28 30 -28 46',
    'M20 -6Q36 -24 46 -12',
    'M22 4Q40 -6 50 10',
    'M20 14Q38 14 44 32',
    'M14 22Q28 30 28 46',
  ];
  // The places in the list matter: 3 is the lowest leg on the left, 5 the second on the right, so
  // six are left. Joined to one path, the ink of all legs lies below the colour of all.
  const d = (changed ? legs.filter((_, i) => i !== 3 && i !== 5) : legs).join('');
  return (
    line('M0 -30V-52', C.ink, 3.4) +
    line(d, C.ink, 10) +
    line(d, '#8667D8', 4) +
    inkedDot(0, 4, 32, '#5B3A94', 4) +
    fill('M20 -19A29 29 0 0 1 -8 32Q26 22 20 -19Z', '#3B2368') +
    line('M-24 0A24 24 0 0 1 -8 -20', '#B79BF2', 4.4)
  );
};

/**
 * The moon moves from the upper left pane to the upper right one, from x = -18 to 18. At y = -23
 * it stays above the eyes in both.
 */
const window = (changed) =>
  inked('M-38 -44H38V38H-38Z', WOOD, 4) +
  fill('M-30 -36H-4V-4H-30ZM4 -36H30V-4H4ZM-30 4H-4V32H-30ZM4 4H30V32H4Z', NIGHT) +
  (changed ? dot(18, -23, 7, '#FFF0C4') : dot(-18, -23, 7, '#FFF0C4')) +
  line('M-33 -39H20', '#E6B27A', 3.4) +
  inked('M-45 36H45V46H-45Z', WOOD_LO, 4);

/**
 * The stand comes before the globe, which hides part of it. Changed, two of the three pieces of
 * land are gone; they share a path and go together.
 */
const world = (changed) =>
  line('M-34 -26A42 42 0 1 0 30 34', C.ink, 10) +
  line('M-34 -26A42 42 0 1 0 30 34', C.amber, 4.4) +
  line('M0 40V44', C.ink, 10) +
  inked('M-20 42H20V49H-20Z', C.amberLo, 3.6) +
  inkedDot(2, -3, 35, C.blue, 4) +
  fill('M-26 -16Q-20 -34 -2 -35Q6 -26 -4 -20Q-14 -20 -14 -10Q-22 -2 -28 -6Z', C.green) +
  (changed ? '' : fill('M8 8Q20 2 32 6Q26 24 10 28Q2 20 8 8ZM14 -32Q28 -26 33 -14Q22 -10 16 -18Z', C.green)) +
  line('M-26 2A28 28 0 0 0 -18 17', C.blueHi, 4);

// `face` is where it has its face: x, y and size.
const THINGS = {
  avacado: [avacado, 0, -9, 0.95],
  bento: [bento, -14, 2, 0.95],
  board: [board, 1, 2, 1.02],
  book: [book, 6, -12, 1.15],
  bread: [bread, 0, 2, 1.3],
  burger: [burger, 0, -17, 1.1],
  card: [card, 0, -6, 0.9],
  cat: [cat, 0, -2, 1.35],
  clockv2: [clockv2, 0, 2, 1],
  flashlight: [flashlight, 0, 14, 0.85],
  football: [football, 0, -2, 1.2],
  frame: [frame, 0, -2, 1.15],
  fries: [fries, 0, 14, 1.05],
  glasses: [glasses, 0, 5, 1.25, { apart: 18.4 }],
  lamp: [lamp, 0, -16, 1.1],
  milk: [milk, 0, -3, 1.2],
  owl: [owl, 0, -13, 1.72, { mouth: 'beak' }],
  paint: [paint, 0, 12, 1.15],
  smiley: [smiley, 0, -6, 1.55],
  spider: [spider, 0, 0, 1.2],
  window: [window, 0, -2, 1.2],
  world: [world, 2, -5, 1.15],
};

/**
 * In the order in which THINGS is written. A new entry there is found by `pairThing` and
 * `pairFace` with no other change.
 */
export const pairNames = Object.keys(THINGS);

/** All lie on one field, so that a picture is its card, a thing and a face laid over each other. */
const layer = (body) => svg(118, 118, body);
/**
 * The field of 100 becomes 88 wide around 59, 60: from 15 to 103 across, inside the blue that runs
 * from 10 to 108. Thing and face both pass through here, which keeps them in line.
 */
const onCard = (art) => layer(at(59, 60, art, { size: 0.88 }));

/**
 * The darker band at the bottom repeats the cut corner of the blue, 8 by 8, so it must change with
 * it.
 */
export const pairCard = () =>
  layer(
    inked(cutPath(112, 112, 12, 3, 3), C.paper, 4) +
      fill(cutPath(98, 98, 8, 10, 10), C.blue) +
      fill('M10 85H108V100L100 108H10Z', C.blueLo),
  );
/**
 * `name` has to be a key of THINGS; with another one the lookup of its first element throws.
 */
export const pairThing = (name, changed) => onCard(THINGS[name][0](changed));
/**
 * What follows the function in an entry is handed on as x, y, size and options: `glasses` gives 0,
 * 5, 1.25 and its `apart`. Entries without options fall back to the defaults of `face`.
 */
export const pairFace = (name, mood) => onCard(face(mood, ...THINGS[name].slice(1)));
