// What a player owns, presses or is told, each on a tile of its own.
import { picture } from '../hand/picture.mjs';
import * as things from '../hand/things.mjs';
import { fileName } from './fileName.mjs';

const thing = (name, art) => picture(`things/${name}.svg`, 64, [0, 0, 64, 64], art);
const { medal, ...others } = things;

export default [
  ...Object.entries(others)
    .filter(([, draw]) => draw.art)
    .map(([name, draw]) => thing(fileName(name), draw.art)),
  ...[1, 2, 3].map((rank) => thing(`medal_${rank}`, () => medal.art(rank))),
];
