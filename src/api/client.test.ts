import { beforeEach, describe, expect, test, vi } from 'vitest';
import { sessionManagerProvider } from '../auth/sessionManager.ts';
import { SignInUpUser } from '../auth/sessionRecords.ts';
import { authTokenProvider } from '../services/authToken.ts';
import { pass, settle, TestPhone } from '../testing/phone.ts';
import { apiProvider } from './client.ts';
import { failureText, isOutcomeUnknown } from './failures.ts';
import { lastApiErrorProvider } from './lastApiError.ts';
import type { Operation } from './operation.ts';

vi.mock('../services/log.ts');

type Row = Operation<Record<string, unknown>, unknown>;
const row = (kind: Row['kind'], name: string, root: string, document: string): Row => ({
  name,
  kind,
  root,
  document,
  attempts: 5,
  repeatable: false,
  variables: (given) => given,
  read: (answer) => answer,
});
const wallet = row('query', 'GetRMGWallet', 'me', 'query GetRMGWallet { me { id } }');

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2026-01-01T10:00:00Z') });
  return () => vi.useRealTimers();
});

interface Received {
  operation: string;
  at: number;
  token: number;
}

/** What came of a request: its answer, or the sentence that the player reads. */
function ask(phone: TestPhone, operation = wallet, variables = {}, attempts?: number) {
  const outcome: { answer?: unknown; text?: string; failure?: unknown } = {};
  phone.container
    .read(apiProvider)
    .send(operation, variables, { attempts })
    .then(
      (answer) => Object.assign(outcome, { answer }),
      (failure) => Object.assign(outcome, { failure, text: failureText(failure) }),
    );
  return outcome;
}

const received = async (phone: TestPhone, operation = wallet.name) =>
  ((await phone.sandbox.control('requests')) as Received[]).filter((one) => one.operation === operation);

const general = 'Something went wrong, Please try again';
const timedOut = 'Connection timed out. Please check your internet and try again.';

test.each([
  ['a 500 for ever', { status: 500 }, 5, general],
  ['a 502', { status: 502 }, 1, 'Server unhandled exception'],
  ['no answer', { silent: true }, 1, timedOut],
  ['headers without a body', { silent: 'after headers' }, 1, timedOut],
  ['a cut connection', { cut: true }, 5, general],
  ['a page of a hotel network', { body: '<html></html>' }, 5, general],
  ['an unknown user', { error: 'x user not found' }, 1, 'Current user not found'],
  ['a refusal', { error: 'User not found' }, 1, 'User not found'],
  ['nothing there', { error: 'sql: no rows in result set' }, 1, 'Resource does not exist'],
  ['too many calls', { status: 429 }, 1, expect.stringContaining('too many calls')],
  ['another 403', { status: 403, body: ['app-too-old'] }, 5, general],
])('%s ends in a sentence', async (_, fault, posts, text) => {
  const phone = (await new TestPhone().signIn()).start();
  await phone.sandbox.control('failNext', { operation: wallet.name, times: 9, ...fault });
  const outcome = ask(phone);
  await pass(10_000);
  expect(outcome.text).toEqual(text);
  const times = (await received(phone)).map(({ at }) => at);
  expect(times).toHaveLength(posts);
  for (const [index, expected] of [400, 800, 1600, 3200].slice(0, posts - 1).entries()) {
    const waited = times[index + 1]! - times[index]!;
    expect(Math.abs(waited - expected)).toBeLessThanOrEqual(expected / 4 + 1);
  }
});

test.each([
  ['too old', 403, { error: 'app-too-old', details: { minVersion: 812 } }, {}, { minVersion: 812 }],
  ['maintenance', 503, { 'Retry-After': 5400 }, {}, { retryAfter: 5400 }],
  ['maintenance, told by a proxy', 503, 'Sorry', { 'retry-after': '60' }, { retryAfter: 60 }],
])('what blocks the app stays until a request succeeds: %s', async (_, status, body, headers, expected) => {
  const phone = (await new TestPhone().signIn()).start();
  const last = () => phone.container.read(lastApiErrorProvider);
  await phone.sandbox.control('failNext', { operation: wallet.name, status, body, headers });
  ask(phone);
  await settle();
  expect(last()).toMatchObject(expected);
  await phone.sandbox.control('failNext', { operation: wallet.name, status: 502 });
  ask(phone);
  await settle();
  expect(last()).toMatchObject(expected);
  ask(phone);
  await settle();
  expect(last()).toBeNull();
});

describe('the session', () => {
  const refreshes = (phone: TestPhone) => received(phone, 'refreshToken');
  const times = <T>(count: number, make: () => T): T[] => Array.from({ length: count }, make);
  const live = async (lifetime: number) => (await new TestPhone().signIn({ lifetime })).start();
  const token = (phone: TestPhone) => phone.container.read(authTokenProvider);
  const lost = (phone: TestPhone) => phone.events.filter((event) => event === 'logged_out_session').length;

  test.each([
    [30, 1],
    [121, 0],
  ])('with %i s left ten requests need %i refresh', async (seconds, refreshed) => {
    const phone = await live(seconds);
    const outcomes = times(10, () => ask(phone, wallet, { n: Math.random() }));
    await settle();
    expect(outcomes.every(({ answer }) => answer)).toBe(true);
    expect(await refreshes(phone)).toHaveLength(refreshed);
    const tokens = (await received(phone)).map((request) => request.token);
    expect(tokens).toEqual(times(10, () => 1001 + refreshed));
  });

  test('a silent refresh holds everybody up once, and the old token still serves', async () => {
    const phone = await live(30);
    await phone.sandbox.control('failNext', { operation: 'refreshToken', silent: true });
    const outcomes = times(10, () => ask(phone, wallet, { n: Math.random() }));
    await pass(9_900);
    expect(outcomes[0]).toEqual({});
    await pass(200);
    expect(outcomes.every(({ answer }) => answer)).toBe(true);
    expect(await refreshes(phone)).toHaveLength(1);
  });

  test('a revoked token is renewed once for all who learn of it', async () => {
    const phone = await live(3600);
    await settle();
    const late = { operation: wallet.name, takesEffect: true, delay: 200 };
    await phone.sandbox.control('revokeToken', { token: token(phone) });
    await phone.sandbox.control('failNext', late);
    const outcomes = times(2, () => ask(phone, wallet, { n: Math.random() }));
    await pass(2000);
    expect(outcomes.every(({ answer }) => answer)).toBe(true);
    expect(await refreshes(phone)).toHaveLength(1);
    expect(lost(phone)).toBe(0);
  });

  test('a single attempt with a revoked token fails, and "Retry" works', async () => {
    const phone = await live(3600);
    await settle();
    await phone.sandbox.control('revokeToken', { token: token(phone) });
    const first = ask(phone, wallet, {}, 1);
    await settle();
    expect(first.text).toBe('Unauthorized user found (will retry)');
    const second = ask(phone, wallet, {}, 1);
    await settle();
    expect(second.answer).toBeDefined();
  });

  test('a session that the server has ended ends once, without a message', async () => {
    const phone = await live(3600);
    await settle();
    await phone.sandbox.control('endSession', { phone: '+919000000001' });
    const outcomes = times(3, () => ask(phone, wallet, { n: Math.random() }));
    await pass(1000);
    expect(outcomes.map(({ text }) => text)).toEqual(['', '', '']);
    expect([lost(phone), phone.store.size, token(phone)]).toEqual([1, 0, '']);
    for (const next of [phone, new TestPhone(phone).start()]) {
      const outcome = ask(next);
      await settle();
      expect(outcome.text).toBe('Unauthorized user found');
    }
    expect(lost(phone)).toBe(1);
  });

  test('an outage of the refresh takes nothing away', async () => {
    const phone = await new TestPhone().signIn({ lifetime: 1 });
    await pass(2000);
    await phone.sandbox.control('failNext', { operation: 'refreshToken', status: 500, times: 5 });
    phone.start();
    const first = ask(phone);
    await pass(10_000);
    expect(first.text).toBe(general);
    expect(await refreshes(phone)).toHaveLength(5);
    const second = ask(phone);
    await settle();
    expect(second.answer).toBeDefined();
    expect(lost(phone)).toBe(0);
  });

  test('a refresh that answers after the sign-out signs nobody in', async () => {
    const phone = await live(30);
    await phone.sandbox.control('failNext', { operation: 'refreshToken', takesEffect: true, delay: 3000 });
    const outcome = ask(phone);
    await pass(1000);
    await phone.container.read(sessionManagerProvider).signOut();
    await pass(3000);
    expect(outcome.text).toBe('');
    expect([phone.store.size, token(phone)]).toEqual([0, '']);
    const restarted = new TestPhone(phone).start();
    await settle();
    expect(token(restarted)).toBe('');
  });

  test('the next player gets nothing from the last one', async () => {
    const phone = await live(3600);
    await phone.sandbox.control('failNext', { operation: wallet.name, takesEffect: true, delay: 3000 });
    const first = ask(phone);
    await settle();
    const manager = phone.container.read(sessionManagerProvider);
    await manager.signOut();
    const session = await phone.sandbox.control('signIn', { phone: '+919000000002' });
    await manager.signIn(SignInUpUser.read(session));
    const second = ask(phone);
    await pass(3000);
    expect([first.text, second.answer]).toEqual(['', { id: '1002' }]);
    await phone.sandbox.control('revokeToken', { token: token(phone) });
    const third = ask(phone);
    await pass(1000);
    expect(third.answer).toEqual({ id: '1002' });
  });

  test('a clock that is a day ahead costs one refresh, not one for each request', async () => {
    const phone = new TestPhone();
    phone.sandbox.clock.now = () => Date.now() - 86_400_000;
    (await phone.signIn()).start();
    for (let count = 0; count < 20; count += 1) {
      const outcome = ask(phone);
      await pass(1000);
      expect(outcome.answer).toBeDefined();
    }
    expect(await refreshes(phone)).toHaveLength(1);
  });

  test.each([
    ['silent', () => new Promise<never>(() => {})],
    ['broken', () => Promise.reject(new Error('Locked'))],
  ])('a %s secure store does not hold requests for ever', async (_, get) => {
    const secureStore = { get, set: async () => {}, remove: async () => {} };
    const phone = new TestPhone({ platform: { secureStore } }).start();
    const outcome = ask(phone);
    await pass(5000);
    expect(outcome.text).toBe('Unauthorized user found');
  });
});
