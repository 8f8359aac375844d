// Words inside a picture are outlines, as a picture shown as an image has no fonts of its own.
// Runs where pictures are made, never on the phone.
import { readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import opentype from 'opentype.js';
import { C, fill, inked } from './draw.mjs';

const open = {};
const font = (text, style) => {
  const name = `${/[\u0900-\u097f]/.test(text) ? 'devanagari' : 'latin'}-${style}`;
  const file = () =>
    readFileSync(fileURLToPath(import.meta.resolve(`@fontsource/poppins/files/poppins-${name}.woff`)));
  open[name] ??= opentype.parse(new Uint8Array(file()).buffer);
  return open[name];
};

// The outline of a line of text, its first letter's foot at x and y. Anchor 0 starts there, 0.5 centres, 1 ends.
export const outline = (
  text,
  size,
  { x = 0, y = 0, anchor = 0, style = '900-italic', spacing = -0.02 } = {},
) => {
  const options = { letterSpacing: spacing };
  const width = font(text, style).getAdvanceWidth(text, size, options);
  return {
    width,
    d: font(text, style)
      .getPath(text, x - width * anchor, y, size, options)
      .toPathData(1),
  };
};

// `ink` is the width of the dark edge around the letters; 0 leaves them bare.
export const lettering = (text, size, { colour = C.white, ink = 0, ...place } = {}) => {
  const { d } = outline(text, size, place);
  return (ink ? inked(d, C.ink, ink * 2) : '') + fill(d, colour);
};
