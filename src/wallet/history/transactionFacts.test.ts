/*
 * Checks what transactionFacts makes of a group of lines: the total, the line that gives the
 * title, the line that gives time and id, and the place of a bonus. The cases are a withdrawal
 * that came back in full and a deposit with extras. No texts are involved.
 */
import { expect, test } from 'vitest';
import { sampleTransaction as line } from '../../testing/sampleTransaction.ts';
import { fromRupees, NO_MONEY } from '../../value/paise.ts';
import { transactionFacts } from './transactionFacts.ts';

const withdrawal = { withdrawalID: 'w' };

test('a failed withdrawal comes to nothing, and keeps time and id of the withdrawal', () => {
  const placed = line('withdrawalPlaced', withdrawal, -210);
  const group = [
    line('tdsRefunded', withdrawal, 90),
    line('refund', withdrawal, 210),
    placed,
    line('tdsDeducted', withdrawal, -90),
  ];
  expect(transactionFacts(group)).toMatchObject({ total: NO_MONEY, main: placed, lead: { type: 'refund' } });
});

test('a deposit counts what was added, with the bonus below it', () => {
  const bonus = line('depositDeal', {}, 50, 'bonus');
  const group = [
    bonus,
    line('depositGstAsDepositBonus', {}, 219, 'depositBonus'),
    line('justPayDeposit', {}, 781, 'deposit'),
  ];
  const { total, lead, members } = transactionFacts(group);
  // The total is 781 + 219 = 1000. The 50 of the deal stay out of it and move to the end, although
  // "bonus" sorts before "deposit".
  expect([total, lead.type, members.at(-1)]).toEqual([fromRupees(1000), 'justPayDeposit', bonus]);
  // Alone on its card, the bonus is the total.
  expect(transactionFacts([bonus]).total).toBe(fromRupees(50));
});
