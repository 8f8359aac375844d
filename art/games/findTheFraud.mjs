/*
 * Draws just a room, with the line-up as its scene, set at x 530.
 */
import { lineUp, room } from '../hand/play/rooms.mjs';

export default {
  file: 'src/games/findTheFraud/drawings.ts',
  drawings: { room: () => room('findTheFraud', lineUp, { x: 530 }) },
};
