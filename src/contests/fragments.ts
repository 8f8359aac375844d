/**
 * Builds the GraphQL selections with which contests, their configurations and their players are
 * requested. The pieces are plain strings, put into one another when the module loads, so a
 * constant has to stand above those that use it. A spread such as `...GameTitleFields` merely
 * names a fragment: a document that uses it must carry that fragment's definition as well.
 */
const MAPS = 'supportedGameModeMaps { name mode map }';
const RANGE = '{ minRank maxRank cashReward }';
/**
 * The highest and the current rewards take the same `RANGE`, so a field added there is asked for
 * in both.
 */
const REWARDS = `cashRewards { max ${RANGE} current ${RANGE} }`;
/**
 * Shared by configurations and contests, so that both describe their times with the same fields.
 */
const DURATION = `
  duration { kickOffDuration kickOffDurationWhenFull totalRunningTime noMoreJoinPeriodBeforeEndTime }
`;
/**
 * Stands at the top level of a contest or configuration, beside `config`, which has an `entryFee`
 * of its own.
 */
const ENTRY = `
  entryInfo {
    discount { entryFee percentage }
    feeBreakUp { bonus depositBonus deposit winnings bonusPercentage depositRequired deltaFromMaxBonusUsage }
  }
`;
const TITLE = 'gameTitle { ...GameTitleFields }';
/**
 * Describes what a contest can be created from, so it has neither a state nor start and end times.
 * Its `config` asks for more than that of a listed contest, for example `boXConfig` and
 * `dailyBattleMaxSizeForGuaranteed`.
 */
export const ContestConfigFields = `
  fragment ContestConfigFields on ContestConfig {
    id
    contestMode
    practice
    ${TITLE}
    ${REWARDS}
    config {
      format
      entryFee
      winnerTakesAll
      size {
        totalSize
        minimumSize
        dailyBattleMaxSizeForGuaranteed
      }
      ${DURATION}
      ${MAPS}
      supportedBGMITiers
      guaranteed
      boXConfig {
        x
        minWaitForPMaxInMins
        extraWaitForPMaxInMins
        endDurationInMins
      }
    }
    parallelJoiningLocked
    ${ENTRY}
  }
`;

/**
 * Spread under `currentUser` by the contest page and the player's own lists. The preview fragment
 * does not ask for `currentUser`, so a preview cannot tell how the player stands.
 */
export const CashBattleUserFields = `
  fragment CashBattleUserFields on CashBattleUser {
    user {
      id
      slug
      rpmAvatarID
      username
      tag
      isPrime
      contestsFinished
      totalEarnings
      createdAt
      bgmiTierData { tier updatedAt }
    }
    bonusPoints
    joinedAt
    battlePoints
    rank
    cashReward
    estCashReward
    cancellationReward
    numTopTenPosition
    numTopOnePosition
    kills
    totalPointsDeducted
    gameSessionIDs
    invalidatedGameSessionIDs
    dqData { reasons banned longReason }
  }
`;

/** How a session counts in a contest. */
export const SESSION = `
  gameSessionID
  endsAt
  data {
    invalidatedReason
    invalidated
    points
    tier
    currentRawKillCount
    cashBattleAggregatedKillsDelta
    position
    headstartType
  }
`;

/**
 * What every request asks of a contest. Leave out what changes every second, such as `secondsToStart`: each reload would
 * redraw the whole list.
 */
const LISTED = `
  id
  state
  mode
  scheduled
  practice
  isPublicContest
  ${TITLE}
  ${REWARDS}
  startsAt
  endsAt
  currentSize
  currentSizeHint { message currentInterval totalIntervals }
  config {
    format
    entryFee
    guaranteed
    winnerTakesAll
    size { minimumSize totalSize }
    ${DURATION}
    ${MAPS}
    supportedBGMITiers
  }
  parallelJoiningLocked
  liveCashBattleJoiningAllowed
  ${ENTRY}
  name
  privateCode
  creator { id username }
  financeStats { takeRate }
`;

/** All that the contest's own page shows. */
export const CashBattleFields = `
  fragment CashBattleFields on CashBattle {
    ${LISTED}
    secondsToStart
    endsInSeconds
    cancellationReason
    currentUser {
      ...CashBattleUserFields
      gameSessionsv3 { ${SESSION} }
    }
    leaveCashBattleEnabled
    privateGroupLinks
  }
`;

/** A contest in a list, whether or not the player is in it. */
export const CashBattlePreviewFields = `
  fragment CashBattlePreviewFields on CashBattle {
    ${LISTED}
  }
`;

/** One of the player's own contests in a list. */
export const OwnCashBattleFields = `
  fragment OwnCashBattleFields on CashBattle {
    ${LISTED}
    secondsToStart
    currentUser { ...CashBattleUserFields }
  }
`;

/**
 * Each joinable item asks for both a running `cashBattle` and a `contestConfig`. A document with
 * this fragment therefore needs both of their definitions, and that of `GameTitleFields`, which
 * both spread.
 */
export const TimeSlottedContestGroupFields = `
  fragment TimeSlottedContestGroupFields on TimeSlottedContestGroup {
    metadata {
      slotGroupDescription {
        id
        name
        slotType
        caption
        span { startTime endTime }
        expiresInSeconds
        isLive
      }
      theme
    }
    joinableContests {
      cashBattle { ...CashBattlePreviewFields }
      contestConfig { ...ContestConfigFields }
    }
  }
`;
