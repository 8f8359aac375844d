import { createContext, useContext } from 'react';
import { Notifier } from '../../container/notifier.ts';
import { notifierProvider, type Provider, provider, streamProvider } from '../../container/providers.ts';
import { type Sight, useProvider } from '../../container/react.ts';
import type { Reader } from '../../container/ref.ts';
import { platformProvider } from '../../platform/platform.ts';
import { wait } from '../../value/wait.ts';
import { onCatchUp } from '../phone/onCatchUp.ts';
import { isExact, middleOf, narrowOffset, type OffsetRange } from './clockOffset.ts';

const TICK_MS = 100;
/** So many answers make a clock exact that tells whole seconds. */
const MOST_QUESTIONS = 6;

/** The steady clock runs evenly while the app is in front, whatever the player does to the phone's date. */
const steadyNow = () => performance.now();
const dateOffset = () => Date.now() - steadyNow();

/** The right time minus the steady clock. Until somebody has told the right time, the phone's date counts. */
class ClockOffsetNotifier extends Notifier<number> {
  /** How many want to know it exactly. */
  #exactWishes = 0;

  build(): number {
    const { timeSource, appLife } = this.ref.read(platformProvider);
    let before = dateOffset();
    this.ref.onDispose(timeSource.onSet(() => this.#measure()));
    this.ref.onDispose(
      appLife.onForegroundChange((isInForeground) => {
        // The steady clock may stand while the phone sleeps. The date tells for how long, until there is an answer.
        if (isInForeground) this.state += dateOffset() - before;
        before = dateOffset();
      }),
    );
    // Without a network nobody could tell the time.
    this.ref.onDispose(onCatchUp(this.ref, () => this.#measure()));
    this.#measure();
    return before;
  }

  /** For what must begin and end at the same moment for everybody. Until the returned function is called. */
  keepExact(): () => void {
    this.#exactWishes += 1;
    this.#measure();
    return () => {
      this.#exactWishes -= 1;
    };
  }

  async #measure(): Promise<void> {
    const isCurrent = this.begin('measure');
    const { timeSource } = this.ref.read(platformProvider);
    let known: (OffsetRange & { readonly askAgainAt: number }) | undefined;
    for (let asked = 0; asked < MOST_QUESTIONS; asked++) {
      if (known) await wait(known.askAgainAt - steadyNow());
      if (!isCurrent()) return;
      const askedAt = steadyNow();
      // When nobody can tell the time, what is known so far goes on counting.
      const time = await timeSource.ask().catch(() => undefined);
      if (time === undefined || !isCurrent()) return;
      known = narrowOffset(known, { askedAt, answeredAt: steadyNow(), time, cutToMs: timeSource.cutToMs });
      const isPossible = known.earliest <= this.state && this.state <= known.latest;
      if (isExact(known) || !isPossible) this.state = middleOf(known);
      if (isExact(known) || this.#exactWishes === 0) return;
    }
  }
}

export const clockOffsetProvider = notifierProvider('clockOffsetProvider', ClockOffsetNotifier, {
  keepAlive: true,
  belongsTo: 'phone',
});

/** The right time at a moment of the steady clock, such as the `timeStamp` of a touch. In parts of a millisecond. */
export const serverTimeAt = (ref: Reader, steadyMs: number): number =>
  steadyMs + ref.read(clockOffsetProvider);

/** The right time at this moment, for code that compares once and does not follow the clock. */
export const readServerNow = (ref: Reader): number => Math.floor(serverTimeAt(ref, steadyNow()));

const tickerProvider = streamProvider<number>(
  'serverClockTickerProvider',
  (ref) => (next) => {
    const timer = setInterval(() => next(readServerNow(ref)), TICK_MS);
    return () => clearInterval(timer);
  },
  { belongsTo: 'phone' },
);

/** The right time in epoch milliseconds, ten times a second. In a view use `useServerTime`. */
export const serverNowProvider = provider('serverNowProvider', (ref) => {
  const offset = ref.watch(clockOffsetProvider);
  return ref.watch(tickerProvider).data ?? Math.floor(steadyNow() + offset);
});

/** Around views that may be covered. Their clocks rest then. */
export const SightScope = createContext<Sight | undefined>(undefined);

/** What `text` makes of the time; the view renders only when that changes. */
export const useServerTime = <T>(text: (now: number) => T, clock: Provider<number> = serverNowProvider): T =>
  useProvider(clock, text, useContext(SightScope));
