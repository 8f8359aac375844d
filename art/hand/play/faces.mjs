// Three faces that anything can wear. They are what tells two pictures of one thing apart.
import { at, C, dot, inked, inkedDot, line, round } from '../draw.mjs';

const open = (x) =>
  inkedDot(x, 0, 8, C.white, 3.2) + dot(x + 1.6, 0.6, 3.8, C.ink) + dot(x + 0.4, -1.2, 1.3, C.white);
const shut = (x) => line(`M${x - 7} 3Q${x} -7 ${x + 7} 3`, C.ink, 4.4);
// Eyes far apart leave the mouth below them.
const MOUTHS = {
  smile: (apart) => at(0, (apart - 9) * 1.3, line('M-7 14Q0 21 7 14', C.ink, 3.6)),
  beak: () => inked('M-5.5 7H5.5L0 17Z', C.amber, 2.8),
};
// It is seen where the rest of a small face is not.
const tongue = (apart) => at(0, (apart - 9) * 1.3, inked('M-4 17H6V22Q1 29 -4 22Z', C.red, 3));
const lens = (x) => inkedDot(x, 0, 8.6, C.white, 4) + dot(x + 1.4, 0.8, 3, C.ink);
const moustache =
  inked(
    'M0 10C-5 6 -13 8 -16 14C-20 17 -23 14 -24 11C-24 22 -13 24 -6 21L0 17L6 21C13 24 24 22 24 11C23 14 20 17 16 14C13 8 5 6 0 10Z',
    '#2B2854',
    2.4,
  ) + line('M-12 14.5Q-7 12 -3 14', '#5654A6', 2.4);

// `apart` is half the way from eye to eye.
const FACES = {
  calm: (apart, mouth) => open(-apart) + open(apart) + MOUTHS[mouth](apart),
  wink: (apart, mouth) =>
    open(-apart) + shut(apart) + (mouth === 'smile' ? tongue(apart) : '') + MOUTHS[mouth](apart),
  // He has grown a moustache, so nobody knows him.
  disguise: (apart) =>
    line(`M${-apart - 7} -1H${apart + 7}`, C.ink, 3.6) + lens(-apart) + lens(apart) + moustache,
};

// A large face keeps thin lines.
const thin = (art, share) =>
  art.replaceAll(/stroke-width="([\d.]+)"/g, (_, width) => `stroke-width="${round(width * share)}"`);

export const face = (mood, x = 0, y = 0, size = 1, { apart = 9, mouth = 'smile' } = {}) =>
  at(x, y, thin(FACES[mood](apart, mouth), Math.min(1, size ** -0.7)), { size });
