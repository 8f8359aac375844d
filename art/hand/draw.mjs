// The hand that all drawings share: one palette, one ink, light from the top left.
// Places have no outline. What a player can be, own or press has one, so it stands off the world.

export const C = {
  ink: '#0A1018',
  night: '#0F1922',
  lift: '#26354A',
  white: '#FFFFFF',
  paper: '#F4F1E6',
  paperLo: '#C9CBD6',
  steel: '#B9C6DA',
  steelLo: '#7F8EA8',
  indigo: '#6263C0',
  indigoHi: '#9799F2',
  indigoLo: '#3E3F8E',
  blue: '#0D99FF',
  blueHi: '#7CCBFF',
  blueLo: '#0A63B4',
  green: '#3DE377',
  greenHi: '#A4F7BF',
  greenLo: '#1C9C52',
  amber: '#FFA602',
  amberHi: '#FFD45E',
  amberLo: '#D97400',
  amberDeep: '#9A4B05',
  red: '#FF565D',
  redHi: '#FF9A94',
  redLo: '#C22E48',
};

export const round = (n) => Math.round(n * 10) / 10;

export const svg = (
  width,
  height,
  body,
  { name = '', fit = 'xMidYMid meet', box = `0 0 ${width} ${height}` } = {},
) =>
  `<svg class="${name}" viewBox="${box}" preserveAspectRatio="${fit}" aria-hidden="true" xmlns="http://www.w3.org/2000/svg">${body}</svg>`;

// A drawing on a 64 x 64 tile as a picture for a page. The bare drawing stays at hand as its `art`.
export const tile = (art) =>
  Object.assign((...which) => svg(64, 64, art(...which), { name: 'thing' }), { art });

export const fill = (d, colour, more = '') => `<path d="${d}" fill="${colour}" ${more}/>`;

export const line = (d, colour, width, more = '') =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${more}/>`;

export const inked = (d, colour, width = 5, more = '') =>
  `<path d="${d}" fill="${colour}" stroke="${C.ink}" stroke-width="${width}" stroke-linejoin="round" stroke-linecap="round" ${more}/>`;

export const poly = (points, colour, more = '') => `<polygon points="${points}" fill="${colour}" ${more}/>`;

export const dot = (x, y, r, colour, more = '') =>
  `<circle cx="${round(x)}" cy="${round(y)}" r="${round(r)}" fill="${colour}" ${more}/>`;

export const inkedDot = (x, y, r, colour, width = 4) =>
  dot(x, y, r, colour, `stroke="${C.ink}" stroke-width="${width}"`);

export const at = (x, y, body, { size = 1, flip = false, turn = 0 } = {}) => {
  const steps = [`translate(${round(x)} ${round(y)})`];
  if (turn) steps.push(`rotate(${turn})`);
  if (size !== 1 || flip) steps.push(`scale(${flip ? -size : size} ${size})`);
  return `<g transform="${steps.join(' ')}">${body}</g>`;
};

// Ink grows with its drawing, so a small thing shown large gets less of it: `share` of what it has.
export const lessInk = (art, share) =>
  art.replaceAll(/fill="([#\w]+)" stroke="#0A1018" stroke-width="([\d.]+)"/g, (_, colour, width) => {
    const less = colour === 'none' ? width - 6.5 * (1 - share) : width * share;
    return `fill="${colour}" stroke="${C.ink}" stroke-width="${round(less)}"`;
  });

// The house's corner: top left and bottom right are cut.
export const cutPath = (w, h, cut, x = 0, y = 0) =>
  `M${x + cut} ${y}H${x + w}V${y + h - cut}L${x + w - cut} ${y + h}H${x}V${y + cut}Z`;

// Seeded dice, so that a drawing is the same on every phone.
export const dice = (seed) => () => {
  seed = (seed * 16807) % 2147483647;
  return (seed - 1) / 2147483646;
};

// Digits as strokes on a 10 x 14 field: pictures carry no text of their own.
const DIGITS = [
  'M5 1Q1 1 1 7T5 13T9 7T5 1Z',
  'M2 4L6 1V13',
  'M1.5 4Q2 1 5 1T8.5 4.5Q8.5 7 1.5 13H9',
  'M1.5 1H8.5L4.8 5.8Q9 6 9 9.3T5 13T1 10.5',
  'M7 13V1L1 9.5H9.5',
  'M8.5 1H2.5L2 6.5Q3.5 5.5 5 5.5Q9 5.5 9 9.2T5 13Q2 13 1 10.8',
  'M8 1.5Q1 3 1 9Q1 13 5 13T9 9T5 5.5T1 9',
  'M1 1H9L4 13',
  'M5 6.5Q1.5 6.5 1.5 3.8T5 1T8.5 3.8T5 6.5Q1 6.5 1 9.8T5 13T9 9.8T5 6.5Z',
  'M2 12.5Q9 11 9 5Q9 1 5 1T1 5T5 8.5T9 5',
];
export const digits = (number, x, y, size, colour, width) => {
  const all = [...String(number)];
  const left = x - ((all.length * 12 - 2) * size) / 2;
  return all
    .map((n, i) => at(left + i * 12 * size, y - 7 * size, line(DIGITS[n], colour, width), { size }))
    .join('');
};
