import { readdirSync, readFileSync } from 'node:fs';
import type { Sandbox } from './sandbox.ts';

const folder = new URL('./assets/', import.meta.url);
const types: Readonly<Record<string, string>> = { mp3: 'audio/mpeg', mp4: 'video/mp4' };

/** Plays the host of the large files that are not part of the app. */
export function addAssets(sandbox: Sandbox): void {
  for (const file of readdirSync(folder, { recursive: true, encoding: 'utf8' })) {
    const type = types[file.split('.').pop() ?? ''];
    if (!type) continue;
    sandbox.route(`/sandbox/assets/${file}`, (request) =>
      partOf(readFileSync(new URL(file, folder)), type, request.headers.get('range')),
    );
  }
}

/** A film asks for its parts as it needs them: "bytes=0-" or "bytes=1000-1999". */
function partOf(file: Uint8Array<ArrayBuffer>, type: string, range: string | null): Response {
  const headers = { 'content-type': type, 'accept-ranges': 'bytes' };
  const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(range ?? '') ?? [];
  if (from === undefined) return new Response(file, { headers });
  const start = Number(from);
  const end = Math.min(to ? Number(to) : file.length - 1, file.length - 1);
  if (start > end) return new Response(null, { status: 416 });
  return new Response(file.subarray(start, end + 1), {
    status: 206,
    headers: { ...headers, 'content-range': `bytes ${start}-${end}/${file.length}` },
  });
}
