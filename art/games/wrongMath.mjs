/*
 * Draws a schoolroom, and the blackboard as a drawing apart from it.
 */
import { blackboard } from '../hand/play/boards.mjs';
import { room, school } from '../hand/play/rooms.mjs';

export default {
  file: 'src/games/wrongMath/drawings.ts',
  drawings: { room: () => room('wrongMath', school), blackboard },
};
