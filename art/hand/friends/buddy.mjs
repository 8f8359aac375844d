// His bonus and he: friends at first sight.
import { at, C, dot, fill, inked, inkedDot, line } from '../draw.mjs';
import { figureArt, fingers } from '../people/figure.mjs';

// A bonus coin as large as a man's chest, about 200 across; 0, 0 is its middle.
export const bigCoin = () =>
  inkedDot(9, 10, 98, '#0F5A30', 6) +
  inkedDot(0, 0, 98, C.green, 6) +
  dot(0, 0, 74, C.greenLo) +
  fill('M0 -74A74 74 0 0 0 -74 0H-62A62 62 0 0 1 0 -62Z', '#14713A') +
  line('M-82 -26A86 86 0 0 1 -28 -81', C.white, 8) +
  `<path d="M0 -58L17.400 -18.500L60 -14.500L28 14.500L37.500 56.500L0 34.500L-37.500 56.500L-28 14.500L-60 -14.500L-17.400 -18.500Z" fill="${C.white}" stroke="${C.white}" stroke-width="8" stroke-linejoin="round"/>` +
  line('M-20 -2Q-13 -12 -6 -2M8 -2Q15 -12 22 -2', C.ink, 5.5) +
  inked('M-9 9Q1 13 12 8Q11 22 1 22T-9 9Z', '#5B1F2B', 3.4) +
  dot(-26, 9, 6, C.redHi) +
  dot(28, 9, 6, C.redHi);

export const buddies = () =>
  figureArt('hug', { mood: 'joy' }) +
  at(262, 182, bigCoin(), { size: 0.86, turn: 6 }) +
  at(352, 158, fingers(), { turn: 96, size: 1.05 });
