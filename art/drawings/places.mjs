// Where a page plays: the ground behind its title, and the places in which the player is already busy.
import { inspector } from '../hand/contest/figures.mjs';
import { at, C, fill, line } from '../hand/draw.mjs';
import { kite } from '../hand/logo.mjs';
import { confetti, rays } from '../hand/party.mjs';
import { figureArt } from '../hand/people/figure.mjs';
import { drawingOf, picture } from '../hand/picture.mjs';
import { scene } from '../hand/places/scenes.mjs';
import { stars } from '../hand/places/sky.mjs';
import { stage } from '../hand/places/stage.mjs';
import { wallet } from '../hand/things.mjs';

/**
 * Pixels for what is always seen upright, since drawing so much at once would hold up the page that it belongs to.
 * Pages that lie as well need lines.
 */
const place = (name, [x, y, w, h], land, { bare = true, behind = '', more = '' } = {}) =>
  picture(`places/${name}`, 1080, [x, y, w, h], () => behind + drawingOf(scene(land, { bare, more })));

const flyer =
  at(0, -232, stars(9, 40, 232)) +
  line('M160 36C142 60 124 36 104 58S80 84 58 66', C.red, 5) +
  line('M160 36Q262 104 292 188', C.white, 1.8, 'opacity=".7"') +
  line('M292 188Q307 226 315 262', '#8c7a5c', 1.8) +
  at(150, 192, figureArt('hold', { thing: () => '' }), { size: 0.76 });
const waiting =
  kite(82, 150, { size: 0.6, colour: C.green, turn: -14 }) +
  kite(322, 92, { size: 0.8, turn: 14 }) +
  at(108, 164, figureArt('phone'), { size: 1.1 });
const waving =
  line('M78 196Q108 280 66 400', C.white, 1, 'opacity=".4"') +
  kite(78, 196, { turn: -12 }) +
  at(150, 175, figureArt('wave'), { size: 0.8 });

const reporting = (name, figure) =>
  picture(`places/${name}.webp`, 640, [160, 186, 197, 310], () =>
    drawingOf(scene('terrace', { bare: true, more: at(172, 254, figure, { size: 0.64 }) })),
  );

/** Where the moon or the sun of a place stands. */
const LIGHTS = { island: [272, 70], ridge: [262, 66], desert: [252, 112] };
const PAGE = [0, 0, 412, 240];

export default [
  place('island.svg', PAGE, 'island'),
  place('ridge.svg', PAGE, 'ridge'),
  place('desert.svg', PAGE, 'desert'),
  place('roofs.svg', PAGE, 'roofs'),
  place('roofs_left.svg', [-128, 0, 412, 240], 'roofs'),
  place('city.webp', [0, 0, 412, 560], 'city'),
  place('terrace.webp', [0, -42, 412, 620], 'terrace'),
  place('terrace_high.webp', [50, -92, 372, 607], 'terrace'),
  place('terrace_low.webp', [-60, 164, 412, 330], 'terrace'),
  // Quiet grounds beside a board's words.
  place('island_side.webp', [-217, 24, 412, 136], 'island'),
  place('ridge_side.webp', [-217, 30, 412, 136], 'ridge'),
  place('desert_side.webp', [-70, 40, 402, 146], 'desert'),
  // With the player in them.
  place('splash.webp', [0, -232, 412, 915], 'terrace', {
    behind: fill('M0 -232H412V0H0Z', '#121B3C'),
    more: flyer,
  }),
  place('sign_in.webp', [0, -42, 412, 620], 'terrace', {
    bare: false,
    more: at(168, 164, figureArt('phone'), { size: 0.86 }),
  }),
  place('code.webp', [40, 30, 330, 496], 'terrace', { more: waiting }),
  place('settings.webp', [0, -194, 412, 740], 'city', { more: waving }),
  place('drawer.webp', [90, 140, 334, 262], 'terrace', {
    more: at(130, 172, figureArt('thumb'), { size: 1.02 }),
  }),
  place('wallet.webp', [-128, 187, 450, 334], 'terrace', {
    more: at(-124, 209, figureArt('hold', { thing: wallet.art }), { size: 0.72 }),
  }),
  place('offline.svg', [30, 173, 372, 296], 'terrace'),
  ...Object.entries(LIGHTS).map(([land, [x, y]]) =>
    place(`won_${land}.svg`, [x - 61, y - 88, 120, 151], land, {
      more: rays(x, y, C.white, { opacity: 0.14 }),
    }),
  ),
  // Beside what is reported, on a phone held across: he looks into it, and then it is on its way.
  reporting('reporting', inspector()),
  reporting('reported', figureArt('thumb')),
  // The studio of the live show, on a phone held across.
  picture('places/stage.webp', 1830, [0, 0, 915, 412], () => drawingOf(stage())),
  picture('places/papers.svg', 1080, [0, 0, 412, 915], () => confetti(5, 70, 412, 915)),
];
