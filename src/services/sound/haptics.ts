/*
 * Gives the app one call for a pulse, which checks the phone's ability, the user's choice and the
 * remote switch, and sends failures to the error reporter.
 */
import { provider } from '../../container/providers.ts';
import type { HapticKind } from '../../platform/haptics.ts';
import { platformProvider } from '../../platform/platform.ts';
import { appConfigProvider } from '../config/appConfig.ts';
import { remoteConfigServiceProvider } from '../config/config.ts';
import { reportFailure } from '../log/errorReporter.ts';

interface HapticsService {
  /** Pulses when the phone can, the user wants it and the app's switch is on. Never fails, never waits. */
  play(kind: HapticKind): void;
}

export const hapticsServiceProvider = provider<HapticsService>(
  'hapticsServiceProvider',
  (ref) => {
    const { haptics } = ref.read(platformProvider);
    const report = (error: unknown) => reportFailure(ref, 'vibrating', error);
    // Stays false until the phone has answered, and after a failed answer, so pulses asked for
    // earlier are dropped, not queued.
    let canVibrate = false;
    haptics.canVibrate().then((answer) => {
      canVibrate = answer;
    }, report);
    return {
      play(kind) {
        // The user's choice and the switch are read at each pulse, so a change counts from the
        // next one.
        const isWanted =
          canVibrate &&
          ref.read(appConfigProvider).hapticFeedback &&
          ref.read(remoteConfigServiceProvider).getBool('enable_haptick_feedback');
        if (isWanted) haptics.vibrate(kind).catch(report);
      },
    };
  },
  { keepAlive: true, belongsTo: 'phone' },
);
