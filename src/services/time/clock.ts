import { createContext, useContext } from 'react';
import { Notifier } from '../../container/notifier.ts';
import { notifierProvider, type Provider, provider, streamProvider } from '../../container/providers.ts';
import { type Sight, useProvider } from '../../container/react.ts';
import type { Reader } from '../../container/ref.ts';
import { platformProvider } from '../../platform/platform.ts';
import { wait } from '../../value/wait.ts';
import { onCatchUp } from '../phone/onCatchUp.ts';
import { isExact, isNarrow, middleOf, narrowOffset, type OffsetRange } from './clockOffset.ts';

const TICK_MS = 100;
/** A clock that answers in whole seconds is known exactly after this many requests. */
const MOST_QUESTIONS = 6;

/** Runs evenly while the app is in front, even if the player changes the phone's date. */
const steadyNow = () => performance.now();
const dateOffset = () => Date.now() - steadyNow();

/** The server's time minus the steady clock. Until the server's time is known, the phone's date counts. */
class ClockOffsetNotifier extends Notifier<number> {
  /** How many callers need it exactly. */
  #exactRequests = 0;

  build(): number {
    const { timeSource, appLife } = this.ref.read(platformProvider);
    let before = dateOffset();
    this.ref.onDispose(timeSource.onSet(() => this.#measure()));
    this.ref.onDispose(
      appLife.onForegroundChange((isInForeground) => {
        // The steady clock may stop while the phone sleeps. The date gives the difference until the server answers.
        if (isInForeground) this.state += dateOffset() - before;
        before = dateOffset();
      }),
    );
    // Without a network there was no answer.
    this.ref.onDispose(onCatchUp(this.ref, () => this.#measure()));
    this.#measure();
    return before;
  }

  /** Keeps the clock exact until the returned function is called, for what all players see at the same moment. */
  keepExact(): () => void {
    this.#exactRequests += 1;
    this.#measure();
    return () => {
      this.#exactRequests -= 1;
    };
  }

  async #measure(): Promise<void> {
    const isCurrent = this.begin('measure');
    const { timeSource } = this.ref.read(platformProvider);
    let range: (OffsetRange & { readonly askAgainAt: number }) | undefined;
    for (let asked = 0; asked < MOST_QUESTIONS; asked++) {
      if (range) await wait(range.askAgainAt - steadyNow());
      if (!isCurrent()) return;
      const askedAt = steadyNow();
      // Without an answer the range so far stays.
      const time = await timeSource.ask().catch(() => undefined);
      if (time === undefined || !isCurrent()) return;
      range = narrowOffset(range, { askedAt, answeredAt: steadyNow(), time, cutToMs: timeSource.cutToMs });
      const isPossible = range.earliest <= this.state && this.state <= range.latest;
      const isLast = this.#exactRequests === 0 || isNarrow(range) || asked === MOST_QUESTIONS - 1;
      if (!isPossible || (isLast && isExact(range))) this.state = middleOf(range);
      if (isLast) return;
    }
  }
}

export const clockOffsetProvider = notifierProvider('clockOffsetProvider', ClockOffsetNotifier, {
  keepAlive: true,
  belongsTo: 'phone',
});

/** The server's time at a moment of the steady clock, such as the `timeStamp` of a touch. Not rounded. */
export const serverTimeAt = (ref: Reader, steadyMs: number): number =>
  steadyMs + ref.read(clockOffsetProvider);

/** The server's time now, for code that compares once and does not follow the clock. */
export const readServerNow = (ref: Reader): number => Math.floor(serverTimeAt(ref, steadyNow()));

const tickerProvider = streamProvider<number>(
  'serverClockTickerProvider',
  (ref) => (next) => {
    const timer = setInterval(() => next(readServerNow(ref)), TICK_MS);
    return () => clearInterval(timer);
  },
  { belongsTo: 'phone' },
);

/** The server's time in epoch milliseconds, ten times a second. In a view use `useServerTime`. */
export const serverNowProvider = provider('serverNowProvider', (ref) => {
  const offset = ref.watch(clockOffsetProvider);
  return ref.watch(tickerProvider).data ?? Math.floor(steadyNow() + offset);
});

/** Set around views that may be covered; their clocks stop while they are. */
export const SightScope = createContext<Sight | undefined>(undefined);

/** What `text` makes of the time; the view renders only when that changes. */
export const useServerTime = <T>(text: (now: number) => T, clock: Provider<number> = serverNowProvider): T =>
  useProvider(clock, text, useContext(SightScope));
