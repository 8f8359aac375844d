import type { Sandbox } from './sandbox.ts';

/**
 * The phone that the app believes to run on. Settings stay until they are changed or reset ("network",
 * "tablet", "faults"); events happen once ("link", "sms"); sinks keep, in order, what the app hands to the
 * outside: native calls, crash reports, log lines, vibrations.
 */
export class Phone {
  #settings: Record<string, unknown> = {};
  readonly #sinks = new Map<string, unknown[]>();

  constructor(private readonly sandbox: Sandbox) {
    sandbox.route('/sandbox/phone', (request) => this.#answer(request));
    sandbox.updates.onConnect('phone', () => this.#settings);
    sandbox.command('setPhone', (changes) => this.set(changes));
    sandbox.command('tellPhone', ({ event, data }) => sandbox.updates.send('phone-event', { event, data }));
    sandbox.command('readSink', ({ sink }) => this.#sinks.get(String(sink)) ?? []);
    sandbox.command('emptySinks', () => this.#sinks.clear());
    sandbox.onReset(() => {
      this.#sinks.clear();
      this.#settings = {};
      sandbox.updates.send('phone', this.#settings);
    });
  }

  set(changes: Record<string, unknown>): void {
    this.#settings = { ...this.#settings, ...changes };
    this.sandbox.updates.send('phone', this.#settings);
  }

  setting(name: string): unknown {
    return this.#settings[name];
  }

  /** A message for the browser that has this token. */
  push(message: { readonly token: string }): void {
    this.sandbox.updates.send('push', message);
  }

  record(sink: string, entry: unknown): void {
    const entries = this.#sinks.get(sink) ?? [];
    this.#sinks.set(sink, entries);
    entries.push(entry);
    this.sandbox.updates.send('sink', { sink, entry });
  }

  async #answer(request: Request): Promise<Response> {
    if (request.method === 'GET') return Response.json(this.#settings);
    const entries = (await request.json()) as { sink: string; entry: unknown }[];
    for (const { sink, entry } of entries) this.record(sink, entry);
    return new Response(null, { status: 204 });
  }
}
