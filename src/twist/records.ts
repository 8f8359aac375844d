import { GameCategory } from '../games/catalogue.ts';
import { flag, type Kind, list, maybe, or, real, rupees, text, whole } from '../models/kit/kinds.ts';
import { type RecordOf, record } from '../models/kit/record.ts';
import { time } from '../models/kit/time.ts';
import { micros } from './micros.ts';

/** The documents of the show. The sandbox writes with the same records. */

const wholeRupees = { ...rupees, read: (json: unknown) => rupees.read(whole.read(json)) };

/** Each place from `minRank` to `maxRank` wins the amount. */
export type TwistRankReward = RecordOf<typeof TwistRankReward>;
export const TwistRankReward = record('TwistRankReward', () => ({
  minRank: whole,
  maxRank: whole,
  amount: wholeRupees,
}));

export type TwistRoundConfig = RecordOf<typeof TwistRoundConfig>;
export const TwistRoundConfig = record('TwistRoundConfig', () => ({
  gameRevealTimeInSeconds: or(whole, 30),
  playTimeInSeconds: or(whole, 60),
  leaderboardTimeInSeconds: or(whole, 30),
  rankRewardInfo: list(TwistRankReward),
}));

/** Fractions: 0.2 is 20 %. */
const TwistRewardDistribution = record('TwistRewardDistribution', () => ({
  capitalistRewardPercentage: or(real, 0),
  capitalistRewardPercentagePerWinner: list(real),
  rewardPercentage: or(real, 0),
  socialistRewardPercentage: or(real, 0),
  socialistWinnersPercentage: or(real, 0),
}));

const TwistPrizePoolConfig = record('TwistPrizePoolConfig', () => ({
  /** A fraction. */
  takeRatePercentage: or(real, 0),
  guaranteedMinPlayers: or(whole, 0),
  rewardDistribution: list(TwistRewardDistribution),
}));

export type TwistTournamentConfig = RecordOf<typeof TwistTournamentConfig>;
export const TwistTournamentConfig = record('TwistTournamentConfig', () => ({
  id: maybe(text),
  maxPlayers: whole,
  /** A fraction. */
  bonusUsagePercentage: or(real, 0),
  minPlayersToStart: or(whole, 3),
  kickOffWaitTimeInSeconds: or(whole, 180),
  entryFee: rupees,
  /** The game of each round. */
  gameIds: list(text),
  rounds: list(TwistRoundConfig),
  prizePoolConfig: TwistPrizePoolConfig,
}));

export type TwistTournament = RecordOf<typeof TwistTournament>;
export const TwistTournament = record('TwistTournament', () => ({
  id: maybe(text),
  createdAt: time,
  /** Null until the tournament begins. */
  startsAt: maybe(time),
  scheduledStartsAt: maybe(time),
  pausedAt: maybe(time),
  /** How many milliseconds the tournament's clock is behind server time, because of pauses. */
  offset: or(whole, 0),
  playerCount: or(whole, 1),
  scheduled: or(flag, false),
  configId: text,
  config: TwistTournamentConfig,
}));

/** A player's document in the board of a round. */
export type TwistLeaderboardEntry = RecordOf<typeof TwistLeaderboardEntry>;
export const TwistLeaderboardEntry = record('TwistLeaderboardEntry', () => ({
  score: maybe(whole),
  lastUpdated: micros,
  rewardGiven: or(flag, false),
}));

/**
 * A later version of the app may know more categories. Whatever stands there, the document can be read: it also says in
 * which tournaments the player is.
 */
const knownCategories: Kind<readonly GameCategory[]> = {
  read: (json) =>
    (Array.isArray(json) ? json : []).flatMap(
      (name) => GameCategory.members.find((known) => known === name) ?? [],
    ),
  write: (categories) => categories,
};

export type FirestoreUserDoc = RecordOf<typeof FirestoreUserDoc>;
export const FirestoreUserDoc = record('FirestoreUserDoc', () => ({
  id: maybe(text),
  gamePreferences: or(knownCategories, []),
  /** The tournaments that the player is in: one of those that start soon, one of those with a fixed start. */
  instantTournamentId: maybe(text),
  scheduledTournamentId: maybe(text),
}));

/** Where the documents lie in the database "twist". */
export const tournamentPath = (id: string) => `tournaments/${id}`;
export const boardPath = (id: string, round: number) => `tournaments/${id}/leaderboard/round${round}/users`;
export const configPath = (id: string) => `tournamentConfigs/${id}`;
export const userPath = (id: string) => `users/${id}`;
