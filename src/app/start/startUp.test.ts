/*
 * Runs startUp against a sandbox that plays both server and phone, and checks how the start ends,
 * what stays stored and what is reported. Stubbed browser globals lead fetch and EventSource into
 * that sandbox, and they must stand before the platform is imported. The tests share one sandbox,
 * which is reset before each of them, and then set their own faults and stored entries.
 */
import { afterAll, beforeEach, expect, test, vi } from 'vitest';
import { KABIR } from '../../../sandbox/accounts/players.ts';
import { createSandbox } from '../../../sandbox/createSandbox.ts';
import type { Platform } from '../../platform/platform.ts';
import { remoteConfigServiceProvider } from '../../services/config/config.ts';
import { i18nNotifierProvider } from '../../services/language/localization.ts';
import { messagesProvider } from '../../ui/layers/messages.ts';
import { startServices, startUp } from './startUp.ts';

const sandbox = createSandbox();
const COUNTER = 'preference app-init-failure-count';

/** The parts of a browser that the sandbox's phone needs. */
class Storage {
  /**
   * Entries are properties of the object itself, beside its methods, so a key named like a method
   * would replace it.
   */
  [key: string]: unknown;
  getItem = (key: string) => this[key] ?? null;
  setItem = (key: string, text: string) => void Object.assign(this, { [key]: text });
  removeItem = (key: string) => void delete this[key];
}
/**
 * Passes on a sandbox update only to listeners of its topic, with the data as JSON text, as
 * server-sent events carry it.
 */
class News {
  addEventListener = (topic: string, tell: (event: object) => void) =>
    sandbox.updates.subscribe((about, data) => about === topic && tell({ data: JSON.stringify(data) }));
}
vi.stubGlobal('EventSource', News);
// Request needs an absolute address here, so relative paths get a made-up host.
vi.stubGlobal('fetch', (path: string, init?: RequestInit) =>
  sandbox.handle(new Request(new URL(path, 'http://sandbox'), init)),
);
vi.stubGlobal('document', { documentElement: { dataset: {} } });
vi.stubGlobal('location', { reload: vi.fn() });
// Asked for by what the app prepares later, which a busy machine may reach.
vi.stubGlobal('requestIdleCallback', vi.fn());
vi.stubGlobal('localStorage', new Storage());
vi.spyOn(console, 'error').mockReturnValue();
vi.spyOn(console, 'debug').mockReturnValue();
afterAll(() => vi.unstubAllGlobals());

/**
 * A static import would run before the stubs above are in place.
 */
const { platform } = await import('../../platform/sandbox/platform.ts');

beforeEach(() => {
  sandbox.reset();
  // Otherwise the counter or session of one test would decide how the next one starts.
  vi.stubGlobal('localStorage', new Storage());
});

const sink = async <T>(name: string) => (await sandbox.control('readSink', { sink: name })) as T[];
const restarts = async () =>
  (await sink<{ method: string }>('native')).filter(({ method }) => method === 'restartApp').length;

// Only a stored 0 allows a restart. A missing counter does not count as 0, so the first row fails
// without restarting, while a good start writes 0 over a missing, unreadable or 1 counter. Package
// info and preferences fail before the restart logic is reached, which leaves the counter as it
// was.
test.each([
  // stored before, what fails, how the start ends, stored after, restarts, reports
  [undefined, 'cloudServices', 'failed', null, 0, 1],
  ['0', 'cloudServices', 'restarting', '1', 1, 1],
  ['1', 'cloudServices', 'failed', '1', 0, 1],
  ['1', 'nothing', 'ready', '0', 0, 0],
  [undefined, 'nothing', 'ready', '0', 0, 0],
  ['0', 'packageInfo', 'failed', '0', 0, 1],
  ['0', 'preferences', 'failed', '0', 0, 1],
  ['0', 'remoteConfig', 'ready', '0', 0, 1],
  ['0', 'orientation', 'ready', '0', 0, 1],
  ['unreadable', 'nothing', 'ready', '0', 0, 0],
])('counter %s, %s fails: %s', async (before, broken, end, after, restarted, reported) => {
  if (before !== undefined) localStorage.setItem(COUNTER, before);
  sandbox.phone.set({ faults: { [broken]: 'fail' } });
  expect((await startUp(platform)).kind).toBe(end);
  await vi.waitFor(async () => expect(await sink('crash')).toHaveLength(reported));
  expect([localStorage.getItem(COUNTER), await restarts()]).toEqual([after, restarted]);
});

test('a restart that could not be noted does not happen', async () => {
  localStorage.setItem(COUNTER, '0');
  sandbox.phone.set({ faults: { cloudServices: 'fail' } });
  // The rejected write leaves restart() before it calls restartApp, and startUp turns the error
  // into a failed start.
  const full: Platform = {
    ...platform,
    preferences: { ...platform.preferences, set: () => Promise.reject(new Error('The disk is full')) },
  };
  expect((await startUp(full)).kind).toBe('failed');
  expect(await restarts()).toBe(0);
});

/** A phone with a session that must be renewed, and a slow configuration. */
async function comeBackAfterNight() {
  await sandbox.control('setTokenLifetime', { seconds: 1 });
  const session = await sandbox.control('signIn', { phone: KABIR });
  // Written straight to storage, as if the player had signed in during an earlier run.
  localStorage.setItem('secure userIdRefresher', JSON.stringify(session));
  sandbox.phone.set({ faults: { remoteConfig: { late: 1000 } } });
}

test('an old session is renewed while the configuration is still on its way', async () => {
  await comeBackAfterNight();
  let hasStarted = false;
  // Not awaited yet, so that the flag shows whether the renewal was requested before the start had
  // ended.
  const start = startUp(platform).then(() => {
    hasStarted = true;
  });
  await vi.waitFor(async () =>
    expect(await sandbox.control('requests')).toMatchObject([{ operation: 'refreshToken' }]),
  );
  expect(hasStarted).toBe(false);
  await start;
});

test('a message from before the configuration does not cost the player their language', async () => {
  await comeBackAfterNight();
  // Encoded twice, because the stored preference is a string that itself holds JSON.
  localStorage.setItem('preference currentLocale', JSON.stringify('{"langCode":"hi","countryCode":"IN"}'));
  // The 429 makes connectApi show its message before startLocalization has run, so texts are
  // needed early. The stored Hindi must still win.
  await sandbox.control('failNext', { operation: 'refreshToken', status: 429 });
  const start = await startUp(platform);
  if (start.kind !== 'ready') throw new Error('The app did not start');
  expect(start.container.read(messagesProvider)).toHaveLength(1);
  expect(start.container.read(i18nNotifierProvider)).toBe('hi-IN');
});

test('a switch acts without a restart, and is still there when the backend is not', async () => {
  // There is no speaker here.
  sandbox.phone.set({ faults: { audio: 'silent' } });
  const start = await startUp(platform);
  if (start.kind !== 'ready') throw new Error('The app did not start');
  const seen: boolean[] = [];
  // Listening begins after the start, so a value seen here comes from a later change and not from
  // the first configuration.
  start.container.listen(
    remoteConfigServiceProvider,
    (isOn: boolean) => seen.push(isOn),
    (config) => config.getBool('enable_dev_menu'),
  );
  // This opens the subscription that brings the changed switch into the running container.
  startServices(start.container);
  await sandbox.control('setConfig', { key: 'enable_dev_menu', value: '1' });
  await vi.waitFor(() => expect(seen).toEqual([true]));

  // The second start gets a new container and no configuration from the backend, so the switch can
  // only be on because the phone kept it.
  sandbox.phone.set({ faults: { remoteConfig: 'fail' } });
  const next = await startUp(platform);
  if (next.kind !== 'ready') throw new Error('The app did not start again');
  expect(next.container.read(remoteConfigServiceProvider).getBool('enable_dev_menu')).toBe(true);
});
