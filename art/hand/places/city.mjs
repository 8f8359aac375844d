// Tarvelin's own city, always at night: kites over the roofs, a fair, somebody still playing.
import { at, C, fill, line } from '../draw.mjs';
import { kite } from '../logo.mjs';
import { cloud, moon, rings, stars } from './sky.mjs';
import { arcade, block, bulbs, pavilion, tank, wheel } from './street.mjs';

// Walls and their lit edges, by distance.
const FAR = ['#1E2F5E', '#2C437C'];
/**
 * Both pairs are read by position in `block`: the first colour fills the wall, the second its edge
 * and, at half opacity, its dark windows.
 */
const NEAR = ['#162245', '#263A6C'];

/**
 * What comes later is painted over what came before, so the order of the sum is the depth. The
 * wheel needs it: its hub at y = 364 and its size of 0.86 put its feet at about y = 424, where the
 * pavilion and the near block at 158 cover them. The tanks stand one unit below the edge of their
 * roofs, so that no gap shows. `bare` drops the kites and their strings and leaves the rest as it
 * is.
 */
export const city = (bare) =>
  rings(256, 286, '#121B3C', [
    [330, '#16224A'],
    [254, '#1C2C5C'],
    [188, '#243A74'],
    [138, '#31508F'],
  ]) +
  stars(7, 60, 320) +
  moon(256, 286, 104) +
  cloud(40, 236, 0.9, '#2A4480') +
  cloud(382, 196, 0.9, '#2A4480', '#3E63A8') +
  (bare
    ? ''
    : line('M368 58Q340 220 376 420M54 226Q80 320 40 420', C.white, 1, 'opacity=".35"') +
      kite(368, 58, { turn: 14 }) +
      kite(54, 226, { size: 0.62, colour: C.green, turn: -14 }) +
      kite(292, 2, { size: 0.4, colour: C.blue, turn: 18 })) +
  block(-190, 352, 90, 240, FAR, 5) +
  block(-84, 318, 56, 240, FAR, 8) +
  block(440, 350, 70, 240, FAR, 15) +
  block(520, 324, 90, 240, FAR, 19) +
  block(-150, 404, 124, 240, NEAR, 61) +
  block(438, 396, 130, 240, NEAR, 63) +
  tank(-70, 405, 0.9) +
  block(-10, 330, 62, 240, FAR, 3) +
  block(60, 340, 54, 240, FAR, 9) +
  block(124, 364, 70, 240, FAR, 31) +
  block(214, 372, 48, 240, FAR, 12) +
  block(312, 356, 40, 280, FAR, 17) +
  block(352, 308, 80, 240, FAR, 21) +
  wheel(150, 364, 0.86) +
  block(-20, 396, 98, 240, NEAR, 41) +
  block(158, 412, 66, 240, NEAR, 44) +
  pavilion(62, 412, 0.95) +
  block(322, 372, 110, 240, NEAR, 57) +
  arcade(330, 396) +
  tank(22, 397, 0.8) +
  tank(390, 373, 1);

/**
 * The skyline keeps heights like those of `city` and is moved up by 246 as one group, so a roof at
 * y = 352 lands at 106, level with the moon at 104. Sky, cloud and kite stay outside the group and
 * are given in their final places.
 */
export const roofs = (bare) =>
  rings(196, 104, '#121B3C', [
    [230, '#16224A'],
    [164, '#1C2C5C'],
    [112, '#243A74'],
    [74, '#31508F'],
  ]) +
  stars(13, 44, 110) +
  moon(196, 104, 46) +
  cloud(98, 98, 0.6, '#2A4480') +
  (bare ? '' : kite(254, 34, { size: 0.4, turn: 14 })) +
  at(
    0,
    -246,
    block(-100, 352, 84, 240, FAR, 5) +
      block(-150, 330, 44, 240, FAR, 8) +
      block(436, 356, 60, 240, FAR, 15) +
      block(-10, 340, 52, 240, FAR, 3) +
      block(48, 352, 36, 240, FAR, 9) +
      wheel(114, 356, 0.72) +
      block(230, 346, 48, 240, FAR, 12) +
      block(284, 330, 50, 280, FAR, 17) +
      block(350, 340, 80, 240, FAR, 21) +
      pavilion(152, 368, 0.78),
  );

// The city seen from the player's own roof: its floor lies at y = 462.
export const terrace = (bare) =>
  city(bare) +
  bulbs(-14, 330, 426, 322, 96, 17) +
  bulbs(-460, 338, -14, 330, 80, 17) +
  bulbs(426, 322, 872, 330, 80, 17) +
  fill('M-460 470H880V900H-460Z', '#26304F') +
  fill('M-460 462H880V478H-460Z', '#5A6CA8') +
  fill('M-460 474H880V480H-460Z', '#141B33') +
  Array.from(
    { length: 22 },
    (_, i) =>
      fill(`M${-420 + i * 58} 494h44v36h-44z`, '#1B2440') +
      fill(`M${-420 + i * 58} 494h44v3h-44z`, '#141B33'),
  ).join('');
