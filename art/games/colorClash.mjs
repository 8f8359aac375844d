import { painted, puddle } from '../hand/play/paint.mjs';
import { paintShop, room } from '../hand/play/rooms.mjs';

// As the app's texts name the colours in each language.
const WORDS = [
  ...['RED', 'GREEN', 'BLUE', 'YELLOW'],
  ...['लाल', 'हरा', 'नीला', 'पीला'],
  ...['LAAL', 'HARA', 'NEELA', 'PEELA'],
];

export default {
  file: 'src/games/colorClash/drawings.ts',
  drawings: {
    room: () => room('colorClash', paintShop),
    puddle,
    words: () => Object.fromEntries(WORDS.map((word) => [word, painted(word)])),
  },
};
