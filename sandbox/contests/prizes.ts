import { prizesAmong } from '../custom/pool.ts';
import type { Plan } from './plans.ts';

/** Every rank from the first to the last of a range wins the reward, in rupees. */
export interface Prize {
  readonly minRank: number;
  readonly maxRank: number;
  readonly cashReward: number;
}

/** The prizes of a full contest: nine tenths of all fees go to the best three in ten. */
export function prizesWhenFull({ prizes, fee, maxPlayers, winnerTakesAll }: Plan): readonly Prize[] {
  if (prizes) return prizes;
  const pool = fee * maxPlayers * 0.9;
  const last = winnerTakesAll ? 1 : Math.max(1, Math.round(maxPlayers * 0.3));
  const shares = last === 1 ? [1] : last < 4 ? [0.65, 0.35] : last < 7 ? [0.5, 0.3, 0.2] : [0.3, 0.2, 0.1];
  const heads = shares.map((share, place) => prize(place + 1, place + 1, pool * share));
  // With fewer winners the fourth would win more than the third.
  return last < 7 ? heads : [...heads, prize(4, last, (pool * 0.4) / (last - 3))].filter(isWorthIt);
}

/** The prizes for the players who have joined so far, but at least for as many as the contest needs to start. */
export function prizesFor(plan: Plan, joined: number): readonly Prize[] {
  const full = prizesWhenFull(plan);
  if (plan.guaranteed) return full;
  const players = Math.max(joined, plan.minPlayers);
  if (plan.hosted) return prizesAmong(full, players, plan.maxPlayers);
  return full
    .map(({ minRank, maxRank, cashReward }) =>
      prize(minRank, Math.min(maxRank, players), (cashReward * players) / plan.maxPlayers),
    )
    .filter(isWorthIt);
}

export const rewardOf = (prizes: readonly Prize[], rank: number): number =>
  prizes.find(({ minRank, maxRank }) => minRank <= rank && rank <= maxRank)?.cashReward ?? 0;

const prize = (minRank: number, maxRank: number, cashReward: number): Prize => ({
  minRank,
  maxRank,
  cashReward: Math.floor(cashReward),
});

const isWorthIt = ({ minRank, maxRank, cashReward }: Prize) => minRank <= maxRank && cashReward > 0;
