/*
 * Plays the API client against a sandbox server on a test phone, with faked time, and checks what
 * the player reads, what the server received and what the phone still holds. Most tests queue a
 * fault with failNext, send a request, move the clock and then look at the outcome. The groups
 * cover retries and their sentences, the renewal and end of a session, mutations that must not run
 * twice, and live streams. Since time is faked, nothing that waits goes on until pass or settle is
 * awaited.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { KABIR, MEERA } from '../../sandbox/accounts/players.ts';
import { sessionManagerProvider } from '../auth/session/sessionManager.ts';
import { SignInUpUser } from '../auth/session/sessionRecords.ts';
import { getCashBattle, getContest, joinContest } from '../contests/operations.ts';
import { UpdateScoreOpts } from '../models/inputs.ts';
import { createRemoteConfig, remoteConfigServiceProvider } from '../services/config/config.ts';
import { appLogger } from '../services/log/log.ts';
import { redact } from '../services/log/redact.ts';
import { authTokenProvider } from '../services/session/authToken.ts';
import { pass, settle, TestPhone } from '../testing/phone.ts';
import { updateTournamentScore } from '../twist/operations.ts';
import { CurrentUser, UserByReferralCode } from '../user/operations.ts';
import { toRupees } from '../value/paise.ts';
import { GetRMGWallet } from '../wallet/operations.ts';
import { apiProvider } from './client.ts';
import { failureText, isOutcomeUnknown } from './failures.ts';
import { lastApiErrorProvider } from './lastApiError.ts';
import type { Operation } from './operation.ts';
import type { StreamNews } from './streamNews.ts';

vi.mock('../services/log/log.ts');

/** Answers who asks. With a number of their own, requests do not count as equal. */
const whoAmI: Operation<{ n?: number }, unknown> = {
  ...CurrentUser,
  variables: (given) => given,
  read: (me) => (me as { id: string }).id,
};

// Vitest runs the returned function after each test, so the faked clock does not leak into the
// next one.
beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2026-01-01T10:00:00Z') });
  return () => vi.useRealTimers();
});

/** What came of a request: its answer, or the sentence that the player reads. */
function outcomeOf({ container }: TestPhone, answer: Promise<unknown>) {
  // The object is handed out at once and filled when the promise settles. A test can therefore
  // look at it in between, and an outcome equal to {} means that neither answer nor failure has
  // come yet. Handling the rejection here also keeps an expected failure from being reported as
  // unhandled.
  const outcome: { answer?: unknown; text?: string; failure?: unknown } = {};
  answer.then(
    (answer) => Object.assign(outcome, { answer }),
    (failure) => Object.assign(outcome, { failure, text: failureText(failure, container) }),
  );
  return outcome;
}

const apiOf = (phone: TestPhone) => phone.container.read(apiProvider);
const ask = (phone: TestPhone, n?: number, attempts?: number) =>
  outcomeOf(phone, apiOf(phone).send(whoAmI, { n }, { attempts }));

const general = 'Something went wrong, please try again';
const timedOut = 'Connection timed out. Please check your internet and try again.';

// The number in each row is how many posts the server must see: 1 for a failure that is final at
// once, 5 for one that is tried again until the attempts run out. The fault is queued nine times,
// more than the five attempts, so it outlasts them.
test.each([
  ['a 500 for ever', { status: 500 }, 5, general],
  ['a 502', { status: 502 }, 1, 'Our servers are busy. Please try again after some time'],
  ['no answer', { silent: true }, 1, timedOut],
  ['headers without a body', { silent: 'after headers' }, 1, timedOut],
  ['a cut connection', { cut: true }, 5, general],
  ['a page of a hotel network', { body: '<html></html>' }, 5, general],
  ['an unknown user', { error: 'x user not found' }, 1, 'Your account could not be found'],
  ['a refusal', { error: 'User not found' }, 1, 'User not found'],
  ['nothing there', { error: 'sql: no rows in result set' }, 1, 'This is not there any more'],
  ['too many calls', { status: 429 }, 1, expect.stringContaining('too many calls')],
  ['another 403', { status: 403, body: ['app-too-old'] }, 5, general],
])('%s ends in a sentence', async (_, fault, posts, text) => {
  const phone = (await new TestPhone().signIn()).start();
  await phone.sandbox.control('failNext', { operation: whoAmI.name, times: 9, ...fault });
  const outcome = ask(phone);
  // Ten seconds cover the longest case: the waits of 400, 800, 1600 and 3200 ms add up to 6000, or
  // 7500 when each is a quarter longer.
  await pass(10_000);
  expect(outcome.text).toEqual(text);
  const times = (await phone.received(whoAmI.name)).map(({ at }) => at);
  expect(times).toHaveLength(posts);
  // Five posts have four waits between them, and one post has none, so the loop is then empty.
  // Each wait may differ by a quarter, with 1 ms for rounding: the first one has to lie between
  // 299 and 501 ms.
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
  await phone.sandbox.control('failNext', { operation: whoAmI.name, status, body, headers });
  ask(phone);
  await settle();
  expect(last()).toMatchObject(expected);
  // A 502 is a failure too, but not one that blocks the app, so it must neither replace nor clear
  // what is remembered. It is not tried again, so one queued fault is used up by one request, and
  // the third request below succeeds.
  await phone.sandbox.control('failNext', { operation: whoAmI.name, status: 502 });
  ask(phone);
  await settle();
  expect(last()).toMatchObject(expected);
  ask(phone);
  await settle();
  expect(last()).toBeNull();
});

test('the log of the network tells neither token nor variables', async () => {
  const phone = (await new TestPhone().signIn()).start();
  const config = createRemoteConfig({ enable_network_logs: 'true' });
  phone.container.notifier(remoteConfigServiceProvider).state = config;
  outcomeOf(phone, apiOf(phone).send(UserByReferralCode, { code: 'XK12' }));
  await settle();
  // Gathers the arguments of every call to the mocked logger. The request line is looked for
  // first, because the check for secrets would also pass if nothing had been logged.
  const lines = Object.values(appLogger).flatMap((log) => vi.mocked(log).mock.calls.flat());
  expect(lines).toContainEqual(expect.stringMatching(/^Request POST .*content-type/));
  expect(lines.join()).not.toMatch(/XK12|access-\d|Bearer/);
  expect(redact('access-1001 and refresh-1001 are unknown')).toBe('[token] and [token] are unknown');
});

describe('the session', () => {
  const refreshes = (phone: TestPhone) => phone.received('refreshToken');
  const times = <T>(count: number, make: () => T): T[] => Array.from({ length: count }, make);
  const live = async (lifetime: number) => (await new TestPhone().signIn({ lifetime })).start();
  const token = (phone: TestPhone) => phone.container.read(authTokenProvider);
  // Counts how often the phone reported a lost session. Signing out by hand must not add to it.
  const lost = (phone: TestPhone) => phone.events.filter((event) => event === 'logged_out_session').length;

  // A token is renewed before it runs out: 30 s left is too little and 121 s is enough, so the
  // limit lies between them. Tokens are numbered from 1001, so after one refresh all ten requests
  // must carry 1002, and without one 1001.
  test.each([
    [30, 1],
    [121, 0],
  ])('with %i s left ten requests need %i refresh', async (seconds, refreshed) => {
    const phone = await live(seconds);
    // A random number makes the variables differ. Equal queries would share one request, and the
    // server would not see ten.
    const outcomes = times(10, () => ask(phone, Math.random()));
    await settle();
    expect(outcomes.every(({ answer }) => answer)).toBe(true);
    expect(await refreshes(phone)).toHaveLength(refreshed);
    const tokens = (await phone.received(whoAmI.name)).map((request) => request.token);
    expect(tokens).toEqual(times(10, () => 1001 + refreshed));
  });

  test('a silent refresh holds everybody up once, and the old token still serves', async () => {
    const phone = await live(30);
    await phone.sandbox.control('failNext', { operation: 'refreshToken', silent: true });
    const outcomes = times(10, () => ask(phone, Math.random()));
    // The refresh is given up after about ten seconds. At 9.9 s no request has been answered, and
    // 0.2 s later all have, with the old token, which still has some 20 s to live.
    await pass(9_900);
    expect(outcomes[0]).toEqual({});
    await pass(200);
    expect(outcomes.every(({ answer }) => answer)).toBe(true);
    expect(await refreshes(phone)).toHaveLength(1);
  });

  test('a revoked token is renewed once for all who learn of it', async () => {
    const phone = await live(3600);
    await settle();
    // The first refusal arrives 200 ms late, so the two requests learn of the revoked token at
    // different times. The later one has to go on with the token that was renewed meanwhile, and
    // not refresh a second time.
    const late = { operation: whoAmI.name, takesEffect: true, delay: 200 };
    await phone.sandbox.control('revokeToken', { token: token(phone) });
    await phone.sandbox.control('failNext', late);
    const outcomes = times(2, () => ask(phone, Math.random()));
    await pass(2000);
    expect(outcomes.every(({ answer }) => answer)).toBe(true);
    expect(await refreshes(phone)).toHaveLength(1);
    expect(lost(phone)).toBe(0);
  });

  test('a single attempt with a revoked token is made again with another one', async () => {
    const phone = await live(3600);
    // The token is empty until the stored session has been read, so this has to settle before the
    // token can be read and revoked.
    await settle();
    await phone.sandbox.control('revokeToken', { token: token(phone) });
    // One attempt is allowed, yet an answer is expected: the repeat with a renewed token does not
    // count as an attempt.
    const first = ask(phone, 0, 1);
    await pass(1000);
    expect(first.answer).toBeDefined();
  });

  const away = { error: 'database is away' };
  const unknown = { status: 401 };
  const over = { error: 'Oops! Please login again' };
  // The first list holds faults for the refresh, the second for the request itself, and the last
  // value tells whether the session survives. Only the server's words for a dead session can end
  // it, and from the refresh they must come twice. A bare 401 does not end it, however often it
  // comes.
  test.each([
    ['an error of the server and a 401', [away, unknown], [], true],
    ['nothing but errors', [away, over, away, unknown, away, away], [], true],
    ['the words for a dead session, once', [over], [], true],
    ['the words for a dead session, twice', [over, over], [], false],
    ['a gateway that takes no token', [], [unknown, unknown, unknown], true],
    ['a server that takes no token', [], [over, over, over], false],
  ])('an old session meets %s', async (_, renewals, answers, stays) => {
    // The token lives for one second and two have passed before the phone starts, so the first
    // request already needs a refresh.
    const phone = await new TestPhone().signIn({ lifetime: 1 });
    await pass(2000);
    for (const fault of renewals)
      await phone.sandbox.control('failNext', { operation: 'refreshToken', ...fault });
    for (const fault of answers)
      await phone.sandbox.control('failNext', { operation: whoAmI.name, ...fault });
    phone.start();
    for (let tries = 0; tries < 3; tries += 1) {
      ask(phone);
      await pass(5000);
    }
    // A session that stays has a token, one stored entry and no report of its loss. One that ended
    // has no token, an empty store and exactly one report.
    expect([token(phone) !== '', phone.store.size, lost(phone)]).toEqual(
      stays ? [true, 1, 0] : [false, 0, 1],
    );
  });

  test('a session that the server has ended ends once, without a message', async () => {
    const phone = await live(3600);
    await settle();
    await phone.sandbox.control('endSession', { phone: KABIR });
    const outcomes = times(3, () => ask(phone, Math.random()));
    await pass(2000);
    // Requests that were under way when the session ended fail with an empty text, so the player
    // is not told three times. Only a request made afterwards gets the sentence, on this phone and
    // on one started again from the same store.
    expect(outcomes.map(({ text }) => text)).toEqual(['', '', '']);
    expect([lost(phone), phone.store.size, token(phone)]).toEqual([1, 0, '']);
    for (const next of [phone, new TestPhone(phone).start()]) {
      const outcome = ask(next);
      await settle();
      expect(outcome.text).toBe('Your session has ended. Please sign in again');
    }
    expect(lost(phone)).toBe(1);
  });

  test('an outage of the refresh takes nothing away', async () => {
    const phone = await new TestPhone().signIn({ lifetime: 1 });
    await pass(2000);
    // Five failures use up all the attempts of one refresh. The request then fails with the
    // general sentence, but the session is kept, so the next request can refresh again and
    // succeed.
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

  test('two windows renew one session in turn, and neither ends it or takes it up again', async () => {
    const first = await live(3600);
    const second = new TestPhone(first).start();
    // Without all that would run meanwhile.
    const leap = () => vi.setSystemTime(Date.now() + 3_500_000);
    for (const window of [first, second, first, second]) {
      leap();
      const outcome = ask(window);
      await pass(2000);
      expect(outcome.answer).toBeDefined();
    }
    expect([first, second].map(lost)).toEqual([0, 0]);

    // The second window still gets its answer after this sign-out, but it must not write its
    // session back: the store has to stay empty.
    await first.container.read(sessionManagerProvider).signOut();
    leap();
    const outcome = ask(second);
    await pass(2000);
    expect([outcome.answer, second.store.size]).toEqual([expect.anything(), 0]);
  });

  test('a refresh that answers after the sign-out signs nobody in', async () => {
    const phone = await live(30);
    // The server does renew the session, but its answer comes after 3 s, and the sign-out happens
    // after 1 s. The late answer must bring back neither the token nor the stored entry, and the
    // restarted phone shows that nothing was kept.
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
    // The first player's answer is held back until the second one has signed in. Both ask with
    // equal variables, so a request shared across the change of player would hand over the wrong
    // id. The last request, with a revoked token, checks that the renewal also uses the new
    // player's session.
    await phone.sandbox.control('failNext', { operation: whoAmI.name, takesEffect: true, delay: 3000 });
    const first = ask(phone);
    await settle();
    const manager = phone.container.read(sessionManagerProvider);
    await manager.signOut();
    const session = await phone.sandbox.control('signIn', { phone: MEERA });
    await manager.signIn(SignInUpUser.read(session));
    const second = ask(phone);
    await pass(3000);
    expect([first.text, second.answer]).toEqual(['', '1002']);
    await phone.sandbox.control('revokeToken', { token: token(phone) });
    const third = ask(phone);
    await pass(1000);
    expect(third.answer).toEqual('1002');
  });

  test('a clock that is a day ahead costs one refresh, not one for each request', async () => {
    const phone = new TestPhone();
    // Setting the server back by a day makes the phone's clock a day ahead. Judged by the phone
    // alone, each new token would seem to have run out long ago, and all twenty requests would
    // refresh.
    phone.sandbox.clock.now = () => Date.now() - 86_400_000;
    (await phone.signIn()).start();
    for (let count = 0; count < 20; count += 1) {
      const outcome = ask(phone);
      await pass(1000);
      expect(outcome.answer).toBeDefined();
    }
    expect(await refreshes(phone)).toHaveLength(1);
  });

  test('a stored session that cannot be deleted is not taken up again', async () => {
    const stored = JSON.stringify(await new TestPhone().sandbox.control('signIn', { phone: KABIR }));
    // Deleting fails here, so the session is still in the store after the sign-out. The later
    // request must not read it back in, and the two calls counted below show that the deletion is
    // tried again.
    const remove = vi.fn(() => Promise.reject(new Error('Locked')));
    const secureStore = { get: async () => stored, set: async () => {}, remove };
    const phone = new TestPhone({ platform: { secureStore } }).start();
    await settle();
    expect(token(phone)).not.toBe('');
    await phone.container.read(sessionManagerProvider).signOut();
    ask(phone);
    await settle();
    expect([token(phone), remove.mock.calls.length]).toEqual(['', 2]);
  });

  test('the stored session is waited for, however long the phone takes', async () => {
    const stored = JSON.stringify(await new TestPhone().sandbox.control('signIn', { phone: KABIR }));
    // Replaced by the resolver once the phone reads its store, so the test decides when the stored
    // session arrives. Until then the token stays empty, even after a minute.
    let answer = (_: string) => {};
    const get = () => new Promise<string>((resolve) => (answer = resolve));
    const secureStore = { get, set: async () => {}, remove: async () => {} };
    const phone = new TestPhone({ platform: { secureStore } }).start();
    await pass(60_000);
    expect(token(phone)).toBe('');
    answer(stored);
    await settle();
    expect(token(phone)).not.toBe('');
  });

  // Whether reading fails or gives half a JSON text, the request has to end as if no session were
  // stored, and not wait on.
  test.each([
    ['broken', () => Promise.reject(new Error('Locked'))],
    ['spoilt', async () => '{"accessToken": "half a sess'],
  ])('a %s secure store does not hold requests for ever', async (_, get) => {
    const secureStore = { get, set: async () => {}, remove: async () => {} };
    const phone = new TestPhone({ platform: { secureStore } }).start();
    const outcome = ask(phone);
    await pass(5000);
    expect(outcome.text).toBe('Your session has ended. Please sign in again');
  });
});

const contestOf = async (phone: TestPhone, plan: string): Promise<string> => {
  const all = (await phone.sandbox.control('listContests')) as { id: string; plan: string }[];
  // Throws when no contest has this plan, so a misspelt plan breaks the test here.
  return all.find((contest) => contest.plan === plan)!.id;
};

describe('a mutation', () => {
  // With takesEffect the server carries out the joining and only its answer is lost. The same
  // faults make a query go out again, but a second joining could cost a second fee. So one post is
  // allowed, the failure is marked as unknown, and the wallet is down by 50 just once.
  test.each([
    ['its answer is cut off', { takesEffect: true, cut: true }, general],
    ['its answer becomes a 500', { takesEffect: true, status: 500 }, general],
    ['its answer never comes', { takesEffect: true, silent: true }, timedOut],
  ])('is sent once when %s, and says that nobody knows', async (_, fault, text) => {
    const phone = (await new TestPhone().signIn()).start();
    const cashBattleID = await contestOf(phone, 'open');
    const money = async () => toRupees((await apiOf(phone).send(GetRMGWallet, {})).rmgRupees);
    const before = await money();
    await phone.sandbox.control('failNext', { operation: joinContest.name, ...fault });
    const outcome = outcomeOf(phone, apiOf(phone).send(joinContest, { cashBattleID }));
    await pass(10_000);
    expect([outcome.text, isOutcomeUnknown(outcome.failure)]).toEqual([text, true]);
    expect(await phone.received(joinContest.name)).toHaveLength(1);
    expect(before - (await money())).toBe(50);
  });

  test('that was refused for its token is sent again', async () => {
    const phone = (await new TestPhone().signIn()).start();
    const cashBattleID = await contestOf(phone, 'open');
    await settle();
    await phone.sandbox.control('revokeToken', { token: phone.container.read(authTokenProvider) });
    // A request refused for its token was not carried out, so sending it again cannot join twice,
    // even though one attempt was asked for.
    const outcome = outcomeOf(phone, apiOf(phone).send(joinContest, { cashBattleID }, { attempts: 1 }));
    await pass(1000);
    expect(outcome.answer).toMatchObject({ state: 'inQueue' });
  });

  test('is never shared, and a query from before it is not the answer to one after it', async () => {
    const phone = (await new TestPhone().signIn()).start();
    const { send } = apiOf(phone);
    const updatedAt = Temporal.Now.zonedDateTimeISO();
    const opts = UpdateScoreOpts({ tournamentID: '1', increment: 5, updatedAt, round: 1 });
    // Nothing is awaited in this loop, so the second wallet query finds the first still under way
    // and shares it. The score updates are equal too, but each has to reach the server, or points
    // would be lost.
    for (const _ of [1, 2]) {
      outcomeOf(phone, send(GetRMGWallet, {}));
      outcomeOf(phone, send(updateTournamentScore, { opts }));
    }
    await settle();
    expect(await phone.received(GetRMGWallet.name)).toHaveLength(1);
    expect(await phone.received(updateTournamentScore.name)).toHaveLength(2);

    const id = await contestOf(phone, 'open');
    // The first query is held back for 2 s while the joining completes. The query after it must be
    // sent on its own, since the one under way may tell of the time before the joining.
    const late = { operation: getCashBattle.name, takesEffect: true, delay: 2000 };
    await phone.sandbox.control('failNext', late);
    const before = outcomeOf(phone, send(getCashBattle, { id }));
    await send(joinContest, { cashBattleID: id });
    const after = outcomeOf(phone, send(getCashBattle, { id }));
    await pass(2000);
    expect(await phone.received(getCashBattle.name)).toHaveLength(2);
    expect(after.answer).toBeDefined();
    expect(before.answer).toBeDefined();
  });
});

describe('a live stream', () => {
  // Gathers the news of one contest into a single array. Tests empty it with length = 0, because
  // the listener goes on pushing into this same array. The stream's code is loaded by a dynamic
  // import, which has to be waited for before the connection can settle.
  const follow = async (phone: TestPhone, plan = 'open') => {
    const news: StreamNews<unknown>[] = [];
    const leave = apiOf(phone).listen(getContest, { id: await contestOf(phone, plan) }, (one) =>
      news.push(one),
    );
    await vi.dynamicImportSettled();
    await settle();
    return { news, leave, kinds: () => news.map(({ kind }) => kind) };
  };
  const change = async (phone: TestPhone, contest = 'open') => {
    await phone.sandbox.control('addBots', { contest, count: 1 });
    await settle();
  };
  const open = async (phone: TestPhone) => (await phone.sandbox.control('openStreams')) as unknown[];

  test('that was cut goes on within a second, after the last event', async () => {
    const phone = (await new TestPhone().signIn()).start();
    const { news, kinds, leave } = await follow(phone);
    await change(phone);
    news.length = 0;
    await phone.sandbox.control('cutStreams');
    await pass(1000);
    expect(kinds()[0]).toBe('reopened');
    news.length = 0;
    await change(phone);
    expect(kinds()).toEqual(['answer']);
    // The second request is the one that reopened the stream. It has to name the last event
    // received, so that the server can go on from there.
    expect((await phone.received(getContest.name))[1]?.lastEventId).toBeDefined();
    leave();
    await settle();
    expect(await open(phone)).toEqual([]);
  });

  // Each connection is answered and closed again. In three minutes there may be at most 13 of
  // them, with the last two more than 22 s apart, so the waits have to grow. The second row shows
  // that an event received before the closing must not set the wait back to its start.
  test.each([
    ['at once', ''],
    ['after telling how things stand', 'data: {"data":{"getCashBattle":{"id":"1001","state":"done"}}}\n\n'],
  ])('does not storm a server that closes it %s', async (_, body) => {
    const phone = (await new TestPhone().signIn()).start();
    const headers = { 'content-type': 'text/event-stream' };
    await phone.sandbox.control('failNext', { operation: getContest.name, times: 999, headers, body });
    await follow(phone);
    await pass(180_000);
    const times = (await phone.received(getContest.name)).map(({ at }) => at);
    expect(times.length).toBeLessThan(14);
    expect(times.at(-1)! - times.at(-2)!).toBeGreaterThan(22_000);
  });

  test('survives what is no contest, and ends when it is refused', async () => {
    const phone = (await new TestPhone().signIn()).start();
    const { news, kinds } = await follow(phone);
    news.length = 0;
    // Neither this event nor the one with an empty contest may break the stream. Together they
    // give one failure, and the next real change still arrives.
    await phone.sandbox.control('sendToStreams');
    await phone.sandbox.control('sendToStreams', { data: { getCashBattle: null } });
    await change(phone);
    expect(kinds()).toEqual(['failure', 'answer']);
    // A 404 on reopening is final: the listener is told once that the stream has ended, and a
    // minute later nothing is open. Following the contest anew works again.
    await phone.sandbox.control('failNext', { operation: getContest.name, status: 404 });
    await phone.sandbox.control('cutStreams');
    await pass(60_000);
    expect(kinds()).toEqual(['failure', 'answer', 'ended']);
    expect(await open(phone)).toEqual([]);
    expect((await follow(phone)).kinds()).toEqual(['answer']);
  });

  test('leaves room for requests, and ends with the session', async () => {
    const phone = (await new TestPhone().signIn()).start();
    const plans = ['open', 'nearly full', 'tomorrow', 'in two days', 'joined', 'crowd', 'practice'];
    const all = [];
    for (const plan of plans) all.push(await follow(phone, plan));
    // Seven contests are followed, but only three streams may be open at a time. When one follower
    // leaves there are still three, and the sign-out closes them all.
    expect(await open(phone)).toHaveLength(3);
    all.at(-1)!.leave();
    await settle();
    expect(await open(phone)).toHaveLength(3);
    await phone.container.read(sessionManagerProvider).signOut();
    await settle();
    expect(await open(phone)).toEqual([]);
  });

  test('opens anew when the network is back, with a token that is good', async () => {
    const phone = (await new TestPhone().signIn()).start();
    const { kinds } = await follow(phone);
    // The token is revoked while the stream is open, so the reopening after the network returns
    // has to renew it first. One open stream at the end shows that the old connection did not stay
    // beside the new one.
    await phone.sandbox.control('revokeToken', { token: phone.container.read(authTokenProvider) });
    phone.setNetwork(false);
    phone.setNetwork(true);
    await pass(1000);
    await change(phone);
    expect(kinds().at(-1)).toBe('answer');
    expect(await open(phone)).toHaveLength(1);
  });
});
