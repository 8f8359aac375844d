// The player: a grown man in a marigold jacket, about three and a half heads tall, always mid-gesture.
import { at, C, fill, inked, line, round, svg } from '../draw.mjs';
import { kiteSign } from '../logo.mjs';
import { cup, phoneBack } from '../things.mjs';
import { head, SKIN } from './portraits.mjs';
import { POSES } from './poses.mjs';

/**
 * The head takes its skin from ravi's entry in PEOPLE, while neck and hands take it from here.
 * Both must name the same tone.
 */
const skin = SKIN.clay;
const trousers = { face: '#4A4CA6', low: '#34367E' };
const jacket = { face: C.amber, low: C.amberLo };

/**
 * '98,162 56,200 88,226' becomes [[98,162],[56,200],[88,226]]. Joints are parted by exactly one
 * space; a doubled one would slip in a false point.
 */
const points = (joints) => joints.split(' ').map((point) => point.split(',').map(Number));

// A limb is one thick stroke that bends at its joint, and the joint is a little round.
const limb = (joints, width, { face, low }) => {
  const [start, bend, end] = points(joints);
  // A point 35 hundredths of the way from the joint to its neighbour. For an elbow at 56,200 and a
  // shoulder at 98,162 that is 70.7,186.7, where the straight part ends and the bend begins.
  const near = (other) => [0, 1].map((i) => round(bend[i] + (other[i] - bend[i]) * 0.35));
  const d = `M${start}L${near(start)}Q${bend} ${near(end)}L${end}`;
  // The shade is moved right and down whichever way the limb runs, so that the light keeps to one
  // side. At width 24 it moves by about 6.7 and 4.8, which brings it to the sleeve's edge.
  const shade = `transform="translate(${round(width * 0.28)} ${round(width * 0.2)})"`;
  return line(d, C.ink, width + 10) + line(d, face, width) + line(d, low, width * 0.32, shade);
};

/**
 * Drawn with the wrist at 0, 0 and the fingers towards positive x, as `arm` turns them along the
 * forearm. A finger or thumb comes before the fist, which covers its root.
 */
const HANDS = {
  fist:
    inked('M2 -12Q18 -17 22 -4Q24 13 11 13L2 12Z', skin.face, 4.5) +
    line('M13 -3Q17 -4 20 -2M12 4Q17 4 19 5', skin.low, 2.6),
  open: inked(
    'M2 -11Q10 -21 16 -19Q18 -15 14 -10Q26 -16 28 -11T19 -4Q31 -5 31 0T19 5Q28 9 25 13T13 11Q6 15 2 12Z',
    skin.face,
    4.5,
  ),
  point:
    inked('M12 -11L31 -12Q37 -8 31 -3L12 -2Z', skin.face, 4.5) +
    inked('M2 -12Q16 -16 20 -4Q22 13 11 13L2 12Z', skin.face, 4.5),
  thumb:
    inked('M6 -8Q4 -26 11 -28Q18 -26 16 -8Z', skin.face, 4.5) +
    inked('M2 -11Q20 -15 23 -4Q24 13 11 13L2 12Z', skin.face, 4.5) +
    line('M14 -3H21M13 4H20', skin.low, 2.6),
};

export const arm = ({ joints, hand = 'fist', flip = false }) => {
  const [, [bendX, bendY], [x, y]] = points(joints);
  // The direction from elbow to wrist. With y growing downwards, a positive angle turns clockwise,
  // as in SVG. The raised arm of "hold" goes 6 across and 52 up, about -83 degrees.
  const angle = Math.atan2(y - bendY, x - bendX);
  // The flip mirrors the hand across the forearm's own axis, which moves the thumb to the other
  // side.
  const palm = `<g transform="scale(1.14 ${flip ? -1.14 : 1.14})">${HANDS[hand]}</g>`;
  const cuff = inked('M-8 -14H3V14H-8Z', trousers.face);
  return (
    limb(joints, 24, jacket) +
    at(x + Math.cos(angle) * 6, y + Math.sin(angle) * 6, palm + cuff, {
      turn: round((angle * 180) / Math.PI),
    })
  );
};

const shoe = () =>
  inked('M-14 -15H11Q15 -6 27 -3Q35 0 34 10H-15Q-18 -2 -14 -15Z', C.paper) +
  fill('M-13 5H32V9H-13.5Z', C.red) +
  fill('M-11 -12H-2L-4 2H-12Z', C.white) +
  line('M9 -9L15 -6M4 -6L11 -2', C.paperLo, 3);

/**
 * The shoe hangs 8 below the ankle: an ankle at y = 338 puts the sole at about 357. `foot` turns
 * the shoe alone, not the leg.
 */
export const leg = ({ joints, foot = 0, flip = false }) => {
  const [x, y] = points(joints)[2];
  return limb(joints, 26, trousers) + at(x, y + 8, shoe(), { turn: foot, flip, size: 1.1 });
};

/**
 * The order matters: the scarf hides where the neck meets the jacket, and the belt, drawn last,
 * covers the jacket's hem and the tops of the legs.
 */
const torso = () =>
  inked('M86 166Q88 148 108 144H154Q174 148 176 166L168 238H94Z', jacket.face) +
  fill('M158 149Q170 154 173 167L165 234H146Q160 196 158 149Z', jacket.low) +
  fill('M90 167Q92 156 102 152L100 228H97Z', C.amberHi) +
  inked('M113 118H149V160H113Z', skin.face) +
  fill('M116 134Q132 146 146 132V158H116Z', skin.low) +
  inked('M104 142Q131 164 158 142L165 156Q148 182 131 182T97 156Z', trousers.face) +
  line('M110 156Q131 172 152 156', C.indigoHi, 3, 'opacity=".5"') +
  line('M131 184V234', C.amberDeep, 3.5) +
  kiteSign(150, 202, 1, C.amber) +
  inked('M92 230Q131 242 170 230L168 246Q131 256 94 246Z', trousers.face);

// The loose end of the goggles' band flies behind him.
const ribbon = () =>
  inked('M-46 -40Q-84 -58 -110 -38Q-94 -37 -90 -29Q-106 -24 -114 -10Q-82 -14 -48 -26Z', C.red) +
  line('M-58 -37Q-78 -41 -94 -35', C.redHi, 3);

/**
 * The ribbon shares the head's group, so it tilts and shrinks with it, and comes first to stay
 * behind it.
 */
export const face = (mood, { tilt = 0, drop = 0, flies = false, ...look } = {}) =>
  at(131, 90 + drop, (flies ? ribbon() : '') + head('ravi', { mood, ...look }), { size: 0.69, turn: tilt });

// The bare drawing, feet at y = 356, to be put into a scene. `thing` is what the pose "hold" lifts up: any 64 x 64 drawing.
export const figureArt = (pose = 'stand', { mood = POSES[pose].mood, thing = cup.art } = {}) => {
  // Poses leave out what they don't need. A missing `tilt` or `drop` goes on as undefined and gets
  // its default in `face`.
  const { tilt, drop, lean = 0, lift = 0, far, near, legs, plays, lifts, ribbon: flies } = POSES[pose];
  const lower = legs.map(leg).join('');
  const above = face(mood, { tilt, drop, flies });
  // Later pieces lie in front. With a phone, both arms come last so that the hands hold it from
  // the front; otherwise the far arm goes behind legs and jacket. Shifting a 64 x 64 drawing by
  // -32 centres it on its spot.
  const body = plays
    ? lower +
      torso() +
      above +
      at(131, 212, at(-32, -32, phoneBack.art()), { size: 1.4 }) +
      arm(far) +
      arm(near)
    : arm(far) +
      lower +
      torso() +
      arm(near) +
      above +
      (lifts ? at(lifts[0], lifts[1], at(-32, -32, thing()), { size: lifts[2] || 1.2, turn: 6 }) : '');
  // The lean is applied first, around the hips at 131, 250, and then the leaning man is raised by
  // `lift`.
  return `<g transform="translate(0 ${-lift}) rotate(${lean} 131 250)">${body}</g>`;
};

export const figure = (pose, options) =>
  svg(296, 376, figureArt(pose, options), { name: 'figure', box: '-10 -12 296 376' });

// Down to the belt, for popups and cards.
export const bust = (pose, options) =>
  svg(296, 250, figureArt(pose, options), { name: 'figure', box: '-10 -12 296 250' });

// Four fingers that hold an edge, 48 wide.
export const fingers = () =>
  inked(
    'M4 4Q4 0 10 0H38Q44 0 44 4V14Q44 21 39 21T34 16Q34 23 29 23T24 17Q24 23 19 23T14 16Q14 21 9 21T4 14Z',
    skin.face,
    4,
  ) + line('M14 6V15M24 6V16M34 6V15', skin.low, 2.6);

// Looking over the edge of a board: the lowest eighth, his fingers, lies on the board.
export const peek = ({ mood = 'proud' } = {}) => {
  const body =
    limb('98,164 44,172 44,210', 24, jacket) +
    limb('164,164 216,172 216,210', 24, jacket) +
    torso() +
    face(mood, { tilt: -5 });
  // An inner svg clips at its own edge, so this one cuts arms and body off at y = 182. The fingers
  // are drawn outside it and reach down to about 199. Their middles, 20 + 24 and 192 + 24, meet
  // the forearms at x = 44 and 216.
  const behind = `<svg width="260" height="182" viewBox="0 0 260 182">${body}</svg>`;
  return svg(260, 206, behind + at(20, 176, fingers()) + at(192, 176, fingers()), { name: 'peek' });
};
