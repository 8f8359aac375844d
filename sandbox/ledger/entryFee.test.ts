import { expect, test } from 'vitest';
import { feeBreakUp, splitEntryFee } from './entryFee.ts';

const purse = (bonus: number, deposit_bonus: number, deposit: number, winnings: number) => ({
  bonus: bonus * 100,
  deposit_bonus: deposit_bonus * 100,
  deposit: deposit * 100,
  winnings: winnings * 100,
  earnings: 100_000,
});

test.each([
  // fee, bonus share, purse, paid from each, missing, unused bonus, share that bonus pays
  [50, 0.3, purse(40, 50, 100, 800), [15, 35, 0, 0], 0, 0, 0.3],
  [100, 0.3, purse(20, 10, 30, 15), [20, 10, 30, 15], -25, 10, 0.2],
  [100, 0.3, purse(20, 15.47, 49.53, 15), [20, 15.47, 49.53, 15], 0, 10, 0.2],
  [50, 0.3, purse(0, 0, 0, 0), [0, 0, 0, 0], -50, 15, 0],
  [10, 1, purse(40, 5, 5, 5), [10, 0, 0, 0], 0, 0, 1],
  [0, 0.3, purse(40, 0, 0, 0), [0, 0, 0, 0], 0, 0, 0],
])('a fee of %d, a share of %d for bonus', (fee, share, balances, parts, missing, unused, paidByBonus) => {
  const [bonus, depositBonus, deposit, winnings] = parts;
  expect(feeBreakUp(splitEntryFee(fee * 100, share, balances))).toEqual({
    bonus,
    depositBonus,
    deposit,
    winnings,
    depositRequired: missing,
    deltaFromMaxBonusUsage: unused,
    bonusPercentage: paidByBonus,
  });
});
