// Line signs for controls and table heads. They are white, and screens tint them like the text beside them.
import { C, line } from '../hand/draw.mjs';
import * as glyphs from '../hand/glyphs.mjs';
import { picture } from '../hand/picture.mjs';
import { fileName } from './fileName.mjs';

export default Object.entries(glyphs).map(([name, { d }]) =>
  picture(`glyphs/${fileName(name)}.svg`, 24, [0, 0, 24, 24], () => line(d, C.white, 2.6)),
);
