// No network, no server, no room for old apps: what went wrong is shown as something that happened to him.

import { helmet, pigeon } from '../hand/animals.mjs';
import { scissors } from '../hand/custom/things.mjs';
import { at, C, dot, fill, inked, inkedDot, line, poly } from '../hand/draw.mjs';
import { moustache } from '../hand/people/face.mjs';
import { figureArt, leg } from '../hand/people/figure.mjs';
import { picture } from '../hand/picture.mjs';
import { cloud, moon, stars } from '../hand/places/sky.mjs';
import { horn } from '../hand/things.mjs';

/* ---- no network: somebody has cut the string, and off she goes ---- */

const bigKite = () =>
  line('M0 96Q-34 120 -8 146T-22 196', C.ink, 12) +
  line('M0 96Q-34 120 -8 146T-22 196', C.red, 5) +
  inked(
    'M-12 116L-34 104L-32 130ZM-12 116L10 108L8 132ZM-10 162L-32 150L-30 176ZM-10 162L12 154L10 178Z',
    C.amber,
    5,
  ) +
  inked('M0 -96L92 0L0 96L-92 0Z', C.red, 7) +
  fill('M0 -90L86 0L0 90Z', C.redLo) +
  fill('M0 -90L-86 0H-70L0 -72Z', C.redHi) +
  line('M0 -92V92M-88 0Q0 -64 88 0', C.ink, 6) +
  // its three signal bars are empty
  [0, 1, 2]
    .map(
      (i) =>
        `<path d="M${-16 - i * 13} ${24 - i * 12}Q0 ${4 - i * 22} ${16 + i * 13} ${24 - i * 12}" fill="none" stroke="${C.white}" stroke-width="7" stroke-linecap="round" opacity="${i ? 0.45 : 1}"/>`,
    )
    .join('') +
  dot(0, 38, 6, C.white);
/**
 * White of 4 over ink of 10 keeps an edge of 3 on both sides.
 */
const string = (d) => line(d, C.ink, 10) + line(d, C.white, 4);
// Nobody has seen anything.
const scrap = () => string('M64 -78Q80 -98 90 -72T116 -50');
// For a ground at y = 548, 620 wide.
export const lostKite = () =>
  string('M506 118Q420 112 406 158T344 172') +
  at(506, 118, bigKite(), { turn: 20 }) +
  string('M268 238C262 186 306 184 308 222S290 268 318 290S324 322 342 330') +
  at(10, 148, figureArt('hold', { mood: 'shock', thing: () => '' }), { size: 1.12 }) +
  at(504, 550, pigeon({ wears: scrap() }), { size: 1.2, flip: true });
/**
 * Only the night is added here. The kite scene keeps its own coordinates, so it can also be
 * exported alone, and a change to it shows in both pictures. It is painted last, over moon and
 * clouds.
 */
const noInternet = () =>
  dot(400, 196, 190, '#16224A') +
  dot(400, 196, 138, '#1C2C5C') +
  moon(400, 196, 92) +
  cloud(300, 300, 1.5, '#2A4480') +
  cloud(506, 330, 1.7, '#22315F', '#3E63A8') +
  lostKite();

/* ---- maintenance: he is in there, somewhere ---- */

const spanner = () =>
  inked(
    'M-10 -22L-22 -34Q-34 -56 -14 -74L-12 -54L2 -46L16 -56L14 -76Q36 -62 28 -38L14 -20L12 56Q10 70 0 70T-12 56Z',
    C.paper,
    6,
  ) +
  line('M-3 -18V52', C.white, 5) +
  line('M8 -16L7 54', C.paperLo, 5);
/**
 * The shaft meets the handle at 0, 0, which is therefore the point it turns about. The ink starts
 * 2 above the pale line, to close the tip.
 */
const driver = () =>
  line('M0 -76V0', C.ink, 18) +
  line('M0 -74V0', C.paperLo, 8) +
  inked('M-15 0H15L12 14L18 60Q16 74 0 74T-18 60L-12 14Z', C.red, 6) +
  line('M-7 22L-9 58', C.redHi, 5) +
  line('M8 22L10 58', C.redLo, 5);
/**
 * Both tools turn about the same point, one by 45 and one by -45, and so they cross there. That
 * point then moves to 60, 60, the middle of the 120 box. At 0.72 the longest reach, 76, becomes
 * about 55 and still fits.
 */
const tools = () =>
  at(60, 60, at(0, 0, driver(), { turn: 45 }) + at(0, 0, spanner(), { turn: -45 }), { size: 0.72 });

/**
 * The paler inside of the opening starts 12 in from the left and the top only, so the dark strip
 * left over looks like the thickness of the wall. The cables are painted after it, or it would
 * hide them.
 */
const cabinet = () =>
  inked('M24 0H330V420H0V24Z', C.indigo, 8) +
  fill('M26 5H325V18H32L13 37V415H5V27Z', C.indigoHi) +
  fill('M300 22H325V415H300Z', C.indigoLo) +
  inked('M34 42H286V112H34Z', C.night, 6) +
  line('M56 66L76 88M76 66L56 88M118 66L138 88M138 66L118 88', C.red, 8) +
  line('M174 88H262', '#38414A', 8) +
  line('M174 68H230', '#38414A', 8) +
  inked('M34 142H286V318H34Z', C.ink, 6) +
  fill('M46 154H286V318H46Z', '#141B2C') +
  line(
    'M60 160Q70 210 112 214M92 158Q90 190 140 196M270 160Q262 200 224 206M250 300Q240 270 210 262',
    C.red,
    7,
  ) +
  line('M74 158Q88 232 120 230M264 236Q240 244 222 236', C.amber, 7) +
  line('M54 262Q90 250 120 254M240 158Q232 184 206 186', C.blue, 7) +
  line('M58 348H202M58 372H202M58 396H202', C.indigoLo, 8) +
  inkedDot(256, 372, 18, C.amber, 6);
/**
 * A half turn about 262, 500 sends x, y to 262 - x, 500 - y. The hips at 114 and 148 change places
 * but stay at y 250, while a foot at 84, 342 goes up to 178, 158. So the legs stand in the air,
 * and the clothes painted next cover the hips.
 */
const diver = () =>
  at(
    262,
    500,
    leg({ joints: '114,250 74,290 84,342', foot: 8, flip: true }) +
      leg({ joints: '148,250 178,298 212,330', foot: -34 }),
    { turn: 180 },
  ) +
  inked('M92 232Q131 222 170 232L176 292Q131 310 86 292Z', C.amber) +
  fill('M152 232L168 236L172 290L150 297Z', C.amberLo) +
  inked('M94 226Q131 214 168 226L170 244Q131 232 92 244Z', '#4A4CA6');
/**
 * The order puts him inside: first the cabinet, then its open door, then the diver, and then the
 * front panel from y 402 to 448. At size 1.18 and moved down by 78, his clothes end near 433, so
 * the panel hides the cut. Painted before him, it would leave him hanging in front.
 */
const maintenance = () =>
  at(226, 70, cabinet(), { size: 1.15 }) +
  inked('M172 232L226 234V436L160 412Z', C.indigoHi, 8) +
  fill('M166 400L176 240L188 240L180 416Z', C.white, 'opacity=".4"') +
  at(250, 78, diver(), { size: 1.18 }) +
  inked('M258 402H562V448H258Z', C.indigo, 8) +
  fill('M263 407H557V416H263Z', C.indigoHi) +
  at(100, 176, spanner(), { turn: -38, size: 0.9 }) +
  at(668, 214, driver(), { turn: 34, size: 0.85 }) +
  at(84, 330, inked('M-18 -10L-9 -20H9L18 -10V10L9 20H-9L-18 10Z', C.paperLo, 5) + dot(0, 0, 7, C.ink)) +
  at(690, 350, inked('M-18 -10L-9 -20H9L18 -10V10L9 20H-9L-18 10Z', C.amber, 5) + dot(0, 0, 7, C.ink), {
    turn: 20,
    size: 0.8,
  }) +
  at(664, 552, pigeon({ wears: helmet() }), { size: 1.3, flip: true });

/**
 * The stripes start at 782 and come every 46. They lean 22 to the left, so they cover 760 to 1036
 * and stay within the plank's 756 to 1044. The pigeon is set at 900, 104: the middle of the plank,
 * on its upper edge.
 */
const banner = () =>
  fill('M0 0H1080V220H0Z', '#1B2440') +
  dot(900, 110, 190, '#212D52') +
  dot(900, 110, 128, '#283764') +
  at(0, 0, stars(3, 10, 90), { size: 1.6 }) +
  fill('M0 0H1080V6H0Z', C.amber) +
  fill('M0 196H1080V220H0Z', '#121A31') +
  line('M790 200V120M1010 200V120', C.ink, 24) +
  line('M790 200V120M1010 200V120', C.paperLo, 12) +
  inked('M756 104H1044V150H756Z', C.amber, 7) +
  Array.from({ length: 6 }, (_, i) => fill(`M${782 + i * 46} 108h24l-22 38h-24z`, C.ink)).join('') +
  at(900, 104, pigeon({ wears: helmet() }), { size: 0.78 });

/* ---- back again: a fair's sign lights up ---- */

const lamps = (y, count) =>
  Array.from({ length: count }, (_, i) =>
    inkedDot(70 + (i * 860) / (count - 1), y, 12, [C.amberHi, C.white][i % 2], 5),
  ).join('');
/**
 * The emblem is painted after the lamps, to stay whole where they come close. Fourteen lamps from
 * 70 to 930 stand about 66 apart; the spacing divides by count - 1, so a row needs at least two.
 */
const frameTop = () =>
  inked('M34 58H360L400 20H600L640 58H992V118H8V84Z', C.indigo, 8) +
  fill('M36 64H363L403 26H597L603 32H406L366 72H40L18 94V112H13V86Z', C.indigoHi) +
  fill('M13 104H987V113H13Z', C.indigoLo) +
  lamps(88, 14) +
  at(500, 62, poly('0,-30 30,0 0,30 -30,0', C.white) + line('M-16 2Q0 -14 16 2M0 -6V16', C.indigo, 7), {
    size: 0.86,
  });
/**
 * The same width and number of lamps as the top, so that the lamps of both stand in line.
 */
const frameBottom = () =>
  inked('M8 8H992V56L966 82H8Z', C.indigo, 8) +
  fill('M13 13H987V21H13Z', C.indigoHi) +
  fill('M13 68H964L987 46V54L964 77H13Z', C.indigoLo) +
  lamps(44, 14);

/* ---- too old: the app has grown a beard ---- */

const oldPhone = () => {
  // Colours for the moustache. Its face colour repeats the beard's fill, so the two look like one
  // growth; change one and the other must follow.
  const grey = { face: '#D5DDE9', high: C.white };
  return (
    line('M150 8V-56', C.ink, 20) +
    line('M150 8V-54', '#5A6CA8', 10) +
    inkedDot(150, -58, 11, C.red, 6) +
    line('M222 180Q262 190 258 226', C.ink, 24) +
    line('M222 180Q262 190 258 226', '#5A6CA8', 13) +
    line('M258 352V214Q258 190 280 190T302 212', C.ink, 20) +
    line('M258 352V214Q258 190 280 190T302 212', '#B0764F', 10) +
    line('M64 330V360H46M150 330V360H168', C.ink, 22) +
    line('M64 330V360H46M150 330V360H168', '#5A6CA8', 11) +
    inked('M24 0H214V306L190 330H0V24Z', '#5B6C92', 8) +
    fill('M26 6H208V16H30L14 32V324H6V27Z', '#9FB0D4') +
    fill('M186 20H208V303L188 323H186Z', '#3A4766') +
    inked('M26 38H176V186H26Z', '#9BC7A0', 6) +
    fill('M31 43H110L60 181H31Z', '#BFE3BE') +
    [0, 1, 2]
      .map((r) =>
        [0, 1, 2].map((c) => inked(`M${36 + c * 46} ${216 + r * 32}h32v18h-32z`, C.paper, 4)).join(''),
      )
      .join('') +
    line('M54 92Q64 84 74 92M124 92Q134 84 144 92', C.ink, 7) +
    line('M44 70Q62 58 78 70M120 70Q136 58 154 70', '#F4F7FB', 9) +
    inked('M60 130Q48 196 100 222Q152 196 140 130Z', '#D5DDE9', 5) +
    line('M84 150L88 190M112 150L108 194', '#9FB0D4', 5) +
    at(100, 104, moustache('calm', grey), { size: 1.25 }) +
    at(
      99,
      92,
      `<rect x="-56" y="-22" width="46" height="38" rx="10" fill="#ffffff40" stroke="${C.ink}" stroke-width="6"/><rect x="12" y="-22" width="46" height="38" rx="10" fill="#ffffff40" stroke="${C.ink}" stroke-width="6"/>` +
        line('M-10 -6H12', C.ink, 6),
    )
  );
};
/**
 * It keeps its place in the announcement even when shown alone, which is why that picture's box
 * starts at 505, 60 and not at zero. Moving the phone means moving that box.
 */
const standingPhone = () => at(522, 140, oldPhone(), { size: 1.04, turn: 4 });
/**
 * The three strokes fan out from the horn towards the phone: one rises, one is level, one falls.
 */
const announcement = () =>
  at(-32, 10, figureArt('call', { thing: horn.art }), { size: 1.42 }) +
  line('M386 112L434 92M394 164H446M386 216L432 238', C.amberHi, 12) +
  standingPhone();

/* ---- and while the new one comes, the beard goes ---- */

const lather = [
  [78, 246, 26],
  [104, 262, 30],
  [136, 260, 30],
  [162, 240, 25],
  [120, 286, 26],
];
/**
 * Two passes make one cloud out of five circles. An outline of 6 lies half inside its circle, so
 * white discs smaller by 3 leave the outer edge alone and wipe out the arcs where neighbours
 * overlap. In a single pass, later circles would leave their arcs on the earlier ones.
 */
const foam = () =>
  lather.map(([x, y, r]) => inkedDot(x, y, r, C.white, 6)).join('') +
  lather.map(([x, y, r]) => dot(x, y, r - 3, C.white)).join('') +
  fill('M150 262A27 27 0 0 1 128 286Q140 300 128 308Q146 304 145 288Q164 282 162 262Z', '#CBD8EE');
/**
 * The stripes stop at y 466, since half of the outline of 8 reaches in from the hem at 470. The
 * shade is see-through and comes last, so it darkens cloth and stripes alike.
 */
const cape = () =>
  inked('M40 300Q118 330 196 304Q236 340 262 470H-24Q-4 350 40 300Z', C.paper, 8) +
  fill(
    'M80 314Q62 380 56 466H16Q30 350 54 306ZM138 318L146 466H102L112 319ZM178 311Q206 360 220 466H180Q172 370 156 316Z',
    C.red,
  ) +
  fill('M168 314L195 308Q232 342 257 466H204Q198 360 168 314Z', C.ink, 'opacity=".14"');
/**
 * A fallen lock, drawn about its middle so that it can lie at any angle.
 */
const hair = (x, y, turn) => at(x, y, inked('M-12 0Q0 -10 12 0Q0 4 -12 0Z', '#D5DDE9', 4), { turn });
/**
 * The phone is placed afresh, as standingPhone is tied to its own spot. Cape and foam move by one
 * shift of 300, which carries the foam from about 78 to 162 over to 378 to 462, across the beard.
 * He follows, so that his scissors are in front, and the hair lies at the hem.
 */
const shave = () =>
  at(317, 80, oldPhone(), { size: 1.04, turn: 4 }) +
  at(300, 0, cape() + foam()) +
  at(-20, 12, figureArt('hold', { mood: 'busy', thing: scissors.art }), { size: 1.3 }) +
  hair(300, 470, -20) +
  hair(330, 476, 30) +
  hair(270, 474, 10);

/**
 * The first number is the width in pixels, the box is in drawing units, and they need not agree:
 * the shave is 600 units wide and comes out at 860. The kite and the phone are each used twice,
 * alone and within a scene, so check both pictures after changing either.
 */
export default [
  picture('no_internet/no_internet.svg', 680, [-30, 0, 680, 560], noInternet),
  picture('no_internet/lost_kite.svg', 975, [0, 0, 620, 560], lostKite),
  picture('no_internet/under_maintaince.svg', 760, [0, 0, 760, 570], maintenance),
  picture('no_internet/maintenance.svg', 120, [0, 0, 120, 120], tools),
  picture('no_internet/maintenance_bg.webp', 1080, [0, 0, 1080, 220], banner),
  picture('no_internet/announcement.webp', 860, [0, 0, 860, 540], announcement),
  picture('no_internet/old_phone.svg', 162, [505, 60, 345, 470], standingPhone),
  picture('no_internet/shave.webp', 860, [0, 0, 600, 486], shave),
  picture('no_internet/frame_top.svg', 1000, [0, 0, 1000, 126], frameTop),
  picture('no_internet/frame_bottom.svg', 1000, [0, 0, 1000, 90], frameBottom),
];
