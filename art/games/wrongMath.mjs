import { blackboard } from '../hand/play/boards.mjs';
import { room } from '../hand/play/rooms.mjs';

export default {
  file: 'src/games/wrongMath/drawings.ts',
  drawings: { room: () => room('wrongMath'), blackboard },
};
