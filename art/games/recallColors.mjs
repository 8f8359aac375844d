/*
 * Draws a night room, a thought, a hole and a marble, and two marks that differ just in the word
 * given to `mark`.
 */
import { hole, marble, mark, thought } from '../hand/play/boards.mjs';
import { night, room } from '../hand/play/rooms.mjs';

export default {
  file: 'src/games/recallColors/drawings.ts',
  drawings: {
    room: () => room('recallColors', night, { x: 536 }),
    thought,
    hole,
    marble,
    tick: () => mark('right'),
    cross: () => mark('wrong'),
  },
};
