import type { Prize } from '../contests/prizes.ts';
import { toPaise, toRupees } from '../ledger/money.ts';

/** What the players of a custom tournament pay in, and how it is divided. All in paise. */
export function poolOf(fee: number, takeRate: number, players: number) {
  const fees = toPaise(fee) * players;
  const cut = Math.round(fees * takeRate);
  const hostShare = Math.floor(cut / 2);
  return { fees, hostShare, serviceShare: cut - hostShare, net: fees - cut };
}

/** The last ranks of the ranges that are paid alike, and how much a rank weighs beside the others. */
const STEPS = [
  [1, 25],
  [2, 15],
  [3, 10],
  [10, 5],
  [20, 2.5],
  [30, 1],
  [60, 0.5],
] as const;

/** The prizes that the platform proposes: whole rupees, to the best three in ten. */
export function proposalFor(fee: number, takeRate: number, players: number): readonly Prize[] {
  const pool = Math.floor(toRupees(poolOf(fee, takeRate, players).net));
  const winners = Math.max(1, Math.round(players * 0.3));
  const ranges = STEPS.map(([last, weight], place) => ({
    minRank: (STEPS[place - 1]?.[0] ?? 0) + 1,
    maxRank: Math.min(last, winners),
    cashReward: weight,
  }));
  return sharedOut(
    pool,
    ranges.filter(({ minRank }) => minRank <= winners),
  );
}

export const sumOf = (prizes: readonly Prize[]): number =>
  prizes.reduce((sum, { minRank, maxRank, cashReward }) => sum + cashReward * (maxRank - minRank + 1), 0);

/** Divides whole rupees in the proportion of some prizes. What cannot be divided goes to the first rank. */
function sharedOut(rupees: number, prizes: readonly Prize[]): readonly Prize[] {
  const whole = sumOf(prizes);
  const shares = prizes
    .map((prize) => ({ ...prize, cashReward: Math.floor((prize.cashReward * rupees) / whole) }))
    .filter(({ cashReward }) => cashReward > 0);
  const rest = rupees - sumOf(shares);
  const [first, ...others] = shares;
  if (!first)
    return [{ minRank: 1, maxRank: 1, cashReward: rupees }].filter(({ cashReward }) => cashReward > 0);
  if (rest === 0) return shares;
  const winner = { minRank: 1, maxRank: 1, cashReward: first.cashReward + rest };
  return [winner, ...(first.maxRank > 1 ? [{ ...first, minRank: 2 }] : []), ...others];
}

/**
 * The prizes when not all places are taken: ranks that nobody can reach are removed, and the others share what was
 * paid.
 */
export function prizesAmong(prizes: readonly Prize[], players: number, places: number): readonly Prize[] {
  if (players >= places) return prizes;
  const reached = prizes
    .filter(({ minRank }) => minRank <= players)
    .map((prize) => ({ ...prize, maxRank: Math.min(prize.maxRank, players) }));
  return sharedOut(Math.floor((sumOf(prizes) * players) / places), reached);
}

/** Why a distribution of prizes is not allowed. Undefined: it is. */
export function faultOf(
  prizes: readonly Prize[],
  { fee, takeRate, places }: { fee: number; takeRate: number; places: number },
): string | undefined {
  const sorted = prizes.toSorted((a, b) => a.minRank - b.minRank);
  const isComplete = sorted.every(
    ({ minRank, maxRank }, place) => minRank === (sorted[place - 1]?.maxRank ?? 0) + 1 && maxRank >= minRank,
  );
  if (!isComplete || sorted.length === 0) return 'The prizes have to name each rank from the first on once';
  if (sorted.some(({ maxRank }) => maxRank > places)) return 'There are more prizes than players';
  if (sorted.some(({ cashReward }) => cashReward <= 0)) return 'Every prize has to be more than ₹0';
  const most = sumOf(proposalFor(fee, takeRate, places));
  const sum = sumOf(sorted);
  if (sum > most) return `The prizes come to ₹${sum}, but the fees bring ₹${most}`;
  if (sum < most - fee) return `₹${most - sum} of the prize pool are left to distribute`;
  return undefined;
}
