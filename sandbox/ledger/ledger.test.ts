import { expect, test } from 'vitest';
import { pageOf } from '../pageOf.ts';
import type { Asked } from '../part.ts';
import { statistics } from '../statistics.ts';
import { testWorld } from '../testWorld.ts';
import { orderDeposit, settleDeposit } from './deposits.ts';
import type { Payment } from './ledger.ts';
import { dealsFor } from './offers.ts';
import { taxWaived, withdraw, withdrawalsToday } from './withdrawals.ts';

test('the first account has a long history that adds up', () => {
  const { world, rich, purse } = testWorld();
  const lines = world.ledger.lines(rich.id);
  expect(purse(rich)).toEqual([40, 50, 100, 800, 0]);
  expect([lines.length, new Set(lines.map(({ type }) => type)).size]).toEqual([60, 33]);
  expect([lines[14]?.type, lines[15]?.type]).toEqual(['withdrawal_placed', 'tds_deducted']);
  expect(lines[14]?.data).toEqual(lines[15]?.data);
  const deposits = world.ledger.payments(rich.id).filter(({ kind }) => kind === 'deposit');
  expect([deposits.length, new Set(deposits.map(({ state }) => state)).size]).toEqual([25, 5]);
});

test('bonus is gone a week after the last of it came in', () => {
  const { world, newcomer, pass, purse } = testWorld();
  for (const secondsLeft of [60, 120]) {
    const at = world.now() + (secondsLeft - 7 * 86_400) * 1000;
    world.ledger.book(newcomer.id, [{ wallet: 'bonus', type: 'claim_reward', paise: 500 }], {}, at);
  }
  pass(90);
  expect(purse(newcomer)[0]).toBe(10);
  pass(60);
  expect([purse(newcomer)[0], world.ledger.lines(newcomer.id)[0]?.type]).toEqual([0, 'bonus_expired']);
});

test('pages go on where they were, whatever is added meanwhile', () => {
  const { world, rich } = testWorld();
  const before = world.ledger.lines(rich.id);
  const first = pageOf(before, { first: 15 });
  world.ledger.book(rich.id, [{ wallet: 'bonus', type: 'claim_reward', paise: 100 }]);
  const second = pageOf(world.ledger.lines(rich.id), { first: 15, after: first.pageInfo.endCursor });
  const third = pageOf(world.ledger.lines(rich.id), { first: 15, after: second.pageInfo.endCursor });
  const read = [first, second, third].flatMap(({ edges }) => edges.map(({ node }) => node.id));
  expect(read).toEqual(before.slice(0, 45).map(({ id }) => id));
});

test('a paid deposit arrives once, with its tax as deposit bonus; a refused one changes nothing', () => {
  const { world, newcomer, pass, purse } = testWorld();
  const deposit = () => world.ledger.payments(newcomer.id)[0] as Payment;
  orderDeposit(world, newcomer.id, { amount: 25 });
  expect(deposit().state).toBe('created');
  settleDeposit(world, deposit(), { outcome: 'paid', creditSeconds: 1 });
  expect(() => settleDeposit(world, deposit(), { outcome: 'paid' })).toThrow('pending already');
  pass(3);
  expect([deposit().state, purse(newcomer)]).toEqual(['success', [0, 0, 0, 0, 0]]);
  pass(1);
  expect(purse(newcomer)).toEqual([0, 5.47, 19.53, 0, 0]);

  orderDeposit(world, newcomer.id, { amount: 100 });
  settleDeposit(world, deposit(), { outcome: 'refused' });
  pass(60);
  expect([deposit().state, purse(newcomer)]).toEqual(['failed', [0, 5.47, 19.53, 0, 0]]);
  expect(() => orderDeposit(world, newcomer.id, { amount: 0 })).toThrow('above ₹0');
});

test.each([
  [{ bundleID: 'bundle-1000' }, 1000, 50],
  [{ bundleID: 'bundle-1000' }, 900, 0],
  [{ dealIDs: ['deal-first'] }, 500, 50],
  [{ dealIDs: ['deal-first'] }, 5000, 100],
  [{ dealIDs: ['deal-first'] }, 99, 0],
])('the offer %o gives for ₹%d a bonus of ₹%d', (offer, amount, bonus) => {
  const { world, newcomer, pass, purse } = testWorld();
  orderDeposit(world, newcomer.id, { ...offer, amount });
  settleDeposit(world, world.ledger.payments(newcomer.id)[0] as Payment, { outcome: 'paid' });
  pass(3);
  expect(purse(newcomer)[0]).toBe(bonus);
});

test('there is a deal for the first deposit and one for the second, and each is given once', () => {
  const { world, newcomer, pass, purse } = testWorld();
  for (const deals of [['deal-first'], ['deal-second'], []]) {
    expect(dealsFor(world, newcomer.id).map(({ id }) => id)).toEqual(deals);
    orderDeposit(world, newcomer.id, { amount: 500, dealIDs: ['deal-first'] });
    settleDeposit(world, world.ledger.payments(newcomer.id)[0] as Payment, { outcome: 'paid' });
    pass(3);
    expect(purse(newcomer)[0]).toBe(50);
  }
});

test.each([
  ['asha@upi', 'success', 500, 1],
  ['fail@test', 'failed', 800, 0],
  ['reject@test', 'rejected', 800, 0],
  ['review@test', 'in_review', 500, 1],
  ['slow@test', 'processing', 500, 1],
])('a withdrawal to %s ends as %s', (upi, state, left, count) => {
  const { world, rich, pass, purse } = testWorld();
  withdraw(world, rich, { amount: 300, upi });
  const payment = () => world.ledger.payments(rich.id)[0];
  expect([payment()?.state, payment()?.paise, purse(rich)[3]]).toEqual(['processing', 21_000, 500]);
  expect(world.ledger.lines(rich.id).slice(0, 2)).toMatchObject([
    { type: 'withdrawal_placed', paise: -21_000, data: { withdrawalID: payment()?.id } },
    { type: 'tds_deducted', paise: -9000, data: { withdrawalID: payment()?.id } },
  ]);
  pass(10);
  expect([payment()?.state, purse(rich)[3], withdrawalsToday(world, rich.id)]).toEqual([state, left, count]);
});

test.each([
  ['non_prime', 99, 'smallest withdrawal is ₹100'],
  ['non_prime', 501, 'largest withdrawal is ₹500'],
  ['prime', 801, 'up to ₹800'],
  ['prime', Number.NaN, 'above ₹0'],
  ['prime', -100, 'above ₹0'],
] as const)('a %s player who asks for ₹%d is refused', (primeStatus, amount, reason) => {
  const { world, rich, purse } = testWorld();
  rich.primeStatus = primeStatus;
  expect(() => withdraw(world, rich, { amount, upi: 'asha@upi' })).toThrow(reason);
  expect(purse(rich)[3]).toBe(800);
});

test('a day has only so many withdrawals', () => {
  const { world, rich, pass } = testWorld();
  rich.primeStatus = 'dirty';
  const take = () => withdraw(world, rich, { amount: 100, upi: 'slow@test' });
  take();
  expect(take).toThrow('for today');
  pass(86_460);
  expect(take).not.toThrow();
});

test('while no tax is shown none is taken, and what was waived adds up', () => {
  const { world, config, rich, purse } = testWorld();
  config.delete('tds_in_withdrawal');
  withdraw(world, rich, { amount: 300, upi: 'asha@upi' });
  expect([purse(rich)[3], world.ledger.lines(rich.id)[0]?.paise]).toEqual([500, -30_000]);
  expect(taxWaived(world, rich.id)).toBe(9000);
});

test('the figures of all players move with a deposit', () => {
  const { world, newcomer, pass } = testWorld();
  const added = () => {
    const { deposit } = statistics.queries!.globalStats!({}, { world } as Asked) as {
      deposit: { aggregateAmountByUser: { currentDay: { totalAmount: number; totalUser: number } } };
    };
    return Object.values(deposit.aggregateAmountByUser.currentDay);
  };
  const [amount = 0, players = 0] = added();
  orderDeposit(world, newcomer.id, { amount: 500 });
  settleDeposit(world, world.ledger.payments(newcomer.id)[0] as Payment, { outcome: 'paid' });
  pass(3);
  expect(added()).toEqual([amount + 500, players + 1]);
});
