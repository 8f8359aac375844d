/*
 * Describes contests as the server reports them: their states, the players' entries, the rows of
 * the leaderboard and the progress of a request to join. Most numbers in an entry or a row fall
 * back to a default, so screens can count on a value, while a `maybe` field has to be checked
 * first. Where the server's name for a field differs from the app's, `keyed` gives the server's
 * one.
 */
import { TierEnum } from './contestConfig.ts';
import { CashBattleUserGameSession } from './gameSession.ts';
import { enumeration, lenient, type MemberOf } from './kit/enumeration.ts';
import { flag, inside, keyed, list, maybe, or, rupees, text, whole } from './kit/kinds.ts';
import { readableItems } from './kit/leftOut.ts';
import { type RecordOf, record } from './kit/record.ts';
import { time } from './kit/time.ts';
import { TarvelinUser } from './user.ts';

export type CashBattleState = MemberOf<typeof CashBattleState>;
/**
 * Compare with the keys, not with the server's words: `in_review` is `review` here, and the
 * `bo_x_` states begin with `boxLive`.
 */
export const CashBattleState = enumeration('CashBattleState', {
  unknown: 'unknown',
  open: 'open',
  full: 'full',
  live: 'live',
  done: 'done',
  review: 'in_review',
  cancelled: 'cancelled',
  paused: 'paused',
  boxLiveWaitingForPMax: 'bo_x_live_waiting_for_p_max',
  boxLiveWaitingExtraForPMax: 'bo_x_live_waiting_extra_for_p_max',
  boxLiveCountingDownToEnd: 'bo_x_live_counting_down_to_end',
});

export type ReviewCaseVerdictReasonEnum = MemberOf<typeof ReviewCaseVerdictReasonEnum>;
/**
 * `CashBattleUserDQData` reads these leniently, so a reason that is not listed arrives as
 * `unknown` and does not spoil the entry.
 */
export const ReviewCaseVerdictReasonEnum = enumeration('ReviewCaseVerdictReasonEnum', {
  unknown: 'unknown',
  botGames: 'bot_games',
  duplicateScreenshot: 'duplicate_screenshot',
  youtube: 'youtube',
  inGameCheats: 'in_game_cheats',
  editedScreenshot: 'edited_screenshot',
  libraryScreenshot: 'library_screenshot',
  tooManyUsernames: 'too_many_usernames',
  resultCorrection: 'result_correction',
  headStart: 'head_start',
  wrongTier: 'wrong_tier',
  aiMode: 'ai_mode',
  unrankedMode: 'unranked_mode',
  playingHighlights: 'playing_highlights',
  suspiciousHighKills: 'suspicious_high_kills',
  cheatingViaTeammate: 'cheating_via_teammate',
  smurfing: 'smurfing',
  derankViaSuicide: 'derank_via_suicide',
  derankViaEarlyExit: 'derank_via_early_exit',
  playingWithFriends: 'playing_with_friends',
  fpVector: 'fp_vector',
});

export type CashBattleUserDQData = RecordOf<typeof CashBattleUserDQData>;
/**
 * `reason` is filled from the server's `longReason`, whereas `reasons` holds the listed codes.
 */
export const CashBattleUserDQData = record('CashBattleUserDQData', () => ({
  banned: flag,
  reason: keyed('longReason', text),
  reasons: list(lenient(ReviewCaseVerdictReasonEnum, 'unknown')),
}));

/** One player's entry in a contest. */
export type CashBattleUser = RecordOf<typeof CashBattleUser>;
/**
 * An entry without a user gets one with the id `1`, so `user` is present in what is read. `rank`
 * is -1 without a rank, which is less than first place, so sorting or comparing ranks has to treat
 * it apart. `cashReward` stays absent when none is given, but `estCashReward` becomes 0, so only
 * the former tells "not given" from "nothing won".
 */
export const CashBattleUser = record(
  'CashBattleUser',
  () => ({
    user: or(TarvelinUser, { id: '1' }),
    battlePoints: or(whole, 0),
    /** -1: no rank. */
    rank: or(whole, -1),
    cashReward: maybe(rupees),
    estCashReward: or(rupees, 0),
    cancellationReward: or(rupees, 0),
    joinedAt: maybe(time),
    gameSessionsv3: or(readableItems(CashBattleUserGameSession), []),
    gameSessionIDs: list(text),
    invalidatedGameSessionIDs: list(text),
    bonusPoints: or(whole, 0),
    numTopTenPosition: or(whole, 0),
    numTopOnePosition: or(whole, 0),
    totalPointsDeducted: or(whole, 0),
    kills: or(whole, 0),
    dqData: maybe(CashBattleUserDQData),
    creatorTakeAmount: maybe(rupees),
  }),
  { defaultIsMeant: [] },
);

export type CashBattleCurrentSizeHint = RecordOf<typeof CashBattleCurrentSizeHint>;
/**
 * With nothing sent, the hint is `Full` at interval 0 of 1, so a share worked out from the two
 * defaults is 0 / 1 = 0 and not a division by zero.
 */
export const CashBattleCurrentSizeHint = record('CashBattleCurrentSizeHint', () => ({
  message: or(text, 'Full'),
  currentInterval: or(whole, 0),
  totalIntervals: or(whole, 1),
}));

export type ContestRequestState = MemberOf<typeof ContestRequestState>;
/**
 * There is no `unknown` here, and `ContestRequestPreview` reads its state strictly, so a state
 * that is not listed makes reading the preview fail.
 */
export const ContestRequestState = enumeration('ContestRequestState', {
  inQueue: 'in_queue',
  assigned: 'assigned',
  errored: 'errored',
  timedOut: 'timed_out',
});

/** One row of a contest's leaderboard, as the server keeps it for a while. */
export type CachedLeaderboardEntry = RecordOf<typeof CachedLeaderboardEntry>;
/**
 * Unlike in `CashBattleUser`, `rank` has no default of -1 here. The tier is read leniently: a
 * missing or unlisted one becomes `unknown`.
 */
export const CachedLeaderboardEntry = record('CachedLeaderboardEntry', () => ({
  userID: text,
  username: keyed('userName', text),
  userTag: keyed('tag', text),
  isPrime: or(flag, false),
  rank: whole,
  battlePoints: or(whole, 0),
  kills: or(whole, 0),
  numTopTens: or(whole, 0),
  numTopOnes: or(whole, 0),
  gameSessionCount: or(whole, 0),
  invalidatedGameSessionCount: or(whole, 0),
  banned: or(flag, false),
  disqualified: or(flag, false),
  estCashReward: or(rupees, 0),
  dqReason: maybe(text),
  tierDuringJoin: or(lenient(TierEnum, 'unknown'), 'unknown'),
}));

/** What the polling of a join sees. */
export type ContestRequestPreview = RecordOf<typeof ContestRequestPreview>;
/**
 * The server nests the contest in an object, of which just the id is kept: `{ cashBattle: { id:
 * '7' } }` gives the `cashBattleId` `7`. It may be absent, so check it before opening the contest.
 */
export const ContestRequestPreview = record('ContestRequestPreview', () => ({
  id: text,
  cashBattleId: keyed('cashBattle', maybe(inside('id', text))),
  state: ContestRequestState,
  errorReason: maybe(text),
}));
