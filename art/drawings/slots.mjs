// Hours of the day that play along: each has a face, for some of them his moustache.

import { owl } from '../hand/animals.mjs';
import { at, C, fill, inked, inkedDot, line } from '../hand/draw.mjs';
import { brow, eye, moustache, mouth } from '../hand/people/face.mjs';
import { WEARS } from '../hand/people/portraits.mjs';
import { picture } from '../hand/picture.mjs';

/**
 * Shared by brows and moustache, so that they match in every face.
 */
const hair = { face: '#2B2854', high: '#5654A6' };
/**
 * One mood sets every part. Without eyes the brows go as well, while mouth and moustache stay.
 */
const features = (mood, size, x, y, eyes = true) =>
  at(
    x,
    y,
    (eyes ? eye(-1, mood) + eye(1, mood) + brow(-1, mood, hair, 7) + brow(1, mood, hair, 7) : '') +
      mouth(mood) +
      moustache(mood, hair),
    { size },
  );

/**
 * Wears goggles, so it asks for a face without eyes and brows.
 */
const sun = () => {
  // The foot of a ray lies 78 from the middle, which is the radius of the disc, so the disc has to
  // come later to cover the joint. The tip at 114 leaves 6 units for its ink.
  const ray = (i) =>
    at(120, 120, inked('M-17 -78L0 -114L17 -78Z', i % 2 ? C.amberLo : C.amberHi, 6), { turn: i * 30 });
  // Twelve steps of 30 degrees close the circle, and as twelve is even, light and dark rays
  // alternate all the way round.
  return (
    Array.from({ length: 12 }, (_, i) => ray(i)).join('') +
    inkedDot(120, 120, 78, C.amber, 7) +
    fill('M158 57A74 74 0 0 1 96 190Q168 176 166 108Q166 78 158 57Z', C.amberLo) +
    line('M54 108A68 68 0 0 1 92 58', C.white, 9) +
    features('joy', 1.3, 122, 116, false) +
    at(120, 148, WEARS.goggles(), { size: 1.28 })
  );
};

/**
 * Built from back to front: legs, bells, knob, case, dial, marks, face. Each leg is a dark line of
 * 22 with a red one of 10 on it, which leaves 6 units of ink on either side. Every third mark is 7
 * wide instead of 4, so those at the top, right, bottom and left stand out.
 */
const clock = () =>
  line('M74 196L56 222M166 196L184 222', C.ink, 22) +
  line('M74 196L57 221M166 196L183 221', C.redLo, 10) +
  [-1, 1]
    .map((side) =>
      at(
        120,
        128,
        inked('M-34 -96Q-34 -124 0 -124T34 -96Z', C.amber, 6) +
          line('M-22 -104Q-18 -114 -6 -115', C.white, 5),
        {
          turn: side * 34,
        },
      ),
    )
    .join('') +
  inked('M110 8H130V34H110Z', C.redLo, 6) +
  inkedDot(120, 128, 90, C.red, 7) +
  fill('M164 52A86 86 0 0 1 92 209Q186 196 184 118Q182 76 164 52Z', C.redLo) +
  line('M42 112A80 80 0 0 1 84 58', C.white, 8) +
  inkedDot(120, 128, 66, C.paper, 6) +
  Array.from({ length: 12 }, (_, i) =>
    at(120, 128, line('M0 -54V-49', '#8E93A6', i % 3 ? 4 : 7), { turn: i * 30 }),
  ).join('') +
  features('joy', 1.12, 119, 118);

/**
 * The snow follows the slopes because it has to cover their peak, and the flag follows its pole so
 * that its ink lies on top.
 */
const mountain = () =>
  inked('M120 44L166 112L184 98L234 226H6L64 116L78 126Z', C.blue, 7) +
  fill('M120 50L164 118L184 106L229 222H148Q164 150 120 50Z', C.blueLo) +
  fill('M64 125L76 134L70 140L26 222H12Z', C.blueHi) +
  inked('M120 42L164 108L146 104L136 124L118 106L100 126L92 108L78 126Z', C.white, 6) +
  fill('M122 52L156 102L144 98L136 114L126 102Z', '#BCD3F5') +
  line('M120 44V6', C.ink, 12) +
  line('M120 44V7', C.paper, 5) +
  inked('M124 4H176L162 19L176 34H124Z', C.red, 6) +
  line('M130 10H160', C.redHi, 5) +
  features('keen', 1.16, 118, 158);

/**
 * The first arc takes the long way round and the second, with a smaller radius, comes back inside
 * it, which leaves a crescent. The owl brings its own face, so features is not used.
 */
const night = () =>
  inked('M138 10A110 110 0 1 0 212 184A100 100 0 0 1 138 10Z', C.paper, 7) +
  fill('M122 18A104 104 0 0 0 24 82Q50 34 122 18Z', C.white) +
  fill('M206 186A104 104 0 0 1 50 194Q124 238 206 186Z', C.paperLo) +
  at(146, 222, owl(), { size: 0.9 });

/**
 * All four are drawn for the same square of 240, with 120 as its middle.
 */
const slot = (name, art) => picture(`contest/special_supply/${name}.webp`, 240, [0, 0, 240, 240], art);

export default [
  slot('high_noon', sun),
  slot('happy_hours', clock),
  slot('peak_time', mountain),
  slot('midnight_maddness', night),
];
