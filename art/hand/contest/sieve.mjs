// Filtering as it is done at home: he shakes the sieve, the large coins stay.
import { at, fill, inked, line } from '../draw.mjs';
import { arm, figureArt } from '../people/figure.mjs';
import { POSES } from '../people/poses.mjs';
import { coin } from '../things.mjs';

const piece = (x, y, size, turn = 0) => at(x, y, at(-32, -32, coin.art()), { size, turn });
const heap = () => piece(-34, -22, 0.62, -12) + piece(34, -24, 0.66, 10) + piece(0, -34, 0.86, 4);

// Its rim is 150 wide, and lies at 0, 0.
const sieve = (full) =>
  inked('M-74 0Q-74 -17 0 -17T74 0Q74 17 0 17T-74 0Z', '#6E4A35', 5) +
  (full
    ? heap()
    : line('M-50 -2H50M-36 -9H36M-36 6H36M-30 -10L-12 12M-8 -13L10 13M14 -12L32 9', '#B0764F', 3)) +
  inked('M-74 0Q-74 17 0 17T74 0V24Q74 42 0 42T-74 24Z', '#E39F6C', 5) +
  fill('M-70 7Q-60 17 -20 19V24Q-58 22 -70 13Z', '#FFD0A0') +
  fill('M40 18Q70 13 71 6V24Q70 34 36 38Z', '#B5693C') +
  line('M-66 30Q0 48 66 30', '#8A4E2E', 3);

// What is too small falls through, on whatever is below; under the rim's middle, from 0, 0 down.
export const falling = () =>
  piece(-44, 16, 0.3) +
  piece(4, 8, 0.26) +
  piece(46, 20, 0.32) +
  piece(-14, 44, 0.34) +
  piece(32, 62, 0.28) +
  piece(66, 80, 0.26);

export const sifting = ({ full = true, mood = full ? 'glad' : 'sad' } = {}) =>
  figureArt('phone', { mood }) + at(131, 204, sieve(full)) + arm(POSES.phone.far) + arm(POSES.phone.near);
