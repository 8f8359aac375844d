// One picture for each game, with more of its stage above for cards that are taller than wide.
import { cover, GAMES } from '../hand/covers.mjs';
import { drawingOf, picture } from '../hand/picture.mjs';
import { fileName } from './fileName.mjs';

export default Object.keys(GAMES).map((game) =>
  picture(`svgs/game/cover_side/${fileName(game)}.webp`, 480, [0, -40, 120, 160], () =>
    drawingOf(cover(game)),
  ),
);
