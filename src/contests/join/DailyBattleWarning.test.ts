/*
 * Checks the three forms of the start time against one moment, 31 January at 10:00.
 */
import { expect, it } from 'vitest';
import { english } from '../../services/language/localization.ts';
import { dailyBattleTime } from './DailyBattleWarning.tsx';

// Months count from zero here, so (2026, 1, 1) is 1 February, one day later.
it.each([
  ['today', new Date(2026, 0, 31, 17, 30), 'Today, 5:30 PM'],
  ['tomorrow, in another month', new Date(2026, 1, 1, 17), 'Tomorrow, 5 PM'],
  ['on the same day of the next month', new Date(2026, 2, 3, 9), '03 Mar, 9 AM'],
])('a daily battle starts %s', (_, start, text) => {
  expect(dailyBattleTime(start.getTime(), new Date(2026, 0, 31, 10).getTime(), english)).toBe(text);
});
