import type { IncomingMessage, ServerResponse } from 'node:http';
import { Readable } from 'node:stream';
import type { Connect, Plugin } from 'vite';
import { createSandbox } from './createSandbox.ts';
import type { Sandbox } from './sandbox.ts';

/** Serves the sandbox beside the app, in development and in the preview of a build. */
export function sandboxServer(): Plugin {
  const serve = ({ middlewares }: { middlewares: Connect.Server }) => {
    const sandbox = createSandbox();
    middlewares.use((request, response, next) => {
      // By this the app on a phone knows the time.
      response.setHeader('Date', new Date(sandbox.clock.now()).toUTCString());
      const { pathname } = new URL(request.url ?? '/', 'http://localhost');
      if (!sandbox.answers(pathname)) return next();
      // A page that leaves during its request is no fault, and takes no answer.
      answer(sandbox, request, response).catch((error) => response.destroyed || next(error));
    });
  };
  return { name: 'tarvelin-sandbox', configureServer: serve, configurePreviewServer: serve };
}

async function answer(sandbox: Sandbox, incoming: IncomingMessage, outgoing: ServerResponse): Promise<void> {
  const gone = new AbortController();
  outgoing.on('close', () => gone.abort());
  const hasBody = incoming.method !== 'GET' && incoming.method !== 'HEAD';
  const request = new Request(new URL(incoming.url ?? '/', `http://${incoming.headers.host}`), {
    method: incoming.method,
    headers: Object.entries(incoming.headers).map(([name, value]): [string, string] => [name, String(value)]),
    signal: gone.signal,
    ...(hasBody && { body: Readable.toWeb(incoming) as ReadableStream, duplex: 'half' }),
  });
  const response = await sandbox.handle(request);
  outgoing.writeHead(response.status, Object.fromEntries(response.headers));
  if (!response.body) {
    outgoing.end();
    return;
  }
  outgoing.flushHeaders();
  const body = Readable.fromWeb(response.body as import('node:stream/web').ReadableStream);
  // A cut connection is an ordinary end here; the browser sees it as the fault it is meant to be.
  body.on('error', () => outgoing.destroy());
  gone.signal.addEventListener('abort', () => body.destroy());
  body.pipe(outgoing);
}
