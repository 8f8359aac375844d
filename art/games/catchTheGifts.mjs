/*
 * Draws things that fall, the man who runs for them and the basket with its load. Things share one
 * frame and the man's pictures another, so those of a kind can be swapped without a jump.
 */
import { at, svg } from '../hand/draw.mjs';
import { basket, bomb, present, rooftops, runner, startled, streaks, wreck } from '../hand/toys/gifts.mjs';

/**
 * The streaks come first, so the thing covers them.
 */
const thing = (art) => svg(90, 130, streaks + art, { box: '-45 -90 90 130' });
const WRAPS = [
  ['indigo', 10],
  ['red', -12],
  ['green', 8],
];
const man = (art) => svg(190, 210, art, { box: '-95 -200 190 210' });
const load = [
  at(-26, -56, present('green'), { size: 0.9, turn: -14 }),
  at(24, -54, present('red'), { size: 0.9, turn: 10 }),
];

export default {
  file: 'src/games/catchTheGifts/drawings.ts',
  drawings: {
    room: rooftops,
    // Keys are places in WRAPS: 0 is indigo, 1 red, 2 green.
    gifts: () =>
      Object.fromEntries(
        WRAPS.map(([wrap, turn], which) => [which, thing(at(0, 0, present(wrap), { turn }))]),
      ),
    bomb: () => thing(at(0, 0, bomb(), { turn: -8 })),
    runner: () => man(runner()),
    startled: () => man(startled()),
    basket: () => svg(140, 74, basket(), { box: '-70 -52 140 74' }),
    // Each gift is a picture of its own, but the shared box keeps both in their places when
    // stacked.
    load: () =>
      Object.fromEntries(
        load.map((gift, place) => [place, svg(140, 110, gift, { box: '-70 -100 140 110' })]),
      ),
    wreck: () => svg(290, 270, wreck(), { box: '-145 -135 290 270' }),
  },
};
