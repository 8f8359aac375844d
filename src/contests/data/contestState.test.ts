/*
 * Follows the page of one contest through loading, streaming, broken connections, deposits and
 * failures, with a sandbox server and fake time. In the request log getCashBattle stands for a
 * load and getContest for the opening of a stream, so counting them shows whether the page asked
 * too often. The tests change the server first, then let time pass, then look at the page.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { contestID } from '../../../sandbox/contests/plans.ts';
import { apiProvider } from '../../api/client.ts';
import { answeredBy } from '../../api/operation.ts';
import { contestPage, openContests, PHONE } from '../../testing/openContests.ts';
import { pass, settle } from '../../testing/phone.ts';
import { fromRupees } from '../../value/paise.ts';
import { moneyHasMoved } from '../../wallet/balance/moneyEpoch.ts';
import { getCashBattle } from '../operations.ts';
import { contestStateNotifierProvider } from './contestState.ts';

vi.mock('../../services/log/log.ts');

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2026-03-10T06:30:00Z') });
  return () => vi.useRealTimers();
});

test('a contest is loaded once, followed by one stream, and found again after a break', async () => {
  const { sandbox, container, watch, asked, streams } = await openContests();
  const page = watch(contestPage('open'));
  await pass(1000);
  container.notifier(contestPage('open')).fetchContest();
  // Two loads overlap on purpose. Each would subscribe when it is done, but a page that already
  // has a stream opens no second one.
  container.notifier(contestPage('open')).fetchContest();
  await pass(1000);
  expect([await streams(), (await asked('getContest')).length]).toEqual([1, 1]);
  expect(page.value()).toMatchObject({ status: 'data', data: { state: 'open' } });

  const repeat = async () => {
    await sandbox.control('repeatContest', { contest: 'open' });
    await settle();
    return page.renders();
  };
  // The first call gives the baseline. Had the unchanged contest been rendered again, the second
  // count would be higher.
  expect(await repeat()).toBe(await repeat());
  // Only what the player would pay has changed.
  await sandbox.control('setContest', { contest: 'open', entryInfo: { feeBreakUp: { bonus: 9 } } });
  await settle();
  // The fee in a stream's message is not shown itself. It differs from the one on the page, which
  // makes the page reload, and the 9 rupees come from that request.
  expect(page.value()).toMatchObject({ data: { fee: { bonus: fromRupees(9) } } });

  await sandbox.control('cutStreams', {});
  await sandbox.control('setContest', { contest: 'open', state: 'live' });
  await pass(5000);
  expect(page.value()).toMatchObject({ data: { state: 'live' } });

  // Back from the background: the stream looks after itself, unless the server had refused it.
  const catchUp = () => container.notifier(contestPage('open')).catchUp();
  const loads = (await asked('getCashBattle')).length;
  catchUp();
  await pass(1000);
  // While the page holds a stream, catchUp sends nothing.
  expect(await asked('getCashBattle')).toHaveLength(loads);
  // The 404 meets the attempt to reopen the stream and ends it for good, so the page lets go of it
  // and the next load may subscribe again.
  await sandbox.control('failNext', { operation: 'getContest', status: 404 });
  await sandbox.control('cutStreams', {});
  await pass(5000);
  expect(await streams()).toBe(0);
  catchUp();
  await pass(1000);
  expect(await streams()).toBe(1);
  page.leave();
  await pass(3000);
  expect(await streams()).toBe(0);
});

test.each([
  ['before', 0],
  ['after', 1000],
])(
  'what the stream told before a deposit and is heard %s the new fee asks for no money again',
  async (_, after) => {
    const { sandbox, container, watch } = await openContests();
    const balances = { phone: PHONE, bonus: 0, deposit_bonus: 0, winnings: 0 };
    await sandbox.control('setBalances', { ...balances, deposit: 0 });
    const page = watch(contestPage('open'));
    await pass(1000);
    expect(page.value().data?.fee.missing).toBe(fromRupees(50));
    // Passes the answer through unparsed, so that it can be sent again below as the data of a
    // stream message.
    const asTold = answeredBy(getCashBattle, (answer) => answer);
    // Fetched before the deposit, so it still says that 50 rupees are missing.
    const told = await container.read(apiProvider).send(asTold, { id: contestID('open') });
    await sandbox.control('setBalances', { ...balances, deposit: 50 });
    // With 0 the reload's answer is held back for 500 ms and the old message overtakes it; with
    // 1000 the new fee is there first.
    if (!after)
      await sandbox.control('failNext', { operation: 'getCashBattle', takesEffect: true, delay: 500 });
    moneyHasMoved(container);
    await pass(after);
    await sandbox.control('sendToStreams', { operation: 'getContest', data: { getCashBattle: told } });
    await pass(2000);
    expect(page.value().data?.fee.missing).toBe(fromRupees(0));
  },
);

test('a page that is left during the load opens no stream; one that fails says so until it is back', async () => {
  const { sandbox, container, watch, asked } = await openContests();
  await sandbox.control('failNext', { operation: 'getCashBattle', delay: 3000 });
  watch(contestPage('open')).leave();
  await pass(6000);
  // 6000 ms outlast the delayed load. A stream opened after the page was left would have nobody to
  // stop it.
  expect(await asked('getContest')).toEqual([]);

  const page = watch(contestPage('full'));
  await pass(1000);
  await sandbox.control('failNext', { operation: 'getCashBattle', error: 'No such luck' });
  // A failed reload only returns false and leaves the contest on the page, whereas fetchContest
  // below puts the error in its place.
  expect(await container.notifier(contestPage('full')).reload()).toBe(false);
  expect(page.value().status).toBe('data');
  await sandbox.control('failNext', { operation: 'getCashBattle', error: 'No such luck' });
  await container.notifier(contestPage('full')).fetchContest();
  expect(page.value()).toMatchObject({ status: 'error', error: { told: 'No such luck' } });
  // The stream stayed open through both failures, so its next message is enough to bring the
  // contest back without a new load.
  await sandbox.control('setContest', { contest: 'full', state: 'live' });
  await pass(1000);
  expect(page.value()).toMatchObject({ status: 'data', data: { state: 'live' } });
});

test('a page for no contest says so in place of loading for ever', async () => {
  const { watch } = await openContests();
  const page = watch(contestStateNotifierProvider({}));
  await pass(100);
  // With neither id nor configId the page starts as loading, and the load after the build fails
  // without sending a request.
  expect(page.value().status).toBe('error');
});
