// What a phone has seen of the outside game: somebody hides, badly, and is found. A land, a hiding place and a person make a shot.
// 400 x 180, as phones are; the somebody in the middle.
import { at, C, digits, dot, fill, inked, line, round, svg } from '../draw.mjs';
import { personArt } from '../people/crew.mjs';
import { head } from '../people/portraits.mjs';
import { cup } from '../things.mjs';

const LANDS = {
  erangel: {
    sky: ['#0E4250', '#12545F', '#18706F', '#259183'],
    sun: '#FFF3C9',
    hill: '#155A55',
    ground: ['#2FBF6B', '#8BF0A5', '#178A57'],
  },
  livik: {
    sky: ['#212D69', '#293A80', '#344C9B', '#4767BD'],
    sun: '#EAF4FF',
    hill: '#4C69B8',
    ground: ['#DDEEFF', '#FFFFFF', '#A6C3F2'],
  },
  nusa: {
    sky: ['#4E1A3E', '#6B2143', '#922C45', '#C24444'],
    sun: '#FFB347',
    hill: '#7A2743',
    ground: ['#D9694A', '#F59A68', '#A63F47'],
  },
};

const land = (map, x) => {
  const { sky, sun, hill, ground } = LANDS[map];
  return (
    fill('M-40 0H360V180H-40Z', sky[0]) +
    [150, 104, 64].map((r, i) => dot(x, 56, r, sky[i + 1])).join('') +
    dot(x, 56, 22, sun) +
    fill(`M-40 100L${x - 90} 62L${x - 40} 84L${x + 30} 58L${x + 96} 92L360 66V140H-40Z`, hill) +
    fill('M-40 110Q150 88 360 114V180H-40Z', ground[1]) +
    fill('M-40 114Q150 92 360 118V180H-40Z', ground[0]) +
    fill('M-40 154Q110 130 360 162V180H-40Z', ground[2])
  );
};

/* ---- hiding places, the foot at 0, 0: they are flat, whoever is in them is inked ---- */

const leaves = (colour, y) =>
  fill(
    `M-62 ${y}Q-72 ${y - 26} -46 ${y - 32}Q-36 ${y - 54} -12 ${y - 44}Q8 ${y - 62} 26 ${y - 42}Q56 ${y - 46} 54 ${y - 24}Q74 ${y - 14} 62 ${y}Z`,
    colour,
  );
const HIDES = {
  bush: (who) =>
    at(0, -52, head(who, { mood: 'shock' }), { size: 0.52 }) +
    leaves('#0B5640', 4) +
    at(-3, 2, leaves('#138456', 0), { size: 0.92 }) +
    at(-14, -6, leaves('#3CC77B', 0), { size: 0.5 }) +
    at(-11, 1, leaves('#138456', 0), { size: 0.5 }),
  trunk: (who) =>
    at(0, -74, personArt(who, { mood: 'calm' }), { size: 0.46 }) +
    fill('M-13 8L-8 -150H10L14 8Z', '#8A5A3C') +
    fill('M4 8L4 -150H10L14 8Z', '#5B3531') +
    line('M-10 -20L12 -16M-9 -58L11 -54M-8 -96L10 -92', '#5B3531', 4),
  crate: (who) =>
    at(0, -50, head(who, { mood: 'shock' }), { size: 0.5 }) +
    fill('M-46 -112H46V-62H-46Z', '#D9A05B') +
    fill('M30 -112H46V-62H30Z', '#99623A') +
    fill('M-46 -112H46V-104H-38V-62H-46Z', '#F4C98A') +
    line('M-36 -70L24 -102', '#99623A', 7) +
    fill('M-46 -34H46V4H-46Z', '#D9A05B') +
    fill('M30 -34H46V4H30Z', '#99623A') +
    fill('M-46 -34H46V-27H-39V4H-46Z', '#F4C98A'),
  snowman: (who) =>
    dot(0, -26, 38, '#A6C3F2') +
    dot(-4, -29, 35, C.white) +
    dot(0, -78, 30, '#A6C3F2') +
    at(0, -80, head(who, { mood: 'calm' }), { size: 0.44 }) +
    dot(-4, -40, 4, C.ink) +
    dot(-4, -22, 4, C.ink),
  cactus: (who) =>
    line('M0 0V-112M0 -36H-38V-76M0 -52H36V-96', '#12463F', 34) +
    line('M-4 0V-112M-4 -36H-38V-76M0 -52H34V-96', '#1E9D6B', 24) +
    line('M-12 -6V-108M-44 -44V-74', '#6FE09A', 5) +
    at(0, -84, head(who, { mood: 'shock' }), { size: 0.4 }),
};

// How high the face is.
const LOOKS = { bush: 56, trunk: 74, crate: 50, snowman: 80, cactus: 84 };

/* ---- what the phone lays over it ---- */

const cross = () => {
  const ring = (colour, width) =>
    `<circle r="40" fill="none" stroke="${colour}" stroke-width="${width}"/>` +
    line('M0 -54V-32M0 32V54M-54 0H-32M32 0H54', colour, width);
  return ring(C.ink, 7) + ring(C.white, 3.2);
};
// A toy that shoots water, from behind its owner's hand.
const blaster = () =>
  at(
    282,
    152,
    inked('M-92 -8H-40V8H-92Z', C.paper, 5) +
      inked('M-98 -12H-84V12H-98Z', C.amber, 5) +
      inked('M-20 -40Q-20 -46 -14 -46H24Q30 -46 30 -40V-16H-20Z', C.blueHi, 5) +
      fill('M-17 -30H27V-18H-17Z', C.blue) +
      inked('M-46 -18H44L54 -6V18H-46Z', C.red, 5) +
      fill('M-43 -15H42L46 -10H-43Z', C.redHi) +
      fill('M-43 8H51V15H-43Z', C.redLo) +
      inked('M14 -6Q40 -14 44 4Q46 26 30 28H12Z', '#C0764A', 5),
    { turn: 32, size: 0.8 },
  );
const health = () =>
  fill('M112 166H208V172H112Z', C.ink, 'opacity=".6"') + fill('M114 168H182V170H114Z', C.white);

// `x` is where the light stands; it tells two shots of one hiding place apart.
const shotArt = ({ map = 'erangel', hides = 'bush', who = 'dev', x = 210, y = 144, size = 1.06 }) =>
  land(map, x) +
  at(160, y, HIDES[hides](who), { size }) +
  at(160, round(y - LOOKS[hides] * size), cross()) +
  blaster() +
  health();

// The last one is always the game's own list of results.
const resultArt = (rank) =>
  fill('M-40 0H360V180H-40Z', '#16224A') +
  dot(96, 90, 84, '#1C2C5C') +
  dot(96, 90, 58, '#243A74') +
  at(52, 34, cup.art(), { size: 1.4 }) +
  digits(rank, 222, 52, 3, C.ink, 5.6) +
  digits(rank, 222, 52, 3, C.amberHi, 3) +
  [0, 1, 2]
    .map((i) => fill(`M168 ${92 + i * 24}H${300 - i * 18}V${104 + i * 24}H168Z`, i ? '#3A508F' : C.white))
    .join('');

export const shot = (what) =>
  svg(400, 180, what.rank !== undefined ? resultArt(what.rank) : shotArt(what), {
    name: 'capture',
    fit: 'xMidYMin slice',
    box: '-40 0 400 180',
  });
