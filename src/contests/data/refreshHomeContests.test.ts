import { beforeEach, expect, test, vi } from 'vitest';
import { openContests } from '../../testing/openContests.ts';
import { pass } from '../../testing/phone.ts';
import { homeScreenContestNotifierProvider } from './homeContests.ts';
import { getContestPromotionThemeNotifierProvider } from './promotionTheme.ts';
import { refreshHomeContests } from './refreshHomeContests.ts';

vi.mock('../../services/log.ts');

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2026-03-10T06:30:00Z') });
  return () => vi.useRealTimers();
});

test('a pull reloads the lists that are shown, and keeps what cannot be read', async () => {
  const { container, sandbox, watch, asked } = await openContests();
  await sandbox.control('setTheme', { theme: 'weekend_bonanza' });
  const home = watch(homeScreenContestNotifierProvider);
  watch(getContestPromotionThemeNotifierProvider);
  await pass(1000);
  const own = home.value().data;
  expect(own?.live.length).toBeGreaterThan(0);
  await sandbox.control('failNext', { operation: 'homeScreenUserContest', error: 'Down' });
  refreshHomeContests(container);
  await pass(2000);
  expect(home.value()).toMatchObject({ status: 'data', data: { live: own?.live } });
  const groups = (await asked('getTimeSlottedContestGroup')).map(
    ({ variables }) => Object(variables).opts.groupID,
  );
  expect(new Set(groups)).toEqual(
    new Set(['all-day', 'happy-hours', 'high-noon', 'guaranteed', 'multiplier', 'late-night']),
  );
});
