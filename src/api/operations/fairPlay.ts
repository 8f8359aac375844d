/*
 * Rows for reporting players and seeing who was disqualified, for running contests and their bots,
 * and for the boards of a game. Each row pairs a GraphQL selection with the kinds of its variables
 * and of its answer. The first word of the selection names the field under which the answer is
 * looked up, so it may differ from the name of the operation. Rows that answer `anything` leave
 * the shape of the record to whoever uses them.
 */
import { CashBattleUser } from '../../models/cashBattle.ts';
import {
  ContestSchedulingOpts,
  GetContestConfigTemplateOpts,
  MakeBotsJoinContestOpts,
} from '../../models/inputs.ts';
import { anything, constant, flag, inside, items, list, maybe } from '../../models/kit/kinds.ts';
import { time } from '../../models/kit/time.ts';
import {
  DogFoodLeaderboardEntry,
  ReportReason,
  ReportReviewCase,
  UserReportReasonEnum,
} from '../../models/reports.ts';
import { PageArgs } from '../pagedList.ts';
import { CashBattleUserFields } from './fragments.ts';
import { ID, Int, mutation, query, Str } from './row.ts';

/**
 * The operation is called `reason`, but its answer is read from `getReportReasonsV2`, the first
 * word of the selection.
 */
export const reason = query('reason', {}, 'getReportReasonsV2 { slug reason }', items(ReportReason));

/**
 * Without a description, `$reasonDescription` is declared as optional and not posted at all. As
 * the row is not `repeatable`, a report whose answer got lost is not sent again by itself.
 */
export const reportCashBattleUser = mutation(
  'reportCashBattleUser',
  { cashBattleID: ID, userID: ID, reason: UserReportReasonEnum, reasonDescription: maybe(Str) },
  'reportCashBattleUser(cashBattleID: $cashBattleID, userID: $userID, reason: $reason, reasonDescription: $reasonDescription)',
  anything,
);

/**
 * The answer is taken from under `getCashBattle`, and `inside` then goes one level down to the
 * list. The selection spreads a fragment, so its definition has to travel with the document, or
 * the server cannot resolve the name.
 */
export const getDQUsers = query(
  'getDQUsers',
  { id: ID },
  'getCashBattle(id: $id) { disqualifiedUsers { ...CashBattleUserFields } }',
  inside('disqualifiedUsers', list(CashBattleUser)),
  { fragments: [CashBattleUserFields] },
);

/**
 * The variable ends in `Id` here and in `ID` in the report above. The key in the shape must match
 * the `$` name in the selection letter for letter.
 */
export const getUserReportsWithReviewCase = query(
  'getUserReportsWithReviewCase',
  { cashBattleId: ID },
  'getUserReportsWithReviewCase(cashBattleId: $cashBattleId) { reportedId possibleReviewCase { verdict } }',
  items(ReportReviewCase),
);

/**
 * Callers give `id`; the selection hands it to the server's argument `cashBattleID`.
 */
export const endCashBattle = mutation('endCashBattle', { id: ID }, 'endCashBattle(cashBattleID: $id)', flag);

export const joinBotsToBattle = mutation(
  'joinBotsToBattle',
  { opts: MakeBotsJoinContestOpts },
  'makeBotsJoinContest(opts: $opts)',
  flag,
);

/**
 * Selected for two fields below, `contestRepeatIntervalObj` and `recurrencePattern`, which so come
 * back in the same shape.
 */
const REPEAT = '{ count unit until weekdays }';

/**
 * Both variables may be left out, and are then not posted. The game title stands in the text
 * itself, so a caller cannot choose another.
 */
export const getContestTemplates = query(
  'getContestTemplates',
  { page: maybe(PageArgs), options: maybe(GetContestConfigTemplateOpts) },
  `getContestConfigTemplates(page: $page, gameTitleID: "2", options: $options) { pageInfo { hasPreviousPage hasNextPage startCursor endCursor totalCount } edges { cursor node { id contestMode releaseState startsAt endsAt liveFrom liveUntil config { format entryFee overrideBonusPercentage pointsToStartExtraTime size { totalSize minimumSize } duration { kickOffDuration kickOffDurationWhenFull totalRunningTime minimumRunningTime minimumExtraTime noMoreJoinPeriodBeforeEndTime minimumSizeCheckBeforeStartTime } contestRepeatInterval contestRepeatIntervalObj ${REPEAT} supportedGameModeMaps { name mode map } winnerTakesAll guaranteed } financeStats { gst takeRate basePrizePool winnersPercentage prizePoolDistributionVersion prizePoolStatsVersion } forecastStats { maxPrizePool } recurrencePattern ${REPEAT} practice recurring } } }`,
  anything,
);

/** Answers when each new contest starts; null for one that could not be scheduled. */
export const scheduleContests = mutation(
  'scheduleContests',
  { options: ContestSchedulingOpts },
  'scheduleContests(options: $options) { startsAt }',
  items(inside('startsAt', maybe(time))),
);

export const dogFoodEnable = query('dogFoodEnable', {}, 'me { isLead }', inside('isLead', flag));

export const dogFoodLeaderboard = query(
  'dogFoodLeaderboard',
  {},
  'getLeadsLeaderboard { user { id username slug tag rpmAvatarID } contestPlayed points winnings disqualifiedCount }',
  items(DogFoodLeaderboardEntry),
);

/**
 * The selection builds the `opts` object out of single variables, so no input record is needed.
 * The number of boards and the two limits on iterations are constants that a caller can leave out:
 * given a seed, a grid size and the ranges for obstacles and pieces, the row still posts
 * `numBoards: 5`.
 */
export const veroRodurGenerateBoardSequence = query(
  'veroRodurGenerateBoardSequence',
  {
    seed: Int,
    gridSize: Int,
    numBoards: constant(Int, 5),
    minNumObstacles: Int,
    maxNumObstacles: Int,
    minNumPieces: Int,
    maxNumPieces: Int,
    maxPerPieceIterations: constant(Int, 1000),
    maxFullBoardIterations: constant(Int, 1000),
  },
  'generateVeroRodurBoardSequence(opts: { seed: $seed, gridSize: $gridSize, numBoards: $numBoards, minNumObstacles: $minNumObstacles, maxNumObstacles: $maxNumObstacles, minNumPieces: $minNumPieces, maxNumPieces: $maxNumPieces, maxPerPieceIterations: $maxPerPieceIterations, maxFullBoardIterations: $maxFullBoardIterations }) { boards { seed boardFEN numObstacles optionMismatch solution { row col } } }',
  anything,
);

export const veroRodurGetRandomBoard = query(
  'veroRodurGetRandomBoard',
  {},
  'getRandomVeroRodurBoard { boardId boardFEN }',
  anything,
);
