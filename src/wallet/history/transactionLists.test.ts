/*
 * Runs the transaction list against a sandbox and puts the phone to sleep while money is booked.
 * On waking, the list must match the start of the ledger without a gap. One sleep brings fewer new
 * lines than a page holds, the other brings more.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { openContests, PHONE } from '../../testing/openContests.ts';
import { pass } from '../../testing/phone.ts';
import { rmgWalletTransactionsProvider } from './transactionLists.ts';

vi.mock('../../services/log/log.ts');

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2026-03-10T06:30:00Z') });
  // Vitest runs the returned function after each test.
  return () => vi.useRealTimers();
});

test('the open history tells what has come while the phone slept, and leaves nothing out', async () => {
  const { phone, sandbox, container, watch } = await openContests();
  const list = rmgWalletTransactionsProvider({ earningsOnly: false });
  const history = watch(list);
  await pass(1000);
  await container.notifier(list).loadNextPage();
  const ids = () => history.value().data.map(({ id }) => id);
  const sleep = async (gifts: number) => {
    phone.setForeground(false);
    for (let gift = 1; gift <= gifts; gift++)
      await sandbox.control('setBalances', { phone: PHONE, winnings: 1000 * gifts + gift });
    await pass(60_000);
    phone.setForeground(true);
    await pass(1000);
  };
  const booked = async () => (await phone.ledger(PHONE)).map(({ id }) => id);
  await sleep(2);
  // Two pages of 15 were loaded and 2 gifts came on top, so 32 lines stay.
  expect(ids()).toEqual((await booked()).slice(0, 32));
  await sleep(20);
  // Twenty new lines leave the fetched 15 with none in common with the list, so it starts again
  // from its first page.
  expect(ids()).toEqual((await booked()).slice(0, 15));
});
