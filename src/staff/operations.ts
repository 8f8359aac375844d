/*
 * Describes the GraphQL operations of the staff pages as values. Each one joins an operation name,
 * the kinds of its variables, the text of the field it asks for and a reader for the answer. The
 * names in the variables object have to match the `$` names in the text, because the text is a
 * plain string that the type checker does not compare with them. Mutations that only report back
 * use `flag`, while the others describe the shape of what they select.
 */
import { ID, mutation, query, Rupees } from '../api/operationRow.ts';
import { PageArgs, pageOf } from '../api/pagedList.ts';
import {
  ContestSchedulingOpts,
  GetContestConfigTemplateOpts,
  MakeBotsJoinContestOpts,
} from '../models/inputs.ts';
import { flag, inside, maybe, wholeList } from '../models/kit/kinds.ts';
import { readableItems } from '../models/kit/leftOut.ts';
import { time } from '../models/kit/time.ts';
import { DogFoodLeaderboardEntry } from '../models/reports.ts';
import { ConfigTemplates } from './contests/configTemplate.ts';

/**
 * The variable is `id`, but the field calls its argument `cashBattleID`. The text joins the two,
 * so renaming the variable means changing `$id` as well.
 */
export const endCashBattle = mutation('endCashBattle', { id: ID }, 'endCashBattle(cashBattleID: $id)', flag);

export const joinBotsToBattle = mutation(
  'joinBotsToBattle',
  { opts: MakeBotsJoinContestOpts },
  'makeBotsJoinContest(opts: $opts)',
  flag,
);

/**
 * GraphQL has no way to ask for a whole object, so its fields must be named. Both
 * `contestRepeatIntervalObj` and `recurrencePattern` splice in this one selection, so a field
 * added here is requested for both.
 */
const REPEAT = '{ count unit until weekdays }';

/**
 * The game title is written into the text, so callers can choose only the page and the options,
 * and may leave out either. A field that is added to the selection reaches callers only if
 * `ConfigTemplates` reads it too.
 */
export const getContestTemplates = query(
  'getContestTemplates',
  { page: maybe(PageArgs), options: maybe(GetContestConfigTemplateOpts) },
  `
    getContestConfigTemplates(page: $page, gameTitleID: "2", options: $options) {
      pageInfo {
        hasPreviousPage
        hasNextPage
        startCursor
        endCursor
        totalCount
      }
      edges {
        cursor
        node {
          id
          contestMode
          releaseState
          startsAt
          endsAt
          liveFrom
          liveUntil
          config {
            format
            entryFee
            overrideBonusPercentage
            pointsToStartExtraTime
            size { totalSize minimumSize }
            duration {
              kickOffDuration
              kickOffDurationWhenFull
              totalRunningTime
              minimumRunningTime
              minimumExtraTime
              noMoreJoinPeriodBeforeEndTime
              minimumSizeCheckBeforeStartTime
            }
            contestRepeatInterval
            contestRepeatIntervalObj ${REPEAT}
            supportedGameModeMaps { name mode map }
            winnerTakesAll
            guaranteed
          }
          financeStats {
            gst
            takeRate
            basePrizePool
            winnersPercentage
            prizePoolDistributionVersion
            prizePoolStatsVersion
          }
          forecastStats { maxPrizePool }
          recurrencePattern ${REPEAT}
          practice
          recurring
        }
      }
    }
  `,
  pageOf(ConfigTemplates),
);

/** Returns the start of each new contest, or null for one that could not be scheduled. */
export const scheduleContests = mutation(
  'scheduleContests',
  { options: ContestSchedulingOpts },
  'scheduleContests(options: $options) { startsAt }',
  wholeList(inside('startsAt', maybe(time))),
);

export const dogFoodLeaderboard = query(
  'dogFoodLeaderboard',
  {},
  `
    getLeadsLeaderboard {
      user { id username slug tag rpmAvatarID }
      contestPlayed
      points
      winnings
      disqualifiedCount
    }
  `,
  readableItems(DogFoodLeaderboardEntry),
);

/**
 * Only the user is required. Each of the three amounts may be absent, so a caller can name one of
 * them without the others.
 */
export const updateUserProperties = mutation(
  'updateUserProperties',
  { userID: ID, rmgBonus: maybe(Rupees), rmgDeposit: maybe(Rupees), rmgWinnings: maybe(Rupees) },
  'updateUserProperties(userID: $userID, rmgBonus: $rmgBonus, rmgDeposit: $rmgDeposit, rmgWinnings: $rmgWinnings)',
  flag,
);

/**
 * The only mutation here that is declared `repeatable`. The others start, end or change something,
 * so check what a second run would do before giving them the same option.
 */
export const clearUserKYC = mutation('clearUserKYC', { userID: ID }, 'clearUserKYC(userID: $userID)', flag, {
  repeatable: true,
});
