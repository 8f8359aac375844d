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

const pay = (owner = 'addCash', joins = false): PaymentEvent => ({
  kind: 'started',
  owner,
  amount: fromRupees(500),
  joins,
});
const ordered: PaymentEvent = {
  kind: 'accepted',
  depositId: 'd',
  total: fromRupees(100),
  sdkPayload: {},
};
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
const wallet = (rupees: number): PaymentEvent => ({ kind: 'walletRead', total: fromRupees(rupees) });
const split = (isCovered: boolean): PaymentEvent => ({ kind: 'splitRead', isCovered });

const checkout: Play = [
  [0, pay()],
  [0, ordered, 0],
];
const waiting: Play = [...checkout, [1, sdk('ask')]];
/** The deposit of a drawer has arrived, and the wallet is asked from the third second on. */
const arrived: Play = [
  [0, pay('drawer', true)],
  [0, ordered, 0],
  [1, sdk('ask')],
  [3, tick],
  [3, deposit('success'), 3],
];
const opened = ['order 0', 'openCheckout'];
const awaited = [...opened, 'readDeposit 3', 'success', 'readWallet 3'];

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
        [6, wallet(100), 6],
        [8, tick],
        [8, wallet(600), 8],
      ],
      'success',
      [...opened, 'readDeposit 3', 'success', 'readWallet 6', 'readWallet 8', 'moneyHasMoved'],
    ],
    'is not touched by an answer for the order before': [
      [...checkout, [1, sdk('failed')], [2, pay()], [2, deposit('created'), 2], [2, sdk('ask', 1)]],
      'creatingOrder',
      [...opened, 'failed', 'readDeposit 2', 'order 2'],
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
    'is open after 20 seconds, and joins nothing when it is found after that': [
      [
        ...arrived.slice(0, 3),
        ...ticks(3, 7, 11, 15, 19, 21, 23),
        [23, deposit('success'), 23],
        [23, wallet(100), 23],
        ...ticks(25, 38),
        [38, wallet(600), 38],
        ...ticks(54),
      ],
      'success',
      [
        ...[...opened, 'readDeposit 3', 'timeOut', 'readDeposit 23', 'success'],
        ...['readWallet 23', 'readWallet 38', 'moneyHasMoved'],
      ],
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
      [...opened, 'glance 16', 'glance 32', 'success', 'readWallet 32'],
    ],
    'that slept through its time is asked for before it counts as open': [
      [...waiting, [31, tick], [31, deposit('success'), 31]],
      'success',
      [...opened, 'readDeposit 31', 'success', 'readWallet 31'],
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
      [...opened, 'readDeposit 11', 'success', 'readWallet 11'],
    ],
    'joins only when the fee is covered, not at any other total': [
      [
        ...arrived,
        [3, wallet(105), 3],
        [3, split(false), 3],
        [5, tick],
        [5, wallet(605), 5],
        [5, split(true), 5],
        [7, tick],
      ],
      'success',
      [...awaited, 'readSplit 3', 'readWallet 5', 'readSplit 5', 'moneyHasMoved', 'join'],
    ],
    'looks at the split once more when the wallet has not moved for 10 seconds': [
      [...arrived, ...ticks(5, 7, 9, 11, 13), [13, split(true), 13]],
      'success',
      [...awaited, 'readSplit 13', 'moneyHasMoved', 'join'],
    ],
    'joins when its drawer was closed after the result': [
      [...arrived, [3, { kind: 'ownerClosed', owner: 'drawer' }], [3, wallet(600), 3], [3, split(true), 3]],
      'success',
      [...awaited, 'readSplit 3', 'moneyHasMoved', 'join'],
    ],
    'whose money is late is told of when its drawer was closed': [
      [
        ...arrived,
        [3, { kind: 'ownerClosed', owner: 'drawer' }],
        ...ticks(5, 9, 13),
        [13, split(false), 13],
        ...ticks(40),
      ],
      'success',
      [...awaited, 'readSplit 13', 'moneyHasMoved', 'tellLate'],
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
      [...opened, 'readDeposit 9', 'failed', 'readDeposit 42', 'success', 'readWallet 42'],
    ],
    'is booked and joins nothing once its player may not join': [
      [...arrived, [3, { kind: 'joinBarred' }], [3, wallet(600), 3]],
      'success',
      [...awaited, 'tellArrived', 'moneyHasMoved'],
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
        [3, wallet(600), 3],
      ],
      'success',
      [...awaited, 'moneyHasMoved'],
    ],
  };
  it.each(Object.entries(cases))('%s', (_, [happenings, end, done]) => {
    const played = play(happenings);
    expect(played.end).toBe(end);
    expect(played.done).toEqual(done);
  });
});

describe('paying again', () => {
  const timedOut = play([...waiting, ...ticks(5, 9, 13, 17, 21)]).flow;

  it('shows the deposit from before when it has arrived after all', () => {
    const { end, done } = play(
      [
        [40, pay()],
        [40, deposit('success'), 40],
      ],
      timedOut,
    );
    expect([end, ...done]).toEqual(['success', 'readDeposit 40', 'success', 'readWallet 40']);
  });

  it('orders nothing while nobody knows how the last one ended', () => {
    const unread: PaymentEvent = { kind: 'unread', error: 'No network', trace: '' };
    expect(
      play(
        [
          [40, pay()],
          [40, unread, 40],
        ],
        timedOut,
      ).done,
    ).toEqual(['readDeposit 40', 'showReason']);
  });

  it('waits once more for money that has left the bank and is not in the wallet', () => {
    const late = play([...arrived, ...ticks(5, 7, 9, 11, 13), [13, split(false), 13]]).flow;
    expect(flagsOf(late, 'drawer')).toMatchObject({
      isPayBusy: false,
      error: { key: 'walletScreen.addfund' },
    });
    expect(play([[20, pay('drawer', true)]], late).done).toEqual(['readWallet 20']);
    // A player who adds cash meanwhile wants more than that.
    expect(play([[20, pay()]], late).done).toEqual(['order 20']);
  });

  it('does not come back to a deposit from before, but to one that the page still waits for', () => {
    const left = play([[30, { kind: 'ownerClosed', owner: 'addCash' }]], timedOut).flow;
    expect(play([[400, pay()]], left).done).toEqual(['order 400']);
    expect(play([[400, pay()]], timedOut).done).toEqual(['readDeposit 400']);
  });

  it('is offered once for each order', () => {
    expect(flagsOf(timedOut, timedOut.payment!.owner).error?.key).toBe('walletScreen.notConfirmed');
    expect(mayRetry(timedOut)).toBe(true);
    const again = play([[22, { kind: 'retried' }], ...ticks(25, 29, 33, 37, 41, 45)], timedOut);
    expect([again.end, mayRetry(again.flow)]).toEqual(['timeOut', false]);
    const anew = play(
      [
        [50, pay()],
        [50, deposit('pending'), 50],
        [50, ordered, 50],
      ],
      again.flow,
    );
    expect(anew.flow.payment?.hasRetried).toBe(false);
  });
});

it('tells of a payment only the view that asked for it', () => {
  const { flow } = play([
    [0, pay('drawer', true)],
    [0, ordered, 0],
    [1, sdk('canceled')],
  ]);
  expect(flagsOf(flow, 'drawer').error?.key).toBe('walletScreen.paymentCancel');
  expect(flagsOf(flow, 'another drawer')).toMatchObject({ isPayBusy: false, state: { kind: 'none' } });
  expect(flagsOf(flow, 'another drawer').error).toBeUndefined();
});
