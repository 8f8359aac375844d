import { describe, expect, it } from 'vitest';
import { playMachine, type TimedEvent } from '../../testing/playMachine.ts';
import { fromRupees } from '../../value/paise.ts';
import { flagsOf } from './paymentFlags.ts';
import { mayRetry, type PaymentEvent, type PaymentFlow, paymentMachine } from './paymentMachine.ts';

type Play = readonly TimedEvent<PaymentEvent>[];

/** Gives the end and, in order, what was to be done on the way. */
function play(happenings: Play, from?: PaymentFlow) {
  const { state: flow, effects } = playMachine(paymentMachine, happenings, from);
  const done = effects.map((effect) => {
    if (effect.kind === 'end') return effect.status;
    return effect.kind + (effect.asked === undefined ? '' : ` ${effect.asked / 1000}`);
  });
  return { flow, done, end: flow.state.kind === 'checkOutDone' ? flow.state.status : flow.state.kind };
}

const pay = (owner = 'addCash', joins = false, mayBePaid = false): PaymentEvent => ({
  kind: 'started',
  owner,
  amount: fromRupees(500),
  joins,
  mayBePaid,
});
const ordered: PaymentEvent = { kind: 'accepted', depositId: 'd', total: fromRupees(100), sdkPayload: {} };
const sdk = (says: 'ask' | 'canceled' | 'failed', number = 1): PaymentEvent => ({
  kind: 'sdkAnswered',
  number,
  says,
  status: says,
});
const tick: PaymentEvent = { kind: 'timePassed' };
const ticks = (...seconds: number[]): Play => seconds.map((second) => [second, tick]);
const deposit = (state: string): PaymentEvent => ({ kind: 'depositRead', state });
const glanced = (state: string): PaymentEvent => ({ kind: 'glanced', state });
const lacks = (rupees: number): PaymentEvent => ({ kind: 'balanceRead', missing: fromRupees(rupees) });
const unread: PaymentEvent = { kind: 'unread', error: 'No network', trace: '' };
const cameLate = (depositId: string): PaymentEvent => ({
  kind: 'cameLate',
  depositId,
  amount: fromRupees(300),
});

const checkout: Play = [
  [0, pay()],
  [0, ordered, 0],
];
const waiting: Play = [...checkout, [1, sdk('ask')]];
/** The deposit of a drawer has arrived, and the balance is read from the third second on. */
const arrived: Play = [
  [0, pay('drawer', true)],
  [0, ordered, 0],
  [1, sdk('ask')],
  [3, tick],
  [3, deposit('success'), 3],
];
const opened = ['order 0', 'openCheckout'];
const awaited = [...opened, 'readDeposit 3', 'success', 'readBalance 3'];

describe('a payment', () => {
  const cases: Record<string, [happenings: Play, end: string, done: string[]]> = {
    'is ordered once, however often Pay is tapped': [
      [
        [0, pay()],
        [0, pay()],
        [0, pay('drawer')],
      ],
      'creatingOrder',
      ['order 0'],
    ],
    'arrives once when two slow reads say so, and ends when the money is there': [
      [
        ...waiting,
        [3, tick],
        [5, tick],
        [6, deposit('success'), 3],
        [6, deposit('success'), 3],
        [6, lacks(500), 6],
        [8, tick],
        [8, lacks(0), 8],
        [10, tick],
      ],
      'success',
      [...opened, 'readDeposit 3', 'success', 'readBalance 6', 'readBalance 8'],
    ],
    'is not touched by an answer for the order before': [
      [...checkout, [1, sdk('failed')], [2, pay()], [2, deposit('created'), 2], [2, sdk('ask', 1)]],
      'creatingOrder',
      [...opened, 'failed', 'order 2'],
    ],
    'that is cancelled in the checkout asks nobody': [
      [...checkout, [1, sdk('canceled')], [1, sdk('ask')], [3, tick], [30, tick]],
      'canceled',
      [...opened, 'canceled'],
    ],
    'that the server calls cancelled is not waited for': [
      [...waiting, [3, tick], [3, deposit('cancelled'), 3], [5, tick]],
      'canceled',
      [...opened, 'readDeposit 3', 'canceled'],
    ],
    'is open after 20 seconds, and joins nothing when it comes after that': [
      [
        [0, pay('drawer', true)],
        [0, ordered, 0],
        [1, sdk('ask')],
        ...ticks(3, 7, 11, 15, 19, 21, 40),
        [41, cameLate('an earlier one')],
        [42, cameLate('d')],
        [43, cameLate('d')],
      ],
      'success',
      [...opened, 'readDeposit 3', 'timeOut', 'success'],
    ],
    'whose result never came is found every 15 seconds, unless it can still be paid': [
      [
        ...checkout,
        ...ticks(14, 16),
        [16, glanced('failed'), 16],
        ...ticks(18, 32),
        [32, glanced('success'), 32],
      ],
      'success',
      [...opened, 'glance 16', 'glance 32', 'success', 'readBalance 32'],
    ],
    'that slept through its time is asked for before it counts as open': [
      [...waiting, [31, tick], [31, deposit('success'), 31]],
      'success',
      [...opened, 'readDeposit 31', 'success', 'readBalance 31'],
    ],
    'goes on while the player fetches a code': [
      [...checkout, [9, { kind: 'resumed' }], [9, deposit('created'), 9]],
      'creatingOrder',
      [...opened, 'readDeposit 9'],
    ],
    'whose result never came is found when the app comes back': [
      [...checkout, [9, { kind: 'resumed' }], [9, deposit('failed'), 9]],
      'failed',
      [...opened, 'readDeposit 9', 'failed'],
    ],
    'is waited for when Back finds no checkout': [
      [...checkout, [9, { kind: 'backIgnored', number: 1 }]],
      'waitingForResult',
      opened,
    ],
    'is waited for when its view is closed although the checkout was open': [
      [
        ...checkout,
        [1, { kind: 'checkoutShown', number: 1 }],
        [9, { kind: 'ownerClosed', owner: 'addCash' }],
        [11, tick],
        [11, deposit('success'), 11],
      ],
      'success',
      [...opened, 'readDeposit 11', 'success', 'readBalance 11'],
    ],
    'joins once the wallet lacks nothing for the fee': [
      [...arrived, [3, lacks(5), 3], [5, tick], [5, lacks(0), 5], [7, tick]],
      'success',
      [...awaited, 'readBalance 5', 'join'],
    ],
    'reads the balance once more when the money has not come for 10 seconds': [
      [...arrived, [3, unread, 3], ...ticks(5, 7, 9, 11, 13), [13, lacks(0), 13]],
      'success',
      [...awaited, 'readBalance 5', 'readBalance 13', 'join'],
    ],
    'joins when its drawer was closed after the result': [
      [...arrived, [3, { kind: 'ownerClosed', owner: 'drawer' }], [3, lacks(0), 3]],
      'success',
      [...awaited, 'join'],
    ],
    'whose money is late is told of when its drawer was closed': [
      [
        ...arrived,
        [3, { kind: 'ownerClosed', owner: 'drawer' }],
        ...ticks(5, 9, 13),
        [13, lacks(500), 13],
        ...ticks(40),
      ],
      'success',
      [...awaited, 'readBalance 13', 'tellOnItsWay'],
    ],
    'is waited for once more when its checkout was still open after all': [
      [
        ...checkout,
        [9, { kind: 'resumed' }],
        [9, deposit('failed'), 9],
        [40, sdk('ask')],
        [42, tick],
        [42, deposit('success'), 42],
      ],
      'success',
      [...opened, 'readDeposit 9', 'failed', 'readDeposit 42', 'success', 'readBalance 42'],
    ],
    'is booked and joins nothing once its player may not join': [
      [...arrived, [3, { kind: 'joinBarred' }], [3, lacks(0), 3]],
      'success',
      [...awaited, 'tellOnItsWay'],
    ],
    'is dropped with its view while nothing has been ordered': [
      [
        [0, pay()],
        [0, { kind: 'ownerClosed', owner: 'addCash' }],
        [1, ordered, 1],
      ],
      'none',
      ['order 0'],
    ],
    'joins nothing when its drawer was closed before the result': [
      [
        ...arrived.slice(0, 3),
        [2, { kind: 'ownerClosed', owner: 'drawer' }],
        ...arrived.slice(3),
        [3, lacks(0), 3],
      ],
      'success',
      awaited,
    ],
  };
  it.each(Object.entries(cases))('%s', (_, [happenings, end, done]) => {
    const played = play(happenings);
    expect(played.end).toBe(end);
    expect(played.done).toEqual(done);
  });
});

describe('paying while a deposit is on its way', () => {
  const again = (joins: boolean, answer: PaymentEvent) =>
    play([
      [0, pay('drawer', joins, true)],
      [0, answer, 0],
    ]);

  it('joins without an order when the wallet covers the fee by now', () => {
    const { end, done } = again(true, lacks(0));
    expect([end, ...done]).toEqual(['none', 'readBalance 0', 'join']);
  });

  it('orders no more than is missing', () => {
    for (const [missing, amount] of [
      [200, 200],
      [700, 500],
    ] as const) {
      const { flow, done } = again(true, lacks(missing));
      expect([flow.payment?.amount, ...done]).toEqual([fromRupees(amount), 'readBalance 0', 'order 0']);
    }
  });

  it('orders nothing while nobody knows', () => {
    for (const joins of [true, false])
      expect(again(joins, unread).done).toEqual(['readBalance 0', 'showReason']);
  });

  it('shows whoever adds cash what has just come, and leaves a fee to its balance', () => {
    expect(again(false, cameLate('an earlier one'))).toMatchObject({
      done: ['readBalance 0', 'success'],
      flow: { phase: 'idle', state: { status: 'success', amount: fromRupees(300) } },
    });
    expect(again(true, cameLate('an earlier one')).flow.phase).toBe('checking');
  });
});

it('asks the server once more when the player wants to wait, but once for each order', () => {
  const timedOut = play([...waiting, ...ticks(5, 9, 13, 17, 21)]).flow;
  expect(mayRetry(timedOut)).toBe(true);
  const again = play([[22, { kind: 'retried' }], ...ticks(25, 29, 33, 37, 41, 45)], timedOut);
  expect([again.end, mayRetry(again.flow)]).toEqual(['timeOut', false]);
  expect(play([[50, pay()]], again.flow).flow.payment?.hasRetried).toBe(false);
});

it.each<[string, Play, boolean]>([
  ['until it has reported its result', [[1, sdk('ask')]], false],
  ['until it has not taken one', [[1, { kind: 'backIgnored', number: 1 }]], false],
  [
    'also when the money has come meanwhile',
    [
      [16, tick],
      [16, glanced('success'), 16],
      [16, lacks(0), 16],
    ],
    true,
  ],
])('Back belongs to the checkout %s', (_, happenings, isOpen) => {
  expect(play([...checkout, ...happenings]).flow.hasCheckout).toBe(isOpen);
});

it('tells of a payment only the view that asked for it', () => {
  const { flow } = play([
    [0, pay('drawer', true)],
    [0, ordered, 0],
    [1, sdk('canceled')],
  ]);
  expect(flagsOf(flow, 'drawer').error).toBe('walletScreen.paymentCancel');
  expect(flagsOf(flow, 'another drawer')).toMatchObject({ isPayBusy: false, state: { kind: 'none' } });
  expect(flagsOf(flow, 'another drawer').error).toBeUndefined();
});
