/*
 * Keeps one server-sent event stream alive and hands its news to a set of listeners. `run` starts
 * a loop that checks the token, connects, reads until the connection ends, waits and connects
 * again. How a connection ended decides whether the loop goes on. The last event id and the count
 * of breaks live outside the loop, so they outlast both a reconnection and a rest.
 */
import { createParser, type EventSourceMessage } from 'eventsource-parser';
import type { Ref } from '../container/ref.ts';
import type { Json } from '../models/kit/kinds.ts';
import { httpProvider } from '../platform/http.ts';
import { appLogger } from '../services/log/log.ts';
import { authTokenProvider } from '../services/session/authToken.ts';
import { wait } from '../value/wait.ts';
import { dataOfResponse, parseObject, refusal } from './answer.ts';
import { type Failure, UnauthorizedException, UnhandledException } from './failures.ts';
import { retryDelay } from './nextStep.ts';
import type { AnyOperation } from './operation.ts';
import { QUERY_ADDRESS, requestOf } from './post.ts';
import type { SessionCheck } from './sessionGate.ts';
import type { StreamListener } from './streamNews.ts';
import type { TokenCheck } from './tokenCheck.ts';

export interface EventStream {
  readonly listeners: Set<StreamListener<Json>>;
  /** Opens the stream, or leaves it open. */
  run(): void;
  /** Closes it for now. It goes on after the last event when it runs again. */
  rest(): void;
  /** Opens it anew at once: the old connection may be dead without a sign. */
  reopen(): void;
}

/** Some servers tell how things stand at each opening and then end the stream, so an event alone shows nothing. */
const HOLDS_AFTER_MS = 10_000;

type End =
  | { readonly kind: 'broken'; readonly reason: unknown }
  | { readonly kind: 'unauthorized'; readonly failure: Failure }
  | { readonly kind: 'refused'; readonly failure: Failure };

interface Ends {
  /** The server refuses both the token and its renewal. */
  readonly sessionIsLost: () => void;
  /** The server has refused this stream for good. */
  readonly refused: () => void;
}

/** One live stream, kept open until it is told to rest. */
export function createEventStream(
  ref: Ref,
  tokens: TokenCheck,
  operation: AnyOperation,
  variables: Json,
  { sessionIsLost, refused }: Ends,
): EventStream {
  const listeners = new Set<StreamListener<Json>>();
  const notify: StreamListener<Json> = (news) => {
    // Goes through a copy, so a listener added meanwhile waits for the next news, and one removed
    // meanwhile is skipped.
    for (const listener of [...listeners]) if (listeners.has(listener)) listener(news);
  };
  let run: AbortController | undefined;
  let connection: AbortController | undefined;
  let lastEventId: string | undefined;
  let hasBegun = false;
  let breaks = 0;

  // Loops until `rest` aborts the signal, the session is signed out or the server refuses for
  // good. After the last two `run` stays set, so calling `run()` does nothing until `rest()` has
  // cleared it.
  async function keepOpen(signal: AbortSignal): Promise<void> {
    let wasUnauthorized = false;
    while (!signal.aborted) {
      const attempt = new AbortController();
      connection = attempt;
      const stop = AbortSignal.any([signal, attempt.signal]);
      const check = await tokens.check();
      if (signal.aborted || check.kind === 'signedOut') return;
      const end = await connect(stop, check, () => {
        wasUnauthorized = false;
      });
      if (signal.aborted) return;
      // One unauthorized end gets another try after a new token check. A second in a row, with no
      // answer in between, counts as a final refusal.
      if (end.kind === 'refused' || (end.kind === 'unauthorized' && wasUnauthorized)) {
        refused();
        notify({ kind: 'ended', failure: end.failure });
        return;
      }
      wasUnauthorized = end.kind === 'unauthorized';
      appLogger.debug(`The stream ${operation.name} broke: ${end.kind === 'broken' ? end.reason : end.kind}`);
      // One that is opened anew has not broken.
      if (!attempt.signal.aborted) breaks += 1;
      await wait(retryDelay(breaks), stop);
    }
  }

  async function connect(stop: AbortSignal, check: SessionCheck, useful: () => void): Promise<End> {
    const token = ref.read(authTokenProvider);
    // A token already known to be refused is not sent. This counts as a break, so the loop comes
    // back to check again.
    if (tokens.isRefused()) {
      if (check.kind === 'refused') sessionIsLost();
      return { kind: 'broken', reason: check.kind };
    }
    // Set before the request goes out: if the first attempt fails, the second one's success is
    // already told as `reopened`.
    const isReopening = hasBegun;
    hasBegun = true;
    const request = requestOf(ref, operation, variables, token, stop);
    const headers = {
      ...request.headers,
      accept: 'text/event-stream',
      ...(lastEventId && { 'last-event-id': lastEventId }),
    };
    try {
      const response = await ref.read(httpProvider).openEventStream(QUERY_ADDRESS, { ...request, headers });
      const { status } = response;
      if (status !== 200 || !response.body) {
        const failure = refusal(status, response.headers, parseObject(await response.text()));
        if (failure instanceof UnauthorizedException) throw failure;
        // 404 ends the stream for good, while 429, 503 or a 200 without a body lead to another
        // attempt.
        const isFinal = status >= 400 && status < 500 && status !== 429;
        return isFinal ? { kind: 'refused', failure } : { kind: 'broken', reason: status };
      }
      if (isReopening) notify({ kind: 'reopened' });
      const parser = createParser({
        onEvent: (event) => {
          if (take(event)) useful();
        },
      });
      // With 4 breaks so far, a connection that held for 12 seconds resets the count and its end
      // makes it 1; one that held for 3 seconds makes it 5.
      const openedAt = performance.now();
      await feed(response.body, parser.feed).finally(() => {
        if (performance.now() - openedAt >= HOLDS_AFTER_MS) breaks = 0;
      });
      return { kind: 'broken', reason: 'closed by the server' };
    } catch (error) {
      if (!(error instanceof UnauthorizedException)) return { kind: 'broken', reason: error };
      tokens.refuse(token);
      return { kind: 'unauthorized', failure: error };
    }
  }

  /** True when the event held data. */
  function take({ id, data }: EventSourceMessage): boolean {
    // Kept before the data is looked at, so an event that cannot be read is not asked for again.
    if (id !== undefined) lastEventId = id;
    if (!data) return false;
    try {
      const response = parseObject(data);
      if (!response || !('data' in response || 'errors' in response)) throw new UnhandledException();
      const answer = dataOfResponse(response, operation.name);
      if (Object.keys(answer).length === 0) return false;
      notify({ kind: 'answer', answer });
      return true;
    } catch (failure) {
      // Leaves through the parser and `feed` to the catch in `connect`, which ends the connection.
      // Other failures are told to the listeners, and reading goes on.
      if (failure instanceof UnauthorizedException) throw failure;
      notify({ kind: 'failure', failure });
      return false;
    }
  }

  return {
    listeners,
    run() {
      if (run) return;
      run = new AbortController();
      keepOpen(run.signal);
    },
    rest() {
      run?.abort();
      run = undefined;
    },
    // Aborts only the present attempt, not the run, so the loop goes round again without counting
    // a break.
    reopen: () => connection?.abort(),
  };
}

async function feed(body: ReadableStream<Uint8Array>, take: (text: string) => void): Promise<void> {
  const reader = body.getReader();
  const decoder = new TextDecoder();
  try {
    for (let part = await reader.read(); !part.done; part = await reader.read()) {
      // `stream: true` holds back the bytes of a character that is split between two parts until
      // the rest arrives.
      take(decoder.decode(part.value, { stream: true }));
    }
  } finally {
    // Also lets go of the body when `take` throws. A failing cancel is swallowed, so it cannot
    // turn up as an unhandled rejection.
    reader.cancel().catch(() => {});
  }
}
