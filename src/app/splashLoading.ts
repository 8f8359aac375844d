/*
 * Keeps the message and the progress of the splash while the app loads. Building the notifier
 * shuffles the messages and then starts a timer, whose ticks go through `afterTick`. The timer
 * ends when the bar is full, when `finishSplash` is called or when the notifier is disposed of.
 */
import { Notifier } from '../container/notifier.ts';
import { notifierProvider } from '../container/providers.ts';
import { startPerfTiming, stopPerfTiming } from '../services/perfTiming.ts';
import { type StateOf, state } from '../value/states.ts';

export const SplashLoadingState = state('SplashLoadingState', {
  isLoading: true,
  message: 'Loading',
  retryAttempt: 0,
  /** From 0 to 1. */
  progress: 0,
});
export type SplashLoadingState = StateOf<typeof SplashLoadingState>;

const MESSAGES = [
  'Preparing your mission data',
  'Optimizing app performance',
  'Loading the battlefield visuals',
  'Analyzing combat scenarios',
  'Calibrating your virtual arsenal',
  'Setting up the tactical interface',
  "Syncing with your squad's status",
  'Enhancing your gaming experience',
  'Exploring battlegrounds data',
  'Securing additional resources',
  'Customizing your in-app avatar',
  'Strategizing for intense action',
  'Adapting to battlefield dynamics',
  'Enhancing your virtual skills',
  'Preparing for epic encounters',
  "Syncing with your team's strategies",
  'Mastering tactical maneuvers',
  'Navigating intense virtual battles',
  'Engaging in high-intensity simulations',
  'Exploring tactical gameplay',
  'Preparing for thrilling combat',
  'Executing simulated firefights',
  'Unleashing virtual firepower',
  'Entering the virtual warzone',
  'Prepping for virtual warfare',
  'Your journey into the battleground begins',
  'The ultimate companion experience awaits',
  'Time to immerse yourself in FPS excellence',
  'Getting ready for action-packed gameplay',
];

/**
 * In milliseconds. At 0.02 a tick the bar takes about 50 ticks, so some 15 s, to fill by itself.
 */
const TICK = 300;

/** One tick further. The bar follows the time, since nobody knows how long the network takes. */
export function afterTick(now: SplashLoadingState, messages: readonly string[]): SplashLoadingState {
  // Sums of 0.02 are not exact in floating point and can pass 1, hence no test for equality.
  if (now.progress >= 1) return now;
  const progress = now.progress + 0.02;
  // The message changes about every five ticks: a progress of 0.34 gives index 3, the fourth
  // message. An empty list gives index -1, and the current message stays.
  const message = messages[Math.min(Math.trunc(progress * 10), messages.length - 1)] ?? now.message;
  return SplashLoadingState({ message, progress });
}

function shuffled<T>(items: readonly T[]): T[] {
  // Each item draws its place once, so the sort compares fixed numbers. Random answers from the
  // comparison itself would contradict each other.
  const order = items.map((item) => ({ item, place: Math.random() }));
  return order.sort((a, b) => a.place - b.place).map(({ item }) => item);
}

/** What the splash screen tells while the app loads. It begins when the screen watches it. */
class SplashLoadingNotifier extends Notifier<SplashLoadingState> {
  #timer: ReturnType<typeof setInterval> | undefined;

  build(): SplashLoadingState {
    const messages = shuffled(MESSAGES);
    // Looks up the timer when it is called, so it can be registered before the timer exists.
    const stop = () => clearInterval(this.#timer);
    this.ref.onDispose(stop);
    this.ref.afterBuild(() => {
      startPerfTiming(this.ref, 'splashLoad');
      this.#timer = setInterval(() => {
        // A bar that has filled by itself stays full, with its last message, until `finishSplash`
        // is called.
        if (this.state.progress >= 1) stop();
        else this.state = afterTick(this.state, messages);
      }, TICK);
    });
    return SplashLoadingState();
  }

  /**
   * Called by the app data loader when its first load ends. The bar jumps to 1 from wherever it
   * stands.
   */
  finishSplash(): void {
    clearInterval(this.#timer);
    stopPerfTiming(this.ref, 'splashLoad');
    this.state = SplashLoadingState({ message: 'Tarvelin is ready for action', progress: 1 });
  }
}

export const splashLoadingNotifierProvider = notifierProvider(
  'splashLoadingNotifierProvider',
  SplashLoadingNotifier,
  { belongsTo: 'phone' },
);
