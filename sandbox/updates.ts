import { createListeners } from '../src/value/listeners.ts';

const TICK_MS = 50;

/** Sends news to the connected browsers. Each has one connection for all topics. */
export class Updates {
  readonly #listeners = createListeners<[topic: string, data: unknown]>();
  readonly send = this.#listeners.notify;
  readonly subscribe = this.#listeners.subscribe;
  readonly #ticks = createListeners();
  #connections = 0;
  readonly #onConnect = new Map<string, () => unknown>();
  #timer: NodeJS.Timeout | undefined;

  /** Runs again and again while a browser is connected. */
  readonly whileConnected = this.#ticks.subscribe;

  /** Sends this to each browser that connects: it may have missed the last news of the topic. */
  onConnect(topic: string, read: () => unknown): void {
    this.#onConnect.set(topic, read);
  }

  /** As server-sent events, one event type for each topic. */
  stream(): Response {
    const text = new TextEncoder();
    let stop = () => {};
    const body = new ReadableStream<Uint8Array>({
      start: (controller) => {
        const tell = (topic: string, data: unknown) =>
          controller.enqueue(text.encode(`event: ${topic}\ndata: ${JSON.stringify(data)}\n\n`));
        for (const [topic, read] of this.#onConnect) tell(topic, read());
        stop = this.subscribe(tell);
        if (this.#connections++ === 0) this.#timer = setInterval(this.#ticks.notify, TICK_MS);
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
