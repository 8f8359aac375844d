import { equals } from '../value/value.ts';
import { type AsyncValue, failed, loaded, loading } from './async.ts';
import { attach } from './notifier.ts';
import type { Provider, Subscribe } from './providers.ts';

/** What the code behind a provider may ask of the container. */
export interface Ref {
  /** Reads, and builds anew when it changes. With `select`: only when the selection changes by value. */
  watch<T>(provider: Provider<T>): T;
  watch<T, S>(provider: Provider<T>, select: (value: T) => S): S;
  read<T>(provider: Provider<T>): T;
  notifier<N>(provider: Provider<unknown, N>): N;
  /** Told of each change until the next build. */
  listen<T>(provider: Provider<T>, tell: (next: T, previous: T) => void): void;
  listen<T, S>(provider: Provider<T>, tell: (next: S, previous: S) => void, select: (value: T) => S): void;
  /** The data of an asynchronous provider, once they are there. */
  settled<T>(provider: Provider<AsyncValue<T>>): Promise<T>;
  /** Forgets what was built; the next reader, or a present one, has it built anew. */
  invalidate(provider: Provider<unknown>): void;
  /** Runs before each new build and at the release. */
  onDispose(dispose: () => void): void;
  /** Runs once this build is done, unless it is over by then. For work that a build starts without awaiting it. */
  afterBuild(work: () => void): void;
}

interface Source {
  readonly cell: Cell;
  readonly changed: () => boolean;
  readonly resets: boolean;
}

type Override = readonly [provider: Provider<unknown>, value: unknown];

/** Gives a provider its value from outside; for the start-up and for tests. */
export const override = <T>(provider: Provider<T>, value: T): Override => [provider, value];

/** Longer than going from one screen to the next takes, so that nothing reloads on the way. */
const RELEASE_DELAY = 1000;

export class Container {
  readonly #cells = new Map<string, Cell>();
  readonly #overrides: ReadonlyMap<string, unknown>;
  readonly #building: Cell[] = [];
  readonly #changed = new Set<Cell>();
  #telling = false;

  constructor(overrides: readonly Override[] = []) {
    this.#overrides = new Map(overrides.map(([provider, value]) => [provider.id, value]));
  }

  read<T>(provider: Provider<T>): T {
    return this.cell(provider).current() as T;
  }

  notifier<N>(provider: Provider<unknown, N>): N {
    const cell = this.cell(provider);
    cell.current();
    return cell.notifier as N;
  }

  /** Called after each change, without a value. Returns how to stop. */
  subscribe(provider: Provider<unknown>, tell: () => void): () => void {
    const cell = this.cell(provider);
    cell.listeners.add(tell);
    return () => {
      cell.listeners.delete(tell);
      cell.releaseLater();
    };
  }

  listen<T>(provider: Provider<T>, tell: (next: T, previous: T) => void): () => void;
  listen<T, S>(
    provider: Provider<T>,
    tell: (next: S, previous: S) => void,
    select: (value: T) => S,
  ): () => void;
  listen<T>(
    provider: Provider<T>,
    tell: (next: unknown, previous: unknown) => void,
    select?: (value: T) => unknown,
  ): () => void {
    const look = () => (select ? select(this.read(provider)) : this.read(provider));
    let last = look();
    return this.subscribe(provider, () => {
      const previous = last;
      last = look();
      if (select ? !equals(last, previous) : last !== previous) tell(last, previous);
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

  /** For the classes of this folder. */
  cell(provider: Provider<unknown>): Cell {
    let cell = this.#cells.get(provider.id);
    if (!cell) {
      cell = new Cell(this, provider);
      this.#cells.set(provider.id, cell);
    }
    return cell;
  }

  forget(cell: Cell): void {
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
      this.tell();
    }
  }

  /** Who asks for what is just being built gets the names of the ring. */
  refuseRing(cell: Cell): void {
    const start = this.#building.indexOf(cell);
    if (start < 0) return;
    const ring = [...this.#building.slice(start), cell].map((member) => member.provider.name);
    throw new Error(`Providers need each other: ${ring.join(' → ')}`);
  }

  /** To be told of at the next `tell`. */
  note(cell: Cell): void {
    this.#changed.add(cell);
  }

  /** Listeners hear of changes only when no build is under way, and never see half of them. */
  tell(): void {
    if (this.#telling || this.#building.length > 0) return;
    this.#telling = true;
    try {
      for (const cell of this.#changed) {
        this.#changed.delete(cell);
        cell.tellListeners();
      }
    } finally {
      this.#telling = false;
    }
  }
}

/** The state of one provider, and what it hangs on. */
export class Cell {
  readonly listeners = new Set<() => void>();
  readonly #dependents = new Set<Cell>();
  #sources: Source[] = [];
  #disposers: (() => void)[] = [];
  #requests = new Map<string, symbol>();
  #freshness: 'fresh' | 'doubtful' | 'stale' = 'stale';
  #value: unknown;
  #problem: { readonly error: unknown } | undefined;
  #version = 0;
  #toldVersion = 0;
  #release: ReturnType<typeof setTimeout> | undefined;
  #lastRead = 0;
  #released = false;
  notifier: unknown;

  constructor(
    readonly container: Container,
    readonly provider: Provider<unknown>,
  ) {}

  /** The present value, built or built anew when needed. */
  current(): unknown {
    this.container.refuseRing(this);
    this.#refresh();
    this.#lastRead = performance.now();
    this.releaseLater();
    if (this.#problem) throw this.#problem.error;
    return this.#value;
  }

  set(next: unknown, from?: object): void {
    if (this.#released || (from && from !== this.notifier) || Object.is(next, this.#value)) return;
    this.#value = next;
    this.#changed();
  }

  begin(request: string, from: object): () => boolean {
    const own = Symbol(request);
    const requests = this.#requests;
    requests.set(request, own);
    return () =>
      !this.#released &&
      from === this.notifier &&
      requests === this.#requests &&
      requests.get(request) === own &&
      // What nobody watches is built anew only when it is next read.
      !this.#sources.some((source) => source.resets && source.changed());
  }

  invalidate(): void {
    this.#freshness = 'stale';
    this.#tellAll();
  }

  tellListeners(): void {
    if (this.listeners.size === 0) return;
    try {
      this.#refresh();
    } catch {
      // The listeners meet the same error when they read.
    }
    if (this.#toldVersion === this.#version) return;
    this.#toldVersion = this.#version;
    for (const tell of [...this.listeners]) {
      if (!this.listeners.has(tell)) continue;
      try {
        tell();
      } catch (error) {
        // Neither the other listeners nor whoever made the change can do anything about it.
        queueMicrotask(() => {
          throw error;
        });
      }
    }
  }

  releaseLater(): void {
    if (this.provider.options.keepAlive || this.#watched() || this.#release !== undefined) return;
    this.#release = setTimeout(() => {
      this.#release = undefined;
      if (performance.now() - this.#lastRead < RELEASE_DELAY - 1) this.releaseLater();
      else if (!this.#watched()) this.release();
    }, RELEASE_DELAY);
  }

  release(): void {
    clearTimeout(this.#release);
    this.#released = true;
    this.#leave();
    this.container.forget(this);
  }

  #watched = () => this.listeners.size > 0 || this.#dependents.size > 0;

  #refresh(): void {
    if (this.#freshness === 'fresh') return;
    const changed = this.#freshness === 'doubtful' ? this.#sources.filter((source) => source.changed()) : [];
    if (this.#freshness === 'stale' || changed.length > 0) {
      const resets = this.#sources.some((source) => source.resets && source.changed());
      this.container.build(this, () => this.#build(resets));
    }
    this.#freshness = 'fresh';
  }

  #build(resets: boolean): void {
    this.#leave();
    if (resets) {
      this.#value = undefined;
      this.notifier = undefined;
    }
    this.#requests = new Map();
    this.#freshness = 'fresh';
    const former = this.#value;
    const failedBefore = this.#problem !== undefined;
    const { resetWith } = this.provider.options;
    if (resetWith) this.#dependOn(resetWith, undefined, true);
    if (this.provider.kind === 'state') this.notifier ??= stateHolder(this);
    try {
      this.#problem = undefined;
      this.#value = this.container.hasOverride(this.provider)
        ? this.container.overrideOf(this.provider)
        : this.#create(former);
    } catch (error) {
      this.#problem = { error };
    }
    const isKnown = this.#version > 0 && !failedBefore && !this.#problem;
    if (isKnown && this.provider.kind === 'value' && equals(this.#value, former, true)) this.#value = former;
    else this.#changed();
  }

  #create(former: unknown): unknown {
    const { kind, create, key } = this.provider;
    const ref = this.#ref();
    switch (kind) {
      case 'value':
      case 'state':
        return create(ref, key as never);
      case 'future':
        return this.#follow(create(ref, key as never) as Promise<unknown>, former);
      case 'stream':
        return this.#subscribe(create(ref, key as never) as Subscribe<unknown>, former);
      default: {
        this.notifier ??= create(ref, key as never);
        attach(this.notifier as object, this, ref);
        const first = (this.notifier as { build(): unknown }).build();
        return kind === 'asyncNotifier' ? this.#follow(first as Promise<unknown>, former) : first;
      }
    }
  }

  /** Loading, then the outcome; unless there has been another build or a newer request by then. */
  #follow(answer: Promise<unknown>, former: unknown): AsyncValue<unknown> {
    const isCurrent = this.begin('load', this.notifier as object);
    const before = former as AsyncValue<unknown> | undefined;
    answer.then(
      (data) => isCurrent() && this.set(loaded(data)),
      (error) => isCurrent() && this.set(failed(error, before)),
    );
    return loading(before);
  }

  #subscribe(subscribe: Subscribe<unknown>, former: unknown): AsyncValue<unknown> {
    const before = former as AsyncValue<unknown> | undefined;
    let first: AsyncValue<unknown> | undefined = loading(before);
    const take = (value: AsyncValue<unknown>) => {
      if (first) first = value;
      else if (isCurrent()) this.set(value);
    };
    const isCurrent = this.begin('stream', this.notifier as object);
    const stop = subscribe(
      (item) => take(loaded(item)),
      (error) => take(failed(error, this.#value as AsyncValue<unknown> | undefined)),
    );
    this.#disposers.push(stop);
    const value = first;
    first = undefined;
    return value;
  }

  #ref(): Ref {
    const { container } = this;
    const requests = this.#requests;
    const isCurrent = () => !this.#released && requests === this.#requests;
    return {
      watch: <T, S>(provider: Provider<T>, select?: (value: T) => S) => {
        if (isCurrent()) return this.#dependOn(provider, select) as T & S;
        const value = container.read(provider);
        return (select ? select(value) : value) as T & S;
      },
      read: (provider) => container.read(provider),
      notifier: (provider) => container.notifier(provider),
      settled: (provider) => container.settled(provider),
      invalidate: (provider) => container.invalidate(provider),
      listen: <T, S>(
        provider: Provider<T>,
        tell: (next: T & S, previous: T & S) => void,
        select?: (value: T) => S,
      ) => {
        const stop = select
          ? container.listen(provider, tell, select as never)
          : container.listen(provider, tell as never);
        if (isCurrent()) this.#disposers.push(stop);
        else stop();
      },
      onDispose: (dispose) => {
        if (isCurrent()) this.#disposers.push(dispose);
        else dispose();
      },
      afterBuild: (work) => queueMicrotask(() => isCurrent() && work()),
    };
  }

  #dependOn<T, S>(provider: Provider<T>, select?: (value: T) => S, resets = false): T | S {
    const cell = this.container.cell(provider);
    cell.#dependents.add(this);
    let version: number | undefined;
    let seen: { readonly selection: S } | undefined;
    const changed = () => {
      cell.#refresh();
      if (!select || !seen) return cell.#version !== version;
      return cell.#problem !== undefined || !equals(select(cell.#value as T), seen.selection);
    };
    // Also when reading fails: what is broken below may be mended.
    this.#sources.push({ cell, changed, resets });
    try {
      const value = cell.current() as T;
      if (!select) return value;
      seen = { selection: select(value) };
      return seen.selection;
    } finally {
      version = cell.#version;
    }
  }

  #changed(): void {
    this.#version += 1;
    this.#tellAll();
  }

  #tellAll(): void {
    this.container.note(this);
    this.#doubtDependents();
    this.container.tell();
  }

  #doubtDependents(): void {
    for (const cell of this.#dependents) {
      if (cell.#freshness !== 'fresh') continue;
      cell.#freshness = 'doubtful';
      this.container.note(cell);
      cell.#doubtDependents();
    }
  }

  /** Ends the present build: its callbacks run, and it no longer hangs on anything. */
  #leave(): void {
    const disposers = this.#disposers;
    const sources = this.#sources;
    this.#disposers = [];
    this.#sources = [];
    for (const dispose of disposers) dispose();
    for (const { cell } of sources) {
      cell.#dependents.delete(this);
      cell.releaseLater();
    }
  }
}

const stateHolder = (cell: Cell) => ({
  get state() {
    return cell.current();
  },
  set state(next: unknown) {
    cell.set(next);
  },
});
