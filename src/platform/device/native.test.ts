/*
 * Sends analytics calls through the native port by their channel names and looks at what arrives
 * at a mocked Firebase service. It covers the reshaping of events, the personal data held back
 * from the service, and a failure on the way.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { native } from './native.ts';

/**
 * The mock factory runs before the module's ordinary constants are set, so the object it uses has
 * to be hoisted with it.
 */
const service = vi.hoisted(() => ({
  logEvent: vi.fn(async () => {}),
  setCurrentScreen: vi.fn(async () => {}),
  setUserId: vi.fn(async () => {}),
  setUserProperty: vi.fn(async () => {}),
}));
vi.mock('@capacitor-firebase/analytics', () => ({ FirebaseAnalytics: service }));

// Clears the recorded calls but keeps the implementations, so each test sees just its own calls.
beforeEach(() => vi.clearAllMocks());

/**
 * The text after ".AnalyticsAPI." picks the analytics method, and the array becomes its arguments.
 */
const send = (method: string, message: readonly unknown[] | null) =>
  native.send(`dev.tarvelin.host.app.AnalyticsAPI.${method}`, message);

// Dashes in keys become underscores, null is dropped, true becomes text and numbers stay. The long
// name is cut to 40 characters, the long value to 100.
test.each([
  // What the service would refuse or lose is put right.
  [
    ['app_updated', { 'previous-build': '1', build: '2', note: null, isFirst: true, amount: 5 }, true],
    { name: 'app_updated', params: { previous_build: '1', build: '2', isFirst: 'true', amount: 5 } },
  ],
  [
    ['cash_battle_report_user_reason_selected_btn_pressed', { reason: 'x'.repeat(200) }, false],
    { name: 'cash_battle_report_user_reason_selected_', params: { reason: 'x'.repeat(100) } },
  ],
])('the event %j reaches the service', async (message, event) => {
  expect(await send('trackEvent', message)).toEqual([true]);
  expect(service.logEvent).toHaveBeenCalledWith(event);
});

test('a player is known by his id, not by name, number or address', async () => {
  const player = {
    phone: '+919000000001',
    email: 'a@b.example',
    username: 'ravi',
    game: 'Carrom',
    avatar: '',
  };
  await send('setUser', ['7', player, {}]);
  expect(service.setUserId).toHaveBeenCalledWith({ userId: '7' });
  expect(service.setUserProperty).toHaveBeenCalledWith({ key: 'game', value: 'Carrom' });
  expect(service.setUserProperty).toHaveBeenCalledWith({ key: 'avatar', value: null });
  // Searches all the recorded calls at once, so a personal value under an unexpected key would
  // fail too.
  expect(JSON.stringify(service.setUserProperty.mock.calls)).not.toMatch(/9000000001|a@b|ravi/);
});

test('what the service refuses is not counted as sent', async () => {
  service.logEvent.mockRejectedValueOnce(new Error('not ready'));
  await expect(send('trackAppOpened', null)).rejects.toThrow('not ready');
});
