/*
 * Checks how loaded history lines are gathered into cards. Each row of the table gives a name, the
 * lines as they were loaded and the sizes of the cards that must come out. Only the number of
 * lines on each card and the order of the cards are compared, so a wrong line in a card of the
 * right size would pass.
 */
import { expect, test } from 'vitest';
import type { RMGTransaction } from '../../models/wallet.ts';
import { sampleTransaction as line } from '../../testing/sampleTransaction.ts';
import { groupTransactions } from './groupTransactions.ts';

const withdrawal = { withdrawalID: 'w' };
const contest = { cashBattleID: 'c', contestRequestID: 'r' };
/**
 * With pages of 15 lines, fourteen rewards put the withdrawal at the end of the first page and its
 * tax at the start of the second.
 */
const rewards = Array.from({ length: 14 }, () => line('systemReward'));

test.each<[string, readonly RMGTransaction[], readonly number[]]>([
  [
    'a withdrawal and its tax across the end of a page',
    [...rewards, line('withdrawalPlaced', withdrawal), line('tdsDeducted', withdrawal)],
    [...rewards.map(() => 1), 2],
  ],
  [
    'two withdrawals',
    [line('withdrawalPlaced', withdrawal), line('withdrawalPlaced', { withdrawalID: 'x' })],
    [1, 1],
  ],
  [
    'two deposits, and what came with one of them',
    [
      line('depositDeal', { depositID: 'd' }, 50, 'bonus'),
      line('depositGstAsDepositBonus', { depositID: 'd' }, 219, 'depositBonus'),
      line('justPayDeposit', { depositID: 'd' }, 781, 'deposit'),
      line('justPayDeposit', { depositID: 'e' }, 100, 'deposit'),
    ],
    [3, 1],
  ],
  [
    'the refunds of two contests',
    [line('refund', { cashBattleID: 'a' }), line('refund', { cashBattleID: 'b' })],
    [1, 1],
  ],
  [
    'a fee from two wallets that came back, and a second try',
    [
      line('leftCashBattle', contest),
      line('joinCashBattle', contest),
      line('leftCashBattle', contest),
      line('joinCashBattle', contest),
      line('joinCashBattle', { ...contest, contestRequestID: 's' }),
    ],
    [2, 2, 1],
  ],
  ['fees without any id', [line('joinCashBattle'), line('joinCashBattle')], [1, 1]],
  ['rewards of one contest', [line('claimReward', contest), line('claimReward', contest)], [1, 1]],
  ['a line that came twice', [...rewards.slice(0, 2), ...rewards.slice(0, 1)], [1, 1]],
])('%s', (_, loaded, sizes) => {
  // In the row with the second try, type and both ids form the key: two refunds, two fees, and one
  // fee under request "s", hence 2, 2, 1.
  expect(groupTransactions(loaded).map((group) => group.length)).toEqual(sizes);
});
