/*
 * Plays seeded random payment stories on a fake clock and checks that a player never orders too
 * much, pays again uninformed, joins without the money or waits too long for "Join". `play` draws
 * the faults, the checkout's reports, the settlements and the restarts, and compares what the app
 * does with the sandbox ledger. Its closures share one phone, one container and a few flags, which
 * a restart replaces or resets. Broken rules are gathered rather than thrown, so that a failing
 * sequence can return them together with its story.
 */
import { expect, test, vi } from 'vitest';
import { KABIR } from '../../../sandbox/accounts/players.ts';
import { chance } from '../../../sandbox/contests/chance.ts';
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
/** A player cannot have read yet of what was paid a moment ago. */
const TOLD_WITHIN_MS = 5000;
/** A look each 15 s, a request without an answer, and one that fails. */
const KNOWN_WITHIN_MS = 31_000;

const FAULTS = [{ cut: true }, { status: 502 }, { delay: 4000 }, { takesEffect: true, cut: true }];
const OPERATIONS = [
  'GetRMGWallet',
  'getDepositDetail',
  'startPollingJuspayOrderStatus',
  'createJuspayOrderForRMG',
];

/**
 * Somebody without money pays a fee at random. What the sandbox has booked is the truth. Gives what went wrong, and the
 * story.
 */
async function play(seed: number): Promise<readonly string[]> {
  let rolls = 0;
  // The seed and a running count make up the key of a draw. Adding, removing or moving a call
  // therefore gives other keys to the later draws, and a known seed then tells another story.
  const happens = (share: number) => {
    rolls += 1;
    return chance(`${seed} ${rolls}`) < share;
  };
  // One pass gives equal shares: of three values the first is taken at 1/3, otherwise the second
  // at 1/2, otherwise the last at 1/1. A value listed twice has twice the share.
  const pick = <T>(...from: readonly T[]) => from.find((_, place) => happens(1 / (from.length - place))) as T;
  const isFaulty = happens(0.5);
  const isPatient = happens(0.4);
  const wrong = new Set<string>();
  const story: string[] = [];
  const begunAt = Date.now();
  const tell = (line: string) => story.push(`${(Date.now() - begunAt) / 1000} ${line}`);

  const checkout = createCheckout();
  const platform = { paymentSdk: checkout.port };
  let phone = await new TestPhone({ platform }).signIn({ phone: KABIR });
  const { sandbox } = phone;
  await sandbox.control('setBalances', { phone: KABIR, bonus: 0, deposit_bonus: 0, deposit: 0, winnings: 0 });
  // With ₹20 booked of the ₹50 fee, ₹30 is missing. With ₹70 booked the difference is negative,
  // and NO_MONEY is given instead.
  const missingOf = (total: Paise) => larger(subtract(FEE, total), NO_MONEY);
  const readLedger = async () => {
    const lines = await phone.ledger(KABIR);
    const total = fromRupees(lines.reduce((sum, { paise }) => sum + paise, 0) / 100);
    return { missing: missingOf(total), booked: new Set(lines.map(({ data }) => data.depositID)) };
  };

  let container: Container;
  /** What the key says is missing, once it is known. */
  let shown: Paise | undefined;
  const readMissing = async () =>
    missingOf((await container.read(walletRepositoryProvider).getWallet(1)).rmgRupees);
  // Runs again after each restart, so it fills the shared `container` anew and puts the listener
  // on the new one.
  const start = async () => {
    container = phone.start().container;
    await settle();
    container.notifier(playerIdProvider).state = 'kabir';
    container.notifier(depositsOnTheirWayProvider).watch();
    const show = async () => {
      // Cleared before the read, so that nobody taps on an amount that is being read again. A
      // failed read counts as the whole fee missing.
      shown = undefined;
      shown = await readMissing().catch(() => FEE);
    };
    container.listen(moneyEpochProvider, show);
    show();
    await settle();
  };
  await start();

  let hasCheckout = false;
  let hasRead = false;
  let hasJoined = false;
  const paid = new Map<string, number>();
  checkout.onOrder = async () => {
    const { payload } = checkout.orders.at(-1) as { payload: { orderId: string; amount: string } };
    const { orderId: id, amount } = payload;
    // The report below compares this with the current container and is dropped if the app was
    // restarted meanwhile. The payment has no such check, because money already on its way is
    // settled without the app.
    const ownRun = container;
    hasCheckout = true;
    const payS = pick(1, 4, 9);
    // Zero stands twice among the credit delays, so it is drawn in two of five cases.
    const settlement = { depositID: id, seconds: pick(1, 8, 25, 45), creditSeconds: pick(0, 0, 5, 15, 40) };
    const isPaid = happens(0.6);
    tell(`order ${id} over ₹${amount}: ${isPaid ? `paid after ${payS} s` : 'not paid'}`);
    if (isPaid)
      setTimeout(() => {
        paid.set(id, Date.now());
        sandbox.control('settleDeposit', { ...settlement, outcome: 'paid' });
      }, payS * 1000);
    // Nobody can know of a payment that the checkout denies while the server does not answer.
    const denials = isPaid && isFaulty ? [] : ['backpressed', 'user_aborted'];
    // An order that is not paid can only be denied. A paid one without faults may be reported as
    // any of the four, so a denial can contradict the money.
    const report = pick(...denials, ...(isPaid ? ['charged', 'authorizing'] : []));
    // For a payment after 9 s the report comes after 1, 9, 11 or 29 s, thus before the money, with
    // it or well after it.
    setTimeout(
      () => {
        if (ownRun !== container) return;
        hasCheckout = false;
        tell(`the checkout reports "${report}"`);
        checkout.end(report);
      },
      pick(1, payS, payS + 2, payS + 20) * 1000,
    );

    // Both are taken before the ledger is awaited, so that they describe the moment of the order.
    const hadRead = hasRead;
    const now = Date.now();
    const { missing, booked } = await readLedger();
    if (fromRupees(Number(amount)) > missing) wrong.add(`order ${id} asks for more than is missing`);
    // For a payment made at 10 s and not booked yet, a new order at 14 s is excused, but one at 16
    // s is not, unless the player had read of a deposit.
    const isOnItsWay = ([id, at]: [string, number]) => !booked.has(id) && now - at > TOLD_WITHIN_MS;
    if (!hadRead && [...paid].some(isOnItsWay))
      wrong.add(`order ${id} comes without a word of an earlier one`);
  };
  const join = async () => {
    hasJoined = true;
    if ((await readLedger()).missing > NO_MONEY) wrong.add('joins without the money');
  };

  // The moment from which the app has no excuse for not showing "Join". It may lie in the future.
  let knownSince = begunAt;
  for (let second = 0; second < PLAYED_S && !hasJoined; second += 1) {
    await vi.advanceTimersByTimeAsync(1000);
    await settle();
    if (isFaulty && happens(0.06)) {
      const fault = { operation: pick(...OPERATIONS), times: pick(1, 2, 4), ...pick<object>(...FAULTS) };
      tell(`will fail: ${JSON.stringify(fault)}`);
      // A fault for four requests moves the moment 60 s ahead, so "Join" is late only after more
      // than 91 s.
      knownSince = Date.now() + fault.times * 15_000;
      await sandbox.control('failNext', fault);
    }
    if (happens(hasCheckout ? 0.03 : 0.005)) {
      tell('the phone ends the app');
      container!.dispose();
      hasCheckout = false;
      // The store, the preferences and the sandbox are handed on, while what the old container
      // held is gone.
      phone = new TestPhone({ sandbox, store: phone.store, preferences: phone.preferences, platform });
      await start();
    }
    const payments = container!.notifier(juspayPaymentNotifierProvider);
    const isJoinDue = shown !== NO_MONEY && (await readLedger()).missing === NO_MONEY;
    // Time spent in a checkout, in a running payment or with nothing to show does not count. The
    // maximum keeps a moment that a fault has put into the future.
    if (hasCheckout || payments.state.phase !== 'idle' || !isJoinDue)
      knownSince = Math.max(knownSince, Date.now());
    if (Date.now() - knownSince > KNOWN_WITHIN_MS) wrong.add('"Join" comes late');
    const isTold = container!.read(depositsOnTheirWayProvider).some(lineOf);
    if (
      !shown ||
      hasCheckout ||
      payments.state.phase !== 'idle' ||
      !happens(isTold && isPatient ? 0.005 : 0.15)
    )
      continue;
    hasRead = isTold;
    tell(`taps "Pay"${hasRead ? ', and has read of a deposit' : ''}`);
    // Not awaited, since the reports and settlements wait for the fake clock, which this loop has
    // to move on.
    payments.createOrder({ owner: 'drawer', amount: shown, fee: { readMissing, join } });
  }
  container!.dispose();
  return wrong.size > 0 ? [...wrong, ...story] : [];
}

test(`nobody pays twice untold in ${SEQUENCES} random sequences`, { timeout: 3_600_000 }, async () => {
  for (let seed = 1; seed <= SEQUENCES; seed += 1) {
    // Each sequence begins at the same fake time, so the clock does not depend on the sequences
    // before it.
    vi.useFakeTimers({ now: new Date('2026-03-10T06:30:00Z') });
    expect(await play(seed), `sequence ${seed}`).toEqual([]);
    vi.useRealTimers();
  }
});
