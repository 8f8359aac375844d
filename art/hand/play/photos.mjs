// The naming game's pictures: thirty things, four photographs of each. A photograph differs in colour, light and bearing;
// on the fourth the thing would rather not be known.
import { at, C, cutPath, fill, inked, svg } from '../draw.mjs';
import { face } from './faces.mjs';
import { THINGS } from './things.mjs';

export const photographed = Object.keys(THINGS);

/** All lie on one field, so that a photograph is its light, a thing, at times a disguise, and the paper over them. */
const layer = (body) => svg(112, 122, body);
const inPhoto = (art) => layer(at(56, 54, art, { size: 0.92 }));

// Each photograph gives the thing its own colours.
const TONES = { face: 'var(--tone)', high: 'var(--high)', low: 'var(--low)' };

export const light = (wall, ground) =>
  layer(fill('M7 7H105V101H7Z', wall) + fill('M7 78H105V101H7Z', ground));
export const photoThing = (name) => inPhoto(THINGS[name].draw(TONES));
export const photoDisguise = (name) => inPhoto(face('disguise', ...THINGS[name].wears));
export const photoPaper = () =>
  layer(
    `<path fill="${C.paper}" fill-rule="evenodd" d="${cutPath(108, 118, 9, 2, 2)}M17 8H104V100H8V17Z"/>` +
      inked(cutPath(108, 118, 9, 2, 2), 'none', 3.4),
  );

export const peg = () =>
  svg(
    30,
    56,
    inked('M5 4H25L22 52H8Z', '#E2A566', 5) +
      fill('M13.5 7H16.5V50H13.5Z', '#99623A') +
      inked('M3 24H27V31H3Z', C.steel, 4),
  );
