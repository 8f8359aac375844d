/*
 * Pairs a blackboard with the room named 'wrongMath', given no scene of its own.
 */
import { blackboard } from '../hand/play/boards.mjs';
import { room } from '../hand/play/rooms.mjs';

export default {
  file: 'src/games/equations/drawings.ts',
  drawings: { room: () => room('wrongMath'), blackboard },
};
