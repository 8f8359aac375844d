import type { Reader } from '../../container/ref.ts';
import type { Attributes } from '../../platform/monitoring.ts';
import { analyticsServiceProvider } from '../../services/analytics/analytics.ts';
import type { AnalyticsButton, AnalyticsEvent } from '../../services/analytics/analyticsNames.ts';
import { hapticsServiceProvider } from '../../services/sound/haptics.ts';
import { soundEffectServiceProvider } from '../../services/sound/sound.ts';
import { afterPaint } from '../../services/time/afterPaint.ts';

export interface TapOptions {
  /** Runs on a tap. Without it and `onPress` the control is disabled. */
  readonly onTap?: (() => void) | undefined;
  /** Runs when the finger goes down, for controls that may not wait for it to come up. */
  readonly onPress?: (() => void) | undefined;
  /** The name under which taps are reported. Without it they are not. */
  readonly button?: AnalyticsButton | undefined;
  /** Reported when there is no `button`. */
  readonly event?: AnalyticsEvent | undefined;
  readonly properties?: Attributes | undefined;
  /** A busy control ignores taps and reports none. */
  readonly busy?: boolean | undefined;
  /** The shortest time between two taps that run. */
  readonly minIntervalMs?: number | undefined;
  readonly playsSound?: boolean | undefined;
  readonly vibrates?: boolean | undefined;
}

/** When the last tap that ran was made, which may be long before a busy phone handled it. */
export interface LastTap {
  at: number;
}

/** Taps that were handled. Of nested controls only the innermost reacts. */
const answered = new WeakSet<object>();

/** What every control does on a tap: report, throttle, sound, pulse, action. */
export function answerTap(
  ref: Reader,
  options: TapOptions,
  touch: { readonly event: Pick<Event, 'timeStamp'>; readonly kind: 'tap' | 'press' },
  last: LastTap,
): void {
  const { onTap, onPress, button, event, properties, busy, minIntervalMs = 0 } = options;
  const action = touch.kind === 'tap' ? onTap : onPress;
  if (!action || answered.has(touch.event)) return;
  answered.add(touch.event);
  if (busy) return;
  const analytics = ref.read(analyticsServiceProvider);
  if (button) analytics.trackButton(button, properties);
  else if (event) analytics.trackEvent(event, properties);
  if (touch.kind === 'tap') {
    const at = touch.event.timeStamp;
    if (at - last.at < minIntervalMs) return;
    last.at = at;
  }
  if (options.vibrates !== false) {
    ref.read(hapticsServiceProvider).play(touch.kind === 'tap' ? 'heavy' : 'light');
  }
  action();
  // Starting a sound takes a slow phone some milliseconds. What the tap changes is painted first.
  if (options.playsSound !== false) afterPaint(() => ref.read(soundEffectServiceProvider).play('buttonTap'));
}
