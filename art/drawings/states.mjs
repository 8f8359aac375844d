// What a contest, a payment or a player is going through.
import { C, cutPath, line } from '../hand/draw.mjs';
import { picture } from '../hand/picture.mjs';
import {
  alarm,
  ban,
  checklist,
  clock,
  cycle,
  done,
  gear,
  headset,
  lights,
  lock,
  player,
  review,
  rulesPage,
  sand,
  shield,
  warning,
} from '../hand/things.mjs';

// Lies on a player's grey portrait and leaves the face to be seen.
const disqualified = () => {
  // The border and the diagonal are one path that is stroked and never filled. The border runs
  // from 13 to 147, so at the widest stroke, 26, it reaches from 0 to 160, exactly the box of the
  // picture.
  const frame = (colour, width) => line(`${cutPath(134, 134, 22, 13, 13)}M24 136L136 24`, colour, width);
  // The same path twice: red of 16 on ink of 26 leaves a dark rim of 5 on both sides. The other
  // order would hide the red.
  return frame(C.ink, 26) + frame(C.red, 16) + line('M11 126V34L34 11H126', C.redHi, 4);
};

/**
 * Boxes are cut close to each thing, so a changed drawing may need a new box here. The two
 * warnings share one box, which lets either stand in the other's place.
 */
export default [
  picture('svgs/ban.svg', 60, [3, 3, 58, 58], ban.art),
  picture('svgs/warning.svg', 120, [0.5, 2.5, 63, 57], warning.art),
  picture('svgs/cancelled_warning.svg', 60, [0.5, 2.5, 63, 57], alarm.art),
  picture('svgs/in_progress.svg', 60, [2.5, 1.5, 59, 61], cycle.art),
  picture('svgs/in_review.svg', 60, [8, 2, 57, 64], review.art),
  picture('svgs/rules.svg', 120, [6, 2, 52, 60], checklist.art),
  picture('svgs/more.svg', 80, [8, 2, 48, 60], rulesPage.art),
  picture('svgs/settings.svg', 80, [0.5, 0.5, 63, 63], gear.art),
  picture('contest/helpdesk.svg', 80, [3, 2.5, 58, 61], headset.art),
  picture('svgs/lock.svg', 60, [7, 0.5, 50, 61.5], lock.art),
  picture('svgs/timer.svg', 60, [5, 1, 54, 62.5], clock.art),
  picture('svgs/hour_glass.svg', 60, [8, 2, 48, 60], sand.art),
  picture('svgs/player.svg', 80, [0, 4, 44, 58], player.art),
  picture('svgs/headstartdo.svg', 100, [-1, 0, 62, 64], lights.art),
  picture('contest/guarantee.svg', 120, [3, 3, 58, 58], done.art),
  picture('contest/guaranteed.svg', 70, [6, 2, 52, 61], shield.art),
  picture('contest/disqualified.svg', 160, [0, 0, 160, 160], disqualified),
];
