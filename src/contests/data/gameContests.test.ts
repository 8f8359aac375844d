/*
 * Checks that a contest list with nothing to join today widens its question day by day, and that
 * two lists shown at once keep separate counts of days.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { openContests } from '../../testing/openContests.ts';
import { pass } from '../../testing/phone.ts';
import { getGameContestProvider } from './gameContests.ts';

vi.mock('../../services/log/log.ts');

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2026-03-10T06:30:00Z') });
  return () => vi.useRealTimers();
});

test('a list with nothing today asks for more days, each list for itself', async () => {
  const { watch, asked } = await openContests();
  const lists = ['late-night', 'high-noon'].map((groupID) => watch(getGameContestProvider({ groupID })));
  await pass(2000);
  const periods = ['today', 'tomorrow', 'post_tomorrow'];
  // Each group should ask for `today`, then for two periods, then for all three, which makes six
  // questions for two groups.
  const expected = lists.flatMap((_, list) =>
    [1, 2, 3].map((days) => ({
      groupID: ['late-night', 'high-noon'][list],
      groupPeriods: periods.slice(0, days),
    })),
  );
  const opts = (await asked('getTimeSlottedContestGroup')).map(({ variables }) => Object(variables).opts);
  expect(opts).toHaveLength(6);
  // The order is left open, as the answers of both lists may interleave.
  expect(opts).toEqual(expect.arrayContaining(expected));
  // A contest for tomorrow does not end the search, since only today's slots are checked.
  expect(lists.map((list) => list.value().data?.tomorrow.length)).toEqual([1, 1]);
});
