/*
 * Defines what a contest list can be narrowed by and decides which contests pass. A filter has two
 * independent parts, a type and a prize range; a part that is not set lets everything through, and
 * a contest must pass both. The same range records serve as choices, as limits and as the source
 * of their labels.
 */
import { enumeration, type MemberOf } from '../../models/kit/enumeration.ts';
import { maybe, rupees } from '../../models/kit/kinds.ts';
import { type RecordOf, record } from '../../models/kit/record.ts';
import { formatTruncatedAmount } from '../../ui/text/formatAmount.ts';
import { fromRupees, NO_MONEY } from '../../value/paise.ts';
import type { Contest } from '../contest.ts';
import { prizePool } from '../rules/prizes.ts';

export type CustomTournamentType = MemberOf<typeof CustomTournamentType>;
export const CustomTournamentType = enumeration('CustomTournamentType', {
  public: 'public',
  private: 'private',
});

/** Both ends are included; a missing end means no limit. */
export type MinMaxFilter = RecordOf<typeof MinMaxFilter>;
export const MinMaxFilter = record('MinMaxFilter', () => ({ min: rupees, max: rupees }));

export type ContestFilter = RecordOf<typeof ContestFilter>;
export const ContestFilter = record('ContestFilter', () => ({
  customTournamentType: maybe(CustomTournamentType),
  prizePool: maybe(MinMaxFilter),
}));

/**
 * Takes whole rupees and converts them, so that the ends are in the same unit as the pool they are
 * compared with.
 */
const between = (min: number, max: number) => MinMaxFilter({ min: fromRupees(min), max: fromRupees(max) });

/** What a player can choose from. */
export const contestFilters = {
  customTournamentType: CustomTournamentType.members,
  prizePool: [between(0, 1000), between(1000, 5000), between(5000, 10_000), between(10_000, 0)],
} as const;

export const isEmptyFilter = ({ customTournamentType, prizePool }: ContestFilter): boolean =>
  !customTournamentType && !prizePool;

/** Whether a contest stays in the list. */
export const matchesFilter = (contest: Contest, filter: ContestFilter): boolean =>
  matchesType(contest, filter) && matchesPrizePool(contest, filter);

/**
 * Compares two yes-or-no answers: for "private" the left side is false, so only a contest with
 * `isPublic` false stays.
 */
const matchesType = ({ isPublic }: Contest, { customTournamentType: type }: ContestFilter): boolean =>
  !type || (type === 'public') === isPublic;

function matchesPrizePool(contest: Contest, { prizePool: range }: ContestFilter): boolean {
  if (!range) return true;
  const { min, max } = range;
  const pool = prizePool(contest);
  // The range from 10,000 upwards has a `max` of zero. Without the test for `NO_MONEY`, a pool
  // would have to be at least 10,000 and at most zero, and nothing would pass.
  return pool >= min && (max === NO_MONEY || pool <= max);
}

/** "< ₹1K", "₹1K - ₹5K", "> ₹10K" */
export function prizePoolLabel({ min, max }: MinMaxFilter): string {
  const [from, to] = [`₹${formatTruncatedAmount(min)}`, `₹${formatTruncatedAmount(max)}`];
  if (min === NO_MONEY) return `< ${to}`;
  return max === NO_MONEY ? `> ${from}` : `${from} - ${to}`;
}
