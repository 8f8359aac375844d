/*
 * Runs payments through the started app with a scripted checkout, a sandbox server and fake time.
 * `begin` signs a player in and returns the handles: `pay` taps the button, `bank` sets what the
 * server will learn and when, and `checkout.end` is what the phone hears. Tests then move the
 * clock with `pass` and compare phases, deposit lines, wallet totals and the requests sent. Much
 * of the timing follows from the deposits' constants, such as a look every 15 s, so a change there
 * shifts the numbers here.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { KABIR } from '../../../sandbox/accounts/players.ts';
import { sessionManagerProvider } from '../../auth/session/sessionManager.ts';
import { playerIdProvider } from '../../services/session/playerId.ts';
import { createCheckout } from '../../testing/checkout.ts';
import { pass, settle, TestPhone } from '../../testing/phone.ts';
import { messagesProvider } from '../../ui/layers/messages.ts';
import { DAY_MS } from '../../value/moment.ts';
import { add, fromRupees, NO_MONEY, toRupees } from '../../value/paise.ts';
import { wait } from '../../value/wait.ts';
import { walletStateNotifierProvider } from '../balance/walletState.ts';
import { lineOf } from './deposit.ts';
import { depositsOnTheirWayProvider } from './depositsOnTheirWay.ts';
import { juspayPaymentNotifierProvider, type PaymentRequest } from './juspayPayment.ts';

// Vitest hoists this above the imports, so the code under test gets the mocked log.
vi.mock('../../services/log/log.ts');

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2026-03-10T06:30:00Z') });
  // Vitest calls the returned function after each test, which gives the real clock back.
  return () => vi.useRealTimers();
});

/**
 * A test passes its own checkout when the default one, which is ready at once, does not fit.
 */
async function begin(checkout = createCheckout()) {
  const phone = await new TestPhone({ platform: { paymentSdk: checkout.port } }).signIn({ phone: KABIR });
  const { container, sandbox, events } = phone.start();
  // As home does, which shows it.
  container.listen(walletStateNotifierProvider, () => {});
  await settle();
  const payment = () => container.read(juspayPaymentNotifierProvider);
  const deposits = async () =>
    (await phone.ledger(KABIR)).filter(({ type }) => type === 'juspay_deposit').length;
  // The player may have deposits in the ledger already, so `credited` counts from here.
  const ordersBefore = await deposits();
  return {
    phone,
    container,
    sandbox,
    checkout,
    payment,
    // Not awaited by the tests, like a tap: they go on while the order is still being made.
    pay: (request: Partial<PaymentRequest> = {}) =>
      container
        .notifier(juspayPaymentNotifierProvider)
        .createOrder({ owner: 'addCash', amount: fromRupees(500), ...request }),
    // The outcome comes after `seconds`, and the money `creditSeconds` after that.
    bank: (outcome: string, seconds: number, creditSeconds = 0) =>
      sandbox.control('settleDeposit', { phone: KABIR, outcome, seconds, creditSeconds }),
    credited: async () => (await deposits()) - ordersBefore,
    total: () => container.read(walletStateNotifierProvider).data?.rmgRupees,
    ends: () => events.filter((name) => name.startsWith('wallet_add_cash')),
    // Names the operations sent since the last `forgetRequests`, in which way the tests prove that
    // asking has stopped.
    asked: async () =>
      ((await sandbox.control('requests')) as { operation: string }[]).map(({ operation }) => operation),
  };
}

test('one payment is one deposit, and ends with the money in the wallet', async () => {
  const { pay, payment, checkout, bank, credited, total, ends, asked, sandbox } = await begin();
  // Two taps in the same moment, before the first could get any answer, must give one order.
  pay();
  pay();
  await settle();
  expect(checkout.orders).toHaveLength(1);
  const before = total() ?? NO_MONEY;
  // Paid at 3 s and credited at 7 s. So the check at 5 s finds a success with the old total, and
  // the one at 11 s finds the money.
  await bank('paid', 3, 4);
  checkout.end('charged');
  await pass(5000);
  expect(payment().state).toMatchObject({ kind: 'checkOutDone', status: 'success', amount: fromRupees(500) });
  expect(total()).toBe(before);
  await pass(6000);
  expect([payment().phase, total(), await credited()]).toEqual(['idle', add(before, fromRupees(500)), 1]);
  expect(ends()).toEqual(['wallet_add_cash_success']);
  await sandbox.control('forgetRequests');
  await pass(30_000);
  expect(await asked()).toEqual([]);
});

// Growth of the wallet is measured without winnings. The prize of 10 gives 10 - 10 = 0, which is
// less than the 500 awaited; once the deposit is credited it is 510 - 10 = 500, and that counts as
// arrived.
test('a prize does not pass for a deposit, and one that is not in the wallet yet is not forgotten', async () => {
  const { pay, payment, checkout, bank, total, container, sandbox } = await begin();
  const purse = { phone: KABIR, bonus: 0, deposit_bonus: 0, deposit: 0, winnings: 0 };
  await sandbox.control('setBalances', purse);
  pay();
  await settle();
  // The money comes at 9 s: after the check at 6 s, before the one at 10 s.
  await bank('paid', 1, 8);
  checkout.end('charged');
  await pass(3000);
  await sandbox.control('setBalances', { ...purse, winnings: 10 });
  await pass(3000);
  const deposits = container.notifier(depositsOnTheirWayProvider);
  // At 6 s the money is still awaited, so the fee must not mark the deposit as being in the
  // wallet. Otherwise `watch` would drop it on the next line.
  deposits.noteFee();
  deposits.watch();
  expect([payment().phase, deposits.state.map(lineOf)]).toEqual(['crediting', ['successful']]);
  await pass(4000);
  deposits.watch();
  expect([total(), deposits.state]).toEqual([fromRupees(510), []]);
});

test('who has closed the page that they paid from reads how it ended', async () => {
  const { pay, container, checkout, bank } = await begin();
  pay();
  await settle();
  await bank('paid', 3);
  checkout.end('charged');
  // The checkout has ended by now, so closing the page does not end the payment; its result comes
  // as a message instead.
  container.notifier(juspayPaymentNotifierProvider).ownerClosed('addCash');
  await pass(5000);
  expect(container.read(messagesProvider)).toEqual([{ text: 'Your deposit of ₹500 was successful' }]);
});

test('who adds cash reads of an earlier deposit before they pay again', async () => {
  const { pay, payment, checkout, bank, container } = await begin();
  const lines = () => container.read(depositsOnTheirWayProvider).map(lineOf);
  pay();
  await settle();
  checkout.end('backpressed');
  await settle();
  // The player has paid all the same.
  await bank('paid', 30);
  // The checkout was left and the server has not yet been heard, so `lineOf` has nothing to tell.
  expect(lines()).toEqual([undefined]);
  // Each of these two taps brings up a line that the player has not seen, so the count of orders
  // stays at 1. The third tap finds nothing new and opens a checkout.
  for (const line of ['notConfirmed', 'successful']) {
    pay();
    await settle();
    expect([payment().phase, checkout.orders.length, lines()]).toEqual(['idle', 1, [line]]);
    await pass(30_000);
  }
  pay();
  await settle();
  expect(checkout.orders).toHaveLength(2);
});

test('who taps on while the bank decides pays again only once they can have read of the first payment', async () => {
  const { pay, payment, checkout, bank } = await begin();
  const orders = async (afterMs: number) => {
    await pass(afterMs);
    pay();
    await settle();
    return checkout.orders.length;
  };
  pay();
  await settle();
  await bank('pending', 0);
  checkout.end('authorizing');
  // Steps of 100 ms find the end of the payment closely enough for the limit of 1,500 ms that is
  // tried next.
  while (payment().phase !== 'idle') await pass(100);
  // The array awaits its entries in turn, so the taps come about 200, 1,200 and 1,600 ms after the
  // end. Only the last lies beyond the 1,500 ms that new lines are given to be read.
  expect([await orders(200), await orders(1000), await orders(400)]).toEqual([1, 1, 2]);
  // There is nothing that they have not read before.
  checkout.end('backpressed');
  expect(await orders(200)).toBe(3);
});

// Each row gives the end of the title, what the kept text is turned into, and the lines before the
// server has answered. Without `isInWallet` the record falls back to false. The oldest form holds
// no amount, so it becomes 0 and has no line until the server tells the amount.
test.each([
  ['', (text: string) => text, ['notConfirmed']],
  [' of the last version', (text: string) => text.replace(',"isInWallet":false', ''), ['notConfirmed']],
  // It has kept the id and the wallet's total.
  [' of an earlier version', (text: string) => `${JSON.parse(text)[0].id}@150`, [undefined]],
])('a deposit on its way is known after a restart%s, to its own player', async (_, keptAs, first) => {
  const app = await begin();
  const { phone, pay, container, bank, sandbox } = app;
  // The deposits are kept under a key with the player's id, so it has to be set before the
  // payment.
  container.notifier(playerIdProvider).state = 'kabir';
  pay();
  await settle();
  await bank('paid', 30, 9);
  // A new run of the app on the same server and storage. The id is set before the deposits are
  // watched, as it decides which key is read.
  const start = (player: string) => {
    const next = new TestPhone({ sandbox, store: phone.store, preferences: phone.preferences }).start();
    next.container.notifier(playerIdProvider).state = player;
    const deposits = next.container.notifier(depositsOnTheirWayProvider);
    deposits.watch();
    return { deposits, lines: () => deposits.state.map(lineOf), dispose: () => next.container.dispose() };
  };
  // The first run has to be over before its kept text is replaced.
  container.dispose();
  const key = 'order_in_checkout of kabir';
  await phone.preferences.set(key, keptAs(phone.preferences.getString(key) ?? ''));
  const other = start('ishaan');
  await settle();
  expect(other.lines()).toEqual([]);
  other.dispose();
  const { deposits, lines } = start('kabir');
  expect(lines()).toEqual(first);
  await settle();
  expect(lines()).toEqual(['notConfirmed']);
  await pass(35_000);
  // Paid at 30 s and credited at 39 s. The first round runs at 35 s, when the money is still due,
  // so the line stays. The second runs at 50 s, when the fee may count as paid with it, and
  // `watch` then drops the deposit.
  expect(lines()).toEqual(['successful']);
  // A fee that is paid before its money is in the wallet has not been paid with it.
  for (const left of [['successful'], []]) {
    deposits.noteFee();
    deposits.watch();
    expect(lines()).toEqual(left);
    await pass(15_000);
  }
});

test('deposits are looked up while one is on its way and somebody looks, and at once on the return', async () => {
  const { phone, container, checkout, sandbox, bank, pay, asked } = await begin();
  const deposits = container.notifier(depositsOnTheirWayProvider);
  const close = deposits.watch();
  // Counts the questions about deposits from `begin` on; what was asked before is forgotten first.
  const lookUps = async (seconds: number, begin = () => {}) => {
    await sandbox.control('forgetRequests');
    begin();
    await pass(seconds * 1000);
    return (await asked()).filter((name) => name === 'getDepositDetail').length;
  };
  pay();
  await settle();
  checkout.end('user_aborted');
  // Long enough for the 10 s after which an unpaid order counts as checked, and for the look at 15
  // s that follows.
  await pass(21_000);
  // Its checkout was left, and the server knows of no payment.
  expect([deposits.state, await lookUps(60)]).toEqual([[], 0]);

  pay();
  await settle();
  await bank('pending', 0);
  checkout.end('authorizing');
  await pass(21_000);
  // One look every 15 s makes four in 60 s while somebody watches. In the background there are
  // none, and the return brings one at once. When the view has closed, a deposit that the server
  // knows as pending keeps no timer going.
  expect(await lookUps(60)).toBe(4);
  expect(await lookUps(60, () => phone.setForeground(false))).toBe(0);
  expect(await lookUps(1, () => phone.setForeground(true))).toBe(1);
  expect(await lookUps(60, close)).toBe(0);
});

// The denial brings a look at once, then others after 3, 6 and 10 s, so 11 s hold four. Background
// and sign-out stop those that follow the first. A refusal at 2 s is learned at 3 s and ends the
// deposit, which leaves two.
test.each<[when: string, meanwhile: (app: Awaited<ReturnType<typeof begin>>) => unknown, looks: number]>([
  ['', () => {}, 4],
  [' but not from a pocket', ({ phone }) => phone.setForeground(false), 1],
  [' but not for somebody else', ({ container }) => container.read(sessionManagerProvider).signOut(), 1],
  [' until the server has heard of it', ({ bank }) => bank('refused', 2), 2],
])('a payment that its checkout denies is looked up soon%s', async (_, meanwhile, looks) => {
  const app = await begin();
  app.pay();
  await settle();
  app.checkout.end('authorization_failed');
  await settle();
  // Comes after the immediate look, which is why no row expects less than one.
  await meanwhile(app);
  await pass(11_000);
  expect(await app.phone.received('getDepositDetail')).toHaveLength(looks);
});

test('an order that the server refuses to check is asked about no more after the second time', async () => {
  const { phone, pay, checkout, container, sandbox, asked } = await begin();
  container.notifier(depositsOnTheirWayProvider).watch();
  // More failures than could be used up, so that it is the app which stops and not the supply of
  // errors.
  await sandbox.control('failNext', { operation: 'startPollingJuspayOrderStatus', error: 'Busy', times: 99 });
  pay();
  await settle();
  checkout.end('backpressed');
  await pass(40_000);
  // The first refusal is only remembered, and the next look tries again. The second counts as if
  // the server had been told, so 10 s later the unpaid order can be dropped, and nothing is left
  // to ask about.
  expect(await phone.received('startPollingJuspayOrderStatus')).toHaveLength(2);
  await sandbox.control('forgetRequests');
  await pass(60_000);
  expect(await asked()).toEqual([]);
});

test('the wallet is read until it has the money of a successful deposit, whatever else comes, and no longer', async () => {
  const { pay, checkout, container, sandbox, bank, total, asked } = await begin();
  container.notifier(depositsOnTheirWayProvider).watch();
  const before = total() ?? NO_MONEY;
  pay();
  await settle();
  // The success comes at 24 s and the money only at 54 s, far later than the 10 s that a credit is
  // expected to take.
  await bank('paid', 24, 30);
  checkout.end('charged');
  await pass(30_000);
  const { winnings } = container.read(walletStateNotifierProvider).data!.walletData;
  // The prize of 600 is larger than the deposit. Were it taken for the deposit's money, reading
  // would stop here and the 500 would be missing from the total below.
  await sandbox.control('setBalances', { phone: KABIR, winnings: toRupees(winnings) + 600 });
  await pass(45_000);
  expect(total()).toBe(add(before, fromRupees(500 + 600)));
  await sandbox.control('forgetRequests');
  await pass(60_000);
  expect(await asked()).toEqual([]);
});

test('a deposit is known although the date is two days ahead, unless the server refuses to tell of it', async () => {
  const { phone, pay, container, bank, sandbox } = await begin();
  pay();
  await settle();
  await bank('pending', 0);
  container.dispose();
  // Two days exceed the one day after which a deposit is old. Age alone does not end it, as the
  // first expectation shows; it takes a refusal as well.
  vi.setSystemTime(Date.now() + 2 * DAY_MS);
  const { store, preferences } = phone;
  const next = new TestPhone({ sandbox, store, preferences }).start();
  const deposits = next.container.notifier(depositsOnTheirWayProvider);
  deposits.watch();
  await pass(1000);
  expect(deposits.state.map(lineOf)).toEqual(['notConfirmed']);
  await sandbox.control('failNext', { operation: 'getDepositDetail', error: 'There is no such deposit' });
  // One interval, so that the next look meets the refusal.
  await pass(15_000);
  expect(deposits.state).toEqual([]);
});

test('a checkout that does not come up frees the button, and the next payment sets it up again', async () => {
  const { pay, payment, checkout } = await begin(createCheckout({ isReady: false }));
  pay();
  // The wait for the checkout ends between 9 s and 10.5 s after the tap.
  await pass(9000);
  expect(payment().state.kind).toBe('creatingOrder');
  await pass(1500);
  expect([payment().phase, payment().state.kind]).toEqual(['idle', 'orderCreationFailed']);
  pay();
  await settle();
  checkout.becomeReady();
  await settle();
  // The first attempt never reached the checkout, so the only order is that of the second.
  expect(checkout.orders).toHaveLength(1);
});

test('a late answer to an order that was left does not open its checkout for the next payment', async () => {
  const { pay, payment, checkout, container, sandbox } = await begin();
  const readMissing = () => wait(1000).then(() => fromRupees(500));
  // `delay` holds back the server's answer to the order, and reading the fee takes another second.
  const order = async (delay: number) => {
    await sandbox.control('failNext', { operation: 'createJuspayOrderForRMG', delay });
    pay({ fee: { readMissing, join() {} } });
    await pass(1500);
  };
  // This answer is held for 5 s. The owner leaves at 1.5 s and the next payment starts at 3 s, so
  // the old answer arrives in the middle of the new one.
  await order(5000);
  container.notifier(juspayPaymentNotifierProvider).ownerClosed('addCash');
  await pass(1500);
  // The first order is answered while this one is looked at once more.
  await order(1500);
  await pass(6000);
  // The array has to match in length too: one checkout, opened for the current deposit.
  expect(checkout.orders).toMatchObject([{ payload: { orderId: payment().payment?.depositId } }]);
});

// A failed deposit is kept while its payment stands at `checkout`, since the player can try again
// there. Here nothing reports the end of that checkout, so it takes the next payment to move the
// first one on and let the server's refusal end it.
test('a deposit whose checkout has gone without a word is given up once another is paid', async () => {
  const { phone, pay, checkout, container, bank } = await begin();
  const deposits = container.notifier(depositsOnTheirWayProvider);
  deposits.watch();
  pay();
  await settle();
  await bank('refused', 0);
  // The player leaves and returns without `checkout.end`, so the app hears nothing of how the
  // checkout closed.
  phone.setForeground(false);
  phone.setForeground(true);
  await settle();
  pay();
  await settle();
  checkout.end('backpressed');
  await pass(30_000);
  expect(deposits.state).toEqual([]);
});

test('an order is checked also when app and session have ended during its checkout', async () => {
  const { phone, container, pay, sandbox, checkout } = await begin();
  container.notifier(playerIdProvider).state = 'kabir';
  pay();
  await settle();
  const { store, preferences } = phone;
  // What is kept of the order has to outlast the session, or the new run would not know what to
  // check.
  await preferences.forgetAfter('sessionEnd');
  const platform = { paymentSdk: checkout.port };
  const restarted = new TestPhone({ sandbox, store, preferences, platform }).start();
  restarted.container.notifier(playerIdProvider).state = 'kabir';
  // Building the payment notifier anew must not have the order checked again, so the count stays
  // at 1 after both rounds.
  for (const _ of [1, 2]) {
    restarted.container.refresh(juspayPaymentNotifierProvider);
    await settle();
  }
  expect(await phone.received('startPollingJuspayOrderStatus')).toHaveLength(1);
});

test('signing out ends a payment', async () => {
  const { container, pay, payment, checkout, asked, sandbox } = await begin();
  pay();
  await settle();
  checkout.end('authorizing');
  await container.read(sessionManagerProvider).signOut();
  await settle();
  expect(payment()).toMatchObject({ phase: 'idle', state: { kind: 'none' } });
  // Questions from before the sign-out do not count.
  await sandbox.control('forgetRequests');
  await pass(5000);
  // Other operations may still be sent; only the payment must not be asked about.
  expect(await asked()).not.toContain('getDepositDetail');
});
