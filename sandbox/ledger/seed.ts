/*
 * Books a made-up past into the ledger, so that one account has a long list of transactions and
 * payments and another has two plain lines. The past is written newest first, in rupees, and is
 * turned round for booking, because the ledger lists lines by their order of booking and not by
 * their time. Opening lines at the very start make up the difference between what the past adds
 * and the balances asked for. Deposits and withdrawals also open a payment, whose id goes into the
 * lines that belong to it.
 */
import { HOUR_MS } from '../../src/value/moment.ts';
import { accountWithPhone } from '../accounts/accountWithPhone.ts';
import { ISHAAN, KABIR } from '../accounts/players.ts';
import { contestID } from '../contests/plans.ts';
import type { World } from '../world.ts';
import { gstOf } from './deposits.ts';
import type { Balances, Wallet } from './ledger.ts';
import { toPaise } from './money.ts';

type SeededLine = readonly [type: string, wallet: Wallet, rupees: number];

/** An event in an account's past, and its bookings, newest first. */
interface PastEvent {
  readonly lines: readonly SeededLine[];
  /** The plan of the contest that the lines belong to. */
  readonly contest?: string;
  /**
   * Rupees of a settled deposit. When set, a payment in the state "success" is opened for it.
   */
  readonly deposit?: number;
  /**
   * The final state of the payment. When set, the last two lines must be the payout and then its
   * tax, since seedHistory picks them by position.
   */
  readonly withdrawal?: 'success' | 'failed';
  readonly data?: Readonly<Record<string, unknown>>;
}

const singleLine = (type: string, wallet: Wallet, rupees: number, data?: PastEvent['data']): PastEvent => ({
  lines: [[type, wallet, rupees]],
  data,
});

/**
 * The two lines add up to the full deposit: the part that is GST goes to the deposit bonus, the
 * rest to the deposit wallet.
 */
function deposited(rupees: number, type = 'juspay_deposit'): PastEvent {
  const gst = gstOf(toPaise(rupees)) / 100;
  return {
    deposit: rupees,
    lines: [
      ['deposit_gst_as_deposit_bonus', 'deposit_bonus', gst],
      [type, 'deposit', rupees - gst],
    ],
  };
}

/** Each type of booking at least once, newest first. Some groups begin on one page of 15 lines and end on the next. */
const history: readonly PastEvent[] = [
  {
    contest: 'joined',
    lines: [
      ['join_cash_battle', 'deposit_bonus', -21],
      ['join_cash_battle', 'bonus', -9],
    ],
  },
  { contest: 'won', lines: [['cash_battle_leaderboard_reward', 'winnings', 500]] },
  singleLine('claim_loot_box_reward', 'bonus', 5, { reason: 'daily_login_reward' }),
  deposited(50),
  singleLine('system_reward', 'bonus', 5),
  {
    contest: 'cancelled',
    lines: [
      ['cash_battle_cancelled', 'deposit', 35],
      ['cash_battle_cancelled', 'bonus', 10],
    ],
  },
  { contest: 'cancelled', lines: [['cash_battle_cancelled_reward', 'bonus', 10]] },
  singleLine('claim_reward', 'bonus', 5),
  singleLine('user_referred', 'bonus', 5),
  singleLine('used_coupon_code', 'bonus', 5),
  singleLine('system_award', 'winnings', 50),
  {
    withdrawal: 'success',
    lines: [
      ['withdrawal_placed', 'winnings', -210],
      ['tds_deducted', 'winnings', -90],
    ],
  },
  {
    contest: 'cancelled',
    lines: [
      ['join_cash_battle', 'deposit', -35],
      ['join_cash_battle', 'bonus', -10],
    ],
  },
  {
    contest: 'won',
    lines: [
      ['join_cash_battle', 'deposit', -85],
      ['join_cash_battle', 'bonus', -10],
    ],
  },
  deposited(100),
  singleLine('shop_order_fulfilled', 'winnings', -100),
  singleLine('coins_to_rmg_rupees', 'winnings', 12.5),
  singleLine('bonus_expired', 'bonus', -30),
  {
    withdrawal: 'failed',
    lines: [
      ['refund', 'winnings', 140],
      ['tds_refunded', 'winnings', 60],
      ['withdrawal_placed', 'winnings', -140],
      ['tds_deducted', 'winnings', -60],
    ],
  },
  {
    contest: 'open',
    lines: [
      ['left_cash_battle', 'deposit', 20],
      ['left_cash_battle', 'deposit_bonus', 5],
    ],
  },
  {
    contest: 'open',
    lines: [
      ['join_cash_battle', 'deposit', -20],
      ['join_cash_battle', 'deposit_bonus', -5],
    ],
  },
  { contest: 'join fails', lines: [['contest_request_failed', 'deposit', 25]] },
  { contest: 'join fails', lines: [['join_cash_battle', 'deposit', -25]] },
  deposited(50),
  singleLine('twist_tournament_reward', 'winnings', 120),
  singleLine('twist_tournament_refund', 'deposit', 10),
  singleLine('twist_tournament_join', 'deposit', -10),
  singleLine('twist_tournament_join', 'deposit', -80),
  {
    withdrawal: 'success',
    lines: [
      ['withdrawal_placed', 'earnings', -70],
      ['tds_deducted', 'earnings', -30],
    ],
  },
  singleLine('tournament_revenue_share', 'earnings', 100),
  singleLine('fiscal_year_end_tds_deducted', 'winnings', -45),
  singleLine('cheater_reset', 'winnings', -25),
  singleLine('cash_battle_refund', 'deposit', 15),
  deposited(50, 'inai_pay_in'),
  singleLine('deposit_deal', 'bonus', 10),
  deposited(50),
  singleLine('unknown', 'winnings', 5),
  singleLine('festival_gift', 'bonus', 11),
  {
    contest: 'lost',
    lines: [
      ['join_cash_battle', 'deposit', -60],
      ['join_cash_battle', 'deposit_bonus', -15],
    ],
  },
];

/**
 * Earnings need no opening: their lines in the history cancel out (100 - 70 - 30 = 0), so that
 * wallet ends at zero whatever is asked for. Keep that sum at zero when you change those lines.
 */
const openings: Readonly<Partial<Record<Wallet, string>>> = {
  bonus: 'sign_up_bonus',
  deposit_bonus: 'deposit_gst_as_deposit_bonus',
  deposit: 'juspay_deposit',
  winnings: 'cash_battle_leaderboard_reward',
};
const unsettled = ['created', 'pending', 'failed', 'cancelled'] as const;

/** Books a long history that ends in exactly these balances. */
function seedHistory(world: World, userID: string, balances: Partial<Balances>): void {
  const { ledger } = world;
  // Events lie nine hours apart: place 0 was an hour ago, place 1 ten hours ago.
  const timeOf = (place: number) => world.now() - (place * 9 + 1) * HOUR_MS;

  // Each opening is the wanted balance less all that the history adds to the wallet. The history
  // adds 217.50 rupees to the winnings, so a wanted 800 needs an opening of 582.50.
  const opening = Object.entries(openings).map(([name, type]) => {
    const wallet = name as Wallet;
    const since = history.flatMap(({ lines }) => lines).filter((line) => line[1] === wallet);
    const change = since.reduce((sum, line) => sum + toPaise(line[2]), 0);
    return { wallet, type, paise: (balances[wallet] ?? 0) - change };
  });
  // One place beyond the last event, so the openings are older than everything else.
  ledger.book(userID, opening, {}, timeOf(history.length));

  // Oldest first, so that the ledger's own lists, which reverse the order of booking, show the
  // newest first.
  for (const [place, happening] of [...history.entries()].reverse()) {
    const { lines, contest, deposit, withdrawal, data } = happening;
    const at = timeOf(place);
    const ids: Record<string, unknown> = { ...data };
    // Events with the same plan share one request id, which connects a join with its later reward
    // or refund.
    if (contest)
      Object.assign(ids, { cashBattleID: contestID(contest), contestRequestID: `seed-${contest}` });
    // The payment is opened before the booking because the lines carry its id.
    if (deposit)
      ids.depositID = ledger.openPayment(
        userID,
        { kind: 'deposit', paise: toPaise(deposit), data: {} },
        'success',
        at,
      );
    if (withdrawal) {
      // Counted from the end, since a failed withdrawal has its two refund lines in front. Its
      // -140 and -60 rupees become 14000 and 6000 paise, and 20000 taken.
      const [placed, tax] = lines.slice(-2).map((line) => -toPaise(line[2])) as [number, number];
      const opened = { kind: 'withdrawal', paise: placed, data: { taken: placed + tax, waived: 0 } } as const;
      ids.withdrawalID = ledger.openPayment(userID, opened, withdrawal, at);
    }
    const bookings = lines.map(([type, wallet, rupees]) => ({ type, wallet, paise: toPaise(rupees) }));
    // The lines of an event are newest first too. Reversing is harmless to the history, as map has
    // made a new array.
    ledger.book(userID, bookings.reverse(), ids, at);

    // Counts from the oldest event, which is 0. The first twenty events are each followed by a
    // deposit that did not succeed, of 100, 110 and so on up to 290 rupees, with the four states
    // in turn. They fill the list of payments and book nothing, so the balances stay exact.
    const earlier = history.length - 1 - place;
    const state = unsettled[earlier % unsettled.length];
    if (earlier < 20 && state)
      ledger.openPayment(
        userID,
        { kind: 'deposit', paise: toPaise(100 + earlier * 10), data: {} },
        state,
        at + HOUR_MS,
      );
  }
}

/** The money of the seeded accounts. */
export function seedMoney(world: World): void {
  const rich = {
    winnings: toPaise(800),
    deposit: toPaise(100),
    deposit_bonus: toPaise(50),
    bonus: toPaise(40),
  };
  seedHistory(world, accountWithPhone(world, KABIR).id, rich);
  // These lines have no payment behind them, so this account's next deposit still counts as its
  // first.
  world.ledger.book(accountWithPhone(world, ISHAAN).id, [
    { wallet: 'earnings', type: 'tournament_revenue_share', paise: toPaise(1200) },
    { wallet: 'deposit', type: 'system_award', paise: toPaise(200) },
  ]);
}
