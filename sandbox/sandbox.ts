import { Clock } from './clock.ts';
import { Documents } from './documents.ts';
import { Phone } from './phone.ts';
import { Updates } from './updates.ts';

export type Handler = (request: Request) => Response | Promise<Response>;
export type Command = (args: Record<string, unknown>) => unknown;

/**
 * The backend and the phone, played on this machine. Each part of it registers the addresses it answers,
 * the commands of the control address, and how it goes back to the seed.
 */
export class Sandbox {
  readonly clock = new Clock();
  readonly updates = new Updates();
  readonly #routes = new Map<string, Handler>();
  readonly #commands = new Map<string, Command>();
  readonly #resets: ((lagMs: number) => void)[] = [];
  readonly phone = new Phone(this);
  readonly documents = new Documents(this);

  constructor() {
    this.route('/sandbox/updates', () => this.updates.stream());
    this.route('/sandbox/control', (request) => this.#control(request));
    this.command('reset', ({ hour, lagMs }) =>
      this.reset(hour === undefined ? undefined : Number(hour), Number(lagMs ?? 0)),
    );
    // { seconds } on, or { toMs }: to a time that may have passed already.
    this.command('moveClock', ({ seconds, toMs }) => {
      const byMs = toMs === undefined ? Number(seconds) * 1000 : Math.max(0, Number(toMs) - this.clock.now());
      this.clock.move(byMs);
      this.updates.send('time', null);
    });
  }

  route(path: string, handler: Handler): void {
    this.#routes.set(path, handler);
  }

  command(name: string, run: Command): void {
    this.#commands.set(name, run);
  }

  onReset(reset: (lagMs: number) => void): void {
    this.#resets.push(reset);
  }

  /**
   * { hour?, lagMs? }: back to the seed, at this hour in India, since much depends on the time of day. From then on queries
   * are answered with what was true so many milliseconds ago.
   */
  reset(hour?: number, lagMs = 0): void {
    this.clock.reset(hour);
    for (const reset of this.#resets) reset(lagMs);
  }

  answers(path: string): boolean {
    return this.#handlerAt(path) !== undefined;
  }

  /** An address that ends in a slash answers for all files in that folder. */
  #handlerAt(path: string): Handler | undefined {
    return this.#routes.get(path) ?? this.#routes.get(path.slice(0, path.lastIndexOf('/') + 1));
  }

  async handle(request: Request): Promise<Response> {
    const handler = this.#handlerAt(new URL(request.url).pathname);
    return handler ? handler(request) : new Response('Not found', { status: 404 });
  }

  /** What the control address does, for tests that run beside the sandbox. */
  async control(command: string, args: Record<string, unknown> = {}): Promise<unknown> {
    const run = this.#commands.get(command);
    if (!run) throw new Error(`No command "${command}". There are: ${[...this.#commands.keys()].join(', ')}`);
    return run(args);
  }

  /** POST { "command": "moveClock", "seconds": 60 }. A GET lists the commands. */
  async #control(request: Request): Promise<Response> {
    if (request.method !== 'POST') return Response.json([...this.#commands.keys()]);
    try {
      const { command, ...args } = (await request.json()) as { command: string };
      return Response.json((await this.control(command, args)) ?? null);
    } catch (error) {
      return Response.json({ error: String(error) }, { status: 400 });
    }
  }
}
