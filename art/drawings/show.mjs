// What the films of the live show are made of: cards, bulbs, smoke and paper.
import { cover, GAMES } from '../hand/covers.mjs';
import { at, C, dice, dot, fill, poly, round } from '../hand/draw.mjs';
import { finger } from '../hand/finger.mjs';
import { lettering } from '../hand/lettering.mjs';
import { confetti } from '../hand/party.mjs';
import { drawingOf, picture } from '../hand/picture.mjs';
import { bulbFrame, bulbs } from '../hand/places/stage.mjs';
import { fileName } from './fileName.mjs';

/**
 * The closed pane, the empty frame and both states of the bulbs share this size, so they can lie
 * on each other and match.
 */
const FRAME = [328, 284];
const part = (name, size, art) => picture(`show/${name}.svg`, size[0], [0, 0, ...size], art);

// Nobody knows yet what is behind it.
const closed = () => {
  // Has to give numbers below 1: at 1 the index below would be 3, where no path waits.
  const d = dice(9);
  // One path for each of three colours, so that all the squares end up in three fills.
  const tiles = ['', '', ''];
  // Squares of 22 from 21 up to 307 and 263 make 13 columns and 11 rows, 143 in all, and end
  // exactly at the edge of the clip path.
  for (let x = 21; x < 307; x += 22)
    for (let y = 21; y < 263; y += 22) tiles[Math.floor(d() * 3)] += `M${x} ${y}h22v22h-22Z`;
  // The clip path cuts the top left and bottom right corners off the tiles. The question mark
  // comes last and outside the clipped group.
  return (
    bulbFrame(...FRAME) +
    `<clipPath id="pane"><path d="M33 21H307V251L295 263H21V33Z"/></clipPath><g clip-path="url(#pane)">${tiles
      .map((d, i) => fill(d, ['#30317A', '#3E3F8E', '#4A4CA6'][i]))
      .join('')}</g>` +
    lettering('?', 160, { x: 160, y: 222, anchor: 0.5, ink: 8 })
  );
};

// Balls of smoke, lit from the top left.
const puff = (seed) => () => {
  const d = dice(seed);
  // One ball for each eighth of a turn, its angle shifted by less than the step between two, so
  // they stay in order round the middle.
  const lobes = Array.from({ length: 8 }, (_, i) => {
    // Angle, distance and radius are drawn in this order; swapping the calls would give every seed
    // another cloud.
    const [turn, far] = [(i * Math.PI) / 4 + d() * 0.5, 34 + d() * 12];
    // With draws below 1, a ball reaches at most 46 + 48 = 94 from the middle. The shade, moved by
    // 5 and 6, then still fits into 200.
    return [100 + Math.cos(turn) * far, 100 + Math.sin(turn) * far, 34 + d() * 14];
  });
  // The extra ball in the middle closes the hole that the ring would leave.
  const layer = (colour, x, y, share) =>
    [[100, 100, 48], ...lobes].map(([cx, cy, r]) => dot(cx + x, cy + y, r * share, colour)).join('');
  // Shade, body, then light on the balls whose centre has x + y below 215; one straight to the
  // right, at 134 and 100, gets none.
  return (
    layer('#7F8EA8', 5, 6, 1) +
    layer('#B9C6DA', 0, 0, 1) +
    lobes
      .filter(([x, y]) => x + y < 215)
      .map(([x, y, r]) => dot(x - 6, y - 7, r * 0.66, '#EAF0FA'))
      .join('')
  );
};

// Light that turns behind whoever it is meant for. Its rays end in points.
const burst = () =>
  Array.from({ length: 14 }, (_, i) =>
    at(450, 450, poly('0,0 -52,-300 0,-450 52,-300', C.indigoHi, 'opacity=".3"'), {
      turn: round((i * 360) / 14),
    }),
  ).join('');

// A print without colour, for a game that is over.
const GREY =
  '<filter id="grey" color-interpolation-filters="sRGB"><feColorMatrix values=".16 .54 .05 0 0 .16 .54 .05 0 0 .16 .54 .05 0 0 0 0 0 1 0"/></filter>';

/**
 * Each game gives two files, so a new entry in GAMES is enough to add both. The grey print weighs
 * its colours by .16, .54 and .05, together .75, so white comes out as a light grey.
 */
export default [
  ...Object.keys(GAMES).flatMap((game) => [
    picture(`svgs/game/cover_wide/${fileName(game)}.webp`, 572, [-26, -17, 172, 146], () =>
      drawingOf(cover(game)),
    ),
    picture(
      `svgs/game/cover_grey/${fileName(game)}.webp`,
      320,
      [0, -40, 120, 160],
      () => `${GREY}<g filter="url(#grey)">${drawingOf(cover(game))}</g>`,
    ),
  ]),
  part('closed', FRAME, closed),
  part('frame', FRAME, () => bulbFrame(...FRAME)),
  part('bulbs_1', FRAME, () => bulbs(...FRAME, 0)),
  part('bulbs_2', FRAME, () => bulbs(...FRAME, 1)),
  part('burst', [900, 900], burst),
  part('puff_1', [200, 200], puff(5)),
  part('puff_2', [200, 200], puff(11)),
  part('paper_1', [915, 520], () => confetti(5, 40, 915, 520)),
  part('paper_2', [915, 520], () => confetti(17, 40, 915, 520)),
  part('tap', [110, 150], () => at(44, 40, finger, { turn: -14 })),
];
