import { helmet, pigeon } from '../hand/animals.mjs';
import { at } from '../hand/draw.mjs';
import { county, room } from '../hand/play/rooms.mjs';

// The foreman knows how many there are, and says nothing.
const foreman = at(640, 384, pigeon({ wears: helmet() }), { size: 0.65 });

export default {
  file: 'src/games/cubyCounty/drawings.ts',
  drawings: { room: () => room('cubyCounty', county, { x: 411, more: foreman }) },
};
