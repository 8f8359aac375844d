/*
 * Plays one pulse through a fake phone and checks that it is felt only if the phone, the user and
 * the remote switch all agree.
 */
import { expect, test } from 'vitest';
import { Container, override } from '../../container/container.ts';
import { platformProvider } from '../../platform/platform.ts';
import { AppConfigState, appConfigProvider } from '../config/appConfig.ts';
import { createRemoteConfig, remoteConfigServiceProvider } from '../config/config.ts';
import { hapticsServiceProvider } from './haptics.ts';

// Each of the first three rows lacks just one of the conditions, so that one alone must hold the
// pulse back.
test.each([
  ['the switch is off, as it is by default', { user: true, canVibrate: true }, []],
  ['the user does not want it', { enabled: 'true', user: false, canVibrate: true }, []],
  ['the phone cannot', { enabled: 'true', user: true, canVibrate: false }, []],
  ['all agree', { enabled: 'true', user: true, canVibrate: true }, ['heavy']],
])(
  '%s',
  async (_, {
    enabled,
    user,
    canVibrate,
  }: { enabled?: string; user: boolean; canVibrate: boolean }, pulses) => {
    const felt: string[] = [];
    const haptics = {
      canVibrate: async () => canVibrate,
      vibrate: async (kind: string) => void felt.push(kind),
    };
    const container = new Container([
      override(platformProvider, { haptics } as never),
      override(appConfigProvider, AppConfigState({ hapticFeedback: user })),
    ]);

    // Without a value the remote config stays as it starts, which covers the default.
    if (enabled) {
      container.notifier(remoteConfigServiceProvider).state = createRemoteConfig({
        enable_haptick_feedback: enabled,
      });
    }
    const service = container.read(hapticsServiceProvider);
    // The service learns in a promise callback whether the phone can vibrate. Played before that,
    // even the last row would feel nothing.
    await Promise.resolve();
    await Promise.resolve();
    service.play('heavy');
    expect(felt).toEqual(pulses);
  },
);
