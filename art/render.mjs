// npm run art: renders every picture and sound whose source has changed, and writes down what there is.
// `npm run art -- all` renders them all.
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { fileURLToPath } from 'node:url';
import { pictures } from './all.mjs';
import { encodePicture } from './encodePicture.mjs';
import { sourceHashes } from './sources.mjs';

const root = fileURLToPath(new URL('..', import.meta.url));
const hashOf = (text) => createHash('sha256').update(text).digest('hex').slice(0, 16);
const manifest = `${root}art/rendered.json`;
const before = existsSync(manifest) ? JSON.parse(readFileSync(manifest, 'utf8')).files : {};
const again = process.argv.includes('all');

/** How things are encoded counts too: another quality makes every file stale. */
const encoders = hashOf(readFileSync(new URL('encodePicture.mjs', import.meta.url)));

const files = {};
for (const picture of pictures) {
  const file = `public/assets/${picture.path}`;
  const drawing = picture.svg();
  files[file] = hashOf(drawing + encoders);
  if (!again && files[file] === before[file] && existsSync(root + file)) continue;
  mkdirSync(dirname(root + file), { recursive: true });
  writeFileSync(root + file, await encodePicture(picture, drawing));
  console.log(file);
}
for (const file of Object.keys(before).filter((file) => !(file in files))) {
  rmSync(root + file, { force: true });
  console.log(`${file} is gone`);
}

const names = pictures.map(({ path, size }) => `  '${path}': [${size.join(', ')}],\n`).sort();
writeFileSync(
  `${root}src/ui/pictures.ts`,
  `/** Every picture with its size on the 1080-wide stage. \`npm run art\` writes this file. */
export const pictures = {\n${names.join('')}} as const;\n`,
);
writeFileSync(manifest, `${JSON.stringify({ sources: sourceHashes(), files }, null, 2)}\n`);
