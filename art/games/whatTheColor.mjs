/*
 * Draws a room of bubbles, set at x 536, and passes on the tray and dome.
 */
import { dome, tray } from '../hand/play/boards.mjs';
import { bubbles, room } from '../hand/play/rooms.mjs';

export default {
  file: 'src/games/whatTheColor/drawings.ts',
  drawings: { room: () => room('whatTheColor', bubbles, { x: 536 }), tray, dome },
};
