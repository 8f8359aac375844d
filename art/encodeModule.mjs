// Drawings that belong to a game's code: a module with each one as the text of an `svg` element.
import { optimize } from 'svgo';

const small = (drawing) =>
  optimize(drawing, {
    multipass: true,
    floatPrecision: 1,
    plugins: [
      // Several of these stand on one page.
      { name: 'preset-default', params: { overrides: { cleanupIds: false } } },
      'removeXMLNS',
      { name: 'removeAttrs', params: { attrs: ['class', 'aria-hidden'] } },
    ],
  }).data;

export const encodeModule = (drawings) => {
  const lines = Object.entries(drawings).map(
    ([name, drawing]) => `export const ${name} =\n  '${small(drawing)}';\n`,
  );
  return `// \`npm run art\` writes this file.\n${lines.join('')}`;
};
