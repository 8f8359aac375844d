import { createListeners } from '../src/value/listeners.ts';

const BEAT_MS = 50;

/** News for the browsers that look on: one connection each, whatever they follow. */
export class Updates {
  readonly #listeners = createListeners<[topic: string, data: unknown]>();
  readonly send = this.#listeners.notify;
  readonly subscribe = this.#listeners.subscribe;
  readonly #beats = createListeners();
  #connections = 0;
  readonly #first = new Map<string, () => unknown>();
  #timer: NodeJS.Timeout | undefined;

  /** Runs again and again while a browser is connected. */
  readonly whileConnected = this.#beats.subscribe;

  /** What every browser is told as soon as it is connected: it may have missed the last news of this topic. */
  begin(topic: string, read: () => unknown): void {
    this.#first.set(topic, read);
  }

  /** As server-sent events, one event type for each topic. */
  stream(): Response {
    const text = new TextEncoder();
    let stop = () => {};
    const body = new ReadableStream<Uint8Array>({
      start: (controller) => {
        const tell = (topic: string, data: unknown) =>
          controller.enqueue(text.encode(`event: ${topic}\ndata: ${JSON.stringify(data)}\n\n`));
        for (const [topic, read] of this.#first) tell(topic, read());
        stop = this.subscribe(tell);
        if (this.#connections++ === 0) this.#timer = setInterval(this.#beats.notify, BEAT_MS);
      },
      cancel: () => {
        stop();
        if (--this.#connections === 0) clearInterval(this.#timer);
      },
    });
    return new Response(body, {
      headers: { 'content-type': 'text/event-stream', 'cache-control': 'no-cache' },
    });
  }
}
