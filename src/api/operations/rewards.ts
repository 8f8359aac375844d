/*
 * Rows for daily rewards and credits, for referrals, and for the messages, carousels and totals
 * shown to the player. Most hand back the raw record, and a few read a single value out of it.
 * Selections that several fields share are kept as constants or built by a small function, and
 * become part of the text when the module loads. Where a selection starts with `me`, the answer is
 * the record under `me`, with the wanted field still inside it.
 */
import { ReferralContactOptsList, ReferredV2UsersOpts } from '../../models/inputs.ts';
import { anything, constant, flag, inside, maybe, text } from '../../models/kit/kinds.ts';
import { PageArgs } from '../pagedList.ts';
import { ID, Int, mutation, query, Str } from './row.ts';

/** Rewards, referrals and what home shows. Where a row answers `anything`, the record is its feature's own. */

export const dailyLoginsQuestProgress = query(
  'dailyLoginsQuestProgress',
  { userID: ID },
  'dailyLoginsQuestProgress(userID: $userID) { progress rewards { desc { day type data milestone } acquiredReward { rewardID claimed } } }',
  anything,
);

/**
 * Not `repeatable`: when the answer gets lost, the reward may have been claimed already, so the
 * request fails instead of going out a second time.
 */
export const claimReward = mutation(
  'claimReward',
  { rewardID: ID },
  'claimReward(rewardID: $rewardID)',
  anything,
);

/**
 * The reason is filled in here: `{ userID: '1', credits: 5 }` is posted with `reason: 'Instagram'`
 * added.
 */
export const AwardCreditToUser = mutation(
  'AwardCreditToUser',
  { userID: ID, credits: Int, reason: constant(Str, 'Instagram') },
  'awardCreditsToUser(userID: $userID, credits: $credits, reason: $reason)',
  flag,
);

export const userReferralv2Stats = query(
  'userReferralv2Stats',
  { id: ID },
  'userReferralv2Stats(userID: $id) { total totalRMGRupees signedUp firstTournamentPlayed firstDepositMade }',
  anything,
);

export const myReferredV2Users = query(
  'myReferredV2Users',
  { page: maybe(PageArgs), opts: maybe(ReferredV2UsersOpts) },
  'me { referredv2Users(page: $page, opts: $opts) { edges { node { user { id username } rmgRupeesEarned nudgeAvailableFrom nextNudgeState } cursor } pageInfo { hasNextPage hasPreviousPage startCursor endCursor } } }',
  anything,
);

export const referralv2Benefits = query(
  'referralv2Benefits',
  {},
  'referralv2Benefits { signUpReward firstDepositReward firstTournamentPlayedReward }',
  anything,
);

/**
 * `ignoreLastNudgeTime` is fixed in the text, so each call sends it as true and callers have no
 * say in it.
 */
export const nudgeReferredUserv2 = mutation(
  'nudgeReferredUserv2',
  { referredUserID: ID, referrerUserID: ID },
  'nudgeReferredUserv2(referredUserID: $referredUserID, referrerUserID: $referrerUserID, ignoreLastNudgeTime: true) { referredUserID }',
  anything,
);

export const checkContactsForReferral = query(
  'checkContactsForReferral',
  { contacts: ReferralContactOptsList },
  'checkContactsForReferral(contacts: $contacts) { name phoneNumber }',
  anything,
);

export const getHomeScreenNotificationMessage = query(
  'getHomeScreenNotificationMessage',
  {},
  'features { homeScreenNotificationMessage }',
  inside('homeScreenNotificationMessage', maybe(text)),
);

/**
 * The one row here that may be sent while nobody is signed in.
 */
export const getLatestVersion = query(
  'getLatestVersion',
  {},
  'getLatestAppVersionV2 { version releaseNotesLink }',
  anything,
  { isOpen: true },
);

/**
 * Fields of one carousel item, without the braces around them, so that a query can add more of its
 * own. The home carousel does so with `data`.
 */
const CAROUSEL =
  'type deal { id type name bonus { originalPercentage increasedPercentage originalCashbackAmount increasedCashbackAmount maxCashbackAmount } amount { minDeposit maxDeposit } } dailyLoginReward { id type data claimed } withdrawalNudge { winnings }';

export const GetSpecialCarouselData = query(
  'GetSpecialCarouselData',
  {},
  `me { bottomCarouselItems { ${CAROUSEL} } }`,
  anything,
);

export const GetHomeCarouselData = query(
  'GetHomeCarouselData',
  {},
  `me { id topCarouselItems { ${CAROUSEL} data { liveFrom isLive liveUntil } } }`,
  anything,
);

const SPANS = 'currentDay currentWeek lifetime';
/**
 * For totals that are records: `spans('name count')` asks for `name count` under each of the three
 * spans. `SPANS` is for those that are plain values, where GraphQL allows no braces.
 */
const spans = (selection: string) =>
  `currentDay { ${selection} } currentWeek { ${selection} } lifetime { ${selection} }`;

/**
 * Fetches all totals in one request. Plain and nested spans are mixed, so a field that changes
 * from a value to a record on the server has to move from `SPANS` to `spans`.
 */
export const getGlobalStatsForApp = query(
  'getGlobalStatsForApp',
  {},
  `globalStats { winning { aggregate { ${SPANS} } } deposit { aggregate { ${SPANS} } aggregateAmountByUser { ${spans('totalAmount totalUser')} } } bonus { aggregateByReferrals { ${SPANS} } } credit { aggregateByReferrals { ${SPANS} } } order { aggregate { ${SPANS} } aggregateByProduct { ${spans('name count')} } } dailyRewardsClaimedTodayUserCount }`,
  anything,
);
