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

/** A drawing, or several by their names. */
const written = (drawn) =>
  typeof drawn === 'string'
    ? `\n  '${small(drawn)}'`
    : ` {\n${Object.entries(drawn)
        .map(([name, drawing]) => `  ${name}:\n    '${small(drawing)}',\n`)
        .join('')}}`;

export const encodeModule = (drawings) => {
  const lines = Object.entries(drawings).map(([name, drawn]) => `export const ${name} =${written(drawn)};\n`);
  return `// \`npm run art\` writes this file.\n// biome-ignore-all format: nobody reads it.\n${lines.join('')}`;
};
