// The live show: its name, its three ways in, who waits at its gate, and what explains it.
import { cover } from '../hand/covers.mjs';
import { at, C, dot, fill, inked, inkedDot, line } from '../hand/draw.mjs';
import { finger } from '../hand/finger.mjs';
import { personArt } from '../hand/people/crew.mjs';
import { figureArt } from '../hand/people/figure.mjs';
import { PEOPLE } from '../hand/people/portraits.mjs';
import { drawingOf, picture } from '../hand/picture.mjs';
import { streamer } from '../hand/play/streamer.mjs';
import { cup } from '../hand/things.mjs';
import { twist } from '../hand/twist.mjs';

/**
 * Whoever is listed later is painted over those before, so kabir, in the middle and lowest, stands
 * in front. The crowd is put together once, when this module loads, and used as finished text.
 */
const crowd = [
  ['arun', 32, 116],
  ['zoya', 218, 116],
  ['jaspal', 80, 108],
  ['lata', 172, 108],
  ['kabir', 125, 124],
]
  .map(([who, x, y]) => at(x, y, personArt(who, { mood: 'joy' }), { size: 0.48 }))
  .join('');

/** A game's picture as a print with a paper edge. */
const print = (game, x, y, { turn = 0, size = 1 } = {}) =>
  at(x, y, `${inked('M-6 -6H108V128H-6Z', C.paper, 5)}<svg width="102" height="102">${cover(game)}</svg>`, {
    turn,
    size,
  });

/**
 * The runner is drawn after these lines and covers their ends wherever he overlaps them.
 */
const speed = line('M12 58H52M0 84H40M18 110H48', C.white, 5, 'opacity=".55"');
/**
 * The last one lies on top, and it is the only one that stands straight. In each print the cover
 * sits in an inner picture of 102 x 102, which cuts off what reaches beyond it, on paper that runs
 * from -6 to 108 across and to 128 down. That leaves a broader strip of paper below the cover than
 * beside it.
 */
const prints =
  print('recallColors', 26, 36, { turn: -12 }) +
  print('wrongMath', 136, 14, { turn: 12 }) +
  print('cricketShot', 74, 0);

// What stands in a card, over its upper edge. Its lower edge ends with the card's picture.
const mode = (name, art) => picture(`twist_tournaments/${name}.webp`, 600, [0, -22, 250, 206], art);

/**
 * Takes a single path, so everything in it shares one colour and one ink. The popper therefore
 * holds its cone and three streamers as four parts of the same path.
 */
const sign = (name, d, colour) =>
  picture(`twist_tournaments/${name}.svg`, 64, [0, 0, 64, 64], () => inked(d, colour, 5));

// Bands for the corners of the stage.
const band = (name, box, path, look) =>
  picture(`twist_tournaments/line_${name}.webp`, box[2] * 1.8, box, () => streamer(path, look));

/**
 * The tips lie 90 from the middle in a box that reaches 100, which leaves 10 units for the thick
 * ink. The light and dark quarters stop at 78, inside that ink.
 */
const kite =
  inked('M0 -90L90 0L0 90L-90 0Z', C.amber, 14) +
  fill('M0 -78L-78 0H0Z', C.amberHi) +
  fill('M0 78L78 0H0Z', C.amberLo) +
  line('M-42 20Q0 -34 42 20M0 -6V58', C.white, 16);

/**
 * Drawn around 0, 0, from -30 to 30 across and from -24 to 22 down, so x and y name roughly its
 * middle, whatever its size.
 */
const heart = (x, y, size, turn = 0) =>
  at(x, y, inked('M0 22L-24 -2Q-30 -22 -12 -24Q-3 -24 0 -14Q3 -24 12 -24Q30 -22 24 -2Z', C.red, 6), {
    size,
    turn,
  });
/**
 * Points to the right, 26 units back and 30 ahead of x: at 182 it runs from 156 to 212, between
 * the people and the games they get.
 */
const arrow = (x, y) => at(x, y, inked('M-26 -10H4V-24L30 0L4 24V10H-26Z', C.amber, 6));

// 320 x 150, on a ground of their own.
const ground =
  fill('M0 0H320V150H0Z', '#26275C') +
  dot(160, 84, 150, C.indigoLo, 'opacity=".6"') +
  dot(160, 84, 92, C.indigo, 'opacity=".6"');
/**
 * The ground is put under every art, so an art draws only what stands on it. Both circles of the
 * ground reach past its upper and lower edge and are cut off there by the box.
 */
const help = (name, art) =>
  picture(`twist_tournaments/${name}.webp`, 800, [0, 0, 320, 150], () => ground + art());
/**
 * One mood for all three, glad unless another is given. Isha comes last and stands lower, so she
 * is in front of the other two.
 */
const trio = (moods = 'glad') =>
  [
    ['zoya', 40, 84],
    ['jaspal', 108, 84],
    ['isha', 74, 100],
  ]
    .map(([who, x, y]) => at(x, y, personArt(who, { mood: moods }), { size: 0.5 }))
    .join('');

// A hand that pulls a row of cards to the left.
const swipe = () =>
  line('M136 40H62M118 24H84M112 56H88', C.ink, 17) +
  line('M136 40H62M118 24H84M112 56H88', C.white, 7) +
  at(40, 34, finger, { turn: -14, size: 0.92 });

/**
 * Every key of PEOPLE becomes a file, so a new person needs no line here; only ravi looks keen,
 * and only lata is made smaller and set lower. The bands start and end at or beyond the edge of
 * their boxes, so that no loose end shows. In the first help picture four prints stand at x 16,
 * 73, 130 and 187: the step of 57 is the width of a print at half size, 114 / 2, so their papers
 * meet edge to edge. The last one ends at 241, just before the cup at 244.
 */
export default [
  picture('twist_tournaments/swipe.svg', 150, [0, 0, 150, 150], swipe),
  picture('svgs/game/cover_side/twist.webp', 800, [0, 0, 257, 122], () => drawingOf(twist())),
  mode('mega', () => at(86, -16, cup.art(), { size: 1.25 }) + crowd),
  mode('quick', () => speed + at(40, -18, figureArt('run'), { size: 0.68 })),
  mode('practice', () => at(6, 0, prints, { size: 0.96 })),
  sign(
    'burst',
    'M32 3L39 18L55 10L50 26L62 34L48 40L52 56L36 48L27 61L22 46L5 50L14 36L2 26L18 23L16 7L28 17Z',
    C.red,
  ),
  sign('bolt', 'M36 3H58L44 26H58L22 61L30 36H14Z', C.amber),
  sign('popper', 'M8 58L24 20L46 42ZM34 16Q40 10 36 3M46 22L58 10M48 34Q56 30 61 36', C.indigoHi),
  picture('twist_tournaments/heart.svg', 64, [-32, -32, 64, 64], () => heart(0, 2, 1)),
  ...Object.keys(PEOPLE).map((who) =>
    picture(`twist_tournaments/${who}.svg`, 190, [-95, -112, 190, 240], () =>
      // Room for her bun.
      at(0, who === 'lata' ? 10 : 0, personArt(who, { mood: who === 'ravi' ? 'keen' : 'glad' }), {
        size: who === 'lata' ? 0.92 : 1,
      }),
    ),
  ),
  band(
    'left',
    [-40, -60, 360, 320],
    [
      [-40, 214],
      [150, 260],
      [120, 20],
      [392, -50],
    ],
    { turns: 4, front: C.red, back: C.redLo },
  ),
  band(
    'right',
    [715, -10, 240, 440],
    [
      [960, 30],
      [720, 40],
      [880, 250],
      [700, 450],
    ],
    { turns: 4, from: 0.6, front: C.indigoHi, back: C.indigoLo },
  ),
  band(
    'bottom',
    [60, 290, 320, 150],
    [
      [60, 450],
      [150, 300],
      [260, 330],
      [370, 460],
    ],
    { turns: 3, front: C.amberHi, back: C.amberLo },
  ),
  picture('twist_tournaments/kite.svg', 200, [-100, -100, 200, 200], () => kite),
  picture('twist_tournaments/ball.svg', 200, [-100, -100, 200, 200], () =>
    at(0, 0, inkedDot(0, 0, 66, C.amber, 14) + line('M-36 -4Q-34 -36 0 -40', C.amberHi, 14)),
  ),
  help(
    'how_twist_tournament_work',
    () =>
      ['colorClash', 'cricketShot', 'wrongMath', 'sameOrNot']
        .map((game, place) => print(game, 16 + place * 57, 52 - (place % 2) * 10, { size: 0.5 }))
        .join('') + at(244, 44, cup.art(), { size: 1.1 }),
  ),
  help(
    'how_are_game_choosen',
    () =>
      trio('joy') +
      heart(58, 24, 0.6, -12) +
      heart(112, 28, 0.5, 10) +
      arrow(182, 82) +
      print('cricketShot', 226, 34, { turn: 5, size: 0.72 }),
  ),
  help(
    'what_are_these_games',
    () =>
      print('pikPick', 26, 38, { turn: -9, size: 0.66 }) +
      print('numberFinder', 222, 28, { turn: 9, size: 0.66 }) +
      print('recallColors', 118, 18, { size: 0.82 }),
  ),
  help(
    'how_are_game_chosen_in_tournament',
    () =>
      print('colorClash', 20, 52, { size: 0.6 }) +
      print('cricketShot', 118, 26, { size: 0.84 }) +
      print('findTheFraud', 234, 52, { size: 0.6 }) +
      heart(206, 30, 0.9, 8) +
      heart(84, 56, 0.45, -8) +
      heart(296, 56, 0.45, 8),
  ),
  help(
    'new_matchmaking',
    () =>
      trio() +
      arrow(182, 82) +
      print('wrongMath', 218, 48, { turn: -6, size: 0.6 }) +
      print('colorClash', 254, 40, { turn: 7, size: 0.6 }) +
      heart(74, 20, 0.6),
  ),
];
