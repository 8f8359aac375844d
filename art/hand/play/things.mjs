// The thirty things of the naming game, each on a field of 100 x 100 around 0, 0. Most take their main colour in three tones,
// so that one drawing gives several pictures.
import { at, C, dot, fill, inked, inkedDot, lessInk, line } from '../draw.mjs';
import { colouredMark } from '../logo.mjs';
import { clock, cup, note, pad } from '../things.mjs';

/**
 * Parts in these fixed colours look alike in all photographs, while `face`, `high` and `low`
 * change from one to the next.
 */
const STEEL = '#2F3947';
const WOOD = '#B9713A';
const WOOD_HI = '#E2A566';

// A drawing of the house's own things, as large as the others and with as much ink.
const known =
  (thing, ink = 0.62) =>
  () =>
    at(-46, -46, lessInk(thing.art(), ink), { size: 1.44 });

/**
 * The three tones arrive as CSS variables such as `var(--tone)`, so they can only be passed on as
 * paint, not reckoned with. A line gets its outline by being drawn twice: 10 of ink under 3.4 of
 * wood leaves 3.3 of ink on each side, close to the 3.4 of the body. The stalk comes before the
 * body, which hides its foot.
 */
const apple = ({ face, high, low }) =>
  line('M1 -28Q0 -38 8 -45', C.ink, 10) +
  line('M1 -28Q0 -38 8 -45', WOOD, 3.4) +
  inked(
    'M0 -26Q-12 -36 -28 -28Q-44 -18 -40 6Q-36 32 -18 42Q-8 46 0 40Q8 46 18 42Q36 32 40 6Q44 -18 28 -28Q12 -36 0 -26Z',
    face,
    3.4,
  ) +
  fill('M28 -26Q41 -17 38 6Q34 30 17 40Q8 43 2 38Q30 22 28 -26Z', low) +
  line('M-30 6Q-33 -13 -20 -20', high, 6) +
  inked('M8 -33Q16 -48 34 -43Q30 -28 8 -33Z', C.green, 3.1);

/**
 * Shade stays 2 inside the shape it lies on, or it would paint over the ink: the body ends at x =
 * 31 and y = 44, its shade at 29 and 42. The side pockets reach 1 behind the body, so that no gap
 * shows. The flap hangs to y = 20 in its middle, and the buckle, from 12 to 25, lies across that
 * edge.
 */
const backpack = ({ face, high, low }) =>
  line('M-11 -36Q-11 -45 0 -45T11 -36', C.ink, 11) +
  line('M-11 -36Q-11 -45 0 -45T11 -36', low, 3.4) +
  inked('M-42 12Q-42 4 -30 4V38H-42ZM42 12Q42 4 30 4V38H42Z', low, 3.4) +
  inked('M-31 44V-12Q-31 -36 0 -36T31 -12V44Z', face, 3.4) +
  fill('M20 -27Q29 -20 29 -10V42H18Q26 6 20 -27Z', low) +
  line('M-25 -4Q-25 -24 -10 -29', high, 5) +
  inked('M-21 12H21V37H-21Z', low, 3.1) +
  inked('M-25 4H25V15Q0 25 -25 15Z', high, 3.1) +
  inked('M-6 12H6V25H-6Z', C.amber, 3.4);

/**
 * Takes no tones, so its colours are the same in each photograph. The holes are ink laid on top,
 * not cut out. Its farthest corner, 45, 15, is 47.4 from the middle, so the shape keeps within the
 * field at whatever turn.
 */
const blade = () =>
  at(
    0,
    0,
    inked('M-45 -15H-36V-21H36V-15H45V15H36V21H-36V15H-45Z', C.steel, 3.4) +
      fill('M-34 -19H34V-13H-34Z', C.white) +
      fill('M-34 13H34V19H-34Z', C.steelLo) +
      line('M-25 0H25', C.ink, 8) +
      dot(-25, 0, 7, C.ink) +
      dot(25, 0, 7, C.ink) +
      dot(0, 0, 7, C.ink),
    { turn: -20 },
  );

/**
 * Wheels come last because they must cover the lower edge of the body: centred on y = 25 with a
 * radius of 11 they begin at 14, and the body ends at 24.
 */
const car = ({ face, high, low }) =>
  inked('M-46 24V8Q-45 0 -35 -2L-25 -21Q-23 -25 -16 -25H12Q18 -25 21 -21L32 -3Q46 0 46 12V24Z', face, 3.4) +
  fill('M-44 15H44V22H-44Z', low) +
  inked('M-25 -3L-16 -18H-5V-3ZM3 -18H12L22 -3H3Z', C.blueHi, 3) +
  line('M-38 5H-8', high, 3.4) +
  inked('M36 4H45V12H36Z', C.amberHi, 2.8) +
  [-23, 24].map((x) => inkedDot(x, 25, 11, STEEL, 3.4) + dot(x, 25, 4.6, C.paperLo)).join('');

/**
 * Each join is hidden by the part drawn after it. The handle starts at y = 0 under a housing that
 * reaches down to 3, and the bit starts at x = 26 under a collar that ends at 28. Keep this order
 * when moving a part.
 */
const drill = ({ face, high, low }) =>
  inked('M26 -16H45L50 -12L45 -8H26Z', C.steel, 3.1) +
  inked('M-25 0H-3L4 34H-18Z', low, 3.4) +
  inked('M-30 30H13V45H-30Z', STEEL, 3.4) +
  inked('M-35 -27H14V3H-35Q-43 -12 -35 -27Z', face, 3.4) +
  fill('M-36 -6H12V1H-34Z', low) +
  line('M-30 -20H2', high, 5) +
  inked('M14 -23H28V-1H14Z', STEEL, 3.4) +
  inked('M-2 4H6V15L0 14Z', C.amber, 3);

/**
 * Does without `high`: the streak on the body is white at half strength, which suits whatever
 * `face` is. Stock and barrel each run 2 under the body, which is therefore drawn after them.
 */
const gun = ({ face, low }) =>
  at(
    0,
    0,
    inked('M-49 0L-20 -8V9L-46 20Z', WOOD, 3.4) +
      inked('M18 -9H49V0H18Z', STEEL, 3.4) +
      inked('M0 8H12L19 32H6Z', low, 3.4) +
      inked('M-19 8H-8L-12 27H-23Z', WOOD, 3.4) +
      inked('M-22 -13H20V9H-22Z', face, 3.4) +
      inked('M-12 -23H10V-13H-12Z', STEEL, 3.1) +
      line('M-16 -7H12', C.white, 3.4, 'opacity=".5"') +
      line('M-41 4L-26 0', WOOD_HI, 3.4),
    { turn: -14 },
  );

/**
 * Light falls from the left, so the left cup has `face` and a streak, and the right one `low` and
 * none. The band ends at y = 12, behind cups that begin at 2.
 */
const headphone = ({ face, high, low }) =>
  line('M-32 12V-2Q-32 -36 0 -36T32 -2V12', C.ink, 17) +
  line('M-32 12V-2Q-32 -36 0 -36T32 -2V12', face, 8.5) +
  line('M-33 0Q-32 -31 -6 -34', high, 3.4) +
  inked('M-45 8Q-45 2 -38 2H-22V42H-38Q-45 42 -45 36Z', face, 3.4) +
  inked('M-24 6H-15V38H-24Z', STEEL, 3.1) +
  inked('M45 8Q45 2 38 2H22V42H38Q45 42 45 36Z', low, 3.4) +
  inked('M24 6H15V38H24Z', STEEL, 3.1) +
  line('M-38 10V30', high, 3.4);

/**
 * Mast, struts and skid are one path, inked as a whole and then coloured as a whole. Done one by
 * one, the ink of a later part would cut across the colour of an earlier one where they meet. The
 * cabin then hides the foot of the mast, and the rotor its tip.
 */
const helicopter = ({ face, high, low }) =>
  line('M4 -40V-24M-8 22L-13 34M20 22L25 34M-28 35H38', C.ink, 10) +
  line('M4 -40V-24M-8 22L-13 34M20 22L25 34M-28 35H38', C.paperLo, 3.1) +
  inked('M-50 -20L-10 -14V4L-46 -8Z', low, 3.4) +
  inkedDot(-46, -15, 8, C.paper, 3.1) +
  inked('M-14 -25H12Q42 -22 44 6Q44 22 27 22H-4Q-24 19 -24 -3Q-24 -22 -14 -25Z', face, 3.4) +
  fill('M-21 6Q14 14 42 6Q41 20 27 20H-4Q-19 17 -21 6Z', low) +
  inked('M13 -17Q33 -15 36 3H13Z', C.blueHi, 3.4) +
  line('M-14 -15H0', high, 5) +
  inked('M-42 -43H48V-37H-42Z', C.paper, 3.1);

/**
 * The visor goes on after the shade, whose lower end it covers, and stands out 2 beyond the shell,
 * at x = 45 against 43.
 */
const helmet = ({ face, high, low }) =>
  inked('M-42 22Q-48 -38 2 -40Q44 -38 43 8L34 36H-6L-12 22Z', face, 3.4) +
  fill('M26 -33Q41 -22 41 4L40 8L28 -4Z', low) +
  line('M-34 4Q-35 -24 -12 -31', high, 6) +
  inked('M0 -8H45L41 14H8Q0 12 0 -8Z', C.blueLo, 3.4) +
  fill('M4 -5H26L16 10H10Q5 8 4 -5Z', C.blueHi) +
  line('M12 24H32', C.ink, 4.4);

/**
 * Both keys are put at the same point and differ only in colour and `turn`, so they fan out from
 * there. The shaft starts at y = 14, behind the round head, which reaches down to 25.
 */
const oneKey = (colour, high, turn) =>
  at(
    0,
    -20,
    inked('M-5 14H5V60H-5Z', colour, 3.4) +
      inked('M5 42H15V49H5ZM5 53H12V60H5Z', colour, 3.4) +
      inkedDot(0, 10, 15, colour, 3.4) +
      dot(0, 6, 5.4, C.ink) +
      line('M-9 12Q-10 3 -3 0', high, 3.4),
    { turn },
  );
/**
 * One key stays steel and only the front one takes the tones, so that the two can be told apart.
 * The ring is drawn last and has no fill, or it would cover the heads of the keys.
 */
const keys = ({ face, high }) =>
  oneKey(C.steel, C.white, 28) +
  oneKey(face, high, -24) +
  `<circle cx="0" cy="-27" r="15" fill="none" stroke="${C.ink}" stroke-width="10"/><circle cx="0" cy="-27" r="15" fill="none" stroke="${C.paperLo}" stroke-width="4"/>`;

/**
 * Drawn lying flat and tilted as a whole, so that edges, shade and rivets can be placed with level
 * coordinates. Blade and handle meet at x = -8; move both or a gap opens.
 */
const knife = ({ face, high, low }) =>
  at(
    0,
    0,
    inked('M-8 -13H34Q50 -10 46 12H-8Z', C.steel, 3.4) +
      fill('M-6 5H44V10H-6Z', C.white) +
      inked('M-48 -13H-8V7H-42Q-50 -3 -48 -13Z', face, 3.4) +
      fill('M-44 2H-10V5H-41Z', low) +
      line('M-42 -8H-16', high, 3.4) +
      dot(-34, -2, 2.6, C.white) +
      dot(-20, -2, 2.6, C.white),
    { turn: -32 },
  );

/**
 * From -52 to 52 it is 104 long, more than the field is wide. The turn makes it fit: at 38 degrees
 * that length takes about 82 across and 64 in height. Only the bristles take the tones.
 */
const paintbrush = ({ face, high, low }) =>
  at(
    0,
    0,
    inked('M-52 0Q-50 -7 -40 -6L-4 -9V9L-40 6Q-50 7 -52 0Z', WOOD, 3.4) +
      line('M-42 -2L-10 -4', WOOD_HI, 3.4) +
      inked('M-6 -12H8V12H-6Z', C.steel, 3.4) +
      inked('M8 -14Q30 -18 52 2Q36 20 8 14Z', face, 3.4) +
      fill('M10 6Q30 12 46 4Q32 16 10 12Z', low) +
      line('M14 -8Q26 -10 36 -3', high, 3.4),
    { turn: -38 },
  );

/**
 * The ring is a circle without fill, so that the wall shows through it. It comes first, because
 * the grip and the parts above cover its left side and its top.
 */
const pistol = ({ face, high }) =>
  at(
    2,
    4,
    `<circle cx="-7" cy="8" r="10" fill="none" stroke="${C.ink}" stroke-width="9"/><circle cx="-7" cy="8" r="10" fill="none" stroke="${STEEL}" stroke-width="2.6"/>` +
      inked('M-36 -20Q-18 -24 -13 -4Q-24 12 -25 40L-46 36Q-46 4 -36 -20Z', face, 3.4) +
      line('M-36 -8Q-41 12 -41 28', high, 3.4) +
      inked('M4 -25H46V-12H4Z', C.steel, 3.4) +
      line('M12 -21H38', C.white, 3) +
      inked('M-36 -22L-44 -34L-32 -33L-24 -23H6V0H-16Z', STEEL, 3.4) +
      inked('M-16 -26H8V-2H-16Z', C.steel, 3.4) +
      line('M-13 -18H5M-13 -10H5', C.steelLo, 3.4),
  );

/**
 * No tones here either. The crust follows the cheese to hide its straight upper edge. Each glint
 * sits 2 to the left of and 3 above the middle of its red slice, as -14, -10 does for the one at
 * -12, -7. The index picks the height from the second list, so both lists need the same length and
 * order.
 */
const pizza = () =>
  inked('M-37 -22L37 -22L6 40Q3 47 -3 42Z', '#FFCB45', 3.4) +
  fill('M24 -20H34L5 39Q3 43 -1 41Z', '#EE9B2B') +
  inked(
    'M-43 -21Q-44 -31 -34 -34Q0 -48 34 -34Q44 -31 43 -21Q40 -12 32 -15Q0 -28 -32 -15Q-40 -12 -43 -21Z',
    '#D9893B',
    3.4,
  ) +
  line('M-33 -27Q-18 -35 -2 -36', '#F6C07C', 4.4) +
  inkedDot(-12, -7, 8, C.red, 3.4) +
  inkedDot(14, -5, 8, C.red, 3.4) +
  inkedDot(-1, 16, 8, C.red, 3.4) +
  [-14, 12, -3].map((x, i) => line(`M${x - 1} ${[-10, -8, 13][i]}h1`, C.redHi, 3.4)).join('') +
  line('M3 1L6 4M-15 12L-12 10M13 10L11 13', C.greenLo, 3.4);

/**
 * The middle line is drawn over the bright bands and parts them. The thin dark lines stop at 3 on
 * either side of it, clear of its half width of 2.2. Colours are fixed.
 */
const safetyVest = () =>
  inked('M-32 -42H-15L0 -14L15 -42H32L38 -12L32 -4V42H-32V-4L-38 -12Z', '#FF7A2A', 3.4) +
  fill('M22 -40H30L36 -12L30 -5V40H18Q30 8 22 -40Z', '#D9560F') +
  fill('M-26 -40H-18V40H-26ZM18 -40H26V40H18Z', '#EFF7A0') +
  fill('M-30 14H30V23H-30Z', '#EFF7A0') +
  line('M0 -12V41', C.ink, 4.4) +
  line('M-30 10H-3M-30 27H-3M3 10H30M3 27H30', '#B8400A', 2.4);

/**
 * The shaft begins at x = 2 and the handle, drawn over it, ends at 4, which hides the join.
 */
const screwdriver = ({ face, high, low }) =>
  at(
    0,
    0,
    inked('M2 -5H42L52 -8V8L42 5H2Z', C.steel, 3.4) +
      line('M10 -1H38', C.white, 3) +
      inked('M-50 -8Q-50 -14 -44 -14H-10L-4 -9H4V9H-4L-10 14H-44Q-50 14 -50 8Z', face, 3.4) +
      fill('M-47 7H-10L-6 4H2V7H-4L-11 12H-44Q-47 12 -47 7Z', low) +
      line('M-41 -7H-14M-41 0H-14', high, 3.1),
    { turn: -42 },
  );

/**
 * Stacked from back to front: funnel, cabin, hull, water. The cabin goes down to y = 10 behind a
 * hull that starts at 8. In the wave each `T` mirrors the bend before it, so the first control
 * point shapes all six arcs of 16, from -48 to 48. Its two paths must stay alike, or the ink no
 * longer frames the white.
 */
const ship = ({ face, high, low }) =>
  inked('M2 -44H16V-14H2Z', face, 3.4) +
  fill('M4 -34H14V-27H4Z', C.white) +
  inked('M-26 -14H26V10H-26Z', C.paper, 3.4) +
  fill('M14 -12H24V8H10Z', C.paperLo) +
  [-16, -2, 12].map((x) => inkedDot(x, -2, 4.6, C.blueHi, 3)).join('') +
  inked('M-47 8H47L35 38H-32Z', face, 3.4) +
  fill('M32 10H44L34 36H14Q30 26 32 10Z', low) +
  line('M-38 14H-8', high, 4.4) +
  line('M-48 40Q-40 34 -32 40T-16 40T0 40T16 40T32 40T48 40', C.ink, 11) +
  line('M-48 40Q-40 34 -32 40T-16 40T0 40T16 40T32 40T48 40', C.white, 5);

/**
 * The jaw starts at y = 18 and the cranium, drawn over it, ends at 22, so the two look like one
 * bone. It takes no tones.
 */
const skull = () =>
  inked('M-20 18H20V40H-20Z', C.paper, 3.4) +
  inked('M-38 -6Q-38 -42 0 -42T38 -6Q38 14 24 22H-24Q-38 14 -38 -6Z', C.paper, 3.4) +
  fill('M24 -34Q36 -22 36 -6Q36 12 23 20H12Q28 -2 24 -34Z', C.paperLo) +
  line('M-30 -10Q-29 -30 -12 -35', C.white, 5) +
  dot(-15, -3, 10, C.ink) +
  dot(15, -3, 10, C.ink) +
  fill('M0 6L5 16H-5Z', C.ink) +
  line('M-8 27V38M0 27V38M8 27V38', C.ink, 3.1);

/**
 * The ink shape lies under the mark and is written out by hand, so it has to be changed along with
 * the mark. Its width runs from 2 to 94, with the middle at 48; 48 x 0.92 is 44.2, which the shift
 * of -44 brings to the middle of the field.
 */
const tarvelin = () =>
  at(-44, -46, inked('M48 2L94 48L58 84L70 102H26L38 84L2 48Z', C.ink, 12) + colouredMark(), { size: 0.92 });

/**
 * Periscope, tower and tail each end behind what is drawn after them: the tower goes down to y =
 * -10, and the hull begins at -14. The portholes follow the shade, or it would dull them.
 */
const submarine = ({ face, high, low }) =>
  line('M-4 -28V-44H10', C.ink, 11) +
  line('M-4 -28V-44H10', C.paperLo, 3.4) +
  inked('M-20 -30H14V-10H-20Z', low, 3.4) +
  inked('M-50 -6L-38 8L-50 22L-42 24L-30 12V4L-42 -8Z', C.steel, 3.4) +
  inked('M-36 8Q-32 -14 -6 -14H16Q48 -12 48 10Q46 32 14 32H-6Q-32 30 -36 8Z', face, 3.4) +
  fill('M-32 16Q6 26 46 14Q42 30 14 30H-6Q-28 28 -32 16Z', low) +
  line('M-24 -2Q-18 -8 -4 -8', high, 5) +
  [-12, 8, 28].map((x) => inkedDot(x, 7, 6.4, C.blueHi, 3.4)).join('');

/**
 * The guard, from y = 15 to 25, covers both the end of the blade at 18 and the start of the grip
 * at 24, so it must follow the two. Shade on the right half only gives the blade its ridge.
 */
const sword = ({ face, high }) =>
  at(
    0,
    0,
    inked('M-8 18V-34L0 -50L8 -34V18Z', C.steel, 3.4) +
      fill('M1 -45L6 -33V16H1Z', C.steelLo) +
      line('M-4 -30V12', C.white, 3.4) +
      inked('M-5 24H5V42H-5Z', WOOD, 3.4) +
      inked('M-23 15H23V25H-23Z', face, 3.4) +
      line('M-18 19H-4', high, 3) +
      inkedDot(0, 45, 6.5, face, 3.4),
    { turn: 32 },
  );

/**
 * Built from the top down, each part hiding the lower edge of the one before: the turret ends at y
 * = -6 and the hull starts at -8, the hull ends at 12 and the track starts at 10.
 */
const tank = ({ face, high, low }) =>
  inked('M16 -20H50V-11H16Z', low, 3.4) +
  inked('M-22 -6Q-24 -27 -12 -28H10Q20 -26 22 -6Z', face, 3.4) +
  inked('M-36 -8H34L45 12H-45Z', face, 3.4) +
  fill('M-43 5H42L44 10H-44Z', low) +
  line('M-13 -21H2M-32 -2H-8', high, 4.4) +
  inked('M-38 10H38Q50 22 38 35H-38Q-50 22 -38 10Z', STEEL, 3.4) +
  [-29, -10, 10, 29].map((x) => inkedDot(x, 22.5, 7.6, C.steel, 3.4)).join('');

/**
 * The loose end lies on y = 42, the lowest point of a roll with radius 42 around y = 0, so it
 * leaves the roll without a step; change both together. The shade follows an arc of radius 40,
 * which spares the ink of the rim.
 */
const tape = ({ face, high, low }) =>
  inked('M-2 24H46V42H-4Z', face, 3.4) +
  fill('M30 26H44V40H26Z', low) +
  inkedDot(-4, 0, 42, face, 3.4) +
  fill('M-4 40A40 40 0 0 0 30 -20Q34 16 -18 37Q-10 40 -4 40Z', low) +
  line('M-36 6A32 32 0 0 1 -12 -31', high, 5) +
  inkedDot(-4, 0, 20, '#E2B77C', 3.4) +
  inkedDot(-4, 0, 13, STEEL, 3);

/**
 * The dark opening is 16 to each side at the ground, and the flaps start at 17 and fold outwards,
 * so they frame it without covering it.
 */
const tent = ({ face, high, low }) =>
  line('M-48 38L-34 26M48 38L34 26', C.ink, 6) +
  inked('M0 -36L42 36H-42Z', face, 3.4) +
  fill('M3 -27L38 34H18Z', low) +
  fill('M0 -10L16 34H-16Z', C.ink) +
  inked('M0 -12L-17 35H-30Z', high, 3.1) +
  inked('M0 -12L17 35H30Z', high, 3.1) +
  line('M0 -36V-46', C.ink, 5);

/**
 * The lower half of the outline mirrors the upper, so a change to one jaw is needed in the other.
 * `size` also thickens the ink, from 3.4 to 3.6.
 */
const wrench = ({ face, high, low }) =>
  at(
    0,
    0,
    inked(
      'M-44 -8H5Q6 -24 22 -26Q36 -27 45 -17L29 -11Q21 0 29 11L45 17Q36 27 22 26Q6 24 5 8H-44Q-54 0 -44 -8Z',
      face,
      3.4,
    ) +
      fill('M-45 2H10Q12 18 23 21Q32 22 38 18L42 17Q35 25 22 24Q8 22 7 6H-44Q-48 4 -45 2Z', low) +
      line('M-36 -3H8Q10 -16 20 -20', high, 3.1) +
      dot(-40, 0, 3.4, C.ink),
    { turn: -42, size: 1.06 },
  );

/**
 * The lid overlaps the body by 4, from y = 2 to 6, and the latch goes on last because it spans
 * that edge.
 */
const toolbox = ({ face, high, low }) =>
  line('M-18 -14V-28Q-18 -32 -14 -32H14Q18 -32 18 -28V-14', C.ink, 14) +
  line('M-18 -14V-28Q-18 -32 -14 -32H14Q18 -32 18 -28V-14', C.steel, 6) +
  inked('M-44 2H44V36H-44Z', face, 3.4) +
  fill('M34 4H42V34H20Q34 22 34 4Z', low) +
  inked('M-46 -14H46V6H-46Z', face, 3.4) +
  line('M-39 -8H-8', high, 4.4) +
  inked('M-9 -2H9V14H-9Z', C.amber, 3.4);

// `wears` is where a disguise sits on it: x, y and size.
export const THINGS = {
  apple: { draw: apple, wears: [0, 2, 1.15] },
  backpack: { draw: backpack, wears: [0, -12, 0.95] },
  blade: { draw: blade, wears: [0, -3, 1] },
  car: { draw: car, wears: [2, -10, 1] },
  cash: { draw: known(note), wears: [-4, 0, 1] },
  clock: { draw: known(clock), wears: [0, -2, 0.95] },
  controller: { draw: known(pad), wears: [0, -4, 0.95] },
  drill: { draw: drill, wears: [-12, -14, 0.85] },
  gun: { draw: gun, wears: [-2, -6, 0.8] },
  headphone: { draw: headphone, wears: [0, 12, 1] },
  helicopter: { draw: helicopter, wears: [10, -4, 1] },
  helmet: { draw: helmet, wears: [14, 2, 1] },
  keys: { draw: keys, wears: [0, -10, 0.95] },
  knife: { draw: knife, wears: [8, -6, 0.9] },
  paintbrush: { draw: paintbrush, wears: [14, -12, 0.85] },
  pistol: { draw: pistol, wears: [-4, -12, 0.8] },
  pizza: { draw: pizza, wears: [0, -4, 1.05] },
  safety_vest: { draw: safetyVest, wears: [0, 2, 1] },
  screwdriver: { draw: screwdriver, wears: [-14, 10, 0.8] },
  ship: { draw: ship, wears: [0, 14, 1] },
  skull: { draw: skull, wears: [0, -4, 1.3] },
  tarvelin: { draw: tarvelin, wears: [0, 4, 1] },
  submarine: { draw: submarine, wears: [8, 4, 1] },
  sword: { draw: sword, wears: [6, -10, 0.85] },
  tank: { draw: tank, wears: [0, -10, 0.95] },
  tape: { draw: tape, wears: [-4, 0, 1.1] },
  tent: { draw: tent, wears: [0, 0, 1] },
  tool: { draw: wrench, wears: [4, -4, 0.85] },
  toolbox: { draw: toolbox, wears: [0, -2, 1.05] },
  trophy: { draw: known(cup), wears: [0, -12, 1] },
};
