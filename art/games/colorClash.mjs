import { painted, puddle } from '../hand/play/paint.mjs';
import { paintShop, room } from '../hand/play/rooms.mjs';

export default {
  file: 'src/games/colorClash/drawings.ts',
  drawings: {
    room: () => room('colorClash', paintShop),
    puddle,
    RED: () => painted('RED'),
    GREEN: () => painted('GREEN'),
    BLUE: () => painted('BLUE'),
    YELLOW: () => painted('YELLOW'),
  },
};
