/*
 * Plays scripted events through paymentMachine and checks the flow they lead to and the effects
 * asked for on the way; the answers of the SDK and the server are themselves events in the script.
 * Small factories build the events, longer scripts extend shared beginnings such as checkout and
 * waiting, and play condenses the effects into short labels. The seconds in the cases lean on the
 * machine's limits: 20 seconds to confirm a deposit, 10 for its money to reach the wallet, and 1
 * before an order counts as slow. Changing one of these can move the expected labels.
 */
import { describe, expect, it } from 'vitest';
import { playMachine, type TimedEvent } from '../../testing/playMachine.ts';
import { fromRupees } from '../../value/paise.ts';
import { flagsOf } from './paymentFlags.ts';
import { mayRetry, type PaymentEvent, type PaymentFlow, paymentMachine } from './paymentMachine.ts';

/**
 * An entry holds the second, the event and, for an answer, the second at which its question was
 * asked. So [6, deposit('success'), 3] answers at second 6 what was asked at second 3.
 */
type Play = readonly TimedEvent<PaymentEvent>[];

/** Gives the end and, in order, what was to be done on the way. */
function play(happenings: Play, from?: PaymentFlow) {
  // Passing an earlier flow as from continues that payment, which the retry test needs; the
  // effects then cover only the new happenings.
  const { state: flow, effects } = playMachine(paymentMachine, happenings, from);
  const done = effects.map((effect) => {
    // An end is reduced to its status, so 'success' or 'canceled' in a list of effects stands for
    // the report of the result. Its reason is not compared.
    if (effect.kind === 'end') return effect.status;
    // Only questions carry the time at which they were asked, in milliseconds: 3000 turns a
    // readDeposit into 'readDeposit 3', while 'join' and 'openCheckout' stay bare.
    return effect.kind + (effect.asked === undefined ? '' : ` ${effect.asked / 1000}`);
  });
  // A result shows its status, and other states show their kind. An end of 'success' doesn't mean
  // that the flow is idle, because arrive sets that state while the balance is still being
  // awaited.
  return { flow, done, end: flow.state.kind === 'checkOutDone' ? flow.state.status : flow.state.kind };
}

/**
 * The 500 rupees are the most that is ordered; decide lowers the amount when the wallet lacks
 * less. With joins left false, covered money leads to no 'join'.
 */
const pay = (owner = 'addCash', joins = false): PaymentEvent => ({
  kind: 'started',
  owner,
  amount: fromRupees(500),
  joins,
});
/**
 * The extra fields are spread last, so they can add a credit or replace isNews.
 */
const looked = (missing: number, more: object = {}): PaymentEvent => ({
  kind: 'looked',
  missing: fromRupees(missing),
  isNews: false,
  ...more,
});
/**
 * With the default of 0 ms the checkout opens at once. From 1000 ms on, the machine keeps the
 * order aside and looks again first.
 */
const ordered = (tookMs = 0): PaymentEvent => ({ kind: 'accepted', depositId: 'd', tookMs });
/**
 * The first payment of a fresh flow has number 1 and the next one 2. Passing 1 after a second
 * 'started' therefore plays a late answer for the earlier checkout, which must change nothing.
 */
const sdk = (says: 'ask' | 'canceled' | 'failed', number = 1): PaymentEvent => ({
  kind: 'sdkAnswered',
  number,
  says,
  status: says,
});
const tick: PaymentEvent = { kind: 'timePassed' };
/**
 * For example, ticks(3, 7) gives [[3, tick], [7, tick]]. The gaps matter: one longer than two
 * machine periods counts as sleep and puts off the time-out.
 */
const ticks = (...seconds: number[]): Play => seconds.map((second) => [second, tick]);
const deposit = (state: string): PaymentEvent => ({ kind: 'depositRead', state });
/**
 * lacks(0) is the answer that settles the payment; with a larger amount the machine goes on
 * waiting while its watch runs, and gives up after that.
 */
const lacks = (rupees: number): PaymentEvent => ({ kind: 'balanceRead', missing: fromRupees(rupees) });
const unread: PaymentEvent = { kind: 'unread', error: 'No network', trace: '' };
const cameUnasked: PaymentEvent = { kind: 'cameUnasked' };

/**
 * Ends with the checkout open for the full 500 rupees. No time passes, so cases can add events
 * from any later second.
 */
const checkout: Play = [
  [0, pay()],
  [0, looked(500), 0],
  [0, ordered(), 0],
];
/**
 * The SDK leaves the answer to the server at second 1, so confirming lasts until second 21.
 */
const waiting: Play = [...checkout, [1, sdk('ask')]];
/** The deposit of a drawer has arrived, and the balance is read from the third second on. */
const arrived: Play = [
  [0, pay('drawer', true)],
  [0, looked(500), 0],
  [0, ordered(), 0],
  [1, sdk('ask')],
  [3, tick],
  [3, deposit('success'), 3],
];
/**
 * The effects of the checkout script, which is why most expected lists start with them.
 */
const opened = ['look 0', 'order 0', 'openCheckout'];
/**
 * The success is reported before the balance is read: the result is certain by then, but the money
 * may still be on its way.
 */
const awaited = [...opened, 'readDeposit 3', 'success', 'readBalance 3'];

describe('a payment', () => {
  // Each key completes the sentence "a payment ...". The end alone would not tell cases apart,
  // since many end in 'success' but differ in what they read, join or tell.
  const cases: Record<string, [happenings: Play, end: string, done: string[]]> = {
    'is ordered once, however often Pay is tapped': [
      [
        [0, pay()],
        [0, pay()],
        [0, looked(500), 0],
        [0, pay('drawer')],
      ],
      'creatingOrder',
      ['look 0', 'order 0'],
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
      [...opened, 'failed', 'look 2'],
    ],
    'that is cancelled in the checkout asks nobody': [
      [...checkout, [1, sdk('canceled')], [1, sdk('ask')], [3, tick], [30, tick]],
      'canceled',
      [...opened, 'canceled'],
    ],
    'that is successful although its checkout was cancelled is told': [
      [...checkout, [1, sdk('canceled')], [9, cameUnasked]],
      'success',
      [...opened, 'canceled', 'success'],
    ],
    'that the server calls cancelled is not waited for': [
      [...waiting, [3, tick], [3, deposit('cancelled'), 3], [5, tick]],
      'canceled',
      [...opened, 'readDeposit 3', 'canceled'],
    ],
    'is open after 20 seconds, and joins nothing when it comes after that': [
      [
        [0, pay('drawer', true)],
        [0, looked(500), 0],
        [0, ordered(), 0],
        [1, sdk('ask')],
        ...ticks(3, 7, 11, 15, 19, 21, 40),
        [42, cameUnasked],
        [43, cameUnasked],
      ],
      'success',
      [...opened, 'readDeposit 3', 'timeOut', 'success'],
    ],
    'is known although its checkout has gone without a word': [
      [...checkout, [32, cameUnasked]],
      'success',
      [...opened, 'success', 'readBalance 32'],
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
      [...awaited, 'readBalance 13', 'tellSuccess'],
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
      [...awaited, 'tellSuccess'],
    ],
    'is dropped with its view while nothing has been ordered': [
      [
        [0, pay()],
        [0, { kind: 'ownerClosed', owner: 'addCash' }],
        [1, looked(500), 0],
      ],
      'none',
      ['look 0'],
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
    // Order and length count too, so a second report, an extra read or an unwanted join fails the
    // case.
    expect(played.done).toEqual(done);
  });
});

/**
 * An earlier deposit whose money should arrive within 4 seconds. It is awaited only if the payment
 * joins something and the whole amount is still missing: with 500 of 500 lacking the balance is
 * read, with 200 lacking an order is made.
 */
const credit = { amount: fromRupees(300), withinMs: 4000 };

// The answers follow a tap on "Pay" at second 0. In the slow rows the order took 2000 ms, so there
// is a look at second 2: if 500 are still missing the kept order is opened, if only 200 are, a new
// one is made.
it.each<[what: string, joins: boolean, answers: Play, done: string[]]>([
  ['joins without an order when the wallet covers the fee', true, [[0, looked(0), 0]], ['join']],
  ['orders nothing while nobody knows', true, [[0, unread, 0]], ['showReason']],
  ['waits for money that is about to come', true, [[0, looked(500, { credit }), 0]], ['readBalance 0']],
  [
    'joins nothing when the drawer is closed while it waits for that',
    true,
    [
      [0, looked(500, { credit }), 0],
      [1, { kind: 'ownerClosed', owner: 'drawer' }],
      [2, lacks(0), 0],
    ],
    ['readBalance 0'],
  ],
  ['does not wait where a part has come', true, [[0, looked(200, { credit }), 0]], ['order 0']],
  ['does not wait where there is no fee', false, [[0, looked(500, { credit }), 0]], ['order 0']],
  ['lets the player read of an earlier deposit first', false, [[0, looked(500, { isNews: true }), 0]], []],
  [
    'looks again after a slow order, and opens it',
    true,
    [
      [0, looked(500), 0],
      [2, ordered(2000), 0],
      [3, looked(500), 2],
    ],
    ['order 0', 'look 2', 'openCheckout'],
  ],
  [
    'orders anew when less is missing after a slow order',
    true,
    [
      [0, looked(500), 0],
      [2, ordered(2000), 0],
      [3, looked(200), 2],
    ],
    ['order 0', 'look 2', 'order 3'],
  ],
])('"Pay" %s', (_, joins, answers, done) => {
  // The owner must be 'drawer', or the 'ownerClosed' event in one of the rows would be ignored.
  // The first look is common to all rows and is added here.
  expect(play([[0, pay('drawer', joins)], ...answers]).done).toEqual(['look 0', ...done]);
});

it('drops a slow order when the money of an earlier one is about to come', () => {
  const { flow, done } = play([
    [0, pay('drawer', true)],
    [0, looked(500), 0],
    [2, ordered(2000), 0],
    [3, looked(500, { credit }), 2],
  ]);
  // The deposit id is set only when a checkout opens, so its absence shows that the late order was
  // never used.
  expect([flow.payment?.depositId, done.at(-1)]).toEqual([undefined, 'readBalance 3']);
});

it('orders no more than is missing, and no more than the key says', () => {
  // The payment asks for 500: with 200 missing 200 are ordered, with 700 missing it stays at 500.
  for (const [missing, amount] of [
    [200, 200],
    [700, 500],
  ] as const) {
    const { flow } = play([
      [0, pay('drawer', true)],
      [0, looked(missing), 0],
    ]);
    expect(flow.payment?.amount).toEqual(fromRupees(amount));
  }
});

it('asks the server once more when the player wants to wait, but once for each order', () => {
  // Confirming began at second 1, so the tick at 21 is the first to reach the limit. Steps of four
  // seconds keep the machine from taking a gap for sleep.
  const timedOut = play([...waiting, ...ticks(5, 9, 13, 17, 21)]).flow;
  expect(mayRetry(timedOut)).toBe(true);
  // The retry at second 22 allows 20 more seconds, until 42; the tick at 41 is still too early and
  // the one at 45 times out.
  const again = play([[22, { kind: 'retried' }], ...ticks(25, 29, 33, 37, 41, 45)], timedOut);
  expect([again.end, mayRetry(again.flow)]).toEqual(['timeOut', false]);
  // A new payment starts with its own unused retry.
  expect(play([[50, pay()]], again.flow).flow.payment?.hasRetried).toBe(false);
});

// The flag drops once something shows that the checkout has gone. Money that arrives proves no
// such thing, so in the last row it stays true even after the payment has settled.
it.each<[string, Play, boolean]>([
  ['until it has reported its result', [[1, sdk('ask')]], false],
  ['until it has not taken one', [[1, { kind: 'backIgnored', number: 1 }]], false],
  [
    'until the view below it is closed',
    [
      [1, { kind: 'checkoutShown', number: 1 }],
      [2, { kind: 'ownerClosed', owner: 'addCash' }],
    ],
    false,
  ],
  [
    'also when the money has come meanwhile',
    [
      [16, cameUnasked],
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
    [0, looked(500), 0],
    [0, ordered(), 0],
    [1, sdk('canceled')],
  ]);
  expect(flagsOf(flow, 'drawer').error).toBe('walletScreen.paymentCancel');
  // For another owner the same flow looks as if there had been no payment, so a second drawer
  // shows neither progress nor error.
  expect(flagsOf(flow, 'another drawer')).toMatchObject({ isPaying: false, state: { kind: 'none' } });
  expect(flagsOf(flow, 'another drawer').error).toBeUndefined();
});
