// A picture that ships as a file of its own: the part `box` of a drawing, `width` units wide on the 1080-wide stage.
import { at } from './draw.mjs';

export const picture = (path, width, [x, y, w, h], art) => {
  const size = width / w;
  const height = Math.round(h * size);
  const svg = () =>
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}">${at(-x * size, -y * size, art(), { size })}</svg>`;
  return { path, size: [width, height], svg };
};

// What stands in a picture made for a page, to be put into another one.
export const drawingOf = (page) => page.replace(/^<svg[^>]*>/, '').replace(/<\/svg>$/, '');
