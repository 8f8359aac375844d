/*
 * Plays starts of the app against a sandbox server to check what the app data loader gives the
 * first screen: a player, a refusal or neither. A test prepares the phone and the faults of the
 * server, calls `open`, and lets fake time run with `pass`. The requests that the server has
 * received then show how often the app has asked. Faults for the first load must be ordered before
 * `open`, which starts it at once.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { endSession } from '../../auth/session/logOut.ts';
import { signInNotifierProvider } from '../../auth/signIn/signIn.ts';
import type { FingerprintIds, FingerprintPort } from '../../platform/fingerprint.ts';
import { pass, settle, TestPhone } from '../../testing/phone.ts';
import { messagesProvider } from '../../ui/layers/messages.ts';
import { currentUserStateNotifierProvider, playerStandingProvider } from '../../user/currentUser.ts';
import { appDataLoaderNotifierProvider } from './appData.ts';
import { loadAfterSignIn } from './loadAfterSignIn.ts';
import { syncUser } from './syncUser.ts';

vi.mock('../../services/log/log.ts');
// The loader waits for the code of the lock and of the screens before it hands out its data. Here
// both are ready at once, so that requests and timers decide how long a start takes.
vi.mock('../covers/loadAccountLock.ts', () => ({ loadAccountLock: async () => {} }));
vi.mock('../routing/screenLoader.ts', () => ({ loadScreen: async () => {} }));

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2026-01-01T10:00:00Z') });
  // Vitest runs a function returned from `beforeEach` as the cleanup after the test.
  return () => vi.useRealTimers();
});

const KABIR = '+919000000001';
const MEERA = '+919000000002';

/** Starts the app without its screens. */
function open(phone: TestPhone) {
  const { container } = phone.start();
  // Collects the name at every change of the user, so a player who appears for a moment leaves a
  // trace too.
  const names: (string | null | undefined)[] = [];
  container.listen(currentUserStateNotifierProvider, (user) => names.push(user?.username));
  // The first read builds the loader, which begins to load.
  container.read(appDataLoaderNotifierProvider);
  loadAfterSignIn(container);
  syncUser(container);
  return {
    names,
    container,
    data: () => container.read(appDataLoaderNotifierProvider),
    // Undefined while nothing has loaded, null when there is no refusal, otherwise the reason.
    refusal: () => container.read(appDataLoaderNotifierProvider)?.refusal,
    async signIn(number: string, code = '123456') {
      const signIn = container.notifier(signInNotifierProvider);
      await signIn.requestOtp(false, number);
      return signIn.signInWithPhoneNumber(number, code);
    },
  };
}

test('a start without network ends at home by itself, after one check of the device', async () => {
  // The first attempt fails as it would without network. The loader takes that as a reason to ask
  // the service again, and the second attempt brings an ID.
  const get = vi
    .fn<FingerprintPort['get']>()
    .mockRejectedValueOnce(new Error('No network'))
    .mockResolvedValue({ visitorId: 'this-phone', requestId: 'request-2' });
  const phone = await new TestPhone({ platform: { fingerprint: { init: async () => {}, get } } }).signIn();
  phone.setNetwork(false);
  const app = open(phone);
  await pass(4000);
  phone.setNetwork(true);
  await pass(4000);
  expect(app.data()?.currUser?.username).toBe('Kabir');
  expect(app.refusal()).toBeNull();
  expect(await phone.received('updateFingerprint')).toHaveLength(1);

  // Clears the count, so that the numbers below belong to the second outage alone.
  await phone.sandbox.control('forgetRequests');
  phone.setNetwork(false);
  await pass(20_000);
  expect(app.data()?.currUser?.username).toBe('Kabir');
  phone.setNetwork(true);
  await pass(1000);
  expect(await phone.received('CurrentUser')).toHaveLength(1);
  // With a player in the state, `reloadCurrentUser` reads the player and leaves the device check
  // out.
  expect(await phone.received('updateFingerprint')).toHaveLength(0);
});

test('a player who returns is read again by one request, also where the network comes back later', async () => {
  const phone = await new TestPhone().signIn();
  const { container } = open(phone);
  await pass(500);
  await phone.sandbox.control('forgetRequests');
  // The phone can learn of this change only by reading the player again.
  await phone.sandbox.control('setAccount', { phone: KABIR, strikeTier: 1 });
  phone.setForeground(false);
  phone.setForeground(true);
  await pass(500);
  expect(container.read(playerStandingProvider).strikeTier.isWithdrawalAllowed).toBe(false);
  expect(await phone.received('CurrentUser')).toHaveLength(1);

  phone.setForeground(false);
  phone.setNetwork(false);
  phone.setForeground(true);
  await pass(1000);
  phone.setNetwork(true);
  await pass(10_000);
  // The count was not cleared: one request from the first return and one from this return,
  // although both the foreground and the network gave a reason to ask.
  expect(await phone.received('CurrentUser')).toHaveLength(2);
});

test('an API that is down is asked twice, and the user is let in once it is up', async () => {
  const phone = await new TestPhone().signIn();
  // Two failures use up both attempts of `#loadUser`, so the load ends without a player. The next
  // request gets a proper answer.
  await phone.sandbox.control('failNext', { operation: 'CurrentUser', times: 2, status: 502 });
  const app = open(phone);
  await pass(5000);
  expect(app.data()).toMatchObject({ currUser: null });
  expect(await phone.received('CurrentUser')).toHaveLength(2);
  // Without a player this runs the whole load again, including the device check.
  await app.container.notifier(appDataLoaderNotifierProvider).reloadCurrentUser();
  expect(app.data()?.currUser?.username).toBe('Kabir');
});

test('whoever has opened the app while the server was closed is let in once it opens', async () => {
  const phone = await new TestPhone().signIn();
  await phone.sandbox.control('setOutage', { retryAfter: 30, seconds: 30 });
  const app = open(phone);
  await pass(10_000);
  expect(app.data()).toMatchObject({ currUser: null });
  // Nothing is called or tapped here: the app has to find out by itself that the server is open
  // again.
  await pass(90_000);
  expect(app.data()?.currUser?.username).toBe('Kabir');
});

test.each([
  ['another account', 'otherAccount'],
  ['another device', 'otherDevice'],
])('a device that the backend knows from %s is refused at the start', async (deviceRefusal, reason) => {
  const phone = await new TestPhone().signIn();
  await phone.sandbox.control('setAccount', { phone: KABIR, deviceRefusal });
  const app = open(phone);
  await pass(500);
  expect(app.refusal()).toBe(reason);
});

test.each([{ status: 502 }, { status: 503 }, { status: 429 }, { silent: true }])(
  'a device whose check is answered with %o is let in, and refused within 15 s',
  async (fault) => {
    const phone = await new TestPhone().signIn();
    // The refusal is waiting on the server from the start, but the fault below hides it from the
    // first check.
    await phone.sandbox.control('setAccount', { phone: KABIR, deviceRefusal: 'another account' });
    await phone.sandbox.control('failNext', { operation: 'updateFingerprint', ...fault });
    const app = open(phone);
    // The time to the first data depends on the fault, since a silent server has to be waited for.
    // Short steps stop soon after the data is there, before a repeated check can change it.
    while (!app.data()) await pass(100);
    expect([app.data()?.currUser?.username, app.refusal()]).toEqual(['Kabir', null]);
    await pass(15_000);
    expect(app.refusal()).toBe('otherAccount');
    // The failed check and its repetition. A refusal is an answer, so no third check follows.
    expect(await phone.received('updateFingerprint')).toHaveLength(2);
  },
);

test('an open check is made when the network is back, and ends with its session', async () => {
  const phone = await new TestPhone().signIn();
  // More failures than the two checks below use up, so a repetition is still open when the session
  // ends.
  await phone.sandbox.control('failNext', { operation: 'updateFingerprint', status: 502, times: 4 });
  const app = open(phone);
  const checks = async () => (await phone.received('updateFingerprint')).length;
  await pass(500);
  expect(await checks()).toBe(1);
  // The returning network triggers the repetition ahead of its timer.
  phone.setNetwork(false);
  phone.setNetwork(true);
  await pass(500);
  expect(await checks()).toBe(2);
  await endSession(app.container);
  await app.signIn(MEERA);
  await pass(60_000);
  // Still two checks after a minute: the open one belonged to the former session, and is dropped
  // when its turn comes.
  expect([app.data()?.currUser?.username, app.refusal(), await checks()]).toEqual(['Meera', null, 2]);
});

test('a silent fingerprint service holds the start up for 10 s, and is heard when it speaks', async () => {
  // Does nothing until `get` runs and puts the `resolve` of its promise here. The test can then
  // answer at a moment of its choice.
  let answer = (_: FingerprintIds) => {};
  const get = () => new Promise<FingerprintIds>((resolve) => (answer = resolve));
  const phone = await new TestPhone({ platform: { fingerprint: { init: async () => {}, get } } }).signIn();
  await phone.sandbox.control('setAccount', { phone: KABIR, deviceRefusal: 'another device' });
  const app = open(phone);
  await pass(9000);
  expect(app.data()).toBeNull();
  // 10.5 s after the start the player is in without a check, while the loader keeps listening for
  // the fingerprint.
  await pass(1500);
  expect(app.data()?.currUser?.username).toBe('Kabir');
  expect(app.refusal()).toBeNull();
  answer({ visitorId: 'this-phone', requestId: 'request-1' });
  await pass(500);
  expect(app.refusal()).toBe('otherDevice');
});

test('a secure store that falls silent is waited for once', async () => {
  const never = () => new Promise<never>(() => {});
  // The first read finds nothing stored, and all later calls to the store stay without an answer.
  const get = vi.fn<() => Promise<string | null>>(never).mockResolvedValueOnce(null);
  const phone = new TestPhone({ platform: { secureStore: { get, set: never, remove: never } } });
  const app = open(phone);
  await pass(4500);
  expect(app.data()).toBeNull();
  // The data comes between 4.5 s and 5.5 s. A second wait of that length would go beyond this
  // point.
  await pass(1000);
  expect(app.data()).toMatchObject({ currUser: null });
});

test('the next person sees nothing of the last one, however late the answers are', async () => {
  const phone = await new TestPhone().signIn();
  // One preference of the person, which has to go at sign-out, and one that has to stay on the
  // phone.
  await phone.preferences.set('cash_order_upi_id', 'kabir@upi');
  await phone.preferences.set('currentLocale', 'kept');
  const app = open(phone);
  await pass(500);
  await phone.sandbox.control('failNext', { operation: 'CurrentUser', delay: 5000 });
  // Not awaited: the session has to end while this answer is still on its way.
  app.container.notifier(currentUserStateNotifierProvider).loadCurrentUser();
  await settle();
  await endSession(app.container);
  expect(app.data()).toMatchObject({ currUser: null });
  expect(phone.preferences.getString('cash_order_upi_id')).toBeUndefined();
  expect(phone.preferences.getString('currentLocale')).toBe('kept');
  expect(phone.store.size).toBe(0);
  expect(phone.events).not.toContain('logged_out_session');

  // Emptied in place, because the listener in `open` goes on writing to this same array.
  app.names.length = 0;
  // Both attempts to read the new player stay without an answer, so that load ends without a
  // player.
  await phone.sandbox.control('failNext', { operation: 'CurrentUser', times: 2, silent: true });
  expect(await app.signIn(MEERA)).toBe('signedIn');
  // Long enough for the delayed answer of the former session to arrive as well. The list of names
  // below proves that it was ignored.
  await pass(25_000);
  expect(app.data()).toMatchObject({ currUser: null });
  await app.container.notifier(appDataLoaderNotifierProvider).reloadCurrentUser();
  expect(app.data()?.currUser?.username).toBe('Meera');
  expect(app.names).toEqual(['Meera']);
});

const said = ({ container }: TestPhone) => container.read(messagesProvider).map(({ text }) => text);

test('a session that the server has ended leads out with a word, without a trace of the person', async () => {
  const phone = await new TestPhone().signIn();
  await phone.preferences.set('ftue_state', '{}');
  const app = open(phone);
  await pass(500);
  // The phone learns of this from its next request, which the reload below makes.
  await phone.sandbox.control('endSession', { phone: KABIR });
  app.container.notifier(appDataLoaderNotifierProvider).reloadCurrentUser();
  await pass(3000);
  expect(app.data()).toMatchObject({ currUser: null });
  expect(phone.preferences.getString('ftue_state')).toBeUndefined();
  expect(said(phone)).toEqual(['Your session has ended. Please sign in again']);
});

// Four failures are bridged by asking again, and the player gets in. Nine outlast the patience of
// the app, which signs out and says so once.
test.each([
  ['does not know its player yet', 4, 'x user not found', 'Kabir', []],
  ['never knows its player', 9, 'x user not found', undefined, ['Something went wrong, please try again']],
  ['does not want it', 9, 'Oops! Please login again', undefined, ['Something went wrong, please try again']],
])('a new session whose server %s', async (_, times, error, name, words) => {
  const phone = new TestPhone();
  const app = open(phone);
  // The start without a session ends first. It asks for no player, so the faults ordered next are
  // left for the sign-in.
  await pass(100);
  await phone.sandbox.control('failNext', { operation: 'CurrentUser', times, error });
  await app.signIn(KABIR);
  await pass(5000);
  expect(app.data()?.currUser?.username).toBe(name);
  // The secure store holds one entry for a player who is in, and none after the app has given up.
  expect([phone.store.size, said(phone)]).toEqual([name ? 1 : 0, words]);
});
