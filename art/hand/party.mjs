// Somebody has won: light turns behind him and paper falls.
import { at, C, dice, fill, poly, round } from './draw.mjs';

// `width` is that of a ray's half at its far end.
export const rays = (x, y, colour, { count = 12, width = 110, turn = 0, opacity = 1 } = {}) => {
  const ray = (_, i) =>
    at(x, y, poly(`0,0 ${-width},-900 ${width},-900`, colour), { turn: round((i * 360) / count + turn) });
  return `<g opacity="${opacity}">${Array.from({ length: count }, ray).join('')}</g>`;
};

export const confetti = (seed, n, width, height) => {
  const d = dice(seed);
  const colours = [C.amberHi, C.red, C.blueHi, C.green, C.indigoHi];
  return Array.from({ length: n }, (_, i) =>
    at(d() * width, d() * height, fill('M-4 -6H4L2 6H-6Z', colours[i % 5]), {
      turn: Math.round(d() * 180),
      size: round(0.6 + d() * 0.7),
    }),
  ).join('');
};
