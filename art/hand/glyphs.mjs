// Line signs for controls and table heads: 24 x 24, one weight, the colour of the text beside them.
import { svg } from './draw.mjs';

// `d` is the bare line, for a picture with a colour of its own.
const glyph = (d) =>
  Object.assign(
    () =>
      svg(
        24,
        24,
        `<path d="${d}" fill="none" stroke="currentColor" stroke-width="2.6" stroke-linecap="round" stroke-linejoin="round"/>`,
        { name: 'glyph' },
      ),
    { d },
  );
/**
 * Starts at the leftmost point and comes back by two half turns, because one SVG arc whose ends
 * coincide draws nothing. For 12, 12, 9.5 it runs from x = 2.5 to 21.5 and back.
 */
const circle = (x, y, r) => `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0`;

export const back = glyph('M14.5 5L7.5 12L14.5 19');
export const forward = glyph('M9.5 5L16.5 12L9.5 19');
export const arrow = glyph('M3 12H20M13 5L20 12L13 19');
export const down = glyph('M5 9.5L12 16.5L19 9.5');
export const close = glyph('M6 6L18 18M18 6L6 18');
export const check = glyph('M4.5 12.5L10 18L19.5 7');
export const plus = glyph('M12 5V19M5 12H19');
export const menu = glyph('M4 6H20M4 12H15M4 18H20');
/**
 * The 2.6 stroke reaches 1.3 inwards, past the radius of 0.8, so each ring closes into a solid dot
 * about 4.2 across.
 */
export const more = glyph(`${circle(5, 12, 0.8)}${circle(12, 12, 0.8)}${circle(19, 12, 0.8)}`);
/**
 * The last stroke is only .01 long; its round caps turn it into a dot as wide as the line.
 */
export const info = glyph(`${circle(12, 12, 9.5)}M12 11.5V16.5M12 7.5v.01`);
export const question = glyph('M8 8.5Q8 4.5 12 4.5T16 8.2Q16 10.8 12 12.5V14.5M12 19v.01');
/**
 * Nothing is filled, so the front sheet cannot hide the back one. The back outline therefore stays
 * open where the two overlap.
 */
export const copy = glyph('M9 9H20V20H9ZM5 15H4V4H15V5');
export const edit = glyph('M4 20L5 15.5L16 4.5L19.5 8L8.5 19ZM13.5 7L17 10.5');
export const share = glyph(
  `${circle(18, 5.5, 2.7)}${circle(6, 12, 2.7)}${circle(18, 18.5, 2.7)}M8.5 10.7L15.5 6.8M8.5 13.3L15.5 17.2`,
);
export const settings = glyph(
  `${circle(12, 12, 2.6)}M9.5 2.5L14.5 2.5L14.5 5.5L16.4 6.6L18.9 5.1L21.5 9.5L18.9 10.9L18.9 13.1L21.5 14.5L18.9 18.9L16.4 17.4L14.5 18.5L14.5 21.5L9.5 21.5L9.5 18.5L7.6 17.4L5.1 18.9L2.5 14.5L5.1 13.1L5.1 10.9L2.5 9.5L5.1 5.1L7.6 6.6L9.5 5.5Z`,
);
export const filter = glyph('M3 5H21L14 13V20L10 18V13Z');
export const search = glyph(`${circle(10.5, 10.5, 6.5)}M15.5 15.5L21 21`);
export const phone = glyph(
  'M7 3L10 8L7.8 10.2Q9.5 14 13.8 16.2L16 14L21 17Q20.5 21 17 21Q4.5 19.5 3 7Q3 3.5 7 3Z',
);
export const mail = glyph('M3 5.5H21V18.5H3ZM3.5 6.5L12 13L20.5 6.5');
export const bell = glyph('M5 17.5Q7 15.5 7 11Q7 4.5 12 4.5T17 11Q17 15.5 19 17.5ZM10.5 21H13.5');
/**
 * The flags 1 0 send the arc the long way round, against the clock, so the gap stays at the right
 * beside the arrowhead.
 */
export const refresh = glyph('M19.5 9A8 8 0 1 0 20 13.5M20 4V9H15');
export const people = glyph(
  `${circle(9, 7.5, 3.5)}M2.5 20Q2.5 14.5 9 14.5T15.5 20M16 4.5A3.5 3.5 0 0 1 16 10.8M18 14.8Q21.5 16 21.5 20`,
);
// Heads of the players' table: kills, wins, finishes among the first ten.
export const aim = glyph(`${circle(12, 12, 6.5)}M12 2V7M12 17V22M2 12H7M17 12H22`);
export const first = glyph('M4 19H20M4 15L3 7L8 10.5L12 5L16 10.5L21 7L20 15Z');
/**
 * A 1 and a 0. Each T mirrors the control point before it, so a single Q is enough to shape the
 * whole oval.
 */
export const topTen = glyph('M6 6L12 2L18 6M4.5 13L7 11V21M15.5 11Q12 11 12 16T15.5 21T19 16T15.5 11');
