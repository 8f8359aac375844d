/*
 * Runs the real analytics and timing code in a container whose platform is faked, and checks what
 * arrives at its edges. Each call of start builds a fresh container with its own records: sent for
 * the native side, rum for the monitoring, reports for failures. The store can be handed from one
 * start to the next, which plays a restart of the app. Most calls return before their work is
 * done, so the tests settle before looking at the native side.
 */
import { expect, test, vi } from 'vitest';
import { Container, override } from '../../container/container.ts';
import { TarvelinUser } from '../../models/user.ts';
import type { Platform } from '../../platform/platform.ts';
import { platformProvider } from '../../platform/platform.ts';
import { preferencesIn } from '../../testing/preferences.ts';
import { packageInfoProvider } from '../config/appInfo.ts';
import { createRemoteConfig, remoteConfigServiceProvider } from '../config/config.ts';
import { startPerfTiming, stopPerfTiming, stopPerfTimingWithError } from '../log/perfTiming.ts';
import { rumIsActiveProvider } from '../log/rum.ts';
import { awaitMonitoring, tellWaiting } from '../log/tellMonitoring.ts';
import { authTokenProvider } from '../session/authToken.ts';
import { preferencesServiceProvider } from '../storage/preferences.ts';
import { analyticsServiceProvider } from './analytics.ts';
import {
  type AnalyticsButton,
  type AnalyticsEvent,
  buttonName,
  eventName,
  toSnakeCase,
} from './analyticsNames.ts';

/** One start of the app on a phone whose store outlives it. */
async function start({ store = new Map<string, string>(), buildNumber = '1', isDead = false } = {}) {
  const sent: unknown[] = [];
  const rum: unknown[] = [];
  const reports = vi.fn(async () => {});
  // Makes a fake monitoring method that records its own name before its arguments, so one array
  // keeps the order across all methods.
  const note =
    (name: string) =>
    (...args: unknown[]) =>
      rum.push([name, ...args]);
  const platform = {
    crashReporter: { record: reports },
    native: {
      // Records the last part of the channel's name, followed by the arguments: a channel ending
      // in ".trackEvent" gives ['trackEvent', 'app_installed', { build: '1' }, true]. A dead side
      // answers null and records nothing.
      send: async (channel: string, message: unknown) => {
        if (isDead) return null;
        sent.push([channel.split('.').at(-1), ...((message as unknown[]) ?? [])]);
        return [true];
      },
    },
    monitoring: {
      rum: {
        addAction: note('addAction'),
        setUser: note('setUser'),
        startResource: note('start'),
        addDuration: note('duration'),
        stopResource: note('stop'),
        // The error is kept as text, so that the expectations can compare its message.
        stopResourceWithError: (key: string, error: unknown) => rum.push(['fail', key, String(error)]),
      },
    },
  };
  const preferences = preferencesIn(store);
  const container = new Container([
    override(platformProvider, platform as unknown as Platform),
    override(preferencesServiceProvider, preferences),
    override(packageInfoProvider, {
      appName: 'Tarvelin',
      packageName: 'app',
      version: '1.0.0',
      buildNumber,
      buildSignature: '',
      installerStore: null,
    }),
  ]);
  const analytics = container.read(analyticsServiceProvider);
  return { container, analytics, sent, rum, reports, store };
}

/**
 * A timer runs after the promise callbacks already queued, so calls nobody awaited have reached
 * the fake side by then.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve));

// The cases cover a digit, a leading underscore that is kept, capitals in a row, and an ordinary
// name.
test.each([
  ['level2', 'level_2'],
  ['_aB', '_a_b'],
  ['ABC', 'a_b_c'],
  ['getContestConfig', 'get_contest_config'],
])('%s is written %s', (name, snake) => {
  expect(toSnakeCase(name)).toBe(snake);
});

// The first two come from the table of exceptions, the third from the general rule, which splits
// every capital.
test.each<[AnalyticsEvent, string]>([
  ['resendOtpRequested', 're_send_otp_requested'],
  ['userRegistrationSuccesssful', 'user_registration_successful'],
  ['customPPDValidatedAndSaved', 'custom_p_p_d_validated_and_saved'],
])('the event %s', (event, name) => {
  expect(eventName(event)).toBe(name);
});

test.each<[AnalyticsButton, string]>([
  ['continueAction', 'continue_btn_pressed'],
  ['confirmMobileNumberOTP', 'confirm_mobile_number_otp_btn_pressed'],
  ['submiyKYCForm', 'submiy_k_y_c_form_btn_pressed'],
])('the button %s', (button, name) => {
  expect(buttonName(button)).toBe(name);
});

test('an installation and each update are told once', async () => {
  const { store, analytics, sent } = await start();
  await analytics.trackInstallOrUpdate();
  expect(sent).toEqual([['trackEvent', 'app_installed', { build: '1' }, true]]);

  // Same store and same build: the number noted by the first start matches, so nothing is sent.
  const again = await start({ store });
  await again.analytics.trackInstallOrUpdate();
  expect(again.sent).toEqual([]);

  // Same store with a new build: the old number is still there to be sent along.
  const updated = await start({ store, buildNumber: '2' });
  await updated.analytics.trackInstallOrUpdate();
  expect(updated.sent).toEqual([['trackEvent', 'app_updated', { 'previous-build': '1', build: '2' }, true]]);
});

test('with a dead native side nothing fails, and each failure is one report', async () => {
  // Keeps the expected failures out of the test's output.
  vi.spyOn(console, 'error').mockReturnValue();
  const { analytics, reports } = await start({ isDead: true });
  analytics.trackEvent('appInstalled');
  analytics.trackButton('back');
  analytics.reportScreen('home');
  await settle();
  // One report for each of the three calls above, none of which threw.
  expect(reports).toHaveBeenCalledTimes(3);
});

test('a signed-in player is told again after a change of avatar or game, and never by name', async () => {
  const { analytics, container, sent } = await start();
  const player = TarvelinUser({ id: '1', username: 'ravi' });
  const changed = TarvelinUser({ id: '1', username: 'ravi', phoneNumber: '+919876543210', rpmAvatarID: '7' });
  // The avatar differs, but no token has been set yet, so this is not sent.
  analytics.userChanged(player, changed);
  container.notifier(authTokenProvider).state = 'token';
  // Without a previous user this counts as loading, not as a change.
  analytics.userChanged(null, player);
  // Here only the email differs and in the next call only the username; neither is among the
  // compared fields.
  analytics.userChanged(player, TarvelinUser({ id: '1', username: 'ravi', email: 'a@b.example' }));
  analytics.userChanged(player, TarvelinUser({ id: '1', username: 'kabir' }));
  await settle();
  // Checked after settling, since a wrongly sent message would arrive late and be missed.
  expect(sent).toEqual([]);
  analytics.userChanged(player, changed);
  await settle();
  // The changed user also has a phone number and a username; the exact comparison proves that
  // neither is passed on.
  const told = { avatar: '7', game: '', auth_provider: 'dozid_auth', contestFinished: 0 };
  expect(sent).toEqual([['setUser', '1', told, expect.anything()]]);
});

test('real users are only measured while that is switched on', async () => {
  const debug = vi.spyOn(console, 'debug').mockReturnValue();
  const { analytics, container, rum } = await start();
  startPerfTiming(container, 'getContest');
  analytics.trackEvent('wip');
  expect(rum).toEqual([]);
  // With monitoring off, the timing leaves just a line in the debug console.
  await vi.waitFor(() => expect(debug.mock.calls).toEqual([['Starting perf timing: get_contest']]));

  // Both switches are needed for the whole list below: the active flag and the remote setting,
  // which is given as text.
  container.notifier(rumIsActiveProvider).state = true;
  container.notifier(remoteConfigServiceProvider).state = createRemoteConfig({ enable_data_dog: 'true' });
  startPerfTiming(container, 'getContest');
  stopPerfTiming(container, 'getContest');
  stopPerfTimingWithError(container, 'addCash');
  analytics.trackEvent('wip', { a: 1 });
  // Leaves no entry in rum: buttons go to the native side alone.
  analytics.trackButton('back');
  expect(rum).toEqual([
    ['start', 'get_contest', {}],
    ['stop', 'get_contest'],
    ['fail', 'add_cash', 'Exception: Unknown error'],
    ['addAction', 'wip', { a: 1 }],
  ]);
});

test('what began before the monitoring had joined is told with its whole length', async () => {
  vi.spyOn(console, 'debug').mockReturnValue();
  const { container, rum } = await start();
  // The clock is set by hand, so the lengths below are exact.
  const clock = vi.spyOn(Date, 'now').mockReturnValue(1000);
  awaitMonitoring();
  for (const timing of ['splashLoad', 'getContest', 'addCash'] as const)
    startPerfTiming(container, timing, { id: timing });
  clock.mockReturnValue(3000);
  // Ends before monitoring is active: started at 1000 and stopped at 3000, it is told later with a
  // duration of 2000.
  stopPerfTimingWithError(container, 'getContest', 'gone');
  clock.mockReturnValue(4000);
  container.notifier(rumIsActiveProvider).state = true;
  tellWaiting();
  // splashLoad is still running when monitoring joins. It ends at 6000, so its length is 6000 -
  // 1000 = 5000, counted from its true start.
  clock.mockReturnValue(6000);
  stopPerfTiming(container, 'splashLoad');
  // Starting addCash anew replaces the start that was waiting, so it is told as an ordinary start
  // and stop, without a duration.
  startPerfTiming(container, 'addCash');
  stopPerfTiming(container, 'addCash');
  // Restored before the expectation, so that a failure there does not leave the clock fixed for
  // later tests.
  clock.mockRestore();
  const failed = { id: 'getContest', error: 'Exception: gone' };
  expect(rum).toEqual([
    ['duration', 'get_contest', { startTime: 1000, duration: 2000, context: failed }],
    ['duration', 'splash_load', { startTime: 1000, duration: 5000, context: { id: 'splashLoad' } }],
    ['start', 'add_cash', {}],
    ['stop', 'add_cash'],
  ]);
});
