/*
 * Draws a carrom game: the stall around it, the board, the discs and the words shouted for a hit
 * or a miss. Discs are centred on 0, 0 and framed by their own radius.
 */
import { svg } from '../hand/draw.mjs';
import { arrowHead, bench, carrom, coin, ring, stall, striker } from '../hand/toys/carrom.mjs';
import { ground } from '../hand/toys/grounds.mjs';
import { shout } from '../hand/toys/shout.mjs';

/**
 * A radius: the picture is 33.6 wide.
 */
const COIN = 16.8;
const STRIKER = 24.6;
const RING = 44.8;
// The side of a disc and the ink overflow.
const around = (radius, art) =>
  svg(2 * radius, 2 * radius, art, { box: `${-radius} ${-radius} ${2 * radius} ${2 * radius}` });

export default {
  file: 'src/games/quickCarrom/drawings.ts',
  drawings: {
    room: () => ground('quickCarrom', { wall: stall(), more: bench() }),
    board: () => carrom(),
    coin: () => around(COIN, coin(0, 0, COIN)),
    striker: () => around(STRIKER, striker(0, 0, STRIKER)),
    ring: () => around(RING, ring(0, 0, RING)),
    // The size is written out, so a change of COIN leaves the arrow's frame as it is.
    arrow: () => around(16.8, arrowHead()),
    hit: () => shout('Hit!', 'hit'),
    miss: () => shout('Miss!', 'miss'),
  },
};
