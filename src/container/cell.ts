import { equals } from '../value/value.ts';
import { type AsyncValue, failed, loaded, loading } from './async.ts';
import { attach } from './notifier.ts';
import type { Subscribe } from './providers.ts';
import type { Provider, Ref } from './ref.ts';

interface Source {
  readonly cell: Cell;
  readonly hasChanged: () => boolean;
}

/** Longer than going from one screen to the next takes, so that nothing reloads on the way. */
const RELEASE_AFTER_MS = 1000;

/** The container as its cells know it. */
interface Owner extends Pick<Ref, 'read' | 'notifier' | 'settled' | 'invalidate'> {
  listen<T>(provider: Provider<T>, listener: (next: T, previous: T) => void): () => void;
  listen<T, S>(
    provider: Provider<T>,
    listener: (next: S, previous: S) => void,
    select: (value: T) => S,
  ): () => void;
  subscribe(provider: Provider<unknown>, listener: () => void): () => void;
  cell(provider: Provider<unknown>): Cell;
  drop(cell: Cell): void;
  hasOverride(provider: Provider<unknown>): boolean;
  overrideOf(provider: Provider<unknown>): unknown;
  build(cell: Cell, work: () => void): void;
  /** Throws when the cell is being built already: providers need each other. */
  throwIfBuilding(cell: Cell): void;
  /** The cell's listeners are called at the next `notify`. */
  note(cell: Cell): void;
  changed(cell: Cell): void;
}

/** The state of one provider, and what it hangs on. */
export class Cell {
  readonly listeners = new Set<() => void>();
  readonly #dependents = new Set<Cell>();
  #sources: Source[] = [];
  #disposers: (() => void)[] = [];
  /** Another map for each build, so that it also tells whether a build is over. */
  #requests = new Map<string, symbol>();
  #freshness: 'fresh' | 'doubtful' | 'stale' = 'stale';
  #value: unknown;
  /** False before the first build, after a failed one, and while nothing is known of a new player. */
  #hasValue = false;
  #problem: { readonly error: unknown } | undefined;
  #version = 0;
  #announcedVersion = 0;
  #release: ReturnType<typeof setTimeout> | undefined;
  #lastRead = 0;
  #isReleased = false;
  notifier: unknown;

  constructor(
    readonly container: Owner,
    readonly provider: Provider<unknown>,
  ) {}

  /** The present value, built or built anew when needed. */
  current(): unknown {
    this.container.throwIfBuilding(this);
    this.#refresh();
    this.releaseLater();
    if (this.#problem) throw this.#problem.error;
    return this.#value;
  }

  set(next: unknown, from?: object): void {
    if (this.#isReleased || (from && from !== this.notifier) || Object.is(next, this.#value)) return;
    this.#value = next;
    this.#changed();
  }

  begin(request: string, from: object): () => boolean {
    const own = Symbol(request);
    const requests = this.#requests;
    requests.set(request, own);
    return () =>
      !this.#isReleased &&
      from === this.notifier &&
      requests === this.#requests &&
      requests.get(request) === own;
  }

  /** Keeps the state although nobody watches it, until the returned function is called. */
  hold(): () => void {
    return this.container.subscribe(this.provider, () => {});
  }

  invalidate(): void {
    this.#freshness = 'stale';
    this.#announce();
  }

  /** Forgets all that was held for a player. Returns what is still to be stopped. */
  empty(): readonly (() => void)[] {
    this.#freshness = 'stale';
    this.#value = undefined;
    this.#hasValue = false;
    this.#problem = undefined;
    this.notifier = undefined;
    this.#requests = new Map();
    this.container.note(this);
    this.#doubtDependents();
    return this.#detach();
  }

  callListeners(): void {
    if (this.listeners.size === 0) return;
    try {
      this.#refresh();
    } catch {
      // The listeners meet the same error when they read.
    }
    if (this.#announcedVersion === this.#version) return;
    this.#announcedVersion = this.#version;
    for (const listener of [...this.listeners]) if (this.listeners.has(listener)) callSafely(listener);
  }

  releaseLater(): void {
    if (this.provider.options.keepAlive || this.#isReleased || this.#isWatched()) return;
    this.#lastRead = performance.now();
    this.#release ??= setTimeout(() => this.#releaseIfUnused(), RELEASE_AFTER_MS);
  }

  release(): void {
    clearTimeout(this.#release);
    this.#isReleased = true;
    this.container.drop(this);
    this.#detach().forEach(callSafely);
  }

  #releaseIfUnused(): void {
    this.#release = undefined;
    if (this.#isWatched()) return;
    const unusedMs = performance.now() - this.#lastRead;
    if (unusedMs >= RELEASE_AFTER_MS - 1) this.release();
    else this.#release = setTimeout(() => this.#releaseIfUnused(), RELEASE_AFTER_MS - unusedMs);
  }

  #isWatched = () => this.listeners.size > 0 || this.#dependents.size > 0;

  #refresh(): void {
    if (this.#freshness === 'fresh' || this.#isReleased) return;
    const isStale = this.#freshness === 'stale';
    const changed = isStale ? undefined : this.#sources.find(({ hasChanged }) => hasChanged());
    // It is the last source, so nothing else has changed.
    const isReadAgain = changed?.cell.provider.id === this.provider.options.readAgainWith?.id;
    if (isStale || changed) this.container.build(this, () => this.#build(!isStale && isReadAgain));
    else this.#freshness = 'fresh';
  }

  #build(isReadAgain = false): void {
    this.#detach().forEach(callSafely);
    const requests = new Map<string, symbol>();
    this.#requests = requests;
    const { provider } = this;
    const former = this.#value;
    const hadValue = this.#hasValue;
    if (provider.options.staleWith) this.#dependOn(provider.options.staleWith);
    if (provider.kind === 'state') this.notifier ??= stateHolder(this);
    let value: unknown;
    try {
      this.#problem = undefined;
      value = this.container.hasOverride(provider)
        ? this.container.overrideOf(provider)
        : this.#create(former, isReadAgain);
    } catch (error) {
      this.#problem = { error };
    }
    if (provider.options.readAgainWith) this.#dependOn(provider.options.readAgainWith);
    // The session has ended during the build.
    if (requests !== this.#requests) {
      this.#build();
      return;
    }
    this.#freshness = 'fresh';
    this.#hasValue = !this.#problem;
    const isSame = value === former || (provider.kind === 'value' && equals(value, former));
    if (hadValue && this.#hasValue && isSame) return;
    if (this.#hasValue) this.#value = value;
    this.#changed();
  }

  #create(former: unknown, isReadAgain: boolean): unknown {
    const { kind, create, key } = this.provider;
    const ref = this.#ref();
    switch (kind) {
      case 'value':
      case 'state':
        return create(ref, key as never);
      case 'future':
        return this.#await(create(ref, key as never) as Promise<unknown>, former, isReadAgain);
      case 'stream':
        return this.#subscribe(create(ref, key as never) as Subscribe<unknown>, former);
      default: {
        this.notifier ??= create(ref, key as never);
        attach(this.notifier as object, this, { ref, key });
        const first = (this.notifier as { build(): unknown }).build();
        return kind === 'asyncNotifier' ? this.#await(first as Promise<unknown>, former, isReadAgain) : first;
      }
    }
  }

  /**
   * Loading, then the outcome; unless there has been another build or a newer request by then. Data that are only read
   * again stay until others come.
   */
  #await(answer: Promise<unknown>, former: unknown, isReadAgain: boolean): AsyncValue<unknown> {
    const isCurrent = this.begin('load', this.notifier as object);
    const before = former as AsyncValue<unknown> | undefined;
    const kept = isReadAgain && before?.status === 'data' ? before : undefined;
    answer.then(
      (data) => isCurrent() && !(kept && equals(data, kept.data)) && this.set(loaded(data)),
      (error) => isCurrent() && !kept && this.set(failed(error, before)),
    );
    return kept ?? loading(before);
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
    const isCurrent = () => !this.#isReleased && requests === this.#requests;
    const onDispose = (dispose: () => void) => {
      if (isCurrent()) this.#disposers.push(dispose);
      else dispose();
    };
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
        listener: (next: T & S, previous: T & S) => void,
        select?: (value: T) => S,
      ) =>
        onDispose(
          select
            ? container.listen(provider, listener, select as never)
            : container.listen(provider, listener as never),
        ),
      onDispose,
      afterBuild: (work) => queueMicrotask(() => isCurrent() && work()),
    };
  }

  #dependOn<T, S>(provider: Provider<T>, select?: (value: T) => S): T | S {
    const cell = this.container.cell(provider);
    cell.#dependents.add(this);
    let version: number | undefined;
    let seen: { readonly selection: S } | undefined;
    const hasChanged = () => {
      cell.#refresh();
      if (!select || !seen) return cell.#version !== version;
      return cell.#problem !== undefined || !equals(select(cell.#value as T), seen.selection);
    };
    // Also when reading fails, so that this cell is built again once the other one works.
    this.#sources.push({ cell, hasChanged });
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
    this.#announce();
  }

  #announce(): void {
    this.container.note(this);
    this.#doubtDependents();
    this.container.changed(this);
  }

  #doubtDependents(): void {
    for (const cell of this.#dependents) {
      if (cell.#freshness !== 'fresh') continue;
      cell.#freshness = 'doubtful';
      this.container.note(cell);
      cell.#doubtDependents();
    }
  }

  /** Ends the present build: it no longer hangs on anything. Returns what the build wants to have stopped. */
  #detach(): readonly (() => void)[] {
    const disposers = this.#disposers;
    const sources = this.#sources;
    this.#disposers = [];
    this.#sources = [];
    for (const { cell } of sources) {
      cell.#dependents.delete(this);
      cell.releaseLater();
    }
    return disposers;
  }
}

/** Throws an error of the listener later, so that neither the caller nor the other listeners are stopped by it. */
export function callSafely(listener: () => void): void {
  try {
    listener();
  } catch (error) {
    queueMicrotask(() => {
      throw error;
    });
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
