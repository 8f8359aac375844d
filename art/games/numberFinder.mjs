/*
 * Draws just a room, with the store as its scene.
 */
import { room, store } from '../hand/play/rooms.mjs';

export default {
  file: 'src/games/numberFinder/drawings.ts',
  drawings: { room: () => room('numberFinder', store) },
};
