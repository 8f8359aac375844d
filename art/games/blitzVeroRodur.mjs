/*
 * Draws a board game's pieces in two colours and several moods. Each mood is an object keyed by
 * the names in `men`, so a piece keeps its key whatever its mood.
 */
import { svg } from '../hand/draw.mjs';
import { aim, black, men, rocks, spot, white } from '../hand/toys/chessmen.mjs';
import { ground } from '../hand/toys/grounds.mjs';
import { opponent, park } from '../hand/toys/park.mjs';
import { tray } from '../hand/toys/tray.mjs';

const cell = (art) => svg(84, 84, art, { box: '-42 -42 84 84' });
const each = (draw) => () => Object.fromEntries(men.map((man) => [man, cell(draw(man))]));

export default {
  file: 'src/games/blitzVeroRodur/drawings.ts',
  drawings: {
    room: () => ground('blitzVeroRodur', { wall: park() }),
    // The box ends at -109 + 112 = 3, just below the 0 at which he is placed.
    pigeon: () => svg(160, 112, opponent(0, 0, 1), { box: '-84 -109 160 112' }),
    board: () => tray({ face: '#4C6B17', high: '#D3EE7C', low: '#24360A', ground: '#8FB53A' }, ''),
    proud: each((man) => white(man, 'proud')),
    sad: each((man) => white(man, 'sad')),
    calm: each((man) => black(man, 'calm')),
    scared: each((man) => black(man, 'scared')),
    glad: each((man) => black(man, 'glad')),
    // Rocks have no names, so their index is the key.
    rocks: () => Object.fromEntries(rocks.map((rock, which) => [which, cell(rock)])),
    aim: () => cell(aim),
    spot: () => cell(spot),
  },
};
