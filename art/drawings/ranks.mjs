// How somebody did: places, kills, points, prizes.
import { at, C, cutPath, fill, inked, line } from '../hand/draw.mjs';
import { lettering } from '../hand/lettering.mjs';
import { picture } from '../hand/picture.mjs';
import { aim, coin, crown, cup, friends, medal, note, pad, podium, points } from '../hand/things.mjs';

// Each map counts another group of best places, and has its own colour.
const top = (number, face, high) => () =>
  inked(cutPath(60, 60, 9, 2, 2), C.paper, 4) +
  fill('M4 12L12 4H60V24H4Z', face) +
  line('M13 6.5H58', high, 3) +
  lettering('TOP', 20.5, { x: 32.5, y: 21.6, anchor: 0.5, style: '900-normal', spacing: 0 }) +
  lettering(String(number), 42, {
    x: 31,
    y: 56,
    anchor: 0.5,
    style: '900-normal',
    colour: C.ink,
    spacing: -0.05,
  });
/**
 * Held in a constant because three pictures below share it: the two named top_10 and game_rank, so
 * a change here shows in them all. What top returns is a function, and nothing is drawn until that
 * is called.
 */
const topTen = top(10, C.greenLo, C.green);

/**
 * The cup comes first, so the coins lie over it wherever they meet. Together they spread wider
 * than one thing does, which is why their box further down runs from x 2 to 76.
 */
const prizes = () =>
  at(7, 0, cup.art()) + at(0, 36, coin.art(), { size: 0.52 }) + at(44, 36, coin.art(), { size: 0.52 });

/**
 * Medals need their rank, so they are wrapped in a function of their own. The other things hand
 * over art detached from its object, which would break an art that relied on this.
 */
export default [
  ...[1, 2, 3].map((rank) =>
    picture(`contest/rank${rank}.svg`, 60, [5, 0.5, 54, 63.5], () => medal.art(rank)),
  ),
  picture('contest/top_3.svg', 50, [0, 0, 64, 64], top(3, C.redLo, C.red)),
  picture('contest/top_5.svg', 50, [0, 0, 64, 64], top(5, C.blueLo, C.blue)),
  picture('contest/top_10.svg', 50, [0, 0, 64, 64], topTen),
  picture('svgs/top_10.svg', 80, [0, 0, 64, 64], topTen),
  picture('contest/game_rank.svg', 60, [0, 0, 64, 64], topTen),
  picture('contest/chicken_dinner.svg', 60, [0, 2, 64, 55], crown.art),
  picture('contest/optic_kill.svg', 60, [-2, -2, 68, 68], aim.art),
  picture('images/kill_icon.webp', 60, [-2, -2, 68, 68], aim.art),
  picture('images/game_session_icon.webp', 60, [1, 14, 62, 41], pad.art),
  picture('contest/points.svg', 100, [0, 1, 64.5, 61.5], points.art),
  picture('contest/won.svg', 100, [1, 6, 62, 48], note.art),
  picture('contest/players.svg', 100, [0, 4, 64, 58], friends.art),
  picture('contest/leaderboard.svg', 80, [1, -1, 62, 63], podium.art),
  picture('contest/prize_pool.svg', 120, [2, 4, 74, 64.5], prizes),
  picture('rmg/throphy.webp', 160, [0.5, 4, 63, 58], cup.art),
];
