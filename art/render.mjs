// npm run art: renders every picture and sound that has changed, and updates the lists of them.
// `npm run art -- all` renders them all.
import { existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { fileURLToPath } from 'node:url';
import { gameDrawings, pictures, sounds } from './all.mjs';
import { encodeModule } from './encodeModule.mjs';
import { encodePicture } from './encodePicture.mjs';
import { encodeSound } from './encodeSound.mjs';
import { speak } from './hand/speak.mjs';
import { perform } from './hand/synth.mjs';
import { launcherIcons } from './launcher.mjs';
import { hashOf, sourceHashes } from './sources.mjs';

/**
 * The URL '..' resolves to a folder and ends in a slash, so paths are appended to it without one.
 */
const root = fileURLToPath(new URL('..', import.meta.url));
const manifest = `${root}art/rendered.json`;
/**
 * Without a manifest no hash matches, so everything is rendered.
 */
const hashesBefore = existsSync(manifest) ? JSON.parse(readFileSync(manifest, 'utf8')).files : {};
const rendersAll = process.argv.includes('all');

/** The encoders' sources are part of each hash, so that a new quality setting renders every file rendersAll. */
const encoders = (...files) =>
  files.map((file) => readFileSync(new URL(file, import.meta.url), 'utf8')).join();
const forPictures = encoders('encodePicture.mjs');
const forModules = encoders('encodeModule.mjs');
const forSounds = encoders('encodeSound.mjs', 'hand/synth.mjs');
const forVoices = encoders('encodeSound.mjs', 'hand/speak.mjs');

/** Many phones are 720 pixels wide. They would decode more than twice the pixels that they show. */
const forSmallPhones = pictures
  .filter(({ path, size }) => size[0] === 1080 && path.endsWith('.webp'))
  .map(({ path, svg }) => ({ file: `public/assets/${path.replace('.webp', '_720.webp')}`, svg, width: 720 }));

const drawn = [
  ...pictures.map(({ path, svg }) => ({ file: `public/assets/${path}`, svg })),
  ...forSmallPhones,
  ...launcherIcons,
];
const results = [
  ...drawn.map(({ file, svg, width }) => {
    // Drawn once, for the hash and the encoder alike: trays number their clip ids with a running
    // counter, so a second call could give another text. Only the encoding waits until the hash is
    // compared.
    const drawing = svg();
    return { file, hash: hashOf(drawing + forPictures), render: () => encodePicture(file, drawing, width) };
  }),
  ...gameDrawings.map(({ file, drawings }) => {
    const drawn = Object.fromEntries(Object.entries(drawings).map(([name, draw]) => [name, draw()]));
    return { file, hash: hashOf(JSON.stringify(drawn) + forModules), render: () => encodeModule(drawn) };
  }),
  ...sounds.map((sound) => ({
    file: sound.path,
    hash: hashOf(JSON.stringify(sound) + (sound.speech ? forVoices : forSounds)),
    render: async () => encodeSound(sound.speech ? await speak(sound.speech) : perform(sound), sound.bitrate),
  })),
];

for (const { file, hash, render } of results) {
  // An equal hash is not enough: a file that was deleted is rendered again although its source is
  // the same.
  if (!rendersAll && hash === hashesBefore[file] && existsSync(root + file)) continue;
  mkdirSync(dirname(root + file), { recursive: true });
  writeFileSync(root + file, await render());
  console.log(file);
}
/**
 * Skipped files are listed too, so what is left over from the old manifest is no longer produced
 * by anything. A picture renamed from a.webp to b.webp is written as b.webp, and a.webp is removed
 * here.
 */
const files = Object.fromEntries(results.map(({ file, hash }) => [file, hash]));
for (const file of Object.keys(hashesBefore).filter((name) => !(name in files))) {
  rmSync(root + file, { force: true });
  console.log(`${file} is gone`);
}

/**
 * Only the pictures themselves are listed; their 720-wide copies and the launcher icons are not.
 */
const names = pictures.map(({ path, size }) => `  '${path}': [${size.join(', ')}],\n`).sort();
writeFileSync(
  `${root}src/ui/pictures/pictures.ts`,
  `/** Every picture with its size on the 1080-wide stage. \`npm run art\` writes this file. */
export const pictures = {\n${names.join('')}} as const;\n`,
);
// Written last: if a render throws, the old hashes stay and the next run does the changed files
// again. The source hashes are those that rendered.test.ts compares.
writeFileSync(manifest, `${JSON.stringify({ sources: sourceHashes(), files }, null, 2)}\n`);
