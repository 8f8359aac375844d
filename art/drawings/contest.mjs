// What the pages around a contest need: its kinds, its filter, its warnings, and how it is played.
import { helmet, owl, pigeon } from '../hand/animals.mjs';
import { aimbot, fakeResult, glass, wallhack } from '../hand/contest/cheats.mjs';
import { inspector, ringing, split } from '../hand/contest/figures.mjs';
import { falling, sifting } from '../hand/contest/sieve.mjs';
import { plate, ranked, referee } from '../hand/contest/signs.mjs';
import { at, dot, fill } from '../hand/draw.mjs';
import { figureArt } from '../hand/people/figure.mjs';
import { drawingOf, picture } from '../hand/picture.mjs';
import { palm, pine } from '../hand/places/country.mjs';

// Two lands, a gap, and somebody who wanted both.
const torn = () =>
  fill('M0 194H96L108 206V290H0Z', '#1F7F5C') +
  fill('M0 194H96L108 206H0Z', '#8BF0A5') +
  fill('M0 206H108V214H0Z', '#2FBF6B') +
  fill('M72 226H108V290H88Z', '#12545F') +
  palm(24, 196, 0.9) +
  fill('M412 194H316L304 206V290H412Z', '#6E8FDA') +
  fill('M412 194H316L304 206H412Z', '#FFFFFF') +
  fill('M412 206H304V216H412Z', '#DDEEFF') +
  fill('M304 226H340L324 290H304Z', '#4C69B8') +
  pine(388, 196, 1.5, '#2F6E86', '#1C3F69', '#F5FBFF') +
  at(75, -68, split(), { size: 1 });

/**
 * The owl's origin at y 303 lies 3 units below the lower edge of its box, which ends at 300.
 */
const reminder = () => at(64, 303, owl(), { size: 0.62 }) + at(62, 2, ringing(), { size: 1.06 });

/**
 * Both discs are centred on x 186, half the box width of 372. The larger reaches down to 326, past
 * the box's end at 282, so it is cut off like a floor. The pigeon comes last and stands before the
 * figure.
 */
const player = () =>
  dot(186, 176, 150, '#2C3B52') +
  dot(186, 176, 104, '#384A66') +
  at(50, 8, figureArt('phone'), { size: 1.02 }) +
  at(112, 202, pigeon(), { size: 0.66 });

const guard = () => at(74, 120, pigeon({ wears: helmet() }), { size: 1.04 });

/**
 * These drawings go through drawingOf before picture gets them, so a new one has to return the
 * same kind of value as wallhack does.
 */
const cheat = (name, draw) =>
  picture(`guardian/permission_screen/${name}.webp`, 340, [0, 0, 120, 120], () => drawingOf(draw()));

/**
 * A box is left, top, width and height in the drawing's own units, so it moves with the art. The
 * torn one starts at -72 because its figure is placed at -68, and ends at 286, just inside the
 * land that runs to 290. Both sieves share the corner -10, -12, and the empty one shows 112 units
 * more below.
 */
export default [
  picture('contest/multiplier_mode.svg', 320, [0, 0, 140, 140], plate),
  picture('contest/sieve.svg', 776, [-10, -12, 296, 264], sifting),
  picture('contest/sieve_coins.svg', 472, [-90, 0, 180, 100], falling),
  picture('contest/sieve_empty.svg', 760, [-10, -12, 296, 376], () => sifting({ full: false })),
  picture('contest/ranked.svg', 865, [-160, -120, 320, 224], ranked),
  picture('contest/torn.svg', 1080, [0, -72, 412, 358], torn),
  picture('contest/reminder.svg', 1080, [0, -14, 412, 314], reminder),
  picture('contest/inspector.svg', 776, [-10, -12, 296, 250], inspector),
  picture('contest/lens.svg', 242, [0, 0, 64, 64], () => drawingOf(glass())),
  picture('contest/how_to_play.svg', 975, [0, 0, 372, 282], player),
  picture('contest/referee.svg', 560, [-100, -184, 240, 200], referee),
  picture('contest/guard.svg', 400, [-8, -40, 170, 164], guard),
  cheat('anticheat_one', wallhack),
  cheat('fake_result', fakeResult),
  cheat('anticheat_three', aimbot),
];
