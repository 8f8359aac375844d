import { expect, test } from 'vitest';
import { CashBattleUserDQData } from '../../models/cashBattle.ts';
import { sampleContest, sampleEntry, sampleFee } from '../../testing/sampleContest.ts';
import { fromRupees } from '../../value/paise.ts';
import type { Contest } from '../contest.ts';
import { isCrowned } from './isCrowned.ts';

test('a gain of ₹4 is celebrated, one of ₹3.99 is not', () => {
  const dqData = CashBattleUserDQData({ banned: false, reason: '', reasons: [] });
  const won = (reward: number | null, changes: Partial<Contest> = {}) =>
    sampleContest({
      state: 'done',
      fee: sampleFee(25.1),
      entry: sampleEntry({ cashReward: reward === null ? null : fromRupees(reward) }),
      ...changes,
    });
  expect(isCrowned(won(29.1))).toBe(true);
  expect(isCrowned(won(29.09))).toBe(false);
  expect(isCrowned(won(null))).toBe(false);
  expect(isCrowned(won(500, { state: 'review' }))).toBe(false);
  expect(isCrowned(won(500, { entry: sampleEntry({ cashReward: fromRupees(500), dqData }) }))).toBe(false);
});
