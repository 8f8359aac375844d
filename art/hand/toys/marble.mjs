// Ball and circle of the game that is steered by turning the phone.
import { at, C, dot, fill, inkedDot, line, round } from '../draw.mjs';

// Light falls off in hard steps around the circle: the eye finds it before the ball does.
export const shine = (x, y, r) => dot(x, y, r * 2.9, '#22474F') + dot(x, y, r * 2, '#2A6259');
export const goal = (x, y, r) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="#0A1416" stroke="${C.ink}" stroke-width="19"/>` +
  `<circle cx="${x}" cy="${y}" r="${r}" fill="none" stroke="${C.green}" stroke-width="10"/>` +
  `<path d="M${round(x - r * 0.94)} ${round(y + r * 0.34)}A${r} ${r} 0 0 1 ${round(x + r * 0.34)} ${round(y - r * 0.94)}" fill="none" stroke="${C.greenHi}" stroke-width="3.6" stroke-linecap="round" transform="translate(-1.4 -1.4)"/>` +
  `<path d="M${round(x + r * 0.94)} ${round(y - r * 0.34)}A${r} ${r} 0 0 1 ${round(x - r * 0.34)} ${round(y + r * 0.94)}" fill="none" stroke="${C.greenLo}" stroke-width="3.6" stroke-linecap="round" transform="translate(1.6 1.6)"/>`;

// Behind a ball that rolls to the right.
export const wake = (r) =>
  line(
    `M${-r * 1.9} ${-r * 0.62}H${-r * 3.4}M${-r * 2.1} 0H${-r * 5}M${-r * 1.9} ${r * 0.62}H${-r * 2.9}`,
    C.redLo,
    r * 0.34,
  ) +
  line(
    `M${-r * 1.9} ${-r * 0.62}H${-r * 2.6}M${-r * 2.1} 0H${-r * 3.4}M${-r * 1.9} ${r * 0.62}H${-r * 2.4}`,
    C.red,
    r * 0.34,
  );

export const marble = (x, y, r) =>
  dot(x + r * 0.34, y + r * 0.42, r * 1.12, '#0F1922') +
  inkedDot(x, y, r, C.red, 5) +
  fill(
    `M${round(x + r * 0.5)} ${round(y - r * 0.7)}A${r * 0.86} ${r * 0.86} 0 0 1 ${round(x - r * 0.7)} ${round(y + r * 0.5)}A${r * 1.1} ${r * 1.1} 0 0 0 ${round(x + r * 0.5)} ${round(y - r * 0.7)}Z`,
    C.redLo,
  ) +
  line(
    `M${round(x - r * 0.5)} ${round(y - r * 0.02)}Q${round(x - r * 0.46)} ${round(y - r * 0.5)} ${round(x + r * 0.02)} ${round(y - r * 0.54)}`,
    C.white,
    r * 0.2,
  );

// Printed on the floor, so that the ball is seen to move: the house's kite, and a dot at every step.
export const print = (size) =>
  at(
    size / 2,
    size / 2,
    line('M0 -112L112 0L0 112L-112 0Z', '#27415F', 12) + line('M-56 26Q0 -48 56 26M0 -12V84', '#27415F', 20),
  );
export const dots = (size, n) =>
  Array.from({ length: n * n }, (_, i) =>
    dot(((i % n) + 0.5) * (size / n), (Math.floor(i / n) + 0.5) * (size / n), 2.2, '#31506E'),
  ).join('');

// Turn it: an arrow round a corner.
const BEND = 'M-30 -22Q18 -22 22 22M4 8L23 26L38 4';
export const turning = (x, y, turn) => at(x, y, line(BEND, C.ink, 22) + line(BEND, C.white, 10), { turn });
