// What home offers, each as one picture that stands on the lower edge of a banner or a card. In the banner's own units.
import { cover } from '../hand/covers.mjs';
import { at, C, inked } from '../hand/draw.mjs';
import { flight, fullWallet, lateCoin, mirror, pals } from '../hand/home/deals.mjs';
import { ride, splash, three } from '../hand/home/themes.mjs';
import { picture } from '../hand/picture.mjs';
import { tiffin } from '../hand/rewards/kitchen.mjs';
import { hungry } from '../hand/rewards/table.mjs';

/**
 * Pixels for one unit of the banner.
 */
const UNITS = 2.6;
/**
 * Only the width is turned into pixels, and rounded: 262 units give 681.2, so 681.
 */
const offer = (name, [x, y, w, h], art) =>
  picture(`offers/${name}.webp`, Math.round(w * UNITS), [x, y, w, h], art);

/**
 * The tiffin is painted second, in front of him.
 */
const lunch = () => at(164, 12, hungry(), { size: 0.8 }) + at(270, 206, tiffin(), { size: 0.64 });

/**
 * Paper shows 6 wide at the top and sides and 26 below. The inner svg clips the cover to 102 by
 * 102.
 */
const print = (game, x, y, turn) =>
  at(x, y, `${inked('M-6 -6H108V128H-6Z', C.paper, 5)}<svg width="102" height="102">${cover(game)}</svg>`, {
    turn,
  });
/**
 * The upright print comes last, over the inner edges of the two that lean outwards.
 */
const games = () =>
  print('recallColors', 10, 24, -12) + print('wrongMath', 112, 14, 12) + print('cricketShot', 58, -2, 0);

/**
 * Nine boxes end at y 206, the edge they stand on. The prints need a box that starts below zero,
 * since their paper and tilt reach past it.
 */
export default [
  offer('mirror', [140, 0, 240, 206], () => at(138, -1, mirror(), { size: 0.545 })),
  offer('friends', [160, 0, 220, 206], () => at(264, 208, pals(), { size: 1.5 })),
  offer('winnings', [190, 0, 190, 206], () => at(282, 200, fullWallet(), { size: 1.42 })),
  offer('reward', [180, 0, 190, 206], lunch),
  offer('expiry', [200, 0, 180, 206], () => at(290, 200, lateCoin(), { size: 1.5 })),
  offer('parallel', [130, 0, 250, 206], () => at(180, 44, three(), { size: 0.49 })),
  offer('weekend', [220, 0, 160, 206], () => at(292, 88, flight(), { size: 0.5 })),
  offer('splash', [140, 0, 240, 206], () => at(146, 42, splash(), { size: 0.455 })),
  offer('nights', [190, 0, 190, 206], () => at(226, 24, ride(), { size: 0.45 })),
  offer('games', [-16, -12, 262, 152], games),
];
