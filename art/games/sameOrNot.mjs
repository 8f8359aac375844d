/*
 * Draws a gallery room and the cord, which is passed on just as it is imported.
 */
import { cord } from '../hand/play/boards.mjs';
import { gallery, room } from '../hand/play/rooms.mjs';

export default {
  file: 'src/games/sameOrNot/drawings.ts',
  drawings: { room: () => room('sameOrNot', gallery), cord },
};
