/*
 * Follows history lines through three steps: grouping into cards, drawing the facts from a group,
 * and wording the title and amount. The grouping tests compare card sizes, while the later ones
 * hand a ready group straight to transactionFacts and pass its result on to the texts. The lines
 * come from one local factory, whose counter gives each of them an id of its own.
 */
import { expect, test, vi } from 'vitest';
import { RMGTransaction } from '../../models/wallet.ts';
import { textsIn } from '../../services/localization.ts';
import { fromRupees, NO_MONEY } from '../../value/paise.ts';
import { groupTransactions } from './groupTransactions.ts';
import { transactionFacts } from './transactionFacts.ts';
import { historyAmount, transactionTitle } from './transactionTexts.ts';

vi.mock('../../services/log.ts');

/**
 * One fixed moment serves all lines, so no result depends on the clock.
 */
const createdAt = Temporal.Instant.fromEpochMilliseconds(0).toZonedDateTimeISO('UTC');

/**
 * Shared by all tests of the module and not set back, so ids stay distinct across them too.
 */
let lines = 0;
function line(
  type: RMGTransaction['type'],
  data: RMGTransaction['data'] = {},
  rupees = 1,
  walletType: RMGTransaction['walletType'] = 'winnings',
): RMGTransaction {
  // groupTransactions drops lines whose id it has already seen. With a constant id, two separate
  // fees would melt into one.
  lines += 1;
  return RMGTransaction({ id: `${lines}`, createdAt, rmgRupees: fromRupees(rupees), type, walletType, data });
}

const withdrawal = { withdrawalID: 'w' };
const contest = { cashBattleID: 'c', contestRequestID: 'r' };
/**
 * These have a type that belongs to no group, so each becomes a card of size 1.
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
  // The last row loads three lines, but the third is the first one again. Two ids are left, hence
  // 1, 1.
  expect(groupTransactions(loaded).map((group) => group.length)).toEqual(sizes);
});

test('a failed withdrawal comes to nothing, and keeps time and id of the withdrawal', () => {
  // Money that leaves a wallet is negative. The withdrawal and its tax take 210 and 90, and the
  // two refunds bring back the same sums.
  const placed = line('withdrawalPlaced', withdrawal, -210);
  const group = [
    line('tdsRefunded', withdrawal, 90),
    line('refund', withdrawal, 210),
    placed,
    line('tdsDeducted', withdrawal, -90),
  ];
  // All four lines are of one wallet, so sorting keeps their order. The lead is the first line
  // that is no tax, here the refund, while the main line is looked up by its type. The total is 90
  // + 210 - 210 - 90 = 0.
  expect(transactionFacts(group)).toMatchObject({ total: NO_MONEY, main: placed, lead: { type: 'refund' } });
});

/**
 * This reason turns a loot box reward into a daily reward. Without it the same type keeps its
 * plain title.
 */
const daily = { reason: 'daily_login_reward' };

test.each<[readonly RMGTransaction[], title: string, amount: string]>([
  [
    [line('tdsDeducted', withdrawal, -90), line('withdrawalPlaced', withdrawal, -210)],
    'Withdrawn from Wallet',
    '300',
  ],
  [[line('refund', withdrawal, 210)], 'Refund from Withdrawal', '210'],
  [[line('refund', contest, 12.5)], 'Refund from Tournament', '12.50'],
  [[line('joinCashBattle', contest, 0.1), line('joinCashBattle', contest, 0.2)], 'Tournament Entry', '0.30'],
  [[line('claimLootBoxReward', daily, 5, 'bonus')], 'Daily Reward - Bonus Cash', '5'],
  [[line('claimLootBoxReward', daily, 5, 'depositBonus')], 'Daily Reward - Deposit Bonus', '5'],
  [[line('claimLootBoxReward', {}, 5, 'bonus')], 'Loot Box Reward', '5'],
  [[line('depositGstAsDepositBonus')], 'Deposit Bonus', '1'],
])('card %#: %s', (group, title, amount) => {
  const facts = transactionFacts(group);
  // A title has one or two parts. "Withdrawn from" and "Wallet" are joined here only to compare
  // them as one text.
  expect(transactionTitle(textsIn('en-US'), facts).join(' ')).toBe(title);
  // The expected amount has no minus, though the first card sums to -300, and the space in front
  // belongs to the format.
  expect(historyAmount(facts.total)).toBe(` ${amount}`);
});
