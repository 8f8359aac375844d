const MAPS = 'supportedGameModeMaps { name mode map }';
const RANGE = '{ minRank maxRank cashReward }';
const REWARDS = `cashRewards { max ${RANGE} current ${RANGE} }`;
const HINT = 'currentSizeHint { message currentInterval }';
const WHOLE_HINT = 'currentSizeHint { message currentInterval totalIntervals }';
const SIZE = 'size { minimumSize totalSize }';
const RUN = 'kickOffDuration kickOffDurationWhenFull totalRunningTime';
const DURATION = `duration { ${RUN} }`;
const WHOLE_DURATION = `duration { ${RUN} noMoreJoinPeriodBeforeEndTime }`;
const DISCOUNT = 'discount { entryFee percentage }';
const FEE = 'bonus depositBonus deposit winnings bonusPercentage depositRequired deltaFromMaxBonusUsage';
const ENTRY = `entryInfo { ${DISCOUNT} feeBreakUp { ${FEE} } }`;
const SHORT_TITLE = 'gameTitle { id name preference assetName androidPkg }';
const CREATOR = 'name privateCode creator { id username }';
const TITLE = 'gameTitle { ...GameTitleFields }';
const DISQUALIFICATION = 'dqData { reasons banned longReason }';
const LISTED_CONFIG = `
  config {
    guaranteed
    entryFee
    format
    winnerTakesAll
    ${SIZE}
    ${DURATION}
    ${MAPS}
    supportedBGMITiers
  }
`;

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
      ${WHOLE_DURATION}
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
    ${DISQUALIFICATION}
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

export const CashBattleFields = `
  fragment CashBattleFields on CashBattle {
    id
    state
    endsAt
    endsInSeconds
    mode
    scheduled
    practice
    isPublicContest
    ${TITLE}
    ${REWARDS}
    startsAt
    secondsToStart
    cancellationReason
    currentSize
    ${WHOLE_HINT}
    config {
      format
      entryFee
      guaranteed
      winnerTakesAll
      ${SIZE}
      ${WHOLE_DURATION}
      ${MAPS}
      supportedBGMITiers
    }
    currentUser {
      ...CashBattleUserFields
      gameSessionsv3 { ${SESSION} }
    }
    leaveCashBattleEnabled
    parallelJoiningLocked
    ${ENTRY}
    liveCashBattleJoiningAllowed
    ${CREATOR}
    financeStats { takeRate }
    privateGroupLinks
  }
`;

export const CashBattlePreviewFields = `
  fragment CashBattlePreviewFields on CashBattle {
    id
    ${SHORT_TITLE}
    ${REWARDS}
    isPublicContest
    financeStats { takeRate }
    startsAt
    endsAt
    state
    mode
    scheduled
    practice
    parallelJoiningLocked
    currentSize
    ${HINT}
    entryInfo {
      ${DISCOUNT}
      feeBreakUp {
        bonus
        depositBonus
        bonusPercentage
        deposit
        winnings
        depositRequired
        deltaFromMaxBonusUsage
      }
    }
    ${CREATOR}
    ${LISTED_CONFIG}
  }
`;

export const CustomCashBattleFields = `
  fragment CustomCashBattleFields on CashBattle {
    id
    ${SHORT_TITLE}
    ${REWARDS}
    startsAt
    state
    mode
    scheduled
    parallelJoiningLocked
    currentSize
    ${HINT}
    entryInfo {
      ${DISCOUNT}
      feeBreakUp {
        bonus
        bonusPercentage
        deposit
        winnings
        depositRequired
        deltaFromMaxBonusUsage
      }
    }
    ${LISTED_CONFIG}
    ${CREATOR}
  }
`;

export const UpcomingCashBattleFields = `
  fragment UpcomingCashBattleFields on CashBattle {
    id
    state
    mode
    scheduled
    practice
    ${REWARDS}
    startsAt
    secondsToStart
    currentSize
    ${WHOLE_HINT}
    config {
      format
      entryFee
      guaranteed
      ${SIZE}
      ${DURATION}
      supportedBGMITiers
      ${MAPS}
    }
    currentUser {
      user { id rpmAvatarID username }
      battlePoints
      rank
    }
  }
`;

export const LiveCashBattleFields = `
  fragment LiveCashBattleFields on CashBattle {
    id
    state
    startsAt
    endsAt
    endsInSeconds
    mode
    scheduled
    practice
    ${REWARDS}
    currentSize
    ${HINT}
    config {
      format
      entryFee
      guaranteed
      ${SIZE}
      ${DURATION}
      supportedBGMITiers
      ${MAPS}
    }
    currentUser {
      user { id rpmAvatarID }
      battlePoints
      rank
      estCashReward
      numTopTenPosition
      numTopOnePosition
      kills
      ${DISQUALIFICATION}
    }
  }
`;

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
