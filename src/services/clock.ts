import type { AsyncValue } from '../container/async.ts';
import { futureProvider, type Provider, provider, streamProvider } from '../container/providers.ts';
import { useProvider } from '../container/react.ts';
import type { Ref } from '../container/ref.ts';
import { platformProvider } from '../platform/platform.ts';

const TICK_MS = 100;

/** How far the phone's clock is behind the right time, in milliseconds. Measured once in a run. */
export const clockOffsetFutureProvider: Provider<AsyncValue<number>> = futureProvider(
  'clockOffsetFutureProvider',
  async (ref) => {
    const { timeSource } = ref.read(platformProvider);
    ref.onDispose(timeSource.onSet(() => ref.invalidate(clockOffsetFutureProvider)));
    const asked = Date.now();
    const time = await timeSource.ask();
    const answered = Date.now();
    return Math.round(time - (asked + answered) / 2);
  },
  { keepAlive: true, belongsTo: 'phone' },
);

/** 0 until it is known, and when nobody could tell. */
export const clockOffsetProvider = provider(
  'clockOffsetProvider',
  (ref) => ref.watch(clockOffsetFutureProvider).data ?? 0,
  { keepAlive: true, belongsTo: 'phone' },
);

const tickerProvider = streamProvider<number>(
  'serverClockTickerProvider',
  (ref) => (next) => {
    const timer = setInterval(() => next(Date.now() + ref.read(clockOffsetProvider)), TICK_MS);
    return () => clearInterval(timer);
  },
  { belongsTo: 'phone' },
);

/** The right time in epoch milliseconds, ten times a second. In a view use `useServerTime`. */
export const serverNowProvider = provider('serverNowProvider', (ref) => {
  const offset = ref.watch(clockOffsetProvider);
  return ref.watch(tickerProvider).data ?? Date.now() + offset;
});

/** The right time at this moment, for code that compares once and does not follow the clock. */
export const readServerNow = (ref: Pick<Ref, 'read'>): number => Date.now() + ref.read(clockOffsetProvider);

/** What `text` makes of the time; the view renders only when that changes. */
export const useServerTime = <T>(text: (now: number) => T): T => useProvider(serverNowProvider, text);
