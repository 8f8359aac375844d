/*
 * Draws a darkroom, the paper and peg for a photo, four coloured lights, and for each photographed
 * name a thing and its disguise under the same key.
 */
import { C } from '../hand/draw.mjs';
import { light, peg, photoDisguise, photographed, photoPaper, photoThing } from '../hand/play/photos.mjs';
import { darkroom, room } from '../hand/play/rooms.mjs';

const ofEach = (draw) => () => Object.fromEntries(photographed.map((name) => [name, draw(name)]));

export default {
  file: 'src/games/pikPick/drawings.ts',
  drawings: {
    room: () => room('pikPick', darkroom),
    peg,
    paper: photoPaper,
    blue: () => light(C.blueHi, '#4FA9E6'),
    amber: () => light(C.amberHi, '#F0A93A'),
    // The pale colour comes first, the deeper one second.
    pink: () => light('#F4C3E2', '#DC8CC0'),
    violet: () => light('#C8BCFF', '#9C8AE8'),
    things: ofEach(photoThing),
    disguises: ofEach(photoDisguise),
  },
};
