/*
 * Checks the words and the amount on a card. Each row holds the lines of one card, its English
 * title and its amount, and the lines pass through transactionFacts first, so lead, total and
 * bonus are worked out as in the history. Rows with the same type but other data or another wallet
 * show which of them changes the title.
 */
import { expect, test, vi } from 'vitest';
import type { RMGTransaction } from '../../models/wallet.ts';
import { textsIn } from '../../services/language/localization.ts';
import { sampleTransaction as line } from '../../testing/sampleTransaction.ts';
import { transactionFacts } from './transactionFacts.ts';
import { historyAmount, transactionTitle } from './transactionTexts.ts';

vi.mock('../../services/log/log.ts');

const withdrawal = { withdrawalID: 'w' };
const contest = { cashBattleID: 'c', contestRequestID: 'r' };
const daily = { reason: 'daily_login_reward' };

test.each<[readonly RMGTransaction[], title: string, amount: string]>([
  [
    [line('tdsDeducted', withdrawal, -90), line('withdrawalPlaced', withdrawal, -210)],
    'Withdrawn from Wallet',
    '300',
  ],
  [[line('refund', withdrawal, 210)], 'Refund from Withdrawal', '210'],
  [[line('refund', withdrawal, 210), line('withdrawalPlaced', withdrawal, -210)], 'Withdrawal Failed', '0'],
  [[line('refund', contest, 12.5)], 'Refund from Tournament', '12.50'],
  [[line('joinCashBattle', contest, 0.1), line('joinCashBattle', contest, 0.2)], 'Tournament Entry', '0.30'],
  [[line('claimLootBoxReward', daily, 5, 'bonus')], 'Daily Reward - Bonus Cash', '5'],
  [[line('claimLootBoxReward', daily, 5, 'depositBonus')], 'Daily Reward - Deposit Bonus', '5'],
  [[line('claimLootBoxReward', {}, 5, 'bonus')], 'Loot Box Reward', '5'],
  [[line('depositGstAsDepositBonus')], 'Deposit Bonus', '1'],
])('card %#: %s', (group, title, amount) => {
  const facts = transactionFacts(group);
  // A refund of 210 beside a withdrawal of -210 totals zero and reads "Withdrawal Failed", while
  // the refund alone reads "Refund from Withdrawal".
  expect(transactionTitle(textsIn('en-US'), facts).join(' ')).toBe(title);
  // Whole rupees show no decimals and others show two: 12.5 becomes "12.50", and 0.1 + 0.2 must
  // come out as "0.30".
  expect(historyAmount(facts.total)).toBe(` ${amount}`);
});
