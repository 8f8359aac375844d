import { wait } from '../src/value/wait.ts';
import type { Handler, Sandbox } from './sandbox.ts';

/** What goes wrong with an answer. The fields can be combined. */
interface Fault {
  /** The operation is carried out first, and only its answer suffers. */
  readonly takesEffect?: boolean;
  /** Milliseconds before anything else happens. With `takesEffect` the answer comes late. */
  readonly delay?: number;
  /** Never answers. "after headers" sends these, and no body. */
  readonly silent?: boolean | 'after headers';
  /** The connection breaks. */
  readonly cut?: boolean;
  /** A GraphQL error with this message. */
  readonly error?: string;
  readonly status?: number;
  readonly headers?: Record<string, string>;
  /** Text goes out as it is, anything else as JSON. A stream that opens and closes at once is "". */
  readonly body?: unknown;
}

/** A request as it arrived. */
export interface Received {
  readonly operation: string;
  readonly variables: unknown;
  readonly at: number;
  /** The number of the access token; 0 for none. */
  readonly token: number;
  readonly userAgent: string | null;
  readonly lastEventId?: string;
}

interface OpenStream {
  readonly operation: string;
  readonly since: number;
  readonly send: (event: string) => void;
  readonly cut: () => void;
}

const never = new Promise<never>(() => {});
const encoder = new TextEncoder();

/** Wraps the backend's handler: records all requests, and makes answers fail as the control address has asked. */
export function withFaults(sandbox: Sandbox, answer: Handler): Handler {
  const faults: { operation: string; times: number; fault: Fault }[] = [];
  const received: Received[] = [];
  const streams = new Set<OpenStream>();
  let outage: { readonly until: number; readonly retryAfter: number | undefined } | undefined;
  const streamsOf = (operation: unknown) =>
    [...streams].filter((stream) => operation === undefined || stream.operation === operation);

  sandbox.command('failNext', ({ operation, times = 1, ...fault }) => {
    if (typeof operation !== 'string') throw new Error('Name the operation that is to fail');
    faults.push({ operation, times: Number(times), fault });
  });
  sandbox.command('stopFailing', () => faults.splice(0).length);
  sandbox.command('requests', () => [...received]);
  sandbox.command('forgetRequests', () => received.splice(0).length);
  sandbox.command('openStreams', () => [...streams].map(({ operation, since }) => ({ operation, since })));
  sandbox.command('cutStreams', ({ operation }) => {
    for (const stream of streamsOf(operation)) stream.cut();
  });
  // Without data an event is empty; { getCashBattle: null } tells of a contest that is gone.
  sandbox.command('sendToStreams', ({ operation, data }) => {
    const event = data === undefined ? 'event: next\ndata:\n\n' : `data: ${JSON.stringify({ data })}\n\n`;
    for (const stream of streamsOf(operation)) stream.send(event);
  });
  /** { retryAfter?, seconds }: for so long the server is closed for everybody. */
  sandbox.command('setOutage', ({ retryAfter, seconds }) => {
    outage = {
      until: sandbox.clock.now() + Number(seconds) * 1000,
      retryAfter: retryAfter === undefined ? undefined : Number(retryAfter),
    };
  });
  sandbox.onReset(() => {
    outage = undefined;
    faults.length = 0;
    received.length = 0;
    for (const stream of streams) stream.cut();
  });

  const faultOf = (operation: string): Fault | undefined => {
    const next = faults.find((fault) => fault.times > 0 && fault.operation === operation);
    if (next) next.times -= 1;
    return next?.fault;
  };

  async function spoil(fault: Fault, request: Request): Promise<Response> {
    const real = fault.takesEffect ? await answer(request) : undefined;
    if (fault.delay) await wait(fault.delay);
    if (fault.cut) return broken();
    if (fault.silent === 'after headers') return new Response(new ReadableStream());
    if (fault.silent) return never;
    if (fault.error !== undefined) return Response.json({ errors: [{ message: fault.error }], data: null });
    const { status, headers, body = '' } = fault;
    if (status === undefined && fault.body === undefined) return real ?? answer(request);
    return new Response(typeof body === 'string' ? body : JSON.stringify(body), { status, headers });
  }

  function follow(operation: string, response: Response): Response {
    const events = response.body!.getReader();
    let stream: OpenStream;
    const body = new ReadableStream<Uint8Array>({
      start(out) {
        const leave = () => {
          streams.delete(stream);
          events.cancel().catch(() => {});
        };
        stream = {
          operation,
          since: sandbox.clock.now(),
          send: (event) => out.enqueue(encoder.encode(event)),
          cut() {
            leave();
            out.error(new Error('Cut, as the sandbox was told'));
          },
        };
        streams.add(stream);
      },
      async pull(out) {
        const part = await events.read();
        if (!streams.has(stream)) return;
        if (!part.done) return out.enqueue(part.value);
        streams.delete(stream);
        out.close();
      },
      cancel() {
        streams.delete(stream);
        return events.cancel();
      },
    });
    return new Response(body, response);
  }

  return async (request) => {
    const text = await request.text();
    const again = new Request(request.url, {
      method: request.method,
      headers: request.headers,
      signal: request.signal,
      ...(text && { body: text }),
    });
    const { operationName, variables } = contentOf(text);
    const operation = String(operationName);
    const begun = performance.now();
    received.push({
      operation,
      variables,
      at: sandbox.clock.now(),
      token: Number(/\d+$/.exec(request.headers.get('authorization') ?? '')?.[0] ?? 0),
      userAgent: request.headers.get('user-agent'),
      lastEventId: request.headers.get('last-event-id') ?? undefined,
    });
    const isClosed = outage && sandbox.clock.now() < outage.until;
    const fault = isClosed ? closed(outage?.retryAfter) : faultOf(operation);
    const response = await (fault ? spoil(fault, again) : answer(again));
    const duration = Math.round(performance.now() - begun);
    sandbox.updates.send('request', { operation, status: response.status, duration });
    const isStream = response.body && response.headers.get('content-type')?.startsWith('text/event-stream');
    return isStream ? follow(operation, response) : response;
  };
}

const closed = (retryAfter: number | undefined): Fault => ({
  status: 503,
  ...(retryAfter !== undefined && { headers: { 'retry-after': String(retryAfter) } }),
});

function contentOf(body: string): { readonly operationName?: unknown; readonly variables?: unknown } {
  try {
    return Object(JSON.parse(body));
  } catch {
    return { operationName: '' };
  }
}

/** The browser sees an answer that ends too early. */
const broken = () =>
  new Response(new ReadableStream({ start: (out) => out.error(new Error('Cut, as the sandbox was told')) }));
