// Larger pictures that tell something: why a door is shut, and what a phone will tell.
import { at, C, cutPath, dot, fill, inked, inkedDot, line } from '../hand/draw.mjs';
import { lettering } from '../hand/lettering.mjs';
import { picture } from '../hand/picture.mjs';
import { aim, bell, clock, coin, crown } from '../hand/things.mjs';

// The board that cinemas hang out when the last seat is sold.
const houseFull = () => {
  const lamps = [];
  for (let x = 66; x <= 634; x += 568 / 12) lamps.push([x, 112], [x, 408]);
  // The sides start one step below the upper row and stop before 400, so the corners at 112 and
  // 408 get no second lamp.
  for (let y = 112 + 296 / 6; y < 400; y += 296 / 6) lamps.push([66, y], [634, y]);
  return (
    line('M150 0V90M550 0V90', C.ink, 22) +
    line('M150 0V90M550 0V90', C.paperLo, 9, 'stroke-dasharray="2 17"') +
    inked(cutPath(640, 368, 44, 30, 76), C.amber, 16) +
    fill('M38 436V422H637L623 436Z', C.amberLo) +
    inked(cutPath(524, 252, 30, 88, 134), C.redLo, 12) +
    fill('M94 166L120 140H606V152H126L106 172V380H94Z', C.red) +
    lamps.map(([x, y], i) => inkedDot(x, y, 11, i % 3 ? C.paper : C.amberHi, 5)).join('')
  );
};

// A stall with its shutter down.
const tournamentOver = () => {
  // Each stripe is 90 wide below and 84 above, and its top moves 6 further left than the last, so
  // the tops still meet: the first ends at 148, where the second begins. The awning thus narrows
  // evenly from both sides.
  const stripes = Array.from({ length: 8 }, (_, i) => {
    const x = 40 + i * 90;
    return inked(
      `M${x + 24 - i * 6} 20H${x + 108 - i * 6}L${x + 90} 118Q${x + 45} 158 ${x} 118Z`,
      i % 2 ? C.paper : C.red,
      10,
    );
  });
  return (
    inked('M74 100H726V470H74Z', '#4A5F85', 14) +
    line(Array.from({ length: 8 }, (_, i) => `M88 ${172 + i * 38}H712`).join(''), '#33466A', 8) +
    fill('M81 140H92V452H81Z', '#7F9CC8') +
    inked('M54 452H746V486H54Z', '#5B7090', 12) +
    stripes.join('')
  );
};

// The contest has left on time.
const late = () =>
  line('M30 190H176M64 262H170M10 334H182', C.amberHi, 14) +
  line('M524 190H670M530 262H636M518 334H690', C.amberHi, 14) +
  at(158, 24, clock.art(), { size: 6 });

const cancelledTag = () =>
  inked(cutPath(342, 56, 12, 4, 4), C.redLo, 8) +
  fill('M8 18L18 8H342V13H20L13 20V52H8Z', C.redHi) +
  lettering('GAME CANCELLED', 32, { x: 176, y: 44, anchor: 0.5, style: '800-normal', spacing: 0 });

/**
 * The screen keeps 18 units from the sides and 38 from top and bottom, so 240 by 424 leaves 204 by
 * 348. The pair holds the screen's colour, then that of its shine.
 */
const phone = (w, h, [face, lit]) =>
  inked(cutPath(w, h, 30), '#7F8EA8', 12) +
  fill(cutPath(w - 36, h - 76, 14, 18, 38), face) +
  fill(`M32 38H${w * 0.62}L18 ${h * 0.6}V52Z`, lit) +
  line(`M${w / 2 - 18} 22H${w / 2 + 18}M${w / 2 - 26} ${h - 20}H${w / 2 + 26}`, C.ink, 8);

/**
 * The banner sits inside the phone's group so that it tilts along. It is wider than the phone, 50
 * over on the left and 38 on the right.
 */
const goesLive = () =>
  at(
    66,
    34,
    phone(224, 372, [C.indigoLo, C.indigo]) +
      at(43, 52, clock.art(), { size: 2.15 }) +
      at(
        -50,
        212,
        inked(cutPath(312, 112, 26), C.red, 12) + fill('M6 28L28 6H306V17H32L17 32V106H6Z', C.redHi),
      ) +
      dot(4, 270, 17, C.white) +
      line('M46 270H214', C.white, 20),
    { turn: -6 },
  ) +
  at(314, 44, bell.art(), { size: 2.3, turn: 10 }) +
  line('M318 62Q308 82 312 104M474 92Q478 116 468 138', C.amberHi, 9);

/**
 * The icon is a function and is called here. The colour marks just the upper line; the lower stays
 * grey.
 */
const message = (x, y, icon, colour) =>
  at(
    x,
    y,
    inked(cutPath(290, 88, 18), C.paper, 10) +
      fill('M252 8H282V66L270 80H222Q252 50 252 8Z', C.paperLo) +
      at(16, 10, icon(), { size: 1.06 }) +
      line('M108 32H232', colour, 13) +
      line('M108 58H190', '#7F8EA8', 11),
  );
/**
 * Cards are 88 high and 104 apart, which leaves gaps of 16.
 */
const updates = () =>
  at(70, 6, phone(240, 424, [C.blueLo, C.blue])) +
  message(6, 64, crown.art, C.amberLo) +
  message(84, 168, aim.art, C.redLo) +
  message(26, 272, coin.art, C.greenLo);

/**
 * Boxes fit closely around the outlines: the leftmost card starts at 6 with an outline of 10, so
 * its box starts at 1. Moving a shape or thickening its outline means changing the box too.
 */
export default [
  picture('svgs/house_full.svg', 700, [22, 0, 656.5, 452.5], houseFull),
  picture('svgs/tournament_over.svg', 800, [35, 15, 739, 477], tournamentOver),
  picture('svgs/late.svg', 700, [0, 12, 700, 460], late),
  picture('svgs/game_cancelled_text.svg', 350, [0, 0, 350, 64], cancelledTag),
  picture('contest/live_notifications.svg', 470, [35.5, 4, 444.5, 406], goesLive),
  picture('contest/realtime_notifications.svg', 380, [1, -0.5, 377.5, 436.5], updates),
];
