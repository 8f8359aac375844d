import { readdirSync, readFileSync } from 'node:fs';
import type { Sandbox } from './sandbox.ts';

const folder = new URL('./assets/', import.meta.url);

/** Plays the host of the large files that are not part of the app. */
export function addAssets(sandbox: Sandbox): void {
  for (const file of readdirSync(folder, { recursive: true, encoding: 'utf8' })) {
    if (!file.endsWith('.mp3')) continue;
    sandbox.route(
      `/sandbox/assets/${file}`,
      () => new Response(readFileSync(new URL(file, folder)), { headers: { 'content-type': 'audio/mpeg' } }),
    );
  }
}
