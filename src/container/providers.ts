import { hashOf } from '../value/value.ts';
import type { AsyncValue } from './async.ts';
import type { Kind, Options, Provider, Ref } from './ref.ts';

export type { Provider };

type Family<K, T, N = unknown> = (key: K) => Provider<T, N>;

/** What `notifier` gives for a state that anybody may set. */
interface StateHolder<T> {
  state: T;
}

/** Hands on items as they come; returns how to stop. */
export type Subscribe<T> = (next: (item: T) => void, fail: (error: unknown) => void) => () => void;

type Create<T, K = void> = (ref: Ref, key: K) => T;
/** What `Notifier` and `AsyncNotifier` have in common. */
interface AnyNotifier {
  readonly key: unknown;
  readonly state: unknown;
  build(): unknown;
}

let count = 0;

function describe<T, N = unknown>(kind: Kind, name: string, create: unknown, options: Options = {}) {
  count += 1;
  return { name, kind, options, key: undefined, id: `${count}`, create } as Provider<T, N>;
}

/**
 * One member for each key. A key is one object with named fields and counts by value: the order of its
 * fields does not matter, and a field left out is the same as one that is undefined.
 */
function describeFamily<K, T, N = unknown>(kind: Kind, name: string, create: unknown, options?: Options) {
  const family = describe<T, N>(kind, name, create, options);
  return ((key: K) => ({ ...family, key, id: `${family.id} ${hashOf(withoutUndefined(key))}` })) as Family<
    K,
    T,
    N
  >;
}

function withoutUndefined(key: unknown): unknown {
  const plain = typeof key === 'object' && key !== null && Object.getPrototypeOf(key) === Object.prototype;
  return plain ? Object.fromEntries(Object.entries(key).filter(([, value]) => value !== undefined)) : key;
}

/** A value computed from other providers, and computed again when one of them changes. */
export const provider = <T>(name: string, create: Create<T>, options?: Options) =>
  describe<T>('value', name, create, options);
export const providerFamily = <K, T>(name: string, create: Create<T, K>, options?: Options) =>
  describeFamily<K, T>('value', name, create, options);

/** A value that anybody may set: `ref.notifier(tabProvider).state = 2`. */
export const stateProvider = <T>(name: string, create: Create<T>, options?: Options) =>
  describe<T, StateHolder<T>>('state', name, create, options);
export const stateFamily = <K, T>(name: string, create: Create<T, K>, options?: Options) =>
  describeFamily<K, T, StateHolder<T>>('state', name, create, options);

/** A state with the operations that change it. */
export const notifierProvider = <N extends AnyNotifier>(
  name: string,
  Class: new () => N,
  options?: Options,
) => describe<N['state'], N>('notifier', name, () => new Class(), options);
export const notifierFamily = <N extends AnyNotifier>(name: string, Class: new () => N, options?: Options) =>
  describeFamily<N['key'], N['state'], N>('notifier', name, () => new Class(), options);

/** The same for a state that has to be loaded first. */
export const asyncNotifierProvider = <N extends AnyNotifier>(
  name: string,
  Class: new () => N,
  options?: Options,
) => describe<N['state'], N>('asyncNotifier', name, () => new Class(), options);
export const asyncNotifierFamily = <N extends AnyNotifier>(
  name: string,
  Class: new () => N,
  options?: Options,
) => describeFamily<N['key'], N['state'], N>('asyncNotifier', name, () => new Class(), options);

/** The outcome of one asynchronous computation. */
export const futureProvider = <T>(name: string, create: Create<Promise<T>>, options?: Options) =>
  describe<AsyncValue<T>>('future', name, create, options);
export const futureFamily = <K, T>(name: string, create: Create<Promise<T>, K>, options?: Options) =>
  describeFamily<K, AsyncValue<T>>('future', name, create, options);

/** The latest item of a stream. */
export const streamProvider = <T>(name: string, create: Create<Subscribe<T>>, options?: Options) =>
  describe<AsyncValue<T>>('stream', name, create, options);
export const streamFamily = <K, T>(name: string, create: Create<Subscribe<T>, K>, options?: Options) =>
  describeFamily<K, AsyncValue<T>>('stream', name, create, options);
