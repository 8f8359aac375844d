/*
 * Tests the calendar's rules on made-up calendars of 28 days, where a short string gives the
 * condition of the first days. It also covers how missing or unknown reward data is read, and
 * where an Indian day ends.
 */
import { expect, test } from 'vitest';
import { endOfIndianDay } from '../../value/indianDay.ts';
import { fromRupees } from '../../value/paise.ts';
import { DailyLoginQuestReward, DailyLoginRewardDesc } from '../dailyRewards.ts';
import {
  amountOf,
  currentDay,
  currentWeek,
  isAllCollected,
  shareReached,
  todaysReward,
  weeksOf,
} from './calendar.ts';

/** "c" is collected, "w" waits; the days that follow are locked. */
const calendar = (days: string) =>
  Array.from({ length: 28 }, (_, place) =>
    DailyLoginQuestReward.read({
      desc: { day: place + 1, type: 'rmg_rupees' },
      acquiredReward: days[place] ? { rewardID: `${place + 1}`, claimed: days[place] === 'c' } : null,
    }),
  );

// With nine collected and none waiting, today is day 9 and the current day 10; the last week key
// below 10 is 7. Day 7 still belongs to week 1, as a key must be strictly less than the day. With
// all 28 collected the current day is 29, so the key is 28, that of the empty week.
test.each([
  ['nobody has come yet', '', { day: 1, week: 1, today: undefined }],
  ['the last day of the first week', 'ccccccw', { day: 7, week: 1, today: 7 }],
  ['nine collected, none waiting', 'ccccccccc', { day: 10, week: 7, today: 9 }],
  ['two waiting', 'ccww', { day: 3, week: 1, today: 3 }],
  ['a later one collected first', 'cwc', { day: 2, week: 1, today: 2 }],
  ['all collected', 'c'.repeat(28), { day: 29, week: 28, today: 28 }],
])('%s', (_, days, { day, week, today }) => {
  const rewards = calendar(days);
  expect([currentDay(rewards), currentWeek(rewards), todaysReward(rewards)?.desc.day]).toEqual([
    day,
    week,
    today,
  ]);
  expect(isAllCollected(rewards)).toBe(days.length === 28);
});

test('28 rewards are four weeks and an empty one at the month’s end', () => {
  const weeks = [...weeksOf(calendar(''))].map(([key, week]) => [key, week[0]?.desc.day, week.length]);
  expect(weeks).toEqual([
    [1, 1, 7],
    [7, 8, 7],
    [14, 15, 7],
    [21, 22, 7],
    [28, undefined, 0],
  ]);
  // Three collected and two waiting make five days reached: waiting ones count too.
  expect(shareReached(calendar('cccww'))).toBe(5 / 28);
  // Weeks are cut by day number and not by position, so a missing day 3 shortens the first week to
  // six and moves no other day.
  const withoutThird = weeksOf(calendar('').filter(({ desc }) => desc.day !== 3));
  expect([...withoutThird.values()].map((week) => week.length)).toEqual([6, 7, 7, 7, 0]);
});

test('an amount that is missing or no number is nothing, and an unknown milestone none', () => {
  const read = (more: object) => DailyLoginRewardDesc.read({ day: 1, type: 'rmg_rupees', ...more });
  expect(amountOf(read({ data: { rmg_rupees: 12.5 } }))).toBe(fromRupees(12.5));
  expect([read({}), read({ data: { rmg_rupees: '5' } })].map(amountOf)).toEqual([0, 0]);
  expect(read({ milestone: 'year' }).milestone).toBe('none');
});

test('a day ends at midnight in India, wherever the phone is', () => {
  const at = (time: string) => new Date(endOfIndianDay(Date.parse(time))).toISOString();
  // Midnight in India is 18:30 UTC. An instant exactly on it already belongs to the new day, which
  // ends 24 hours later.
  expect(at('2026-03-10T16:00:15Z')).toBe('2026-03-10T18:30:00.000Z');
  expect(at('2026-03-10T18:30:00Z')).toBe('2026-03-11T18:30:00.000Z');
});
