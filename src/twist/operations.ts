/*
 * Describes the server's tournament operations as rows of name, variables, GraphQL call and reader
 * of the answer. Nothing is sent from here: a caller hands a row and its variables to the API
 * client, as the refresh key of the show's card does. Among the mutations, joining, leaving and
 * adding bots are not marked as repeatable.
 */
import { Int, mutation, query, Str } from '../api/operationRow.ts';
import { EntryFeeBreakUp } from '../models/contestConfig.ts';
import { UpdateScoreOpts } from '../models/inputs.ts';
import { constant, flag, maybe, text } from '../models/kit/kinds.ts';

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

/**
 * Either id may be absent, so the fee can be asked for a tournament or for a configuration. The
 * selected fields feed EntryFeeBreakUp, so the two have to change together.
 */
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

/**
 * Unlike in joining, the tournament's id is required.
 */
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

export const resetAllBots = mutation('resetAllBots', {}, 'resetAllBots', flag, { repeatable: true });

/**
 * The count is fixed at null, so a caller names only the tournament. Sending this twice could add
 * bots twice, and it carries no repeatable mark.
 */
export const addBotsToTwistTournament = mutation(
  'addBotsToTwistTournament',
  { tournamentID: Str, count: constant(Int, null) },
  'addBotsToTwistTournament(tournamentID: $tournamentID, count: $count)',
  flag,
);

/**
 * A second resume asks for the same state as the first, so repeating it is allowed, as it is for a
 * pause.
 */
export const resumeTwistTournament = mutation(
  'resumeTwistTournament',
  { tournamentID: Str },
  'resumeTwistTournament(tournamentID: $tournamentID)',
  flag,
  { repeatable: true },
);

export const pauseTwistTournament = mutation(
  'pauseTwistTournament',
  { tournamentID: Str },
  'pauseTwistTournament(tournamentID: $tournamentID)',
  flag,
  { repeatable: true },
);
