/*
 * Checks the committed output against the manifest that the art script writes, without rendering
 * anything: the source hashes must be current, the listed files must exist, and they must keep to
 * their size limits.
 */
import { existsSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { soundFiles } from '../src/services/sound/soundFiles.ts';
import rendered from './rendered.json';
import { sourceHashes } from './sources.mjs';

const files = Object.keys(rendered.files);
const read = (file: string) => readFileSync(new URL(`../${file}`, import.meta.url));

test('what ships comes from the sources as they are; if not, run "npm run art"', () => {
  expect(rendered.sources).toEqual(sourceHashes());
  expect(files.filter((file) => !existsSync(new URL(`../${file}`, import.meta.url)))).toEqual([]);
});

test('pictures and effects are small, and no picture asks for a font', () => {
  const tooLarge = (file: string) => {
    // Spoken help is audio too, but has the pictures' limit of 100,000 bytes instead of 15,000.
    // Files outside public have none.
    const isEffect = file.startsWith('public/assets/audio/') && !file.includes('/help_');
    const limit = isEffect ? 15_000 : 100_000;
    return file.startsWith('public/') && read(file).length > limit;
  };
  expect(files.filter(tooLarge)).toEqual([]);
  expect(files.filter((file) => file.endsWith('.svg') && read(file).includes('<text'))).toEqual([]);
  const known: readonly string[] = Object.values(soundFiles);
  const effects = files.filter((file) => file.startsWith('public/assets/audio/'));
  // An audio file that soundFiles does not name fails, help included.
  expect(effects.filter((file) => !known.includes(file.replace('public/assets/audio/', '')))).toEqual([]);
});
