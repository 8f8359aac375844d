/*
 * Plays whole joins and leaves against the sandbox server, with a fake clock, and compares what
 * the player is told with what the server has booked and how often it was asked. `begin` signs a
 * player in and returns the handles for that. A typical case first sets how the server will fail
 * or delay, then starts a join, lets time pass and reads the phase of the flow. Faults have to be
 * set before the request they are meant for, and the seconds that pass are chosen around the 20
 * seconds for which a join is searched for.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { configID } from '../../../sandbox/contests/joins.ts';
import { contestID, plans } from '../../../sandbox/contests/plans.ts';
// Its code comes later in the app; here it has to be there at once.
import '../../api/streams.ts';
import { preferencesServiceProvider } from '../../services/storage/preferences.ts';
import { createCheckout } from '../../testing/checkout.ts';
import { pass, settle, TestPhone } from '../../testing/phone.ts';
import { payEntryFee } from '../../ticket/payEntryFee.ts';
import { messagesProvider } from '../../ui/layers/messages.ts';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { toRupees } from '../../value/paise.ts';
import { walletStateNotifierProvider } from '../../wallet/balance/walletState.ts';
import { juspayPaymentNotifierProvider } from '../../wallet/payment/juspayPayment.ts';
import type { Contest } from '../contest.ts';
import { activeContestTileNotifierProvider } from '../data/activeContests.ts';
import { awaitedPlacesProvider } from '../data/awaitedPlaces.ts';
import { newestContestProvider } from '../data/contestNews.ts';
import { contestRepositoryProvider } from '../data/contestRepository.ts';
import { contestTopicsProvider } from '../data/contestTopics.ts';
import { homeScreenContestNotifierProvider } from '../data/homeContests.ts';
import { isAwaitedProvider } from '../data/isAwaited.ts';
import { mapOf } from '../rules/maps.ts';
import { contestPayment } from './contestPayment.ts';
import { followOpenJoins, joinNotifierProvider } from './join.ts';
import { leaveContest } from './leave.ts';

vi.mock('../../services/log/log.ts');

const PHONE = '+919000000001';

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2026-03-10T06:30:00Z') });
  return async () => {
    // A request that were still under way would meet a sandbox that is months older.
    await pass(1000);
    vi.useRealTimers();
  };
});

/**
 * Brings a signed-in player to the point where a join can start. Balances are set before the user
 * and the wallet are loaded, so `total` starts from them. The ledger is measured last, which keeps
 * the lines written up to then out of `booked`.
 */
async function begin(balances: Record<string, number> = {}) {
  const checkout = createCheckout();
  const topics = new Set<string>();
  const pushTopics = {
    subscribe: async (topic: string) => void topics.add(topic),
    unsubscribe: async (topic: string) => void topics.delete(topic),
  };
  const phone = await new TestPhone({ platform: { paymentSdk: checkout.port, pushTopics } }).signIn({
    phone: PHONE,
  });
  const { container, sandbox, events } = phone.start();
  await sandbox.control('setBalances', { phone: PHONE, ...balances });
  await settle();
  await container.notifier(currentUserStateNotifierProvider).loadCurrentUser();
  // As home does, which shows it.
  container.listen(walletStateNotifierProvider, () => {});
  await container.settled(walletStateNotifierProvider);
  const before = (await phone.ledger(PHONE)).length;
  const contests = container.read(contestRepositoryProvider);
  return {
    phone,
    container,
    sandbox,
    checkout,
    topics,
    events,
    /** Booked since the beginning, in rupees by wallet. */
    booked: async (type: string) => {
      // The ledger has its newest line first, so cutting `before` lines off the end leaves those
      // written since. This needs at least one earlier line: with 0 the slice would be empty.
      const since = (await phone.ledger(PHONE)).slice(0, -before).filter((line) => line.type === type);
      // Holds one amount for each wallet. Two bookings of the same type from the same wallet would
      // not add up here, so a case that may be charged twice also counts the requests.
      return Object.fromEntries(since.map(({ wallet, paise }) => [wallet, paise / 100]));
    },
    asked: async (operation: string) => (await phone.received(operation)).length,
    contestOf: (key: string) => contests.getCashBattle(contestID(key), 1),
    configOf: (key: string) => contests.getContestConfig(configID(plans.find((plan) => plan.key === key)!)),
    // Returns a function and not the phase itself, since the state moves on while time passes. A
    // second call with the same contest reaches the same notifier, which is how the cases try to
    // join twice.
    join: (contest: Contest) => {
      const member = joinNotifierProvider(contest);
      container.notifier(member).join(contest);
      return () => container.read(member);
    },
    leave: (contest: Contest) => leaveContest(container, contest),
    told: () => container.read(messagesProvider).map(({ text }) => text),
    total: () => toRupees(container.read(walletStateNotifierProvider).data!.rmgRupees),
  };
}

/**
 * An answer did arrive, but without its data, because a field deep inside it failed. It says
 * nothing about whether the join was made, so it has to be handled like a lost one and not like a
 * refusal.
 */
const incomplete = {
  data: { joinContestV2: null },
  errors: [{ message: 'No prizes', path: ['joinContestV2', 'cashBattle', 'cashRewards'] }],
};

test.each([
  ['by id', { cut: true }],
  ['by configuration', { cut: true }],
  ['by configuration', { body: incomplete }],
])('a join whose answer is lost is found, not repeated: %s, %o', async (how, fault) => {
  const app = await begin();
  const contest = how === 'by id' ? await app.contestOf('open') : await app.configOf('on demand');
  // With `takesEffect` the server makes the join and takes the fee, and just the answer fails to
  // arrive.
  await app.sandbox.control('failNext', { operation: 'joinContest', takesEffect: true, ...fault });
  const flow = app.join(contest);
  await pass(1000);
  // The lost answer carried the request's id, so being queued again means that the search found it
  // through the fee in the wallet's transactions. The place itself is not given yet.
  expect(flow().phase).toBe('queued');
  await pass(5000);
  expect(flow()).toMatchObject({ phase: 'joined', contestId: expect.any(String) });
  // Home tells its end by that, also of one that came about with the join.
  const { getString } = app.container.read(preferencesServiceProvider);
  expect(getString('joinedContestID')).toBe(flow().contestId);
  expect([...app.topics]).toContain(`cash-battle-${flow().contestId}`);
  expect(await app.asked('joinContest')).toBe(1);
  // Several wallets may share one fee, so the parts are added up. A repeated join would show as
  // -100 or -50.
  const paid = Object.values(await app.booked('join_cash_battle')).reduce((sum, rupees) => sum + rupees, 0);
  expect(paid).toBe(how === 'by id' ? -50 : -25);
});

test.each(['by id', 'by configuration'])(
  'a join %s whose answer is lost is found in a queue that takes longer than the search',
  async (how) => {
    const app = await begin();
    const contest = how === 'by id' ? await app.contestOf('open') : await app.configOf('on demand');
    // 40 seconds outlast the 20 seconds of close following. After those the flow stays queued and
    // looks just every 10 seconds.
    await app.sandbox.control('setJoins', { outcome: 'assigned', seconds: 40 });
    await app.sandbox.control('failNext', { operation: 'joinContest', takesEffect: true, cut: true });
    const flow = app.join(contest);
    await pass(30_000);
    // A join that is already queued ignores another start, so this must not send a second request.
    app.join(contest);
    expect(flow().phase).toBe('queued');
    await pass(15_000);
    // Asks at once, as a page does when it is opened, and begins a new 20 seconds of close
    // following. The place was given at about 40 seconds, so this look finds it at about 45.
    app.container.notifier(joinNotifierProvider(contest)).askAgain();
    await pass(1000);
    expect([flow().phase, await app.asked('joinContest')]).toEqual(['joined', 1]);
  },
);

test.each(['by id', 'by configuration'])(
  'a join %s that never reached the server costs nothing, and the next one goes through',
  async (how) => {
    const app = await begin();
    const total = app.total();
    const contest = how === 'by id' ? await app.contestOf('open') : await app.configOf('on demand');
    // Without `takesEffect` the server knows nothing of the join, so there is neither a place nor
    // a fee to find.
    await app.sandbox.control('failNext', { operation: 'joinContest', cut: true });
    const flow = app.join(contest);
    // The search lasts 20 seconds and ends with one last look. Only when that finds nothing either
    // does the flow turn idle, so 23 seconds leave room for its answer.
    await pass(23_000);
    expect([flow().phase, app.total()]).toEqual(['idle', total]);
    expect(app.told()).toEqual([
      `You are not in the tournament on Erangel (₹${how === 'by id' ? 50 : 25}). Please try again`,
    ]);
    // The flow remembers that the last request got lost, so this start searches once more before
    // it sends. The count of 2 is the lost request and this one.
    app.join(contest);
    await pass(5000);
    expect([flow().phase, await app.asked('joinContest')]).toEqual(['joined', 2]);
  },
);

test.each([
  ['by id', true, 'joined', []],
  ['by configuration', true, 'joined', []],
  ['by configuration', false, 'idle', ['You are not in the tournament on Erangel (₹25). Please try again']],
])(
  'an unclear join %s is looked up once the network is back, made or not: %s',
  async (how, takesEffect, end, told) => {
    const app = await begin();
    const contest = how === 'by id' ? await app.contestOf('open') : await app.configOf('on demand');
    await app.sandbox.control('failNext', { operation: 'joinContest', takesEffect, delay: 500, cut: true });
    const flow = app.join(contest);
    // The request has to be on its way before the network goes. For a join by configuration the
    // player's contests are read even before that.
    await settle();
    app.phone.setNetwork(false);
    await pass(40_000);
    // An unclear join ignores the start, so nothing is sent. The call still withdraws the earlier
    // message that the outcome is unclear, which is why `told` is empty in the next line.
    app.join(contest);
    expect([flow().phase, app.told()]).toEqual(['unclear', []]);
    expect(app.container.read(awaitedPlacesProvider)).toHaveLength(1);
    app.phone.setNetwork(true);
    // While unclear, the flow looks again by itself about every 2 seconds. One answered look is
    // enough to settle it either way, as the time for searching is long over.
    await pass(6000);
    expect([flow().phase, app.told(), await app.asked('joinContest')]).toEqual([end, told, 1]);
  },
);

test('an unclear join whose place is given while it is looked up is found', async () => {
  const app = await begin();
  await app.sandbox.control('setJoins', { outcome: 'assigned', seconds: 45 });
  await app.sandbox.control('failNext', {
    operation: 'joinContest',
    takesEffect: true,
    delay: 500,
    cut: true,
  });
  const flow = app.join(await app.configOf('on demand'));
  await settle();
  app.phone.setNetwork(false);
  await pass(40_000);
  // A search looks for a place, then for a waiting request in the wallet's transactions, then for
  // a place again. This delay stretches the middle step from about 40 to 44 seconds or later, so
  // that the place given at 45 can fall between the looks, where just the last one finds it.
  await app.sandbox.control('failNext', { operation: 'rmgWalletTransactions', delay: 4000 });
  app.phone.setNetwork(true);
  await pass(12_000);
  expect([flow().phase, app.told()]).toEqual(['joined', []]);
});

test('a join by configuration that got lost is not taken for another one that waits for its place', async () => {
  const app = await begin();
  await app.sandbox.control('setJoins', { outcome: 'assigned', seconds: 15 });
  // This one leaves a fee and a waiting request in the same transactions that the search for the
  // lost join reads. Both tournaments are on Erangel, so the fee, 50 against 25 rupees, is what
  // tells them apart.
  const other = app.join(await app.contestOf('open'));
  await pass(1000);
  const contest = await app.configOf('on demand');
  await app.sandbox.control('failNext', { operation: 'joinContest', cut: true });
  const flow = app.join(contest);
  // Long enough for the other place, due after 15 seconds, and for the lost join's 20 seconds of
  // searching to end.
  await pass(25_000);
  expect([other().phase, flow().phase]).toEqual(['joined', 'idle']);
});

test.each([
  ['fails', 'failNext', { error: 'Down', times: 2 }],
  ['is older than the place', 'tamper', { path: 'me.upcomingCashBattles', value: [] }],
])('home keeps a paid place after a restart, though its list %s', async (_, command, fault) => {
  const app = await begin();
  const contest = await app.contestOf('open');
  await app.sandbox.control('setJoins', { outcome: 'assigned', seconds: 12 });
  app.join(contest);
  await pass(2000);
  // Ends the app while the place is still awaited. The next container starts from what the phone
  // has stored.
  app.container.dispose();

  const { container } = new TestPhone(app.phone).start();
  await settle();
  await container.notifier(currentUserStateNotifierProvider).loadCurrentUser();
  await container.settled(homeScreenContestNotifierProvider);
  const placeOnHome = () => {
    const { shown, more } = container.read(activeContestTileNotifierProvider);
    const own = [...shown, ...more].find(({ id }) => id === contest.id);
    return own && (own.entry ? 'there' : `awaited on ${mapOf(own)}`);
  };
  // Notes what home shows now and after each change, so a moment in which the place is missing
  // would appear as undefined among the values.
  const seen = [placeOnHome()];
  container.listen(activeContestTileNotifierProvider, () => seen.push(placeOnHome()));
  expect(container.read(isAwaitedProvider(contest))).toBe(true);
  // Takes up the stored join again. Nobody opens the contest's own page here, so this is what gets
  // the request followed to its end.
  followOpenJoins(container);
  // Set after home has loaded once, so that it is the later readings of the list that fail or come
  // back empty.
  await app.sandbox.control(command, { operation: 'homeScreenUserContest', ...fault });
  await pass(20_000);
  expect([...new Set(seen)]).toEqual(['awaited on erangel', 'there']);
});

test('home forgets a place that the player has left, though its list has not come since the join', async () => {
  const app = await begin();
  const contest = await app.contestOf('open');
  const isOnHome = () => {
    const { shown, more } = app.container.read(activeContestTileNotifierProvider);
    return [...shown, ...more].some(({ id }) => id === contest.id);
  };
  app.container.listen(activeContestTileNotifierProvider, () => {});
  // Home's list fails throughout, so what `isOnHome` sees must come from the join and the leave
  // themselves.
  await app.sandbox.control('failNext', { operation: 'homeScreenUserContest', error: 'Down', times: 99 });
  app.join(contest);
  await pass(5000);
  expect(isOnHome()).toBe(true);
  // The promise is kept and awaited later, since the fake clock moves just in `pass`.
  const left = app.leave(contest);
  await pass(1000);
  await left;
  expect(isOnHome()).toBe(false);
});

test('who joins again before the late answer to their leaving keeps the new place', async () => {
  const app = await begin();
  await app.sandbox.control('setPlayer', { contest: 'open', phone: PHONE });
  const { id } = await app.contestOf('open');
  const isOnHome = () => {
    const { shown, more } = app.container.read(activeContestTileNotifierProvider);
    return [...shown, ...more].some((contest) => contest.id === id);
  };
  app.container.listen(activeContestTileNotifierProvider, () => {});
  // The server lets the player go at once, but its answer takes 8 seconds, by which time the
  // player has joined again.
  await app.sandbox.control('failNext', { operation: 'leaveCashBattle', takesEffect: true, delay: 8000 });
  app.leave(await app.contestOf('open'));
  await pass(1000);
  await app.container.notifier(homeScreenContestNotifierProvider).refresh(false);
  await pass(500);
  expect(isOnHome()).toBe(false);
  app.join(await app.contestOf('open'));
  await pass(6000);
  expect(isOnHome()).toBe(true);
  // Crosses the 8 seconds at which the answer to the leave arrives. It is about the earlier place
  // and must not remove the new one or its topics.
  await pass(3000);
  expect(isOnHome()).toBe(true);
  expect([...app.topics]).toContain(`cash-battle-${id}`);
});

test('a late answer to a join does not take back the place that was told meanwhile', async () => {
  const app = await begin();
  const contest = await app.contestOf('open');
  const isIn: boolean[] = [];
  app.container.listen(newestContestProvider({ id: contest.id }), (news) => isIn.push(!!news?.entry));
  await app.sandbox.control('failNext', { operation: 'joinContest', takesEffect: true, delay: 5000 });
  app.join(contest);
  await pass(4000);
  // Reads the contest at about 4 seconds, when the player is in it already. The answer to the join
  // follows at about 5.
  await app.contestOf('open');
  await pass(5000);
  // Without this line the next one would also pass if no news had come at all.
  expect(isIn.length).toBeGreaterThan(0);
  expect(isIn).not.toContain(false);
});

test('a join by configuration is not sent when an answer that gets lost could not be followed', async () => {
  const app = await begin();
  const contest = await app.configOf('on demand');
  // A join by configuration first reads the player's contests, to recognise a new one later. That
  // reading fails here, so the flow ends before anything is sent.
  await app.sandbox.control('failNext', { operation: 'homeScreenUserContest', error: 'Busy' });
  const flow = app.join(contest);
  await pass(1000);
  expect([flow().phase, app.told(), await app.asked('joinContest')]).toEqual(['idle', ['Busy'], 0]);
});

test('a place that takes 8 seconds is asked for at once and then every 2 seconds', async () => {
  const app = await begin();
  const contest = await app.contestOf('open');
  await app.sandbox.control('setJoins', { outcome: 'assigned', seconds: 8 });
  const flow = app.join(contest);
  const seen: unknown[] = [];
  // The steps end at 0.5, 2.5, 4.5, 6.5 and 8.5 seconds, half a second after each expected
  // question, so each count is settled when it is read.
  for (const milliseconds of [500, 2000, 2000, 2000, 2000]) {
    await pass(milliseconds);
    seen.push([flow().phase, await app.asked('getContestRequest')]);
  }
  expect(seen).toEqual([
    ['queued', 1],
    ['queued', 2],
    ['queued', 3],
    ['queued', 4],
    ['joined', 5],
  ]);
  // Once joined, the flow must stop asking, so both counts stay as they were.
  await pass(10_000);
  expect([await app.asked('getContestRequest'), await app.asked('joinContest')]).toEqual([5, 1]);
});

test.each([
  ['finds his place', true, 'joined', []],
  ['may try again', false, 'idle', ['You are not in the tournament on Erangel (₹50). Please try again']],
])('a player whose request the server has forgotten %s', async (_, hasPlace, phase, told) => {
  const app = await begin();
  await app.sandbox.control('setJoins', { outcome: 'in_queue' });
  const flow = app.join(await app.contestOf('open'));
  await pass(1000);
  if (hasPlace) await app.sandbox.control('setPlayer', { contest: 'open', phone: PHONE });
  // A refused question about the request counts as forgotten, and the flow searches for a place
  // instead. The error lasts for all later questions, so the request cannot turn up again.
  await app.sandbox.control('failNext', { operation: 'getContestRequest', error: 'Unknown', times: 99 });
  await pass(22_000);
  expect([flow().phase, app.told()]).toEqual([phase, told]);
});

test('a refusal from the queue is told in its own words, and the fee is back', async () => {
  const app = await begin();
  const total = app.total();
  const contest = await app.contestOf('join fails');
  const flow = app.join(contest);
  // Comes while the first join is under way and is ignored, hence the single request below.
  app.join(contest);
  await pass(1000);
  expect([flow().phase, await app.asked('joinContest'), await app.asked('getContestRequest')]).toEqual([
    'queued',
    1,
    1,
  ]);
  await pass(4000);
  expect([flow().phase, app.told(), app.total()]).toEqual(['idle', ['Contest is full'], total]);
});

test.each([
  ['', 0],
  [' while a prize comes in', 5],
])('what is missing is paid once and takes the player in%s', async (_, prize) => {
  // These make 75 rupees and the fee is 100, so 25 are missing.
  const purse = { bonus: 20, deposit_bonus: 10, deposit: 30, winnings: 15 };
  const app = await begin(purse);
  const contest = await app.contestOf('in 61 minutes');
  const payment = contestPayment(app.container, contest, contest);
  payEntryFee(app.container, payment, contest.fee.missing, () => app.join(contest));
  await settle();
  expect(app.checkout.orders).toHaveLength(1);
  // The payment counts as paid after 1 second, but the money reaches the wallet after 5. The join
  // has to wait for the second.
  await app.sandbox.control('settleDeposit', { phone: PHONE, outcome: 'paid', seconds: 1, creditSeconds: 5 });
  app.checkout.end('charged');
  await pass(3000);
  // The prize comes at 3 seconds, before the deposit is credited. It must not lead to a second
  // order or a second join.
  if (prize) await app.sandbox.control('setBalances', { phone: PHONE, winnings: purse.winnings + prize });
  await pass(12_000);
  expect(await app.asked('joinContest')).toBe(1);
  expect(await app.asked('createJuspayOrderForRMG')).toBe(1);
  // The 25 rupees are split into 19.53 deposit and 5.47 deposit bonus, which gives 49.53 and
  // 15.47. With the 20 of bonus and 15 of winnings that is 100, and a prize of 5 stays untouched.
  expect(await app.booked('join_cash_battle')).toEqual({
    bonus: -20,
    deposit_bonus: -15.47,
    deposit: -49.53,
    winnings: -15,
  });
  expect(app.total()).toBe(prize);

  app.leave(contest);
  await pass(1000);
  expect(await app.booked('left_cash_battle')).toEqual({
    bonus: 20,
    deposit_bonus: 15.47,
    deposit: 49.53,
    winnings: 15,
  });
  expect(app.total()).toBe(100 + prize);
  expect(app.told()).toEqual(['₹100 is back in your wallet']);
});

test.each([
  ['refuses them', 'errored', ['No place was free', 'Your deposit of ₹70 was successful']],
  ['takes them in', 'assigned', []],
])(
  'who has paid and closed the drawer reads where their money is if the queue %s',
  async (_, outcome, told) => {
    const app = await begin({ bonus: 0, deposit_bonus: 0, deposit: 30, winnings: 0 });
    const contest = await app.contestOf('in 61 minutes');
    const payment = contestPayment(app.container, contest, contest);
    await app.sandbox.control('setJoins', { outcome, seconds: 3, reason: 'No place was free' });
    // Settles the deposit as soon as the order exists, so that the join is queued before the
    // drawer closes.
    app.checkout.onOrder = () =>
      app.sandbox.control('settleDeposit', { phone: PHONE, outcome: 'paid', seconds: 0 });
    payEntryFee(app.container, payment, contest.fee.missing, () => app.join(contest));
    await settle();
    app.checkout.end('charged');
    await pass(2500);
    // Closes the drawer while the queue still has its 3 seconds to run. The payer must be the same
    // text that the join builds from its key, or the deposit would not be found when the refusal
    // is told.
    app.container.notifier(juspayPaymentNotifierProvider).ownerClosed(payment.payer);
    await pass(6000);
    expect(app.told()).toEqual(told);
  },
);

const STILL_IN = expect.stringContaining('still in');

// The seconds are how long the outcome takes to become certain. A clear answer needs none, while a
// lost request that did not take effect is told of only within 21.
test.each([
  ['refused', { error: 'Too late' }, 0, ['Too late']],
  ['answered with no', { body: { data: { leaveCashBattle: false } } }, 0, [STILL_IN]],
  ['lost before it took effect', { cut: true }, 21, [STILL_IN]],
  ['lost after it took effect', { cut: true, takesEffect: true }, 0, []],
  ['slow to take effect', { delay: 15_000 }, 21, []],
])('the player reads the truth about a leave that was %s', async (_, fault, seconds, told) => {
  const app = await begin();
  await app.sandbox.control('setPlayer', { contest: 'open', phone: PHONE });
  const contest = await app.contestOf('open');
  await app.sandbox.control('failNext', { operation: 'leaveCashBattle', ...fault });
  // The sandbox put the player in without a join, so the topics of this contest have to be
  // followed by hand.
  app.container.read(contestTopicsProvider).update(contest);
  app.leave(contest);
  await pass(seconds * 1000);
  expect([app.told(), await app.asked('leaveCashBattle')]).toEqual([told, 1]);
  // Home's list tells of another one, too.
  const followed = [...app.topics].filter((topic) => topic.includes(contest.id));
  // A message here means that the player is still in, and then all three topics must be followed.
  // After a leave that worked, none may be left.
  expect(followed).toHaveLength(told.length > 0 ? 3 : 0);
});
