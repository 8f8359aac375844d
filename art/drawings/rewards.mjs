// A reward a day: what each day's comes in, who brings it, who cannot wait, and what is said at the end of a week.
import { at, C } from '../hand/draw.mjs';
import { rays } from '../hand/party.mjs';
import { figureArt } from '../hand/people/figure.mjs';
import { drawingOf, picture } from '../hand/picture.mjs';
import { scene } from '../hand/places/scenes.mjs';
import { flame, hundred, party, popper } from '../hand/rewards/cheers.mjs';
import { cooker, pot, surprise, sweets, tiffin } from '../hand/rewards/kitchen.mjs';
import { fireworks } from '../hand/rewards/sky.mjs';
import { delivery, hungry } from '../hand/rewards/table.mjs';
import { percent, station } from '../hand/rewards/track.mjs';

/**
 * For art that fills a square of 64 units; anything larger needs a box of its own, as in the list
 * below.
 */
const tile = (name, art) => picture(`rewards/${name}.svg`, 64, [0, 0, 64, 64], art);
/**
 * Whatever follows the name goes to station unchanged: kite('now_marked', 'now', true) draws
 * station('now', true) and files it as kite_now_marked.svg.
 */
const kite = (name, ...how) =>
  picture(`rewards/kite_${name}.svg`, 128, [0, 0, 64, 72], () => drawingOf(station(...how)));
/**
 * The plain delivery passes no how, so delivery is called with undefined and has to cope with
 * that.
 */
const bringer = (name, how) =>
  picture(`rewards/${name}.svg`, 440, [0, 0, 220, 140], () => at(136, 136, delivery(how), { flip: true }));

/**
 * The boxes of the vessels above the deliveries start far above zero and end just below it: -126 +
 * 130 and -182 + 186 both give 4, and only the month's pot gets 6. A second tier therefore adds 56
 * units at the top and leaves the foot where it was. Hungry and waiting share box, place and size
 * and differ in mood alone, so one can replace the other without a jump. The three states give six
 * kites, each plain and marked. For popper, flame and hundred the name of the import is also the
 * name of the file, so renaming one renames its picture.
 */
export default [
  // Each by the kind of day that it belongs to.
  picture('rewards/none_open.svg', 300, [-86, -126, 172, 130], () => tiffin()),
  picture('rewards/none_shut.svg', 300, [-94, -152, 188, 156], () => tiffin({ open: false })),
  picture('rewards/mid_week_open.svg', 300, [-86, -182, 172, 186], () => tiffin({ tiers: 2 })),
  picture('rewards/mid_week_shut.svg', 300, [-94, -208, 188, 212], () => tiffin({ tiers: 2, open: false })),
  picture('rewards/week_open.svg', 300, [-120, -276, 296, 280], () => cooker()),
  picture('rewards/week_shut.svg', 300, [-120, -198, 296, 202], () => cooker({ whistles: false })),
  picture('rewards/month.svg', 600, [-158, -276, 316, 282], () => pot()),

  bringer('delivery'),
  bringer('delivered', { done: true }),
  picture('rewards/hungry.svg', 520, [0, 0, 260, 218], () =>
    at(18, 14, hungry({ mood: 'joy' }), { size: 0.84 }),
  ),
  picture('rewards/waiting.svg', 520, [0, 0, 260, 218], () =>
    at(18, 14, hungry({ mood: 'sad' }), { size: 0.84 }),
  ),
  picture('rewards/sweets.svg', 320, [0, 0, 160, 116], () => at(80, 114, sweets())),
  picture('rewards/percent.svg', 72, [-4, -4, 72, 72], () => drawingOf(percent())),
  ...['done', 'now', 'next'].flatMap((state) => [kite(state, state), kite(`${state}_marked`, state, true)]),

  ...Object.entries({ popper, flame, hundred }).map(([name, { art }]) => tile(name, art)),
  picture('rewards/party.svg', 72, [-4, -8, 72, 72], party.art),
  picture('rewards/surprise.svg', 1080, [0, 0, 412, 500], () => at(200, 490, surprise(), { size: 1.08 })),
  picture('rewards/fireworks.svg', 1080, [0, 0, 412, 330], fireworks),
  picture('rewards/bath.svg', 1000, [-160, -414, 320, 420], () =>
    pot({ swims: at(-134, -404, figureArt('burst')) }),
  ),
  picture('places/earn.webp', 1080, [-178, 40, 330, 240], () => drawingOf(scene('city', { bare: true }))),
  picture('places/lunch.webp', 1080, [46, 176, 322, 168], () => drawingOf(scene('terrace', { bare: true }))),
  picture('places/crowning.webp', 1080, [91, -110, 330, 640], () =>
    drawingOf(scene('terrace', { bare: true, more: rays(256, 286, C.white, { opacity: 0.1 }) })),
  ),
];
