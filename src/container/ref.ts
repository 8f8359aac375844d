import type { AsyncValue } from './async.ts';

/** How long a provider's state stays, and whose it is. */
export interface Options {
  /** Stays for the life of the container instead of going when nobody watches it. */
  readonly keepAlive?: boolean;
  /** Built anew when the value of that provider changes. Former data stay beside "loading". */
  readonly staleWith?: Provider<unknown>;
  /** Read again when the value of that one changes. Nobody notices, unless other data come. */
  readonly readAgainWith?: Provider<unknown>;
  /** Without it, all that is held here is forgotten when the player signs out or another one signs in. */
  readonly belongsTo?: 'phone';
}

export type Kind = 'value' | 'state' | 'notifier' | 'asyncNotifier' | 'future' | 'stream';

/** A named place for state. It only describes; what it holds is in the container. */
export interface Provider<T, N = unknown> {
  readonly name: string;
  readonly kind: Kind;
  readonly options: Options;
  /** The key of a family's member. */
  readonly key: unknown;
  /** Equal for equal keys of one family. */
  readonly id: string;
  readonly create: (ref: Ref, key: never) => unknown;
  /** Only for the compiler: what is read, and what `notifier` gives. */
  readonly types?: { readonly value: T; readonly notifier: N };
}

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
