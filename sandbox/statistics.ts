/*
 * Answers the global figures by adding this sandbox's ledger to fixed amounts for everybody else.
 * Winnings and deposits each pick their ledger lines by type, cut them into three spans and add
 * the fixed part for the same span. Bonus, credit, orders and the count of claimed rewards are
 * fixed and do not move with the ledger.
 */
import { indianDayOf } from '../src/value/indianDay.ts';
import { DAY_MS } from '../src/value/moment.ts';
import type { LedgerLine } from './ledger/ledger.ts';
import { toRupees } from './ledger/money.ts';
import type { Part } from './part.ts';
import type { World } from './world.ts';

type Span = 'currentDay' | 'currentWeek' | 'lifetime';

/**
 * 2,600,000 in a lifetime gives 130,000 for the week and 26,000 for the day.
 */
const aggregate = (lifetime: number): Readonly<Record<Span, number>> => ({
  currentDay: lifetime / 100,
  currentWeek: lifetime / 20,
  lifetime,
});

/** What the players outside this sandbox have won and added, in rupees. The ledger comes on top. */
const otherPlayers = { won: aggregate(4_800_000), added: aggregate(2_600_000) };
/**
 * Turns the fixed deposits into a number of players: 26,000 rupees today stand for 260.
 */
const PLAYERS_PER_RUPEE = 0.01;

const WON = ['cash_battle_leaderboard_reward', 'twist_tournament_reward'];
const ADDED = ['juspay_deposit', 'deposit_gst_as_deposit_bonus', 'inai_pay_in'];

const products = [
  { name: 'gift cards', count: 1800 },
  { name: 'game passes', count: 640 },
];

/** For each span what `figure` makes of its lines. */
function bySpan<T>(
  world: World,
  types: readonly string[],
  figure: (lines: readonly LedgerLine[], span: Span) => T,
): Readonly<Record<Span, T>> {
  // The spans overlap: a line from today is in all three. The day is the calendar day in India,
  // while the week is the last 7 * 24 hours, and a line exactly that old is out.
  const now = world.now();
  const lines = world.ledger.allLines().filter(({ type }) => types.includes(type));
  return {
    currentDay: figure(
      lines.filter(({ at }) => indianDayOf(at) === indianDayOf(now)),
      'currentDay',
    ),
    currentWeek: figure(
      lines.filter(({ at }) => at > now - 7 * DAY_MS),
      'currentWeek',
    ),
    lifetime: figure(lines, 'lifetime'),
  };
}

/**
 * Adds up in paise and converts once; no lines give 0.
 */
const sumOf = (lines: readonly LedgerLine[]) => toRupees(lines.reduce((sum, { paise }) => sum + paise, 0));

/**
 * Users are counted once per span however often they add money: two deposits by one player today
 * make 260 + 1.
 */
export const statistics: Part = {
  queries: {
    globalStats: (_, { world }) => ({
      winning: {
        aggregate: bySpan(world, WON, (lines, span) => otherPlayers.won[span] + sumOf(lines)),
      },
      deposit: {
        aggregate: bySpan(world, ADDED, (lines, span) => otherPlayers.added[span] + sumOf(lines)),
        aggregateAmountByUser: bySpan(world, ADDED, (lines, span) => ({
          totalAmount: otherPlayers.added[span] + sumOf(lines),
          totalUser:
            otherPlayers.added[span] * PLAYERS_PER_RUPEE + new Set(lines.map(({ userID }) => userID)).size,
        })),
      },
      bonus: { aggregateByReferrals: aggregate(90_000) },
      credit: { aggregateByReferrals: aggregate(30_000) },
      order: {
        aggregate: aggregate(2_400),
        aggregateByProduct: { currentDay: [], currentWeek: products.slice(0, 1), lifetime: products },
      },
      dailyRewardsClaimedTodayUserCount: 321,
    }),
  },
};
