import { expect, test } from 'vitest';
import { holds, nothing, state, union } from './states.ts';
import { copy, createValue, equals, hashOf, textOf } from './value.ts';

const deposits = { name: 'DepositFeatures' };
const withdrawals = { name: 'WithdrawalFeatures' };
const battle = { name: 'CashBattle', secret: new Set(['privateCode']) };
const at = Temporal.Instant.from('2026-01-01T00:00:00Z');

test.each([
  [
    'other classes with equal fields',
    createValue(deposits, { on: true }),
    createValue(withdrawals, { on: true }),
    false,
  ],
  [
    'equal lists in two objects',
    createValue(deposits, { list: [1, [2]] }),
    createValue(deposits, { list: [1, [2]] }),
    true,
  ],
  ['lists in another order', [1, 2], [2, 1], false],
  [
    'maps in another order',
    new Map([
      ['a', 1],
      ['b', 2],
    ]),
    new Map([
      ['b', 2],
      ['a', 1],
    ]),
    true,
  ],
  ['sets in another order', new Set(['a', 'b']), new Set(['b', 'a']), true],
  ['an absent and an empty list', { list: undefined }, { list: [] }, false],
  ['NaN and NaN', [Number.NaN], [Number.NaN], true],
  ['one instant in two zones', at.toZonedDateTimeISO('UTC'), at.toZonedDateTimeISO('Asia/Kolkata'), false],
  ['one length written in two ways', Temporal.Duration.from('PT60M'), Temporal.Duration.from('PT1H'), true],
])('%s', (_, a, b, equal) => {
  expect(equals(a, b)).toBe(equal);
  expect(hashOf(a) === hashOf(b)).toBe(equal);
});

test('states are told apart by their variant, print as one, and cannot be changed', () => {
  const ContestState = union('ContestState', { loading: nothing, error: holds<{ message: string }>() });
  expect(textOf(ContestState.loading)).toBe('ContestState.loading()');
  expect(textOf(ContestState.error({ message: 'no' }))).toBe('ContestState.error(message: no)');
  const Rounds = state('Rounds', { list: [1] as number[], label: '' });
  const rounds = Rounds();
  expect(() => rounds.list.push(2)).toThrow(TypeError);
  expect(copy(rounds, { label: 'x' }).list).toEqual([1]);
});

test('a secret field never prints', () => {
  expect(textOf(createValue(battle, { id: '1', privateCode: 'XK12' }))).toBe(
    'CashBattle(id: 1, privateCode: ***)',
  );
});
