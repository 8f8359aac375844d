// Chess in the park. The other player is a pigeon: it thinks long, and struts when you are stuck.

import { pigeon } from '../animals.mjs';
import { at, fill } from '../draw.mjs';

// It looks to the left here, so what was lit and what was dark change places.
const SWAP = { '#C5D1EC': '#5F6D98', '#5F6D98': '#C5D1EC', '#2FA886': '#7FE3B6', '#7FE3B6': '#2FA886' };
export const opponent = (x, y, size = 1.1) =>
  at(
    x,
    y,
    pigeon().replaceAll(/#C5D1EC|#5F6D98|#2FA886|#7FE3B6/g, (colour) => SWAP[colour]),
    { flip: true, size },
  );
const bush = (x, y, size) =>
  at(
    x,
    y,
    fill('M-70 0Q-84 -30 -52 -36Q-50 -66 -16 -60Q4 -84 30 -62Q62 -66 60 -34Q84 -24 70 0Z', '#5C841C') +
      fill('M-70 0Q-84 -30 -52 -36Q-50 -66 -16 -60Q-36 -50 -34 -28Q-60 -22 -58 0Z', '#86AE2C'),
    { size },
  );
const tree = (x, y, size) =>
  at(
    x,
    y,
    fill('M-10 0L-6 -90H8L14 0Z', '#2B3F0C') +
      fill(
        'M-76 -92Q-96 -134 -58 -150Q-58 -196 -10 -194Q22 -222 50 -190Q92 -186 84 -144Q106 -108 66 -92Q40 -70 4 -84Q-40 -68 -76 -92Z',
        '#557A1A',
      ) +
      fill(
        'M-76 -92Q-96 -134 -58 -150Q-58 -196 -10 -194Q-34 -180 -32 -152Q-64 -140 -54 -108Q-62 -96 -76 -92Z',
        '#86AE2C',
      ),
    { size },
  );
export const park = () =>
  tree(838, 340, 1.25) + bush(704, 340, 1.1) + bush(908, 340, 1.1) + bush(214, 340, 0.9);
