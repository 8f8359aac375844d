// The battle grounds: emblem, card and page header each, told apart by colour at card size.

import { pigeon } from '../hand/animals.mjs';
import { at, C, cutPath, dot, fill, inked, line } from '../hand/draw.mjs';
import { rays } from '../hand/party.mjs';
import { picture } from '../hand/picture.mjs';
import { crate } from '../hand/places/country.mjs';
import { desert } from '../hand/places/desert.mjs';
import { dunes, jungle, snowfield } from '../hand/places/foreground.mjs';
import { island } from '../hand/places/island.mjs';
import { ridge } from '../hand/places/ridge.mjs';
import { cloud, rings, stars } from '../hand/places/sky.mjs';
import { coin, note } from '../hand/things.mjs';

// Each land, what stands right before us in it, and how high its card looks.
const LANDS = [
  ['erangel', island, jungle, 24],
  ['livik', ridge, snowfield, 30],
  ['nusa', desert, dunes, 34],
];

// Without what stands about: a name, a prize and the player come before it.
const header = ([name, land, before]) =>
  picture(`contest/maps/${name}_map.webp`, 1080, [-66, 8, 482, 232], () => land(true) + at(0, -14, before()));
const background = (name, box, art) => picture(`contest/maps/bg-${name}.webp`, 980, box, art);

/* ---- emblems ---- */

const tile = (colour, art) =>
  inked(cutPath(88, 88, 18, 4, 4), colour, 7) +
  art +
  fill('M22 8H88V13H24L13 24V88H8V22Z', C.white, 'opacity=".55"');

const palmSign = () =>
  tile(
    '#18807A',
    dot(62, 38, 17, '#FFF3C9') +
      fill('M8 88V74Q40 58 88 74V74L74 88Z', C.greenLo) +
      fill('M8 74Q40 58 88 74V79Q40 64 8 80Z', C.greenHi) +
      line('M44 72Q44 50 54 36', C.ink, 13) +
      line('M44 72Q44 50 54 36', '#B0764F', 7) +
      inked(
        'M54 35Q70 18 84 42Q70 36 64 40Q72 48 68 58Q60 42 54 35ZM54 35Q38 14 22 36Q34 32 40 36Q30 44 32 58Q42 42 54 35ZM54 35Q44 18 34 16Q56 8 64 22Q60 30 54 35Z',
        C.green,
        4,
      ),
  );
const peakSign = () =>
  tile(
    '#34499A',
    fill('M60 34L86 74V74L74 88H40Z', '#6E8FDA') +
      inked('M44 18L78 82H12Z', '#8FB0EC', 5) +
      fill('M44 23L74 80H48L40 56Z', '#4C69B8') +
      fill('M44 22L60 53L52 49L46 58L39 49L28 53Z', C.white),
  );
const mesaSign = () =>
  tile(
    '#A8324A',
    dot(36, 40, 21, C.amberHi) +
      inked('M34 80L40 60L42 30H74L76 58L82 80Z', '#F07A52', 5) +
      fill('M62 32H72L74 58L79 78H60L64 56Z', '#A63F47') +
      fill('M44 33H72V40H44Z', '#FFC08A') +
      fill('M8 78H84L74 88H8Z', '#5E2039'),
  );
// Somewhere: the crate is in the air, and all three lands lie below.
const anySign = () =>
  tile(
    '#232F57',
    fill('M8 66L36 58V88H8Z', '#2FBF6B') +
      fill('M36 58L62 62V88H36Z', '#8FB0EC') +
      fill('M62 62L88 58V74L74 88H62Z', '#F07A52') +
      line('M24 40L48 66L72 40', C.ink, 8) +
      line('M24 40L48 66L72 40M40 40L48 66L56 40', C.white, 3) +
      inked('M20 42Q22 14 48 14T76 42Q67 35 58 42Q48 35 39 42Q29 35 20 42Z', C.red, 5) +
      fill('M39 40Q38 22 48 17Q58 22 57 40Q48 33 39 40Z', C.white) +
      inked('M38 58H58V76H38Z', C.amber, 5) +
      fill('M51 60H56V74H51Z', C.amberLo),
  );
const emblem = (name, art) => picture(`contest/maps/${name}.svg`, 96, [0, 0, 96, 96], art);

/* ---- cards without a land ---- */

// Any map, and the picture for somebody who was sent off: the plane is up there, over clouds, and we are not in it.
const plane = () =>
  fill('M-104 -6Q-104 -26 -78 -28L56 -30Q92 -28 104 -12Q96 4 60 6L-66 8Q-98 8 -104 -6Z', '#5A6FA8') +
  fill('M-100 0Q40 2 104 -12Q96 4 60 6L-66 8Q-94 8 -100 0Z', '#33447A') +
  fill('M-104 -10L-122 -58H-98L-70 -26Z', '#7C92CC') +
  fill('M-98 -10L-132 -16L-128 -22L-88 -18Z', '#33447A') +
  fill('M-16 -8L-52 34H-22L40 -8Z', '#7C92CC') +
  fill('M-16 -8L-26 4H22L40 -8Z', '#5A6FA8') +
  fill('M-8 -30L-26 -52H-10L30 -30Z', '#33447A') +
  line('M72 -22L88 -16', C.amberHi, 6) +
  line('M-58 -18H-50M-38 -18H-30M-18 -18H-10M2 -18H10M22 -18H30M42 -18H50', C.amberHi, 5) +
  dot(-120, -57, 4, C.red);
const above = () =>
  rings(300, 60, '#141C38', [
    [230, '#18234A'],
    [160, '#1E2C5C'],
    [100, '#263A74'],
  ]) +
  stars(17, 34, 110) +
  at(318, 40, plane(), { size: 0.5, turn: -5 }) +
  line('M-60 68L240 46M-20 56L244 40', '#33447A', 2.4) +
  crate(238, 104, 0.42) +
  crate(196, 128, 0.28, C.amber) +
  cloud(60, 150, 2.1, '#1C2850') +
  cloud(214, 166, 1.9, '#22315F') +
  cloud(386, 148, 2.2, '#2A3C72', '#3A508F') +
  cloud(300, 176, 2.3, '#1E2B56', '#2A3C72') +
  cloud(110, 184, 2.6, '#161F40') +
  fill('M-220 176H640V440H-220Z', '#161F40');

const strewn = (art, all) =>
  all.map(([x, y, turn, size]) => at(x, y, at(-32, -32, art()), { turn, size })).join('');
// Words stand in the middle of these two, so things keep to the edges and the cup is only a shade.
const cupShade = (colour) =>
  fill('M176 60H424Q428 240 300 246T176 60ZM284 240H316L326 300H274ZM240 296H360L374 340H226Z', colour) +
  `<path d="M186 98H138Q134 186 216 190M414 98H462Q466 186 384 190" fill="none" stroke="${colour}" stroke-width="24"/>`;
const winner = () =>
  fill('M0 0H600V400H0Z', '#123A38') +
  rays(300, 190, '#174844', { width: 70, turn: 8 }) +
  cupShade('#1C574E') +
  strewn(note.art, [
    [64, 50, -24, 1.4],
    [540, 56, 22, 1.6],
    [566, 322, -16, 1.3],
    [352, 18, 12, 0.9],
  ]) +
  strewn(coin.art, [
    [170, 34, 0, 0.8],
    [444, 30, 0, 1],
    [34, 156, 0, 0.7],
    [570, 190, 0, 0.9],
    [486, 366, 0, 0.9],
    [40, 340, 0, 1],
  ]);
// Others have won, and the last step is taken too.
const nonwinner = () =>
  fill('M0 0H600V400H0Z', '#1B2440') +
  dot(300, 180, 260, '#1F2A4A') +
  dot(300, 180, 180, '#243055') +
  fill('M0 372H600V400H0Z', '#141B33') +
  fill('M440 346H600V400H440Z', '#2B3760') +
  fill('M440 346H600V354H440Z', '#5A6CA8') +
  at(520, 348, pigeon(), { size: 0.86, flip: true });

export default [
  emblem('any-map', anySign),
  emblem('erangel', palmSign),
  emblem('livik', peakSign),
  emblem('nusa', mesaSign),
  ...LANDS.map(header),
  ...LANDS.map(([name, land, , top]) => background(name, [0, top, 412, 168], land)),
  background('dqed', [0, 14, 412, 168], above),
  picture('contest/maps/bg-winner.webp', 600, [0, 0, 600, 400], winner),
  picture('contest/maps/bg-nonwinner.webp', 600, [0, 0, 600, 400], nonwinner),
];
