// Fireworks for a full month, 412 wide: paper stars that fly apart in hard points.
import { at, C, fill } from '../draw.mjs';

const burst = (x, y, size, colour) => {
  const around = (d, tone, turn) =>
    Array.from({ length: 10 }, (_, i) => at(0, 0, fill(d, tone), { turn: i * 36 + turn })).join('');
  return at(
    x,
    y,
    around('M0 -18L5 -34L0 -60L-5 -34Z', colour, 0) + around('M0 -66L4 -71L0 -76L-4 -71Z', C.white, 18),
    { size },
  );
};

export const fireworks = () =>
  burst(66, 92, 0.8, C.amberHi) +
  burst(346, 74, 0.95, C.redHi) +
  burst(40, 262, 0.55, C.greenHi) +
  burst(378, 236, 0.6, C.blueHi) +
  burst(232, 34, 0.5, C.indigoHi);
