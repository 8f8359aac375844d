import type { TwistRankReward, TwistTournamentConfig } from '../../src/twist/records.ts';
import { prizePoolOf } from '../../src/twist/rules/prizes.ts';
import { fromRupees, toRupees } from '../../src/value/paise.ts';
import { copy } from '../../src/value/value.ts';

/** The last round pays half of the pool, as long as there are others. */
const FINAL_SHARE = 0.5;
const FINAL_PLACES = [0.5, 0.3, 0.2];

const reward = (minRank: number, maxRank: number, rupees: number): TwistRankReward[] =>
  rupees > 0 ? [{ minRank, maxRank, amount: fromRupees(rupees) }] : [];

/**
 * Splits the pool among the rounds. In each round the best players get equal shares; the last round has three prizes.
 */
export function withPrizes(config: TwistTournamentConfig, playerCount: number): TwistTournamentConfig {
  const pool = toRupees(prizePoolOf(config, playerCount));
  const players = Math.max(playerCount, config.minPlayersToStart);
  const before = config.rounds.length - 1;
  // Two players in ten win, and each of them at least a rupee.
  const share = before > 0 ? Math.floor((pool * (1 - FINAL_SHARE)) / before) : 0;
  const places = Math.max(1, Math.min(Math.round(players * 0.2), 10, share));
  const each = Math.floor(share / places);
  const final = pool - each * places * before;
  const [, second = 0, third = 0] = FINAL_PLACES.map((part) => Math.floor(final * part));
  const last = [...reward(1, 1, final - second - third), ...reward(2, 2, second), ...reward(3, 3, third)];
  const rounds = config.rounds.map((round, index) =>
    copy(round, { rankRewardInfo: index === before ? last : reward(1, places, each) }),
  );
  return copy(config, { rounds });
}
