/*
 * Checks how remembered settings and once marks survive restarts, failing writes and the end of a
 * session. A plain Map of JSON texts plays the phone's storage, and a second container built from
 * a copy of it plays the next start of the app. Failures are counted on a crash reporter spy, so a
 * test can tell a silent fallback from a reported one.
 */
import { expect, test, vi } from 'vitest';
import { Container, override } from '../../container/container.ts';
import { type Platform, platformProvider } from '../../platform/platform.ts';
import { preferencesIn } from '../../testing/preferences.ts';
import { AppConfigState, appConfigProvider } from '../config/appConfig.ts';
import { forgetAllTimes, isFirstTime, noteDone, wasDone } from './once.ts';
import { preferencesServiceProvider } from './preferences.ts';

async function phoneWith(stored: Record<string, string>) {
  const store = new Map(Object.entries(stored));
  const preferences = preferencesIn(store);
  const crashReporter = { record: vi.fn(async () => {}) };
  const container = new Container([
    override(preferencesServiceProvider, preferences),
    override(platformProvider, { crashReporter } as unknown as Platform),
  ]);
  return { store, container, reports: crashReporter.record };
}

// A record is encoded twice: its own JSON is a text, which the preferences encode again. In "half
// a text" the outer layer is intact, so the broken inner one is what gets reported.
test.each([
  ['nothing', {}, {}, 0],
  ['one setting', { app_config: JSON.stringify('{"musicVolume":1}') }, { musicVolume: 1 }, 0],
  ['half a text', { app_config: JSON.stringify('{"musicVol') }, {}, 1],
  ['an unknown style', { app_config: JSON.stringify('{"dynamicWidgetTypeV1":"huge"}') }, {}, 1],
])('settings from %s: the rest are the defaults', async (_, stored, read, reports) => {
  vi.spyOn(console, 'error').mockReturnValue();
  const phone = await phoneWith(stored);
  expect(phone.container.read(appConfigProvider)).toEqual(AppConfigState(read));
  expect(phone.reports).toHaveBeenCalledTimes(reports);

  phone.container.notifier(appConfigProvider).update({ hapticFeedback: false });
  // The update is not awaited, so its write has to be in the store before the entries are copied
  // here.
  const next = await phoneWith(Object.fromEntries(phone.store));
  expect(next.container.read(appConfigProvider)).toEqual(AppConfigState({ ...read, hapticFeedback: false }));
});

test('what cannot be stored still counts until the app ends', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const { store, container, reports } = await phoneWith({});
  // Preferences change their values in memory before they call the port, so readers see both marks
  // although neither is written. Each failed write gives one report.
  store.set = () => {
    throw new Error('The disk is full');
  };
  expect(await isFirstTime(container, 'intro')).toBe(true);
  await noteDone(container, 'reminder');
  expect(['reminder', 'intro'].map((key) => wasDone(container, key))).toEqual([true, true]);
  expect(reports).toHaveBeenCalledTimes(2);
});

test('what is done once stays done after a restart, until all is forgotten', async () => {
  const phone = await phoneWith({ locale: '"hi-IN"' });
  expect(await isFirstTime(phone.container, 'intro')).toBe(true);
  expect(phone.store.get('ONCE_PACKAGE_intro')).toBe('"once"');
  const { container, store } = await phoneWith(Object.fromEntries(phone.store));
  expect(await isFirstTime(container, 'intro')).toBe(false);

  vi.useFakeTimers();
  expect(wasDone(container, 'reminder', 1000)).toBe(false);
  await noteDone(container, 'reminder');
  vi.advanceTimersByTime(1000);
  expect(wasDone(container, 'reminder', 1000)).toBe(true);
  vi.advanceTimersByTime(1);
  expect(wasDone(container, 'reminder', 1000)).toBe(false);
  // A day back makes the mark lie 86,398,999 ms ahead. Without the absolute difference that
  // negative age would count as within 1000 ms.
  vi.setSystemTime(Date.now() - 86_400_000);
  expect(wasDone(container, 'reminder', 1000)).toBe(false);
  // With no limit the age does not matter, and "intro" holds a text instead of a time, so its mere
  // presence counts.
  expect(['reminder', 'intro'].map((key) => wasDone(container, key))).toEqual([true, true]);
  vi.useRealTimers();

  await forgetAllTimes(container);
  expect([...store.keys()]).toEqual(['locale']);
});

test.each([
  ['sessionEnd', ['previous-build', 'app_config', 'daily_rewards_explained']],
  ['logOut', ['previous-build', 'daily_rewards_explained']],
] as const)('what the phone still knows after "%s"', async (end, left) => {
  // "app_config" goes only at log-out. "old" matches no declared pattern, so it is dropped at
  // either end.
  const keys = [
    'previous-build',
    'app_config',
    'daily_rewards_explained',
    'referral_code',
    'sent: a join',
    'old',
  ];
  const store = new Map(keys.map((key) => [key, '""']));
  await preferencesIn(store).forgetAfter(end);
  expect([...store.keys()]).toEqual(left);
});
