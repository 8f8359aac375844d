import { provider } from '../container/providers.ts';
import { platformProvider } from './platform.ts';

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

/** A file of any host on the web, as text. */
type GetText = (address: string) => Promise<Pick<HttpAnswer, 'status' | 'text'>>;

export interface HttpPort {
  readonly get: GetText;
  post(address: string, request: HttpRequest): Promise<HttpAnswer>;
  /** Answers as soon as the server begins to; the events are in the body. */
  openEventStream(address: string, request: HttpRequest): Promise<Response>;
}

/** Sending takes a slow phone 5 ms. What the same tap changes on the screen comes first. */
export const sendSoon: typeof fetch = async (...request) => {
  await new Promise((resolve) => setTimeout(resolve));
  return fetch(...request);
};

/** The API is asked alike on the phone and in the browser: a web view's own `fetch` can stream, a bridged one cannot. */
export const createHttp = (send: typeof fetch, get: GetText): HttpPort => ({
  get,
  async post(address, request) {
    const answer = await send(address, { method: 'POST', ...request });
    return { status: answer.status, headers: answer.headers, text: await answer.text() };
  },
  openEventStream: (address, request) => send(address, { method: 'POST', cache: 'no-store', ...request }),
});

export const httpProvider = provider('httpProvider', (ref) => ref.read(platformProvider).http, {
  keepAlive: true,
  belongsTo: 'phone',
});
