/*
 * Supplies a bird game's scenery, poses and obstacles as functions, so no entry is drawn until it
 * is called.
 */
import { svg } from '../hand/draw.mjs';
import { bird, bump, column, feathers, star, valley, wood } from '../hand/toys/bird.mjs';

/**
 * One box for all three poses keeps the bird in place when they swap.
 */
const BIRD = { box: '-84 -62 150 124' };
/** From the ground up to far above the phone's edge. */
const LENGTH = 460;
/**
 * A width of 24 gives a 30 by 463 picture: 3 spare units left, right and below, none above.
 */
const columns = (width) => () =>
  Object.fromEntries(
    [0, 1, 2, 5].map((value) => [
      value,
      svg(width + 6, LENGTH + 3, column(width, LENGTH, value), { box: `-3 0 ${width + 6} ${LENGTH + 3}` }),
    ]),
  );

export default {
  file: 'src/games/birdGame/drawings.ts',
  drawings: {
    room: valley,
    wood,
    gliding: () => svg(150, 124, bird({ wing: 'up' }), BIRD),
    flapping: () => svg(150, 124, bird({ wing: 'down' }), BIRD),
    hurt: () => svg(150, 124, bird({ hurt: true }), BIRD),
    thin: columns(24),
    wide: columns(114),
    stars: () =>
      svg(120, 120, star(-8, -14, 1.5) + star(32, 10, 0.9) + star(-8, 34, 0.7), { box: '-60 -60 120 120' }),
    feathers: () => svg(260, 260, bump(80, -40, 1.1) + feathers(), { box: '-130 -130 260 260' }),
  },
};
