import { equals } from '../value/value.ts';
import type { AsyncValue } from './async.ts';
import { Cell, callSafely } from './cell.ts';
import type { Provider } from './providers.ts';

type Override = readonly [provider: Provider<unknown>, value: unknown];

/** Gives a provider its value from outside; for the start-up and for tests. */
export const override = <T>(provider: Provider<T>, value: T): Override => [provider, value];

interface ContainerOptions {
  /** Changes with each sign-in and sign-out. All that does not belong to the phone is forgotten then. */
  readonly session?: Provider<unknown>;
}

/** Holds the state of all providers. The app makes its own with `createAppContainer`. */
export class Container {
  readonly #cells = new Map<string, Cell>();
  readonly #overrides: ReadonlyMap<string, unknown>;
  readonly #building: Cell[] = [];
  readonly #changed = new Set<Cell>();
  readonly #session: Cell | undefined;
  #isNotifying = false;

  constructor(overrides: readonly Override[] = [], { session }: ContainerOptions = {}) {
    this.#overrides = new Map(overrides.map(([provider, value]) => [provider.id, value]));
    this.#session = session && this.cell(session);
    this.#session?.current();
  }

  read<T>(provider: Provider<T>): T {
    return this.cell(provider).current() as T;
  }

  notifier<N>(provider: Provider<unknown, N>): N {
    const cell = this.cell(provider);
    cell.current();
    return cell.notifier as N;
  }

  /** Calls `listener` after each change, without a value. Returns how to stop. */
  subscribe(provider: Provider<unknown>, listener: () => void): () => void {
    const cell = this.cell(provider);
    cell.listeners.add(listener);
    return () => {
      cell.listeners.delete(listener);
      cell.releaseLater();
    };
  }

  listen<T>(provider: Provider<T>, listener: (next: T, previous: T) => void): () => void;
  listen<T, S>(
    provider: Provider<T>,
    listener: (next: S, previous: S) => void,
    select: (value: T) => S,
  ): () => void;
  listen<T>(
    provider: Provider<T>,
    listener: (next: unknown, previous: unknown) => void,
    select?: (value: T) => unknown,
  ): () => void {
    const look = () => (select ? select(this.read(provider)) : this.read(provider));
    let last = look();
    return this.subscribe(provider, () => {
      const previous = last;
      last = look();
      if (select ? !equals(last, previous) : last !== previous) listener(last, previous);
    });
  }

  settled<T>(provider: Provider<AsyncValue<T>>): Promise<T> {
    return new Promise((resolve, reject) => {
      const look = () => {
        try {
          const value = this.read(provider);
          if (value.status === 'loading') return;
          if (value.status === 'data') resolve(value.data);
          else reject(value.error);
        } catch (error) {
          reject(error);
        }
        stop();
      };
      const stop = this.subscribe(provider, look);
      look();
    });
  }

  invalidate(provider: Provider<unknown>): void {
    this.#cells.get(provider.id)?.invalidate();
  }

  /** Builds anew and gives the new value; of an asynchronous provider, `settled` tells when it is there. */
  refresh<T>(provider: Provider<T>): T {
    this.invalidate(provider);
    return this.read(provider);
  }

  dispose(): void {
    for (const cell of [...this.#cells.values()]) cell.release();
  }

  // All below is for the cells.

  cell(provider: Provider<unknown>): Cell {
    let cell = this.#cells.get(provider.id);
    if (!cell) {
      cell = new Cell(this, provider);
      this.#cells.set(provider.id, cell);
    }
    return cell;
  }

  drop(cell: Cell): void {
    this.#cells.delete(cell.provider.id);
    this.#changed.delete(cell);
  }

  hasOverride = (provider: Provider<unknown>) => this.#overrides.has(provider.id);
  overrideOf = (provider: Provider<unknown>) => this.#overrides.get(provider.id);

  build(cell: Cell, work: () => void): void {
    this.#building.push(cell);
    try {
      work();
    } finally {
      this.#building.pop();
      this.notify();
    }
  }

  throwIfBuilding(cell: Cell): void {
    const start = this.#building.indexOf(cell);
    if (start < 0) return;
    const circle = [...this.#building.slice(start), cell].map((member) => member.provider.name);
    throw new Error(`Providers need each other: ${circle.join(' → ')}`);
  }

  note(cell: Cell): void {
    this.#changed.add(cell);
  }

  changed(cell: Cell): void {
    if (cell === this.#session) this.#forgetPlayer();
    this.notify();
  }

  /** Calls the listeners of all that has changed, but only when no build is under way: they never see half of it. */
  notify(): void {
    if (this.#isNotifying || this.#building.length > 0) return;
    this.#isNotifying = true;
    try {
      for (const cell of this.#changed) {
        this.#changed.delete(cell);
        cell.callListeners();
      }
    } finally {
      this.#isNotifying = false;
    }
  }

  /** First everything is empty, and only then does anybody's clean-up run, which may read. */
  #forgetPlayer(): void {
    const cells = [...this.#cells.values()].filter(({ provider }) => provider.options.belongsTo !== 'phone');
    cells.flatMap((cell) => cell.empty()).forEach(callSafely);
  }
}
