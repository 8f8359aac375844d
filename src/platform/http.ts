import { provider } from '../container/providers.ts';

export interface HttpRequest {
  readonly headers: Readonly<Record<string, string>>;
  readonly body: string;
  readonly signal: AbortSignal;
}

/** Any status is an answer. The whole body has arrived. */
export interface HttpAnswer {
  readonly status: number;
  readonly headers: Headers;
  readonly text: string;
}

interface HttpPort {
  post(address: string, request: HttpRequest): Promise<HttpAnswer>;
  /** Answers as soon as the server begins to; the events are in the body. */
  openEventStream(address: string, request: HttpRequest): Promise<Response>;
}

/** The same on the phone and in the browser: a web view's own `fetch` can stream, a bridged one cannot. */
export const createHttp = (send: typeof fetch): HttpPort => ({
  async post(address, request) {
    const answer = await send(address, { method: 'POST', ...request });
    return { status: answer.status, headers: answer.headers, text: await answer.text() };
  },
  openEventStream: (address, request) => send(address, { method: 'POST', cache: 'no-store', ...request }),
});

export const httpProvider = provider('httpProvider', () => createHttp((...request) => fetch(...request)), {
  keepAlive: true,
  belongsTo: 'phone',
});
