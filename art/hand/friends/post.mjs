// A friend who is not here yet: the pigeon keeps his place, and has the letter.

import { pigeon } from '../animals.mjs';
import { at, C, cutPath, fill, inked, line, svg } from '../draw.mjs';

export const letter = () =>
  inked('M-30 -20H30V20H-30Z', C.paper, 5) +
  fill('M14 -17H27V17H0Q16 2 14 -17Z', C.paperLo) +
  line('M-28 -18L0 6L28 -18', C.ink, 4.5) +
  inked('M0 -2L9 7L0 16L-9 7Z', C.red, 3.4);

export const contact = () =>
  svg(
    100,
    100,
    fill(cutPath(100, 100, 16), '#4A6188') +
      fill('M16 0H100V4H17.7L4 17.7V100H0V16Z', C.white, 'opacity=".45"') +
      `<svg width="100" height="100" viewBox="0 0 100 100">${at(-1, 136, pigeon(), { size: 1.06 })}</svg>` +
      at(76, 66, letter(), { size: 0.62, turn: 8 }),
    { name: 'portrait' },
  );
