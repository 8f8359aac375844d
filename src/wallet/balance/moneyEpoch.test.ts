import { beforeEach, expect, test, vi } from 'vitest';
import { apiProvider } from '../../api/client.ts';
import { pass, TestPhone } from '../../testing/phone.ts';
import { fromRupees, subtract } from '../../value/paise.ts';
import { createWithdrawalWithUPI } from '../operations.ts';
import { moneyHasMoved } from './moneyEpoch.ts';
import { walletStateNotifierProvider } from './walletState.ts';

vi.mock('../../services/log/log.ts');

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2026-03-10T06:30:00Z') });
  return () => vi.useRealTimers();
});

test('a balance that the server tells late is read once more, however often money has moved', async () => {
  const phone = new TestPhone();
  await phone.sandbox.control('reset', { lagMs: 2000 });
  const { container } = (await phone.signIn()).start();
  await pass(3000);
  const winnings = () => container.read(walletStateNotifierProvider).data!.walletData.winnings;
  container.listen(walletStateNotifierProvider, () => {});
  await pass(100);
  const before = winnings();
  await phone.sandbox.control('forgetRequests');
  const request = { upi: 'asha@upi', upiName: 'Asha Rao', walletType: 'winnings' } as const;
  for (const amount of [300, 400]) {
    await container
      .read(apiProvider)
      .send(createWithdrawalWithUPI, { amount: fromRupees(amount), ...request });
    moneyHasMoved(container);
    await pass(500);
  }
  expect(winnings()).toBe(before);
  await pass(4000);
  expect(winnings()).toBe(subtract(before, fromRupees(700)));
  expect(await phone.received('GetRMGWallet')).toHaveLength(3);
});
