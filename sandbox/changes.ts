import { Repeater, SlidingBuffer } from 'graphql-yoga';

interface Follower {
  readonly tell: () => void;
  readonly leave: () => void;
}

/** Tells those who follow a live stream that the thing under a name has changed. */
export class Changes {
  readonly #followers = new Map<string, Set<Follower>>();
  #timer: NodeJS.Timeout | undefined;

  /** `play` lets the world go on; nothing else does while somebody only listens. */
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

  /** Whether anybody looks on. */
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
