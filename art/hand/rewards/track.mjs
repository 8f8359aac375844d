// The way through the month: kites on a string, as the medals are.
import { C, fill, inked, line, svg } from '../draw.mjs';

const PAPER = {
  done: ['#2E9A4C', '#7BE39B', '#1B6A34'],
  now: [C.amber, C.amberHi, C.amberLo],
  next: ['#4A5F80', '#7C96BC', '#34465F'],
};

// One kite. Its day is written on it by the page. `marked` ones are worth more and wear a ribbon.
export const station = (state = 'next', marked = false) => {
  const [face, high, low] = PAPER[state];
  return svg(
    64,
    72,
    (marked ? inked('M18 2H31L38 26H24ZM46 2H33L26 26H40Z', C.red, 3.4) : '') +
      inked('M32 10L60 38L32 66L4 38Z', face, 4.4) +
      fill('M32 14L56 38L32 62Z', low) +
      fill('M32 14L8 38H15L32 21Z', high),
    { name: 'station' },
  );
};

const ring = (x, y, colour) =>
  `<circle cx="${x}" cy="${y}" r="9" fill="none" stroke="${colour}" stroke-width="`;
// Deposit bonus: money on top of money.
export const percent = () =>
  svg(
    64,
    64,
    line('M48 10L16 54', C.ink, 17) +
      `${ring(16, 18, C.ink)}18"/>${ring(48, 46, C.ink)}18"/>` +
      line('M48 10L16 54', C.amberHi, 7.5) +
      `${ring(16, 18, C.amber)}8"/>${ring(48, 46, C.amber)}8"/>`,
    { name: 'thing' },
  );
