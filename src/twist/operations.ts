import { mutation, query, Str } from '../api/operationRow.ts';
import { EntryFeeBreakUp } from '../models/contestConfig.ts';
import { UpdateScoreOpts } from '../models/inputs.ts';
import { flag, maybe, text } from '../models/kit/kinds.ts';

/** Answers whether the change counts. The server counts one of the same time once, so it may be sent again. */
export const updateTournamentScore = mutation(
  'updateTournamentScore',
  { opts: UpdateScoreOpts },
  'updateTournamentScore(opts: $opts)',
  flag,
  { repeatable: true },
);

/** Answers the id of the tournament that the player is now in. */
export const joinTwistTournament = mutation(
  'joinTwistTournament',
  { configID: maybe(Str), tournamentID: maybe(Str) },
  'joinTwistTournament(configID: $configID, tournamentID: $tournamentID)',
  text,
);

export const getTwistTournamentEntryFeeBreakup = query(
  'getTwistTournamentEntryFeeBreakup',
  { tournamentID: maybe(Str), configID: maybe(Str) },
  `
    getTwistTournamentEntryFeeBreakup(tournamentID: $tournamentID, configID: $configID) {
      bonus
      depositBonus
      deposit
      winnings
      bonusPercentage
      depositRequired
      deltaFromMaxBonusUsage
    }
  `,
  EntryFeeBreakUp,
);

export const leaveTwistTournament = mutation(
  'leaveTwistTournament',
  { tournamentID: Str },
  'leaveTwistTournament(tournamentID: $tournamentID)',
  flag,
);

/** For staff, who have changed a configuration. */
export const recalculateTwistTournamentConfigPrizePool = mutation(
  'recalculateTwistTournamentConfigPrizePool',
  { configID: Str },
  'recalculateTwistTournamentConfigPrizePool(configID: $configID)',
  flag,
  { repeatable: true },
);
