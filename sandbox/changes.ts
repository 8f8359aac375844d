import { Repeater, SlidingBuffer } from 'graphql-yoga';

interface Follower {
  readonly tell: () => void;
  readonly leave: () => void;
}

/** The live streams. Each follows one topic and gets a new answer when that changes. */
export class Changes {
  readonly #followers = new Map<string, Set<Follower>>();
  #timer: NodeJS.Timeout | undefined;

  /** `play` runs due events. While a stream is open it is called every second: there may be no other requests. */
  constructor(private readonly play: () => void) {}

  tell(name: string): void {
    for (const follower of [...(this.#followers.get(name) ?? [])]) follower.tell();
  }

  /**
   * Yields how a thing looks, at once and at each change, until the listener leaves. It looks at the moment of the
   * change: when the clock jumps, much changes before the first listener is served.
   */
  follow<T>(name: string, look: () => T): AsyncIterable<T> {
    return new Repeater<T>(async (push, stop) => {
      const follower = { tell: () => void push(look()), leave: stop };
      const beside = this.#followers.get(name) ?? new Set();
      this.#followers.set(name, beside.add(follower));
      this.#timer ??= setInterval(this.play, 1000);
      follower.tell();
      await stop;
      beside.delete(follower);
      if (beside.size === 0) this.#followers.delete(name);
      if (this.#followers.size === 0) this.#rest();
    }, new SlidingBuffer(1000));
  }

  /** Whether a stream is open for the topic. */
  isFollowed(name: string): boolean {
    return this.#followers.has(name);
  }

  /** Ends every stream. */
  end(): void {
    for (const follower of [...this.#followers.values()].flatMap((some) => [...some])) follower.leave();
    this.#rest();
  }

  #rest(): void {
    clearInterval(this.#timer);
    this.#timer = undefined;
  }
}
