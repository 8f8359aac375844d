import { type MouseEvent, type PointerEvent, useRef } from 'react';
import { useContainer } from '../container/react.ts';
import type { Attributes } from '../platform/monitoring.ts';
import { analyticsServiceProvider } from '../services/analytics.ts';
import type { AnalyticsButton, AnalyticsEvent } from '../services/analyticsNames.ts';
import { hapticsServiceProvider } from '../services/haptics.ts';
import { soundEffectServiceProvider } from '../services/sound.ts';

export interface TapOptions {
  /** Runs on a tap. Without it and `onPress` the control is disabled. */
  readonly onTap?: (() => void) | undefined;
  /** Runs when the finger goes down, for controls that may not wait for it to come up. */
  readonly onPress?: (() => void) | undefined;
  /** How the tap is reported. Without a name it is not. */
  readonly button?: AnalyticsButton | undefined;
  /** Reported when there is no `button`. */
  readonly event?: AnalyticsEvent | undefined;
  readonly properties?: Attributes | undefined;
  /** A busy control ignores taps and reports none. */
  readonly busy?: boolean | undefined;
  /** The shortest time between two taps that run, in milliseconds. */
  readonly minInterval?: number | undefined;
  readonly playsSound?: boolean | undefined;
}

/** A control may stand in another. The innermost answers alone. */
const answered = new WeakSet<Event>();

/** What every control does on a tap: report, throttle, sound, pulse, action. */
export function useTap(options: TapOptions) {
  const container = useContainer();
  const lastTap = useRef(Number.NEGATIVE_INFINITY);

  const run = (event: Event, action: (() => void) | undefined, isPress: boolean) => {
    if (!action || answered.has(event)) return;
    answered.add(event);
    const { button, event: moment, properties, busy, minInterval = 0, playsSound = true } = options;
    if (busy) return;
    const analytics = container.read(analyticsServiceProvider);
    if (button) analytics.trackButton(button, properties);
    else if (moment) analytics.trackEvent(moment, properties);
    if (!isPress) {
      // The device's time may be corrected between two taps; this clock never jumps.
      const now = performance.now();
      if (now - lastTap.current < minInterval) return;
      lastTap.current = now;
    }
    if (playsSound) container.read(soundEffectServiceProvider).play('buttonTap');
    container.read(hapticsServiceProvider).play(isPress ? 'light' : 'heavy');
    action();
  };

  return {
    onClick({ nativeEvent, detail }: MouseEvent) {
      run(nativeEvent, options.onTap, false);
      // A key or a screen reader gives a click without a finger.
      if (detail === 0) run(nativeEvent, options.onPress, true);
    },
    onPointerDown({ nativeEvent, button }: PointerEvent) {
      if (button === 0) run(nativeEvent, options.onPress, true);
    },
  };
}
