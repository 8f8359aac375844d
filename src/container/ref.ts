import type { AsyncValue } from './async.ts';
import type { Provider } from './providers.ts';

/** What the code behind a provider may ask of the container. */
export interface Ref {
  /** Reads, and builds anew when it changes. With `select`: only when the selection changes by value. */
  watch<T>(provider: Provider<T>): T;
  watch<T, S>(provider: Provider<T>, select: (value: T) => S): S;
  read<T>(provider: Provider<T>): T;
  notifier<N>(provider: Provider<unknown, N>): N;
  /** Calls `listener` after each change until the next build. */
  listen<T>(provider: Provider<T>, listener: (next: T, previous: T) => void): void;
  listen<T, S>(
    provider: Provider<T>,
    listener: (next: S, previous: S) => void,
    select: (value: T) => S,
  ): void;
  /** The data of an asynchronous provider, once they are there. */
  settled<T>(provider: Provider<AsyncValue<T>>): Promise<T>;
  /** Forgets what was built; the next reader, or a present one, has it built anew. */
  invalidate(provider: Provider<unknown>): void;
  /** Runs before each new build and at the release. */
  onDispose(dispose: () => void): void;
  /** Runs once this build is done, unless it is over by then. For work that a build starts without awaiting it. */
  afterBuild(work: () => void): void;
}

/** What a function gets that only looks at the app's state. */
export type Reader = Pick<Ref, 'read' | 'settled'>;

/** What a function gets that also changes it. */
export type Writer = Reader & Pick<Ref, 'notifier' | 'invalidate'>;
