import { beforeEach, expect, test, vi } from 'vitest';
import { openContests } from '../../testing/openContests.ts';
import { pass } from '../../testing/phone.ts';
import { globalStatsForAppNotifierProvider } from './globalStats.ts';

vi.mock('../../services/log/log.ts');

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2026-03-10T06:30:00Z') });
  return () => vi.useRealTimers();
});

test('figures that could not be read are there after the next return', async () => {
  const { phone, sandbox, watch } = await openContests();
  await sandbox.control('failNext', { operation: 'getGlobalStatsForApp', times: 5, cut: true });
  const stats = watch(globalStatsForAppNotifierProvider);
  await pass(60_000);
  expect(stats.value().kind).toBe('error');
  phone.setForeground(true);
  await pass(1000);
  expect(stats.value().kind).toBe('data');
});
