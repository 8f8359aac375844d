/*
 * Checks the fee figures of the join drawer at the values where their result changes, and the
 * wording of a daily battle's start across the end of a month.
 */
import { expect, it } from 'vitest';
import { CashBattleEntryInfo, EntryFeeBreakUp } from '../../models/contestConfig.ts';
import { sampleContest } from '../../testing/sampleContest.ts';
import { running } from '../rules/contestFacts.ts';
import { dailyBattleTime } from './DailyBattleWarning.tsx';
import { bonusUsed, isMostlyBonus, lowerFee, missingCash, percentOff } from './entryFee.ts';

const split = EntryFeeBreakUp;

it('reads the split of a fee to the paisa, and says only what is worth saying', () => {
  expect(missingCash(split({ depositRequired: -49.5 }))).toBe(49.5);
  expect(missingCash(split({ depositRequired: 0 }))).toBe(0);

  expect([0.9, 0.89].map((bonusPercentage) => isMostlyBonus(split({ bonusPercentage })))).toEqual([
    true,
    false,
  ]);

  // Rounding comes before the limit: 0.49 becomes 0 rupees and gives no hint, while 0.5 becomes 1,
  // and 100 - 1 - 20 leaves 79.
  const hints = [0.49, 0.5].map((deltaFromMaxBonusUsage) =>
    lowerFee(100, split({ bonus: 20, deltaFromMaxBonusUsage })),
  );
  expect(hints).toEqual([undefined, 79]);

  // Exactly 0.8 still gets the ordinary text; the one for a first entry needs more than that.
  const used = [0, 0.8, 0.815, 1].map((bonusPercentage) => bonusUsed(split({ bonusPercentage })));
  expect(used).toEqual([
    undefined,
    ['joinDrawer.bonusUsedForEntry', '80'],
    ['joinDrawer.bonusUsedForFirstEntry', '81.5'],
    ['joinDrawer.bonusUsedForFirstEntry', '100'],
  ]);

  // 0.095 is 9.5 percent, just short of the 10 that a ribbon needs.
  const ribbons = [0.095, 0.1].map((bonusPercentage) => {
    const entryInfo = CashBattleEntryInfo({ feeBreakUp: split({ bonusPercentage }) });
    return percentOff(running(sampleContest({ entryInfo })));
  });
  expect(ribbons).toEqual([undefined, 10]);
});

// Months count from 0, so the second case goes from 31 January to 1 February.
it.each([
  ['today', new Date(2026, 0, 31, 17, 30), 'Today, 5:30 PM'],
  ['tomorrow, in another month', new Date(2026, 1, 1, 17), 'Tomorrow, 5 PM'],
  ['on the same day of the next month', new Date(2026, 2, 3, 9), '03 Mar, 9 AM'],
])('a daily battle starts %s', (_, start, text) => {
  expect(dailyBattleTime(start.getTime(), new Date(2026, 0, 31, 10).getTime())).toBe(text);
});
