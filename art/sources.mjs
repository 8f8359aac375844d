// Hashes of the sources, by which a test finds committed pictures and sounds that are out of date.
import { createHash } from 'node:crypto';
import { readdirSync, readFileSync } from 'node:fs';
import voices from './sounds/voices.mjs';

const folder = new URL('.', import.meta.url);

export const hashOf = (text) => createHash('sha256').update(text).digest('hex').slice(0, 16);

export const sourceHashes = () => ({
  ...Object.fromEntries(
    readdirSync(folder, { recursive: true })
      .filter((file) => file.endsWith('.mjs'))
      .sort()
      .map((file) => [file, hashOf(readFileSync(new URL(file, folder)))]),
  ),
  // Read aloud from the texts of the app.
  'spoken texts': hashOf(JSON.stringify(voices)),
});
