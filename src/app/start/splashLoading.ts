/*
 * Drives the splash from a timer instead of from real loading progress. Building the notifier
 * gives a first message, then each tick passes the state through afterTick. finishSplash ends the
 * ticking and jumps to full progress from wherever it stands.
 */
import { Notifier } from '../../container/notifier.ts';
import { notifierProvider } from '../../container/providers.ts';
import { textsProvider } from '../../services/language/localization.ts';
import { startPerfTiming, stopPerfTiming } from '../../services/log/perfTiming.ts';
import { shuffled } from '../../value/shuffled.ts';
import { type StateOf, state } from '../../value/states.ts';

export const SplashLoadingState = state('SplashLoadingState', {
  isLoading: true,
  message: '',
  retryAttempt: 0,
  /** From 0 to 1. */
  progress: 0,
});
export type SplashLoadingState = StateOf<typeof SplashLoadingState>;

/**
 * At 0.02 per tick, the bar is full after 50 ticks, about 15 s.
 */
const TICK_MS = 300;

/** The state after one tick. The progress follows the time, since the duration of the load is unknown. */
export function afterTick(now: SplashLoadingState, messages: readonly string[]): SplashLoadingState {
  if (now.progress >= 1) return now;
  const progress = now.progress + 0.02;
  // Progress 0.34 picks place 3. A short list stays on its last message, and an empty one keeps
  // the current message.
  const message = messages[Math.min(Math.trunc(progress * 10), messages.length - 1)] ?? now.message;
  return SplashLoadingState({ message, progress });
}

/** The message and progress on the splash screen. */
class SplashLoadingNotifier extends Notifier<SplashLoadingState> {
  #timer: ReturnType<typeof setInterval> | undefined;

  build(): SplashLoadingState {
    const say = this.ref.read(textsProvider);
    let messages: readonly string[] | undefined;
    // Reads the timer when called, so it can be registered before the timer exists.
    const stop = () => clearInterval(this.#timer);
    this.ref.onDispose(stop);
    this.ref.afterBuild(() => {
      startPerfTiming(this.ref, 'splashLoad');
      this.#timer = setInterval(() => {
        if (this.state.progress >= 1) return stop();
        // Shuffled once, on the first tick, so that the order holds for the later ticks.
        messages ??= shuffled(say('splash.messages').split('\n'));
        this.state = afterTick(this.state, messages);
      }, TICK_MS);
    });
    return SplashLoadingState({ message: say('kit.loading') });
  }

  finishSplash(): void {
    clearInterval(this.#timer);
    stopPerfTiming(this.ref, 'splashLoad');
    this.state = SplashLoadingState({ message: this.ref.read(textsProvider)('splash.ready'), progress: 1 });
  }
}

export const splashLoadingNotifierProvider = notifierProvider(
  'splashLoadingNotifierProvider',
  SplashLoadingNotifier,
  { belongsTo: 'phone' },
);
