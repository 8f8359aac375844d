import { expect, test, vi } from 'vitest';
import { KABIR } from '../../../sandbox/accounts/players.ts';
import type { Container } from '../../container/container.ts';
import { playerIdProvider } from '../../services/session/playerId.ts';
import { createCheckout } from '../../testing/checkout.ts';
import { settle, TestPhone } from '../../testing/phone.ts';
import { fromRupees, larger, NO_MONEY, type Paise, subtract } from '../../value/paise.ts';
import { moneyEpochProvider } from '../balance/moneyEpoch.ts';
import { walletRepositoryProvider } from '../balance/walletRepository.ts';
import { lineOf } from './deposit.ts';
import { depositsOnTheirWayProvider } from './depositsOnTheirWay.ts';
import { juspayPaymentNotifierProvider } from './juspayPayment.ts';

vi.mock('../../services/log/log.ts');

/** `SEQUENCES=5000 npx vitest run randomPayments` plays more. */
const SEQUENCES = Number(process.env.SEQUENCES ?? 100);
const PLAYED_S = 150;
const FEE = fromRupees(50);
/** A look each 15 s, a request without an answer, and one that fails. */
const KNOWN_WITHIN_MS = 31_000;

const FAULTS = [{ cut: true }, { status: 502 }, { delay: 4000 }, { takesEffect: true, cut: true }];
const OPERATIONS = [
  'GetRMGWallet',
  'getDepositDetail',
  'startPollingJuspayOrderStatus',
  'createJuspayOrderForRMG',
];

/** The same numbers for the same seed. */
function dice(seed: number) {
  let state = seed * 2654435761;
  const roll = () => {
    state = (state + 0x6d2b79f5) | 0;
    const mixed = Math.imul(state ^ (state >>> 15), state | 1);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
  return {
    chance: (share: number) => roll() < share,
    pick: <T>(...from: readonly T[]) => from[Math.floor(roll() * from.length)] as T,
  };
}

const realImmediate = setImmediate;

async function passSecond(): Promise<void> {
  for (let half = 0; half < 2; half += 1) {
    await vi.advanceTimersByTimeAsync(500);
    for (let turn = 0; turn < 8; turn += 1) await new Promise((resolve) => realImmediate(resolve));
  }
}

interface Order {
  readonly id: string;
  paidAt?: number;
  successAt?: number;
}

/** A player without money, in a drawer whose fee takes all that the wallet holds. Gives what went wrong, and the story. */
async function play(seed: number): Promise<readonly string[]> {
  const { chance, pick } = dice(seed);
  const isFaulty = chance(0.5);
  const isPatient = chance(0.4);
  const story: string[] = [];
  const wrong: string[] = [];
  const begunAt = Date.now();
  const tell = (line: string) => story.push(`${(Date.now() - begunAt) / 1000} ${line}`);
  const checkout = createCheckout();
  const platform = { paymentSdk: checkout.port };
  let phone = await new TestPhone({ platform }).signIn({ phone: KABIR });
  const { sandbox } = phone;
  await sandbox.control('setBalances', { phone: KABIR, bonus: 0, deposit_bonus: 0, deposit: 0, winnings: 0 });

  let container: Container;
  let shown: Paise | undefined;
  const missingOf = (total: Paise) => larger(subtract(FEE, total), NO_MONEY);
  const readMissing = async () =>
    missingOf((await container.read(walletRepositoryProvider).getWallet(1)).rmgRupees);
  const start = async () => {
    container = phone.start().container;
    await settle();
    container.notifier(playerIdProvider).state = 'kabir';
    container.notifier(depositsOnTheirWayProvider).watch();
    const show = async () => {
      shown = undefined;
      shown = await readMissing().catch(() => FEE);
    };
    container.listen(moneyEpochProvider, show);
    show();
    await settle();
  };
  await start();

  const orders: Order[] = [];
  let isCheckoutOpen = false;
  let hasRead = false;
  let hasJoined = false;
  let run = 0;
  const readBooked = async () => (await phone.ledger(KABIR)).filter(({ type }) => type === 'juspay_deposit');
  const missingNow = async () =>
    missingOf(fromRupees((await phone.ledger(KABIR)).reduce((sum, { paise }) => sum + paise, 0) / 100));
  checkout.onOrder = async () => {
    const { orderId: id, amount } = (checkout.orders.at(-1) as { payload: Record<string, string> }).payload;
    const order: Order = { id: String(id) };
    const isPaid = chance(0.6);
    const payS = pick(1, 4, 9);
    const bankS = pick(1, 8, 25, 45);
    const creditS = pick(0, 0, 5, 15, 40);
    const endS = payS + pick(0, 2, 20);
    const report = isPaid
      ? pick('charged', 'user_aborted', 'authorizing', 'backpressed')
      : pick('backpressed', 'user_aborted');
    tell(
      `order ${id} over ₹${amount}: ${isPaid ? `paid after ${payS}, ${bankS}, ${creditS} s` : 'not paid'}`,
    );
    isCheckoutOpen = true;
    const ownRun = run;
    setTimeout(() => {
      if (ownRun !== run) return;
      isCheckoutOpen = false;
      tell(`the checkout reports "${report}"`);
      checkout.end(report);
    }, endS * 1000);
    if (isPaid)
      setTimeout(() => {
        order.paidAt = Date.now();
        order.successAt = Date.now() + bankS * 1000;
        const settlement = { depositID: id, outcome: 'paid', seconds: bankS, creditSeconds: creditS };
        sandbox.control('settleDeposit', settlement);
      }, payS * 1000);
    const earlier = [...orders];
    orders.push(order);
    const hadRead = hasRead;
    if (fromRupees(Number(amount)) > (await missingNow()))
      wrong.push(`order ${id} asks for more than is missing`);
    const booked = new Set((await readBooked()).map(({ data }) => data.depositID));
    const isUnread = ({ id, paidAt = Number.POSITIVE_INFINITY }: Order) =>
      !hadRead && Date.now() - paidAt > 5000 && !booked.has(id);
    if (earlier.some(isUnread)) wrong.push(`order ${id} is paid without a word of an earlier one`);
  };

  let coveredAt: number | undefined;
  let lastFaultAt = 0;
  for (let second = 0; second < PLAYED_S && !hasJoined; second += 1) {
    await passSecond();
    if (isFaulty && chance(0.06)) {
      const operation = pick(...OPERATIONS);
      const times = pick(1, 2, 4);
      tell(`${operation} will fail`);
      lastFaultAt = Date.now() + times * 15_000;
      await sandbox.control('failNext', { operation, times, ...pick<object>(...FAULTS) });
    }
    if (orders.length > 0 && chance(isCheckoutOpen ? 0.03 : 0.005)) {
      tell('the phone ends the app');
      container!.dispose();
      run += 1;
      isCheckoutOpen = false;
      const { store, preferences } = phone;
      phone = new TestPhone({ sandbox, store, preferences, platform });
      await start();
    }
    const payments = container!.notifier(juspayPaymentNotifierProvider);
    if (isCheckoutOpen || payments.state.phase !== 'idle' || !shown) continue;
    const lines = container!.read(depositsOnTheirWayProvider).map((deposit) => [deposit.id, lineOf(deposit)]);
    for (const { id, successAt = Number.POSITIVE_INFINITY } of orders)
      if (Date.now() < successAt && lines.some(([told, line]) => told === id && line === 'successful'))
        wrong.push(`${id} is called successful too early`);
    const isCovered = (await missingNow()) === NO_MONEY && shown > NO_MONEY;
    coveredAt = isCovered ? (coveredAt ?? Date.now()) : undefined;
    if (Date.now() - Math.max(coveredAt ?? Date.now(), lastFaultAt) > KNOWN_WITHIN_MS)
      wrong.push('"Join" comes late');
    const isTold = lines.some(([, line]) => line);
    if (shown > NO_MONEY && chance(isPatient && isTold ? 0.005 : 0.15)) {
      hasRead = isTold;
      tell(`taps "Pay"${hasRead ? ', and has read of a deposit' : ''}`);
      const join = async () => {
        hasJoined = true;
        if ((await missingNow()) > NO_MONEY) wrong.push('joins without the money');
      };
      payments.createOrder({ owner: 'drawer', amount: shown, fee: { readMissing, join } });
    }
  }
  container!.dispose();
  return wrong.length > 0 ? [...new Set(wrong), ...story] : [];
}

test(`nobody pays twice untold in ${SEQUENCES} random sequences`, { timeout: 3_600_000 }, async () => {
  for (let seed = 1; seed <= SEQUENCES; seed += 1) {
    vi.useFakeTimers({ now: new Date('2026-03-10T06:30:00Z') });
    expect(await play(seed), `sequence ${seed}`).toEqual([]);
    vi.useRealTimers();
  }
});
