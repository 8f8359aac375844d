// How a contest is played, without a word, so that everybody understands it. 412 x 732, times in seconds.
// A sprite is drawn around its own 0, 0 and moves from key to key: [time, { x, y, size, turn, opacity }].
import { C, cutPath, fill, inked, line } from '../hand/draw.mjs';
import { lettering } from '../hand/lettering.mjs';
import { confetti } from '../hand/party.mjs';
import { figureArt } from '../hand/people/figure.mjs';
import { portrait } from '../hand/people/portraits.mjs';
import { drawingOf } from '../hand/picture.mjs';
import { scene } from '../hand/places/scenes.mjs';
import { aim, clock, coin, cup, done, points, sand, ticket } from '../hand/things.mjs';

/**
 * Keys are given in this space, so 206, 366 is the middle of the picture. The films are scaled
 * from it when they are encoded.
 */
export const WIDTH = 412;
export const HEIGHT = 732;

/**
 * The middle of the box lands on the x and y of a key, so a box that is not centred on the art
 * shifts it.
 */
const sprite = (art, [x, y, width, height], ...keys) => ({ art, box: [x, y, width, height], keys });
/** A thing of 64 x 64, with its middle at 0, 0. */
const thing = (draw, ...keys) => sprite(draw.art(), [-2, -2, 68, 68], ...keys);
/**
 * Everything follows the size: at 92 the baseline lies at 110.4 in a box 147.2 high. The width
 * stays 400, so long text has to be tried.
 */
const words = (text, size, colour, ...keys) =>
  sprite(
    lettering(text, size, { x: 200, y: size * 1.2, anchor: 0.5, ink: size / 12, colour }),
    [0, 0, 400, size * 1.6],
    ...keys,
  );
/** Comes up with a spring, stays, and goes. */
const pop = (from, to, place) => [
  [from, { ...place, size: 0 }],
  [from + 0.25, { ...place, size: (place.size ?? 1) * 1.15 }],
  [from + 0.4, place],
  [to - 0.2, place],
  [to, { ...place, size: 0 }],
];
/**
 * Only these two need a colour of their own above the land; every other place gets the dark blue
 * given in the function below.
 */
const SKIES = { island: '#0C3444', desert: '#3B1538' };
/** A place behind everything, which takes over from the one before it. */
const place = (land, box, from, to) =>
  sprite(
    `${fill('M0 0H412V732H0Z', SKIES[land] ?? '#121B3C')}<svg width="412" height="732" viewBox="${box}" preserveAspectRatio="xMidYMax slice">${drawingOf(scene(land, { bare: true }))}</svg>`,
    [0, 0, WIDTH, HEIGHT],
    [from, { x: 206, y: 366, opacity: 0 }],
    [from + 0.4, { x: 206, y: 366 }],
    [to, { x: 206, y: 366 }],
  );

/**
 * One box for every pose, so that a figure keeps its scale and middle when the pose changes.
 */
const FIGURE = [-10, -12, 296, 376];
const player = (pose, ...keys) => sprite(figureArt(pose), FIGURE, ...keys);

/**
 * The red badge comes first, then its lit edge, the dot and the word, each on top of the one
 * before.
 */
const live = () =>
  inked(cutPath(220, 92, 20, 10, 10), C.red, 10) +
  fill('M14 30L30 14H228V24H34L24 34V98H14Z', C.redHi) +
  `<circle cx="48" cy="56" r="13" fill="#fff"/>` +
  lettering('LIVE', 62, { x: 72, y: 78, style: '900-normal' });

/**
 * His own row is told apart by light colours alone and by a shorter bar, which stands where a name
 * would be.
 */
const board = (who, mood, isOwn) =>
  inked(cutPath(330, 72, 14, 5, 5), isOwn ? '#A9AAFF' : '#242B34', 6) +
  fill('M8 20L20 8H334V13H22L13 22V76H8Z', isOwn ? '#E4E4FF' : '#5A6B80') +
  `<svg x="22" y="13" width="56" height="56" viewBox="0 -10 100 110">${drawingOf(portrait(who, { mood }))}</svg>` +
  line(isOwn ? 'M98 42H190' : 'M98 42H230', isOwn ? C.ink : '#7F8EA8', 12);
/**
 * Half the width is 171, so a row at x 620 begins at 449 and waits outside the right edge.
 */
const row = (who, mood, isOwn, ...keys) => sprite(board(who, mood, isOwn), [0, 0, 342, 84], ...keys);

/** He climbs past the others, each of whom makes room for him. */
const climb = (start) => {
  // Rows are 84 high, so a step of 94 leaves a gap of 10. The four ranks stand at 210, 304, 398
  // and 492.
  const [first, step] = [210, 94];
  const at = (rank) => ({ x: 206, y: first + rank * step });
  const others = ['jaspal', 'meera', 'dev'].map((who, rank) => {
    // The lowest makes room first: with a start of 12.3, rank 2 moves at 13.7, rank 1 at 14.3 and
    // rank 0 at 14.9. These times have to fit his climb below, which lasts from 13.6 to 15.3.
    const passed = start + 2.6 - rank * 0.6;
    return row(
      who,
      'calm',
      false,
      [start, { x: 620, y: first + rank * step }],
      [start + 0.4 + rank * 0.1, at(rank)],
      [passed, at(rank)],
      [passed + 0.4, at(rank + 1)],
      [99, at(rank + 1)],
    );
  });
  // Starts below the others and is a little larger while he moves. The key at 99 lies beyond the
  // end of either film and holds the row in place, as a sprite vanishes after its last key.
  const own = row(
    'ravi',
    'joy',
    true,
    [start, { x: 620, y: first + 3 * step }],
    [start + 0.7, at(3)],
    [start + 1.3, { ...at(3), size: 1.06 }],
    [start + 3, { ...at(0), size: 1.06 }],
    [start + 3.3, at(0)],
    [99, at(0)],
  );
  // His row goes last so that it passes over the others and not behind them.
  return [...others, own];
};

/**
 * The sheet is as large as the stage, so at -400 its lower edge is still 34 above the top. It
 * needs 3 seconds to come down, and both films end before it has arrived.
 */
const party = (start) => [
  sprite(
    confetti(5, 60, WIDTH, HEIGHT),
    [0, 0, WIDTH, HEIGHT],
    [start, { x: 206, y: -400 }],
    [start + 3, { x: 206, y: 366 }],
    [99, { x: 206, y: 366 }],
  ),
];

/**
 * The points appear 0.45 seconds after the aim, up and to the right of it: a shot at 120, 330
 * shows them at 164, 280.
 */
const shot = (time, x, y) => [
  thing(aim, ...pop(time, time + 1.1, { x, y, size: 1.8 })),
  thing(points, ...pop(time + 0.45, time + 1.3, { x: x + 44, y: y - 50, size: 0.9 })),
];
/**
 * Each total starts to grow at the moment the one before it is gone. A pop needs more than 0.6
 * seconds between from and to, or its keys would no longer be in order.
 */
const total = (from, to, text) => words(text, 92, C.amberHi, ...pop(from, to, { x: 206, y: 140 }));

/** Join, wait for the start, play, collect points, and climb. */
const game = {
  name: 'play_bgmi',
  seconds: 17,
  sprites: [
    place('terrace', '0 -112 412 732', 0, 4.2),
    player('phone', [0, { x: 206, y: 480, size: 1.1 }], [4, { x: 206, y: 480, size: 1.1 }]),
    thing(
      ticket,
      [0.5, { x: 470, y: 150, size: 1.6 }],
      [1.4, { x: 240, y: 210, size: 2, turn: -12 }],
      [2.1, { x: 206, y: 500, size: 0.6 }],
    ),
    thing(done, ...pop(2.1, 4, { x: 206, y: 190, size: 2.4 })),

    place('city', '0 -172 412 732', 3.8, 7.6),
    thing(
      clock,
      ...pop(4.2, 5.9, { x: 206, y: 240, size: 3 }).map(([time, look], i) => [
        time,
        { ...look, turn: i % 2 ? 8 : -8 },
      ]),
    ),
    sprite(live(), [0, 0, 250, 112], ...pop(5.8, 7.6, { x: 206, y: 210, size: 1.2 })),
    player('run', [5.9, { x: -170, y: 490 }], [7.6, { x: 590, y: 490 }]),

    place('island', '0 -492 412 732', 7.4, 12.2),
    ...shot(8, 120, 330),
    ...shot(9.2, 290, 410),
    ...shot(10.4, 190, 520),
    total(8.5, 9.7, '5'),
    total(9.7, 10.9, '10'),
    total(10.9, 12.2, '15'),

    place('roofs', '0 -492 412 732', 12, 99),
    ...party(15.2),
    ...climb(12.3),
    thing(
      cup,
      [15.3, { x: 206, y: -80, size: 1.6 }],
      [15.8, { x: 206, y: 100, size: 1.6 }],
      [99, { x: 206, y: 100, size: 1.6 }],
    ),
    ...[96, 316].map((x, i) =>
      thing(
        coin,
        [15.5 + i * 0.2, { x, y: -60, turn: -40 }],
        [16 + i * 0.2, { x, y: 120 }],
        [99, { x, y: 120 }],
      ),
    ),
  ],
};

/** One of several games: it drops in, and in the end it counts or goes grey. */
const card = (index, value, counts) => {
  // Three columns at 86, 206 and 326 and two rows: index 4 lands at 206, 420.
  const x = 86 + (index % 3) * 120;
  const y = index < 3 ? 270 : 420;
  const art = (colour, high, ink) =>
    inked(cutPath(100, 126, 16, 4, 4), colour, 7) +
    fill('M8 24L22 8H100V14H24L14 26V126H8Z', high) +
    `<svg x="30" y="16" width="48" height="48" viewBox="0 0 64 64">${aim.art()}</svg>` +
    lettering(String(value), 44, { x: 54, y: 114, anchor: 0.5, ink: 4, colour: ink });
  // A card every 1.2 seconds. The last of six starts at 6.6 and has landed at 7.1, well before all
  // of them are judged at 8.
  const begin = 0.6 + index * 1.2;
  // A key at the card's own place, without turn and at full size and opacity.
  const still = (time) => [time, { x, y }];
  // A card that counts is two sprites: the plain one fades out from 8 while a coloured one fades
  // in on the same spot, later for a higher index. At 11.4 the coloured ones meet at 206, 180,
  // where the sum has begun to appear. That sum is fixed text, 21 + 18 + 26 = 65, so values and
  // text have to change together. The others stay at 0.35 until the next place takes over.
  return [
    sprite(
      art('#34465F', '#7C96BC', C.white),
      [0, 0, 108, 134],
      [begin, { x, y: -90, turn: 14 }],
      [begin + 0.5, { x, y }],
      still(8),
      [8.5, { x, y, opacity: counts ? 0 : 0.35 }],
      [13, { x, y, opacity: counts ? 0 : 0.35 }],
      [13.3, { x, y, opacity: 0 }],
    ),
    ...(counts
      ? [
          sprite(
            art(C.indigo, C.indigoHi, C.amberHi),
            [0, 0, 108, 134],
            [8, { x, y, opacity: 0 }],
            [8.4 + index * 0.1, { x, y, size: 1.12 }],
            still(9.4),
            still(10.6),
            [11.4, { x: 206, y: 180, size: 0.2 }],
          ),
        ]
      : []),
  ];
};

/** Play as often as there is time; only the best games count. */
const best = {
  name: 'play_box',
  seconds: 19,
  sprites: [
    place('desert', '0 -492 412 732', 0, 13.4),
    thing(
      sand,
      [0, { x: 206, y: 110, size: 1.7 }],
      [3, { x: 206, y: 110, size: 1.7 }],
      [3.5, { x: 206, y: 110, size: 1.7, turn: 180 }],
      [6.8, { x: 206, y: 110, size: 1.7, turn: 180 }],
      [7.4, { x: 206, y: 110, size: 0, turn: 180 }],
    ),
    ...[
      [4, false],
      [21, true],
      [9, false],
      [18, true],
      [2, false],
      [26, true],
    ].flatMap(([value, counts], index) => card(index, value, counts)),
    words('65', 120, C.amberHi, ...pop(11.2, 13.4, { x: 206, y: 190 })),
    player('thumb', [10.6, { x: 206, y: 980 }], [11.3, { x: 206, y: 590 }], [13.4, { x: 206, y: 590 }]),

    place('roofs', '0 -492 412 732', 13.2, 99),
    ...party(16.8),
    ...climb(13.6),
    thing(
      cup,
      [16.9, { x: 206, y: -80, size: 1.6 }],
      [17.4, { x: 206, y: 100, size: 1.6 }],
      [99, { x: 206, y: 100, size: 1.6 }],
    ),
  ],
};

/**
 * The name of each film becomes the name of its file, and seconds decides where it ends, whatever
 * its keys say.
 */
export default [game, best];
