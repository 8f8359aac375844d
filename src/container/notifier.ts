import { type AsyncValue, failed, loaded, loading } from './async.ts';
import type { Ref } from './ref.ts';

/** Where the container keeps the state of a notifier. */
interface StateCell {
  current(): unknown;
  set(next: unknown, from: object): void;
  begin(request: string, from: object): () => boolean;
  hold(): () => void;
}

const cells = new WeakMap<object, StateCell>();

/** For the container: joins a notifier to the cell that holds its state. */
export function attach(
  notifier: object,
  cell: StateCell,
  given: { readonly ref: Ref; readonly key: unknown },
) {
  cells.set(notifier, cell);
  Object.assign(notifier, given);
}

class Base<Value, Key> {
  declare readonly ref: Ref;
  /** The key of this member of a family. */
  declare readonly key: Key;

  get state(): Value {
    return this.#cell.current() as Value;
  }

  /** Calls the listeners when the new state is another object. After the release it does nothing. */
  set state(next: Value) {
    this.#cell.set(next, this);
  }

  /**
   * "Am I still current?" Call it before an `await`, ask its answer afterwards. It turns false when this
   * notifier is released or built anew, when the session ends, and when a newer request of the same name has begun.
   */
  protected begin(request = 'load'): () => boolean {
    return this.#cell.begin(request, this);
  }

  /** Keeps this notifier although nobody watches it, until the returned function is called. */
  protected hold(): () => void {
    return this.#cell.hold();
  }

  get #cell(): StateCell {
    const cell = cells.get(this);
    if (!cell) throw new Error(`${this.constructor.name} is only usable through its provider`);
    return cell;
  }
}

/** A state and the operations that change it. `build` gives the first state, again after a change below. */
export abstract class Notifier<State, Key = void> extends Base<State, Key> {
  abstract build(): State;
}

/** A state that `build` loads. */
export abstract class AsyncNotifier<Data, Key = void> extends Base<AsyncValue<Data>, Key> {
  abstract build(): Promise<Data>;

  /** Loads anew; the former data stay beside "loading". The newest call wins. */
  protected async load(read: () => Promise<Data>): Promise<void> {
    const isCurrent = this.begin();
    this.state = loading(this.state);
    try {
      const data = await read();
      if (isCurrent()) this.state = loaded(data);
    } catch (error) {
      if (isCurrent()) this.state = failed(error, this.state);
    }
  }
}
