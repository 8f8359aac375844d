/*
 * Draws one card and, for each name in `pairNames`, a thing in two states and a face in three.
 */
import { pairCard, pairFace, pairNames, pairThing } from '../hand/play/pairs.mjs';

/**
 * The five sets share their keys, so one name finds a thing and its faces.
 */
const ofEach = (draw) => () => Object.fromEntries(pairNames.map((name) => [name, draw(name)]));

export default {
  file: 'src/games/pairs/drawings.ts',
  drawings: {
    card: pairCard,
    things: ofEach((name) => pairThing(name, false)),
    changedThings: ofEach((name) => pairThing(name, true)),
    calm: ofEach((name) => pairFace(name, 'calm')),
    winking: ofEach((name) => pairFace(name, 'wink')),
    disguised: ofEach((name) => pairFace(name, 'disguise')),
  },
};
