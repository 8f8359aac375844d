import type { TwistRankReward, TwistTournamentConfig } from '../../src/twist/records.ts';
import { prizePoolOf } from '../../src/twist/rules/prizes.ts';
import { fromRupees, toRupees } from '../../src/value/paise.ts';

/** Two in five win something, at most ten, and each place half as much again as a much later one. */
const placesFor = (players: number) => Math.min(10, Math.max(1, Math.round(players * 0.4)));

/** A round's prizes: its share of the pool, split among the places in whole rupees. */
export function prizesFor(config: TwistTournamentConfig, playerCount: number): TwistRankReward[] {
  const pool = toRupees(prizePoolOf(config, playerCount)) / config.rounds.length;
  const weights = Array.from(
    { length: placesFor(Math.max(playerCount, config.minPlayersToStart)) },
    (_, place) => 1 / (place + 1),
  );
  const whole = weights.reduce((sum, weight) => sum + weight);
  return weights
    .map((weight) => Math.floor((pool * weight) / whole))
    .flatMap((rupees, place) =>
      rupees > 0 ? { minRank: place + 1, maxRank: place + 1, amount: fromRupees(rupees) } : [],
    );
}
