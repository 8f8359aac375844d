// Carrom with one pocket and one coin.
import { at, C, dot, fill, inked, inkedDot, line, poly, round } from '../draw.mjs';
import { tray } from './tray.mjs';

/**
 * The floor's markings and the diamond on the powder's label share this red.
 */
const RED = '#B93A44';
// The floor's markings for a board of 336: the base line that the striker slides along, and the star.
const markings = () =>
  line('M72 261H264M72 277H264', RED, 3) +
  [72, 264].map((x) => dot(x, 269, 12, RED) + dot(x, 269, 6, '#F2CE94')).join('') +
  `<g opacity=".5"><circle cx="176" cy="164" r="48" fill="none" stroke="${RED}" stroke-width="3"/>` +
  at(
    176,
    164,
    Array.from({ length: 8 }, (_, i) => at(0, 0, poly('0,-38 7,-12 0,0 -7,-12', RED), { turn: i * 45 })).join(
      '',
    ),
  ) +
  '</g>';

const grain = () =>
  line(
    'M0 44Q90 36 170 46T336 42M0 118Q80 126 180 116T336 122M0 196Q110 188 200 198T336 192M0 310Q120 318 220 308T336 314',
    '#E0B676',
    3,
    'opacity=".7"',
  );

/**
 * The rim is 9 wider than the hole. At radius 36 around 49, 49 it reaches from 4 to 94, so a
 * larger pocket or one nearer the corner would soon run over the edge of the board. The arc lies
 * inside the hole at its lower right.
 */
const pocket = (x, y, r) =>
  dot(x, y, r + 9, '#8C3D22') +
  inkedDot(x, y, r, '#120806', 6) +
  `<path d="M${x - r * 0.2} ${y + r * 0.74}A${r * 0.78} ${r * 0.78} 0 0 0 ${x + r * 0.74} ${y - r * 0.2}" fill="none" stroke="#5A2A1A" stroke-width="5" stroke-linecap="round"/>`;

/**
 * x, y is the middle of the upper face, not of the whole disc. The side hangs 0.3 of the radius
 * below it, 5.1 for a coin of 17 and 7.5 for a striker of 25. It is drawn in ink with a stroke,
 * then in the low tone, and the face goes on last to cover the join.
 */
const disc = (x, y, r, face, low, high) =>
  fill(
    `M${x - r} ${y}a${r} ${r} 0 0 0 ${2 * r} 0v${r * 0.3}a${r} ${r} 0 0 1 ${-2 * r} 0Z`,
    C.ink,
    `stroke="${C.ink}" stroke-width="5" stroke-linejoin="round"`,
  ) +
  fill(`M${x - r} ${y}a${r} ${r} 0 0 0 ${2 * r} 0v${r * 0.3}a${r} ${r} 0 0 1 ${-2 * r} 0Z`, low) +
  inkedDot(x, y, r, face, 5) +
  `<path d="M${round(x - r * 0.72)} ${y}A${r * 0.72} ${r * 0.72} 0 0 1 ${x} ${round(y - r * 0.72)}" fill="none" stroke="${high}" stroke-width="3.400" stroke-linecap="round"/>`;

export const coin = (x, y, r = 17) =>
  disc(x, y, r, '#3A4152', '#1C212E', '#A9B6CB') +
  `<circle cx="${x}" cy="${y}" r="${r * 0.4}" fill="none" stroke="#6E7A93" stroke-width="3"/>`;

/**
 * The diamond is drawn for a radius of 25 and scaled by r / 25, so it keeps its share of the paper
 * dot at other sizes.
 */
export const striker = (x, y, r = 25) =>
  disc(x, y, r, C.red, C.redLo, C.redHi) +
  dot(x, y, r * 0.56, C.paper) +
  at(x, y, poly('0,-9 9,0 0,9 -9,0', C.red) + poly('0,-9 9,0 0,9', C.redLo), { size: r / 25 });

// Around a striker that is being aimed.
export const ring = (x, y, r) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="none" stroke="${C.ink}" stroke-width="8" stroke-dasharray="11 9.1" stroke-linecap="round" opacity=".35"/><circle cx="${x}" cy="${y}" r="${r}" fill="none" stroke="${C.white}" stroke-width="4" stroke-dasharray="11 9.1" stroke-linecap="round"/>`;
/**
 * It points right with its tip at 14, 0, so a turn of 0 aims along x. Its fill is currentColor,
 * which it takes from the text colour of the element around it.
 */
export const arrowHead = () => inked('M14 0L-10 -15L-3 0L-10 15Z', 'currentColor', 5);

// The board, 336 wide, with its pocket at 49, 49. What is played with lies on it in the order given.
const WOOD = { face: '#8C3A22', high: '#E39A68', low: '#4A1A10', ground: '#F2CE94' };
/**
 * The pocket goes in before the pieces, so a coin that has reached 49, 49 shows over the hole and
 * not under it. Without pieces the board is simply empty.
 */
export const carrom = (...pieces) => tray(WOOD, grain() + markings() + pocket(49, 49, 36) + pieces.join(''));

// A tea stall: what stands beside every board in the land is a glass of tea, and the powder that lets the coins run.
const tea = (x, y) =>
  at(
    x,
    y,
    fill('M-24 -62H24L18 0H-18Z', '#E3B07A') +
      fill('M-22.500 -46H22.500L18 0H-18Z', '#B0652F') +
      fill('M8 -46H22.500L18 0H8Z', '#7F451E') +
      fill('M-20 -58H-13L-11 -6H-15Z', '#F7DDB8') +
      line('M-7 -70Q-13 -76 -7 -83M9 -70Q3 -76 9 -83', '#D9A066', 5, 'opacity=".55"'),
  );
const powder = (x, y) =>
  at(
    x,
    y,
    fill('M-20 -76H20V0H-20Z', '#6F8FC8') +
      fill('M8 -76H20V0H8Z', '#3F5B91') +
      fill('M-20 -54H20V-20H-20Z', '#E6EBF4') +
      fill('M8 -54H20V-20H8Z', '#AEBBD3') +
      fill('M-13 -90H13V-76H-13Z', '#E6EBF4') +
      fill('M5 -90H13V-76H5Z', '#AEBBD3') +
      poly('-1,-48 9,-37 -1,-26 -11,-37', RED),
  );
/**
 * The foot is at 0, so y is the height of the shelf. The body is partly see-through, while the
 * content is painted over it at full strength.
 */
const jar = (x, y, content) =>
  at(
    x,
    y,
    fill('M-20 -44Q-20 -50 -14 -50H14Q20 -50 20 -44V0H-20Z', '#B8733F', 'opacity=".55"') +
      fill('M-16 -30H16V-3H-16Z', content) +
      fill('M-16 -60H16V-50H-16Z', '#B8733F') +
      fill('M-16 -45H-11V-5H-16Z', '#E3B07A', 'opacity=".5"'),
  );
/**
 * The shelf's top and the feet of the jars are all at 214 and must move together. The jars stand
 * 52 apart and are 40 wide, which leaves gaps of 12.
 */
export const stall = () =>
  fill('M664 214H960V224H664Z', '#9C5A30') +
  fill('M690 224H700V244H690ZM872 224H882V244H872Z', '#4A2418') +
  jar(712, 214, '#C98A4E') +
  jar(764, 214, '#A8453A') +
  jar(816, 214, '#D9A066') +
  jar(868, 214, '#8C5A2A');
/**
 * Powder and glass stand on the seat's top edge at 312, so raising the bench means raising both.
 */
export const bench = () =>
  fill('M676 312H892V326H676Z', '#C07A42') +
  fill('M676 322H892V330H676Z', '#6B3A1E') +
  fill('M694 330H712L704 396H688ZM856 330H874L880 396H864Z', '#6B3A1E') +
  powder(732, 312) +
  tea(822, 312);
