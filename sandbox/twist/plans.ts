import type { DocumentData } from '../../src/platform/documents.ts';
import { HOUR_MS, MINUTE_MS } from '../../src/value/moment.ts';

/** The default configuration of a tournament. */
export const usualConfig = {
  maxPlayers: 100,
  bonusUsagePercentage: 0.1,
  minPlayersToStart: 5,
  kickOffWaitTimeInSeconds: 10,
  entryFee: 10,
  prizePoolConfig: { takeRatePercentage: 0.1 },
};

/** A round lasts a minute. */
export const usualRound = {
  gameRevealTimeInSeconds: 15,
  playTimeInSeconds: 30,
  leaderboardTimeInSeconds: 15,
};

/** A tournament that opens again and again. */
export interface ShowPlan {
  readonly id: string;
  readonly config: DocumentData;
  /** How many are in when it opens, and how many come by themselves. */
  readonly bots: { readonly now: number; readonly later: number };
  /** Only the configuration is there until somebody wants to join. */
  readonly opensOnDemand?: boolean;
}

export interface MegaPlan extends ShowPlan {
  readonly everyMs: number;
  /** How long before its start it can be seen at least. */
  readonly aheadMs: number;
}

const prizes = [{ minRank: 1, maxRank: 3, amount: 20 }];

export const QUICK_PLANS: readonly ShowPlan[] = [
  { id: 'quick', config: {}, bots: { now: 0, later: 7 } },
  {
    id: 'quick for ten',
    config: { entryFee: 20, maxPlayers: 20, minPlayersToStart: 10 },
    bots: { now: 5, later: 6 },
  },
  {
    id: 'quick guaranteed',
    config: {
      entryFee: 50,
      maxPlayers: 30,
      prizePoolConfig: { takeRatePercentage: 0.1, guaranteedMinPlayers: 20 },
    },
    bots: { now: 2, later: 6 },
  },
  {
    id: 'quick on demand',
    config: { entryFee: 5, maxPlayers: 10, minPlayersToStart: 4 },
    bots: { now: 0, later: 5 },
    opensOnDemand: true,
  },
  {
    id: 'quick without prizes',
    config: { rounds: [{ rankRewardInfo: prizes }, { rankRewardInfo: [] }] },
    bots: { now: 1, later: 0 },
  },
];

export const MEGA_PLANS: readonly MegaPlan[] = [
  {
    id: 'mega',
    config: { entryFee: 25, minPlayersToStart: 12 },
    bots: { now: 0, later: 12 },
    everyMs: 5 * MINUTE_MS,
    aheadMs: 0,
  },
  {
    id: 'mega of the evening',
    config: { entryFee: 50, minPlayersToStart: 20, bonusUsagePercentage: 0.2 },
    bots: { now: 14, later: 10 },
    everyMs: 6 * HOUR_MS,
    aheadMs: 2 * HOUR_MS,
  },
  {
    id: 'mega of the week',
    config: {
      entryFee: 100,
      minPlayersToStart: 30,
      prizePoolConfig: { takeRatePercentage: 0.1, guaranteedMinPlayers: 50 },
    },
    bots: { now: 9, later: 25 },
    everyMs: 24 * HOUR_MS,
    aheadMs: 30 * HOUR_MS,
  },
];
