/*
 * Declares the GraphQL operations that contests need. Each row joins a name, the types of its
 * variables, the text that is sent and the reader that checks the answer, with options for
 * attempts and fragments where they are needed. The variables must match the `$` names in the
 * text, and the fields asked for must cover what the reader expects. A change to one of these
 * parts therefore mostly needs a change to another.
 */
import { Bool, Float, ID, Int, mutation, query, Rupees, Str, subscription } from '../api/operationRow.ts';
import { CachedLeaderboardEntry, CashBattleUser, ContestRequestPreview } from '../models/cashBattle.ts';
import { CashBattleRewardBreakup } from '../models/contestConfig.ts';
import { CashBattleUserGameSession } from '../models/gameSession.ts';
import {
  ContestForUserToJoinOpts,
  GetModeBasedContestsOpts,
  GetTimeSlottedContestGroupOpts,
  JoinUserCreatedContestOpts,
} from '../models/inputs.ts';
import { anything, constant, flag, inside, maybe, or, whole } from '../models/kit/kinds.ts';
import { readableItems } from '../models/kit/leftOut.ts';
import { GameTitleFields } from '../user/gameTitleFields.ts';
import { Contest, JoinableContest, PlannedContest } from './contest.ts';
import {
  ConflictingContestAndRecommendedContest,
  ContestRequest,
  HomeScreenUserContest,
} from './contestAnswers.ts';
import { ContestPromotionTheme, DayWiseContestGroup } from './contestSlots.ts';
import {
  CashBattleFields,
  CashBattlePreviewFields,
  CashBattleUserFields,
  ContestConfigFields,
  OwnCashBattleFields,
  SESSION,
  TimeSlottedContestGroupFields,
} from './fragments.ts';

/**
 * Shared by the rows that bring a whole contest. Their own texts spread just `CashBattleFields`,
 * but GraphQL wants a definition for each fragment in use, also for one that another fragment
 * spreads.
 */
const wholeContest = { fragments: [CashBattleFields, GameTitleFields, CashBattleUserFields] };
/**
 * A piece of text and not a fragment, so it brings no definitions along. A row that puts it in
 * must list `CashBattlePreviewFields` and `ContestConfigFields` among its own fragments.
 */
const TO_JOIN = `
  cashBattle { ...CashBattlePreviewFields }
  contestConfig { ...ContestConfigFields }
`;

export const getContestConfig = query(
  'getContestConfig',
  { id: ID },
  'getContestConfig(id: $id) { ...ContestConfigFields }',
  PlannedContest,
  { attempts: 1, fragments: [ContestConfigFields, GameTitleFields] },
);

/**
 * Subscribes to the same field, with the same selection and reader, as `getCashBattle` asks for
 * once. Both give a contest of the same shape, so they should change together.
 */
export const getContest = subscription(
  'getContest',
  { id: ID },
  'getCashBattle(id: $id) { ...CashBattleFields }',
  Contest,
  wholeContest,
);

export const getCashBattle = query(
  'getCashBattle',
  { id: ID },
  'getCashBattle(id: $id) { ...CashBattleFields }',
  Contest,
  wholeContest,
);

export const getContestPromotionTheme = query(
  'getContestPromotionTheme',
  {},
  `
    getContestPromotionTheme {
      theme
      slotGroupDescriptions {
        id
        name
        caption
        slotType
        supportedGameModeMaps { name mode map }
        span { startTime endTime }
        expiresInSeconds
        isLive
      }
    }
  `,
  ContestPromotionTheme,
);

/**
 * Written as a mutation but marked `repeatable`, which `joinContest` and `leaveCashBattle` are
 * not.
 */
export const findConflictingContestAndRecommendAlternative = mutation(
  'findConflictingContestAndRecommendAlternative',
  { contest: ContestForUserToJoinOpts },
  `
    findConflictingContestAndRecommendAlternative(contest: $contest) {
      conflictReason
      conflictingContest {
        ...CashBattlePreviewFields
      }
      recommendedContest { ${TO_JOIN} }
    }
  `,
  ConflictingContestAndRecommendedContest,
  { repeatable: true, fragments: [CashBattlePreviewFields, ContestConfigFields, GameTitleFields] },
);

/** By `cashBattleID` or by `configID`. */
export const joinContest = mutation(
  'joinContest',
  {
    cashBattleID: maybe(ID),
    configID: maybe(ID),
    userCreatedContestOpts: maybe(JoinUserCreatedContestOpts),
  },
  `
    joinContestV2(cashBattleID: $cashBattleID, configID: $configID, userCreatedContestOpts: $userCreatedContestOpts) {
      id
      createdAt
      cashBattle { ...CashBattleFields }
      state
      errorReason
    }
  `,
  ContestRequest,
  wholeContest,
);

/**
 * `SESSION` is put in as plain text, so this row lists no fragments. The reader has an empty list
 * to fall back on.
 */
export const getContestUserGameSessions = query(
  'getContestUserGameSessions',
  { cashbattleID: ID, userID: ID },
  `
    getCashBattleUser(cashbattleID: $cashbattleID, userID: $userID) {
      gameSessionsv3 {
        ${SESSION}
        l2rTelemetry {
          t
          type
          data { screenshot { objectID data } }
        }
        gameSession { id state }
      }
    }
  `,
  inside('gameSessionsv3', or(readableItems(CashBattleUserGameSession), [])),
);

export const getDQUsers = query(
  'getDQUsers',
  { id: ID },
  'getCashBattle(id: $id) { disqualifiedUsers { ...CashBattleUserFields } }',
  inside('disqualifiedUsers', or(readableItems(CashBattleUser), [])),
  { fragments: [CashBattleUserFields] },
);

/**
 * Has no empty list to fall back on, unlike `getDQUsers`, so its callers have to reckon with a
 * failed read.
 */
export const getCashBattleUsers = query(
  'getCashBattleUsers',
  { id: ID },
  `
    getCashBattle(id: $id) {
      cachedLeaderboardRange {
        userID
        userName
        tag
        battlePoints
        kills
        numTopTens
        numTopOnes
        gameSessionCount
        invalidatedGameSessionCount
        banned
        disqualified
        rank
        isPrime
        dqReason
        estCashReward
        tierDuringJoin
      }
    }
  `,
  inside('cachedLeaderboardRange', readableItems(CachedLeaderboardEntry)),
  { attempts: 1 },
);

/**
 * Here the fallback stands around `inside` and not within it, so it covers the whole of `me`. It
 * must then have the full shape, the field's name with an empty list.
 */
export const modeBasedContests = query(
  'modeBasedContests',
  { opts: maybe(GetModeBasedContestsOpts) },
  `me { modeBasedContests(opts: $opts) { ${TO_JOIN} } }`,
  or(inside('modeBasedContests', readableItems(JoinableContest)), { modeBasedContests: [] }),
  { fragments: [ContestConfigFields, GameTitleFields, CashBattlePreviewFields] },
);

/**
 * The answer is a bare value, so the text has no selection in braces and `flag` reads it directly.
 */
export const leaveCashBattle = mutation(
  'leaveCashBattle',
  { cashBattleID: ID },
  'leaveCashBattle(cashBattleID: $cashBattleID)',
  flag,
);

export const GetContestsFinished = query(
  'GetContestsFinished',
  { id: ID },
  'user(id: $id) { id contestsFinished }',
  inside('contestsFinished', whole),
);

/**
 * Tells how a request to join stands. It asks for the same state and error as `joinContest`, but
 * for no more of the contest than its id.
 */
export const getContestRequest = query(
  'getContestRequest',
  { id: ID },
  'getContestRequest(id: $id) { id cashBattle { id } state errorReason }',
  ContestRequestPreview,
  { attempts: 1 },
);

export const homeScreenUserContest = query(
  'homeScreenUserContest',
  {},
  `
    me {
      upcomingCashBattles { ...OwnCashBattleFields }
      liveCashBattles { ...OwnCashBattleFields }
      hasCancelledContests
      contestsFinished
    }
  `,
  HomeScreenUserContest,
  { attempts: 1, fragments: [OwnCashBattleFields, GameTitleFields, CashBattleUserFields] },
);

/**
 * Two variables have other names than the arguments they fill: `currPlayerCount` goes to
 * `playerCount` and `maxPlayer` to `maxPlayerCount`. The mega and guaranteed arguments are fixed
 * to false in the text, so callers cannot ask for those. Each row of `breakup` covers a span of
 * ranks.
 */
export const getCashBattlePrizePoolBreakup = query(
  'getCashBattlePrizePoolBreakup',
  { entryFee: Rupees, currPlayerCount: Int, maxPlayer: Int, takeRate: maybe(Float), mode: maybe(Str) },
  `
    getCashBattlePrizePoolBreakup(playerCount: $currPlayerCount, maxPlayerCount: $maxPlayer, entryFee: $entryFee, megaContest: false, guaranteedContest: false, takeRate: $takeRate, mode: $mode) {
      serviceTakeAmount
      actualNetPrizePool
      totalPrizePool
      creatorTakeAmount
      breakup { minRank maxRank cashReward }
    }
  `,
  CashBattleRewardBreakup,
);

/**
 * `includeToday` is fixed to true, while the caller chooses the other two days. A day whose
 * variable is false is left out of the answer altogether: with `includeTomorrow` true and
 * `includeLater` false there are `today` and `tomorrow`, but no `later`. The reader has to accept
 * that.
 */
export const getTimeSlottedContestGroup = query(
  'getTimeSlottedContestGroup',
  {
    opts: maybe(GetTimeSlottedContestGroupOpts),
    includeToday: constant(Bool, true),
    includeTomorrow: Bool,
    includeLater: Bool,
  },
  `
    getTimeSlottedContestGroup(opts: $opts) {
      today @include(if: $includeToday) {
        ...TimeSlottedContestGroupFields
      }
      tomorrow @include(if: $includeTomorrow) {
        ...TimeSlottedContestGroupFields
      }
      later @include(if: $includeLater) {
        ...TimeSlottedContestGroupFields
      }
    }
  `,
  DayWiseContestGroup,
  {
    attempts: 1,
    fragments: [TimeSlottedContestGroupFields, ContestConfigFields, GameTitleFields, CashBattlePreviewFields],
  },
);

/** `readRMGFeatures` reads the answer. */
export const rmgFeature = query(
  'rmgFeature',
  { gameTitleID: maybe(ID) },
  `
    features {
      rmg(gameTitleID: $gameTitleID) {
        openFrom
        openTill
        isOpen
        closedMessage
        parallelContestJoiningDisabledMessage
        eligibleGameTitleIDs {
          ...GameTitleFields
          disabled
        }
        pausedAt
        resumedAt
      }
    }
  `,
  anything,
  { fragments: [GameTitleFields] },
);
