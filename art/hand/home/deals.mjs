// What the offers on home tell without words.
import { at, C, cutPath, dot, fill, inked, inkedDot, line } from '../draw.mjs';
import { personArt } from '../people/crew.mjs';
import { figureArt } from '../people/figure.mjs';
import { features } from '../rewards/kitchen.mjs';
import { coin, note, pouch } from '../things.mjs';

// He puts in one coin and sees a pouch. About 400 wide and 380 high, feet at y = 368.
export const mirror = () => {
  const glass = cutPath(196, 340, 24, 232, 12);
  return (
    line('M250 340L232 372M410 340L428 372', C.ink, 22) +
    line('M250 340L232 372M410 340L428 372', C.amberLo, 11) +
    inked(cutPath(216, 360, 30, 222, 2), C.amber, 7) +
    fill('M434 340L412 358H228V352H408L428 332Z', C.amberLo) +
    fill('M226 34L254 6H300V12H258L232 38V120H226Z', C.amberHi) +
    `<clipPath id="glass"><path d="${glass}"/></clipPath>` +
    fill(glass, '#2B4E96') +
    `<g clip-path="url(#glass)">${fill('M232 12H340L232 250Z', '#3F6BC4')}${at(470, 14, figureArt('hold', { thing: () => at(64, 0, pouch.art(), { flip: true }) }), { flip: true, size: 0.92 })}${fill('M300 12H330L232 226V160ZM372 12H384L232 342V318Z', C.white, 'opacity=".22"')}</g>` +
    `<path d="${glass}" fill="none" stroke="${C.ink}" stroke-width="6"/>` +
    at(-30, 12, figureArt('hold', { thing: coin.art }))
  );
};

const KITE = 'M0 -104L100 0L0 104L-100 0Z';
const glider = () =>
  line('M0 100Q-30 122 -6 146T-16 190', C.ink, 11) +
  line('M0 100Q-30 122 -6 146T-16 190', C.red, 5) +
  inked(KITE, C.red, 7) +
  fill('M0 -98L94 0L0 98Z', C.redLo) +
  fill('M0 -98L-94 0H-78L0 -80Z', C.redHi) +
  line('M0 -98V98', C.ink, 6) +
  line('M-94 0Q0 -70 94 0', C.ink, 6);

// He has found a quicker way over the roofs. About 230 wide and 420 high.
export const flight = () => at(6, -16, glider(), { turn: 8, size: 1.24 }) + at(-131, -84, figureArt('cheer'));

// Too full to shut. About 120 wide and 130 high, standing on 0, 0, as are the next two.
export const fullWallet = () =>
  at(-52, -104, note.art(), { size: 0.95, turn: -14 }) +
  at(-12, -122, note.art(), { size: 0.95, turn: 6 }) +
  inked('M-58 -76H58V0H-50L-58 -8Z', C.indigo, 6) +
  fill('M40 -73H55V-3H24Q42 -20 40 -73Z', C.indigoLo) +
  fill('M-55 -73H24V-67H-49V-12L-55 -9Z', C.indigoHi) +
  features('joy', -6, -44, 0.78);

// Time runs for him, too.
export const lateCoin = () =>
  inked('M-40 -112H40Q40 -78 14 -60Q40 -42 40 -8H-40Q-40 -42 -14 -60Q-40 -78 -40 -112Z', C.blueHi, 6) +
  inkedDot(0, -27, 23, C.green, 4) +
  dot(0, -27, 17, C.greenLo) +
  dot(-7, -30, 4.4, C.white) +
  dot(8, -30, 4.4, C.white) +
  dot(-6, -31, 2, C.ink) +
  dot(9, -31, 2, C.ink) +
  inkedDot(1, -19, 3, '#5B1F2B', 2) +
  fill('M-26 -98H26Q20 -78 2 -66V-52H-2V-66Q-20 -78 -26 -98Z', C.amber) +
  line('M-30 -92Q-28 -80 -20 -74', C.white, 5) +
  inked('M-50 -124H50V-108H-50ZM-50 -12H50V4H-50Z', C.indigo, 6) +
  line('M-42 -118H-8M-42 -6H-8', C.indigoHi, 4);

export const pals = () =>
  at(-30, -52, personArt('ravi', { mood: 'joy', tilt: -6 }), { size: 0.52 }) +
  at(30, -48, personArt('kabir', { mood: 'joy', tilt: 6 }), { size: 0.52 });
