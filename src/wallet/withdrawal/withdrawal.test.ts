/*
 * Runs withdrawals against the sandbox server under a fake clock and checks that one confirmation
 * never books twice and that no payout is taken for another. A test sets up a fault for the next
 * request, confirms, and moves the clock on. It then compares the phase that the app shows with
 * the server's ledger and with the requests that arrived. The later tests cover the search for a
 * failed payout, signing out midway, and the form with its tax and its count for today.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { KABIR } from '../../../sandbox/accounts/players.ts';
import { apiProvider } from '../../api/client.ts';
import { endSession } from '../../auth/session/logOut.ts';
import type { MIMO } from '../../models/wallet.ts';
import { createRemoteConfig, remoteConfigServiceProvider } from '../../services/config/config.ts';
import { authTokenProvider } from '../../services/session/authToken.ts';
import { pass, settle, TestPhone } from '../../testing/phone.ts';
import { fromRupees } from '../../value/paise.ts';
import { copy } from '../../value/value.ts';
import { getLastThreeTransactionProvider } from '../balance/recentMimos.ts';
import { walletRepositoryProvider } from '../balance/walletRepository.ts';
import { createWithdrawalWithUPI } from '../operations.ts';
import { failedPayoutProvider } from './failedPayout.ts';
import { WithdrawalRequest, withdrawalSendingProvider } from './withdrawal.ts';
import { getTodaysWithdrawalCountProvider } from './withdrawalFigures.ts';
import { withdrawalNotifierProvider } from './withdrawalForm.ts';

vi.mock('../../services/log/log.ts');

// Every test starts at 06:30 UTC, which is noon in India. The returned function runs after each
// test and brings the real clock back.
beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2026-03-10T06:30:00Z') });
  return () => vi.useRealTimers();
});

/**
 * Signs the player in and hands out short ways to confirm, to cause faults and to look at the
 * outcome. `lagMs` is how long the server's records trail behind what it has booked.
 */
async function begin({ lagMs = 0 } = {}) {
  const phone = new TestPhone();
  await phone.sandbox.control('reset', { lagMs });
  const { container, sandbox, received, ledger } = (await phone.signIn({ phone: KABIR })).start();
  container.notifier(remoteConfigServiceProvider).state = createRemoteConfig({ tds_in_withdrawal: 'true' });
  await sandbox.control('forgetRequests');
  const linesBefore = (await ledger(KABIR)).length;
  // Read once, before anything is sent. Every later confirm passes these same figures, even when a
  // withdrawal has been booked meanwhile, so the sending itself has to keep track of that.
  const [withdrawalsToday, recent] = await Promise.all([
    container.settled(getTodaysWithdrawalCountProvider),
    container.settled(getLastThreeTransactionProvider),
  ]);
  const sending = container.notifier(withdrawalSendingProvider);
  const request = WithdrawalRequest({ amount: fromRupees(300), upi: 'asha@upi', upiName: 'Asha Rao' });
  return {
    phone,
    container,
    sandbox,
    // Hits only the next withdrawal request, so it has to be awaited before the confirm that it is
    // meant for.
    fail: (fault: object) => sandbox.control('failNext', { operation: 'createWithdrawalWithUPI', ...fault }),
    confirm: (amount = 300) =>
      sending.send(copy(request, { amount: fromRupees(amount) }), { withdrawalsToday, recent }),
    state: () => container.read(withdrawalSendingProvider),
    // The ledger has its newest lines first, so cutting the old ones off the end leaves what the
    // test added. The player needs at least one line from before, as slice(0, -0) would leave
    // nothing.
    booked: async () => (await ledger(KABIR)).slice(0, -linesBefore).map(({ type }) => type),
    sent: async (operation: string) => (await received(operation)).map(({ variables }) => variables),
  };
}

/**
 * The two lines that one withdrawal leaves in the ledger. Seeing them twice would mean that the
 * money was taken twice.
 */
const taken = ['withdrawal_placed', 'tds_deducted'];

test('two taps send one request, and its payout is known', async () => {
  const { confirm, state, sent, booked, container } = await begin();
  confirm();
  confirm();
  expect(state().phase).toBe('sending');
  await settle();
  // The payout is what remains after 30% tax: 300 − 90 = 210.
  expect(state()).toMatchObject({
    phase: 'booked',
    payout: { rmgRupees: fromRupees(210), status: 'processing' },
  });
  expect(await sent('createWithdrawalWithUPI')).toEqual([
    { amount: 300, upi: 'asha@upi', upiName: 'Asha Rao', walletType: 'winnings' },
  ]);
  expect(await booked()).toEqual(taken);
  expect(container.read(walletRepositoryProvider).readUPI()).toEqual({ id: 'asha@upi', name: 'Asha Rao' });
});

// With `takesEffect` the server books although its answer fails, and with `cut` no answer arrives.
// The app sees the same in both cases of a cut, so only the records can tell whether it ends as
// booked or refused.
test.each<[string, object, end: [phase: string, reason?: string], lines: string[]]>([
  ['the answer is lost after booking', { takesEffect: true, cut: true }, ['booked'], taken],
  ['the answer comes too late', { takesEffect: true, delay: 15_000 }, ['booked'], taken],
  ['the server breaks after booking', { takesEffect: true, status: 502 }, ['booked'], taken],
  ['the request is lost', { cut: true }, ['refused'], []],
  ['the server refuses', { error: 'Not today' }, ['refused', 'Not today'], []],
  ['the server says no', { body: { data: { createWithdrawalWithUPI: false } } }, ['refused'], []],
])('when %s, nothing is sent twice', async (_, fault, end, lines) => {
  const { fail, confirm, state, sent, booked } = await begin();
  await fail(fault);
  confirm();
  // Long enough for the answer delayed by 15 seconds, and for the 10 seconds in which an unseen
  // withdrawal may still turn up.
  await pass(25_000);
  const { phase, reason } = state() as { phase: string; reason?: string };
  expect([phase, reason]).toEqual([end[0], end[1]]);
  expect(await booked()).toEqual(lines);
  expect(await sent('createWithdrawalWithUPI')).toHaveLength(1);
});

const NOON = '2026-03-10T06:30:00Z';
/**
 * Midnight in India, where the count of today's withdrawals starts anew.
 */
const MIDNIGHT = '2026-03-10T18:30:00Z';

// `arrives` is the payout in rupees after tax: 200 − 60 = 140. It is left out where the withdrawal
// is booked but its record cannot be read yet. A result of 210 would be the payout of the first
// withdrawal, of ₹300.
test.each<[string, fault: object, lagMs: number, at: string, end: [phase: string, arrives?: number]]>([
  ['is taken', {}, 0, NOON, ['booked', 140]],
  ['is taken, which no record shows yet', {}, 1000, NOON, ['booked']],
  ['is taken, but its answer is lost', { takesEffect: true, cut: true }, 1000, NOON, ['booked', 140]],
  ['is taken after midnight, and lost', { takesEffect: true, cut: true }, 1000, MIDNIGHT, ['booked', 140]],
  ['never arrives', { cut: true }, 0, NOON, ['refused']],
  ['never arrives, and the first has no record yet', { cut: true }, 1000, NOON, ['refused']],
])('a second withdrawal that %s is not taken for the first', async (_, fault, lagMs, at, end) => {
  // Starts two seconds early, so that the first withdrawal falls before the given time and the
  // last one after it. At midnight the count therefore cannot show that another one was taken.
  vi.setSystemTime(Date.parse(at) - 2000);
  const { fail, confirm, state, container } = await begin({ lagMs });
  confirm(300);
  await settle();
  container.notifier(withdrawalSendingProvider).seen();
  await fail({ error: 'Not today' });
  // A refused attempt lies between the two, so what is known of the first withdrawal has to
  // outlast it.
  confirm(250);
  await pass(2000);
  await fail(fault);
  // The form has not heard of the first one.
  confirm(200);
  await pass(20_000);
  const { phase, payout } = state() as { phase: string; payout?: MIMO };
  expect([phase, payout?.rmgRupees]).toEqual([end[0], end[1] && fromRupees(end[1])]);
});

test('the next run of the app does not take the first withdrawal for the second either', async () => {
  const { phone, fail, confirm, container } = await begin({ lagMs: 1000 });
  confirm(300);
  await settle();
  await fail({ cut: true });
  confirm(200);
  await settle();
  // Ends the first run while the second withdrawal is still unanswered. The next phone is built
  // from the old one and takes over what it had stored.
  container.dispose();
  const next = new TestPhone(phone).start().container;
  // Nothing is confirmed in this run: reading the provider is enough for it to take up the search
  // again.
  next.read(withdrawalSendingProvider);
  await pass(25_000);
  expect(next.read(withdrawalSendingProvider).phase).toBe('refused');
});

// The 10 seconds count from the first look that gets an answer, not from the lost request. Three
// failed looks put that off, so the search still runs after 15 seconds and has ended by 18.
test('a lost request is looked for until somebody answers, and for 10 seconds more', async () => {
  const { fail, confirm, state, sandbox } = await begin();
  await fail({ cut: true });
  await sandbox.control('failNext', { operation: 'recentMIMOs', status: 502, times: 3 });
  confirm();
  await pass(15_000);
  expect(state().phase).toBe('searching');
  await pass(3000);
  expect(state().phase).toBe('refused');
});

test('one that was taken after all is not followed by a second one', async () => {
  const { fail, confirm, state, booked, container } = await begin();
  await fail({ cut: true });
  confirm();
  await pass(15_000);
  expect(state().phase).toBe('refused');
  const late = { amount: fromRupees(300), upi: 'asha@upi', upiName: 'Asha Rao', walletType: 'winnings' };
  // Sent past the sending provider, this stands for the lost request reaching the server after the
  // app has given it up.
  await container.read(apiProvider).send(createWithdrawalWithUPI, late);
  // The player has changed something in the form meanwhile.
  container.notifier(withdrawalSendingProvider).seen();
  confirm();
  await settle();
  // The second confirm finds the late withdrawal and ends as booked without sending another, so
  // the ledger holds a single pair of lines.
  expect([state().phase, await booked()]).toEqual(['booked', taken]);
});

test('nothing is sent, nor said to be safe, while nobody can tell what came of the one before', async () => {
  const { fail, confirm, state, sent, sandbox } = await begin();
  await fail({ cut: true });
  confirm();
  await pass(15_000);
  // After a lost request the records are read before anything new is sent. With that reading
  // broken, the second confirm ends as refused, and the one request counted below is the first.
  await sandbox.control('failNext', { operation: 'recentMIMOs', status: 502 });
  confirm();
  await settle();
  expect(state()).toMatchObject({
    phase: 'refused',
    reason: 'Our servers are busy. Please try again after some time',
  });
  expect(await sent('createWithdrawalWithUPI')).toHaveLength(1);
});

test('a token that has run out costs no second withdrawal', async () => {
  const { confirm, state, booked, sandbox, container } = await begin();
  await sandbox.control('revokeToken', { token: container.read(authTokenProvider) });
  confirm();
  await pass(3000);
  // The ledger is checked and not the requests, since what matters is that the money was taken
  // once.
  expect([state().phase, await booked()]).toEqual(['booked', taken]);
});

test.each(['earnings', 'winnings'])(
  'a failed payout of %s is found behind many newer lines, and once its first answer is lost',
  async (walletType) => {
    const { container, sandbox } = await begin();
    await sandbox.control('setBalances', { phone: KABIR, earnings: 500, winnings: 500 });
    const since = Date.now();
    const payout = { amount: fromRupees(300), upi: 'fail@test', upiName: 'Asha Rao', walletType };
    await container.read(apiProvider).send(createWithdrawalWithUPI, payout);
    await pass(11_000);
    // Sixty newer lines are more than one page of 50, so the search has to go on to a second page.
    for (let line = 0; line < 60; line += 1)
      await sandbox.control('setBalances', { phone: KABIR, earnings: line, winnings: line });
    const [{ id } = { id: '' }] = await container.read(walletRepositoryProvider).getRecentMIMOs();
    await sandbox.control('failNext', { operation: 'rmgWalletTransactions', cut: true });
    // Not awaited yet: the fake clock must move on before the search can finish. For winnings it
    // first goes through the earnings in vain.
    const found = container.settled(failedPayoutProvider({ id, since }));
    await pass(5000);
    // The whole ₹300 is back, the payout of ₹210 together with the tax of ₹90.
    expect(await found).toEqual({ wallet: walletType, returned: fromRupees(300) });
  },
);

test('whoever signs out in the middle leaves nothing to the next player', async () => {
  const { fail, confirm, state, container, booked } = await begin();
  // The server books the withdrawal, but its answer is due only after the player has signed out.
  // It must then neither change the phase nor store the UPI id, while the booking itself stands.
  await fail({ takesEffect: true, delay: 4000 });
  confirm();
  await pass(1000);
  await endSession(container);
  await pass(25_000);
  expect(state().phase).toBe('idle');
  expect(container.read(walletRepositoryProvider).readUPI()).toEqual({ id: '', name: '' });
  expect(await booked()).toEqual(taken);
});

test('only the tax of the typed amount counts', async () => {
  const { container, sent } = await begin();
  const form = container.notifier(withdrawalNotifierProvider);
  // Collects every tax that the form ever shows, so that even a brief wrong one is noticed.
  const seen = new Set<unknown>();
  container.listen(withdrawalNotifierProvider, ({ tds }) => seen.add(tds.data));
  form.typeAmount('100');
  // Long enough for the request for ₹100 to go out. Its tax of ₹30 must never show, as ₹400 is
  // typed next and 30% of that is ₹120.
  await pass(400);
  form.typeAmount('400');
  await pass(2000);
  expect(container.read(withdrawalNotifierProvider).tds).toMatchObject({
    status: 'data',
    data: fromRupees(120),
  });
  expect(seen).toEqual(new Set([undefined, fromRupees(120)]));
  expect(await sent('getTDSForAmount')).toEqual([{ amount: 100 }, { amount: 400 }]);
});

test("what is typed stays when today's count arrives", async () => {
  const { container } = await begin();
  const form = container.notifier(withdrawalNotifierProvider);
  container.listen(withdrawalNotifierProvider, () => {});
  form.typeUpi('new@upi');
  // Makes the form wait for a new count while the typed UPI id is in it. The id has to be there
  // still when the count arrives.
  container.invalidate(getTodaysWithdrawalCountProvider);
  expect(container.read(withdrawalNotifierProvider).todaysWithdrawalCount.status).toBe('loading');
  await settle();
  expect(container.read(withdrawalNotifierProvider)).toMatchObject({
    upi: 'new@upi',
    todaysWithdrawalCount: { status: 'data', data: 0 },
  });
  // Turned into a string, the state must not give the UPI id away.
  expect(`${container.read(withdrawalNotifierProvider)}`).not.toContain('new@upi');
});
