import { expect, test } from 'vitest';
import { sampleTransaction as line } from '../../testing/sampleTransaction.ts';
import { NO_MONEY } from '../../value/paise.ts';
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
