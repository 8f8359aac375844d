import { beforeEach, expect, test, vi } from 'vitest';
import { KABIR } from '../../../sandbox/accounts/players.ts';
import { sessionManagerProvider } from '../../auth/session/sessionManager.ts';
import { playerIdProvider } from '../../services/session/playerId.ts';
import { createCheckout } from '../../testing/checkout.ts';
import { pass, settle, TestPhone } from '../../testing/phone.ts';
import { messagesProvider } from '../../ui/layers/messages.ts';
import { add, fromRupees, NO_MONEY } from '../../value/paise.ts';
import { moneyHasMoved } from '../balance/moneyEpoch.ts';
import { walletStateNotifierProvider } from '../balance/walletState.ts';
import { depositsOnTheirWayProvider } from './depositsOnTheirWay.ts';
import { juspayPaymentNotifierProvider, type PaymentRequest } from './juspayPayment.ts';

vi.mock('../../services/log/log.ts');

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2026-03-10T06:30:00Z') });
  return () => vi.useRealTimers();
});

async function begin(checkout = createCheckout()) {
  const phone = await new TestPhone({ platform: { paymentSdk: checkout.port } }).signIn({ phone: KABIR });
  const { container, sandbox, events } = phone.start();
  // As home does, which shows it.
  container.listen(walletStateNotifierProvider, () => {});
  await settle();
  const payment = () => container.read(juspayPaymentNotifierProvider);
  const deposits = async () =>
    (await phone.ledger(KABIR)).filter(({ type }) => type === 'juspay_deposit').length;
  const ordersBefore = await deposits();
  return {
    phone,
    container,
    sandbox,
    checkout,
    payment,
    pay: (request: Partial<PaymentRequest> = {}) =>
      container
        .notifier(juspayPaymentNotifierProvider)
        .createOrder({ owner: 'addCash', amount: fromRupees(500), ...request }),
    bank: (outcome: string, seconds: number, creditSeconds = 0) =>
      sandbox.control('settleDeposit', { phone: KABIR, outcome, seconds, creditSeconds }),
    credited: async () => (await deposits()) - ordersBefore,
    total: () => container.read(walletStateNotifierProvider).data?.rmgRupees,
    ends: () => events.filter((name) => name.startsWith('wallet_add_cash')),
    asked: async () =>
      ((await sandbox.control('requests')) as { operation: string }[]).map(({ operation }) => operation),
  };
}

test('one payment is one deposit, and ends with the money in the wallet', async () => {
  const { pay, payment, checkout, bank, credited, total, ends, asked, sandbox } = await begin();
  pay();
  pay();
  await settle();
  expect(checkout.orders).toHaveLength(1);
  const before = total() ?? NO_MONEY;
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

test('who has closed the page that they paid from reads how it ended', async () => {
  const { pay, container, checkout, bank } = await begin();
  pay();
  await settle();
  await bank('paid', 3);
  checkout.end('charged');
  container.notifier(juspayPaymentNotifierProvider).ownerClosed('addCash');
  await pass(5000);
  expect(container.read(messagesProvider)).toEqual([{ text: 'Your deposit of ₹500 was successful' }]);
});

test('a deposit that arrives after the wait is found by the next payment, and not ordered again', async () => {
  const { pay, payment, checkout, bank, credited } = await begin();
  pay();
  await settle();
  await bank('paid', 30);
  checkout.end('charged');
  await pass(21_000);
  expect(payment().state).toMatchObject({ status: 'timeOut' });
  await pass(15_000);
  pay({ amount: fromRupees(100) });
  await pass(1000);
  expect(payment().state).toMatchObject({ status: 'success', amount: fromRupees(500) });
  expect([checkout.orders.length, await credited()]).toEqual([1, 1]);
});

test('a deposit that arrives during the next checkout is seen when that one is cancelled', async () => {
  const { pay, checkout, bank, total } = await begin();
  const before = total() ?? NO_MONEY;
  pay();
  await settle();
  await bank('paid', 30);
  checkout.end('charged');
  await pass(21_000);
  pay();
  await pass(10_000);
  expect([checkout.orders.length, total()]).toEqual([2, before]);
  checkout.end('backpressed');
  await pass(1000);
  expect(total()).toBe(add(before, fromRupees(500)));
});

/** A drawer that is open: its fee lacks ₹50 until a deposit has come. */
function openDrawer({ container, pay, credited }: Awaited<ReturnType<typeof begin>>) {
  const deposits = container.notifier(depositsOnTheirWayProvider);
  const readMissing = async () => ((await credited()) > 0 ? NO_MONEY : fromRupees(50));
  const join = vi.fn();
  const close = deposits.watch({ hasCome: async () => (await readMissing()) === NO_MONEY });
  return {
    join,
    close,
    payFee: () => pay({ owner: 'drawer', amount: fromRupees(50), fee: { readMissing, join } }),
    states: () => deposits.state.map(({ state }) => state),
  };
}

test.each([
  ['cancelled', 30, 0, 'backpressed'],
  ['refused', 30, 0, 'authorization_failed'],
  ['given up', 30, 40, 'user_aborted'],
  ['cancelled', 58, 0, 'backpressed'],
])(
  'a second payment that is %s leaves the money of the first on its way, for %i s at the bank and %i s after that',
  async (_, seconds, creditSeconds, end) => {
    const app = await begin();
    const { checkout, sandbox, bank } = app;
    const { join, payFee, states } = openDrawer(app);
    await sandbox.control('failNext', { operation: 'GetRMGWallet', cut: true });
    payFee();
    await settle();
    await bank('paid', seconds, creditSeconds);
    checkout.end('charged');
    await pass(22_000);
    payFee();
    await settle();
    checkout.end(end);
    await pass(1000);
    expect(states()).toContain('open');
    await pass((seconds + creditSeconds - 24) * 1000);
    expect(states()).not.toContain('booked');
    await pass(20_000);
    expect([states(), join.mock.calls.length]).toEqual([['booked'], 0]);
    payFee();
    await settle();
    expect([checkout.orders.length, join.mock.calls.length]).toEqual([2, 1]);
  },
);

test.each([
  ['backpressed', 2, []],
  ['authorization_failed', 2, []],
  ['backpressed', 20, ['open']],
])(
  'who has paid joins with that money, though the checkout ends with "%s" %i s later',
  async (end, seconds, onTheirWay) => {
    const app = await begin();
    const { join, payFee, states } = openDrawer(app);
    payFee();
    await settle();
    await app.bank('paid', 40);
    await pass(seconds * 1000);
    app.checkout.end(end);
    await pass(1000);
    expect(states()).toEqual(onTheirWay);
    await pass(60_000);
    payFee();
    await settle();
    expect([app.checkout.orders.length, join.mock.calls.length]).toEqual([1, 1]);
  },
);

test('who has paid before a restart joins with that money, though the server heard of it late', async () => {
  const { phone, sandbox, container, checkout, pay, bank } = await begin();
  pay();
  await settle();
  container.dispose();
  const { store, preferences } = phone;
  const platform = { paymentSdk: checkout.port };
  const restarted = new TestPhone({ sandbox, store, preferences, platform }).start().container;
  const deposits = restarted.notifier(depositsOnTheirWayProvider);
  await pass(40_000);
  expect(deposits.state).toEqual([]);
  await bank('paid', 3);
  await pass(5000);
  const join = vi.fn();
  restarted.notifier(juspayPaymentNotifierProvider).createOrder({
    owner: 'drawer',
    amount: fromRupees(50),
    fee: { readMissing: async () => NO_MONEY, join },
  });
  await settle();
  expect([checkout.orders.length, join.mock.calls.length]).toEqual([1, 1]);
});

test('of two deposits only the one whose money is there is told to be in the wallet', async () => {
  const { container, pay, checkout, bank } = await begin();
  const deposits = container.notifier(depositsOnTheirWayProvider);
  deposits.watch({ hasCome: async () => undefined });
  const states = () => deposits.state.map(({ state }) => state);
  pay();
  await settle();
  await bank('paid', 30);
  checkout.end('charged');
  await pass(22_000);
  pay();
  await pass(25_000);
  expect(states()).toEqual(['booked', 'created']);
  await bank('paid', 3, 40);
  checkout.end('charged');
  await pass(40_000);
  expect(states()).toEqual(['booked', 'made']);
  await pass(20_000);
  expect(states()).toEqual(['booked', 'booked']);
});

test('money that came while nobody looked is not on its way for ever where a fee still lacks more', async () => {
  const app = await begin();
  const { payFee, states, close } = openDrawer(app);
  payFee();
  await settle();
  await app.bank('paid', 30);
  app.checkout.end('charged');
  await pass(22_000);
  close();
  moneyHasMoved(app.container);
  await pass(60_000);
  app.container.notifier(depositsOnTheirWayProvider).watch({ hasCome: async () => false });
  await pass(80_000);
  expect(states()).toEqual([]);
});

test.each([
  ['', /$/],
  [' of an earlier version, which kept one id', /@.*/],
])('a deposit on its way is known after a restart%s, to its own player', async (_, unknown) => {
  const app = await begin();
  const { phone, pay, container, bank, sandbox } = app;
  container.notifier(playerIdProvider).state = 'kabir';
  pay();
  await settle();
  await bank('paid', 30);
  const start = async (player: string) => {
    const next = new TestPhone({ sandbox, store: phone.store, preferences: phone.preferences }).start();
    next.container.notifier(playerIdProvider).state = player;
    const deposits = next.container.notifier(depositsOnTheirWayProvider);
    deposits.watch({ hasCome: async () => undefined });
    await settle();
    return { deposits, dispose: () => next.container.dispose() };
  };
  container.dispose();
  const kept = 'order_in_checkout of kabir';
  await phone.preferences.set(kept, phone.preferences.getString(kept)!.replace(unknown, ''));
  const other = await start('ishaan');
  expect(other.deposits.state).toEqual([]);
  other.dispose();
  const { deposits } = await start('kabir');
  expect(deposits.state).toMatchObject([{ state: 'open', amount: fromRupees(500) }]);
  await pass(45_000);
  expect(deposits.state).toMatchObject([{ state: 'booked' }]);
});

test('deposits are looked up while one is on its way and somebody looks, and at once on the return', async () => {
  const app = await begin();
  const { phone, checkout, sandbox, bank, asked } = app;
  const { payFee, states, close } = openDrawer(app);
  const lookUps = async (seconds: number, begin = () => {}) => {
    await sandbox.control('forgetRequests');
    begin();
    await pass(seconds * 1000);
    return (await asked()).filter((name) => name === 'getDepositDetail').length;
  };
  payFee();
  await settle();
  checkout.end('user_aborted');
  await pass(21_000);
  // Its checkout was left, and the server knows of no payment.
  expect([states(), await lookUps(60)]).toEqual([[], 0]);

  payFee();
  await settle();
  await bank('pending', 0);
  checkout.end('authorizing');
  await pass(21_000);
  expect(await lookUps(60)).toBe(4);
  expect(await lookUps(60, () => phone.setForeground(false))).toBe(0);
  expect(await lookUps(1, () => phone.setForeground(true))).toBe(1);
  expect(await lookUps(60, close)).toBe(0);
});

test('pays for a fee once the money covers it, whatever the total says', async () => {
  const { pay, checkout, bank, sandbox } = await begin();
  let missing = fromRupees(25);
  const fee = { readMissing: vi.fn(async () => missing), join: vi.fn() };
  pay({ owner: 'drawer', amount: fromRupees(25), fee });
  await settle();
  await bank('paid', 1, 3);
  checkout.end('charged');
  await sandbox.control('setBalances', { phone: KABIR, winnings: 805 });
  await pass(3000);
  expect([fee.readMissing.mock.calls.length > 0, fee.join.mock.calls.length]).toEqual([true, 0]);
  missing = NO_MONEY;
  await pass(10_000);
  expect(fee.join).toHaveBeenCalledOnce();
});

test('a checkout that does not come up frees the button, and the next payment sets it up again', async () => {
  const { pay, payment, checkout } = await begin(createCheckout({ isReady: false }));
  pay();
  await pass(9000);
  expect(payment().state.kind).toBe('creatingOrder');
  await pass(1500);
  expect([payment().phase, payment().state.kind]).toEqual(['idle', 'orderCreationFailed']);
  pay();
  await settle();
  checkout.becomeReady();
  await settle();
  expect(checkout.orders).toHaveLength(1);
});

test('an order is checked also when app and session have ended during its checkout', async () => {
  const { phone, container, pay, sandbox, checkout } = await begin();
  container.notifier(playerIdProvider).state = 'kabir';
  pay();
  await settle();
  const { store, preferences } = phone;
  await preferences.forgetAfter('sessionEnd');
  const platform = { paymentSdk: checkout.port };
  const restarted = new TestPhone({ sandbox, store, preferences, platform }).start();
  restarted.container.notifier(playerIdProvider).state = 'kabir';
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
  await sandbox.control('forgetRequests');
  await pass(5000);
  expect(await asked()).not.toContain('getDepositDetail');
});
