/*
 * Defines how player reports, their review and a leaderboard row are read from the server's JSON.
 * Each exported type is derived from the constant of the same name, so a field is added in one
 * place and its type follows.
 */
import { enumeration, lenient, type MemberOf } from './kit/enumeration.ts';
import { maybe, rupees, text, whole } from './kit/kinds.ts';
import { type RecordOf, record } from './kit/record.ts';
import { TarvelinUser } from './user.ts';

/** Why a player reports another. */
export type UserReportReasonEnum = MemberOf<typeof UserReportReasonEnum>;
/**
 * The keys are the names used in code and the values are the server's spelling, so `bot_game` is
 * read as `botGame`. `invalid` doubles as the fallback in `ReportReason`.
 */
export const UserReportReasonEnum = enumeration('UserReportReasonEnum', {
  invalid: 'invalid',
  inGameCheats: 'in_game_cheats',
  duplicateImage: 'duplicate_image',
  botGame: 'bot_game',
  screenshot: 'screenshot',
  headStart: 'head_start',
  suspiciousKillRate: 'suspicious_kill_rate',
  smurfing: 'smurfing',
  hacking: 'hacking',
  fakeGamePlay: 'fake_game_play',
  wrongContestMap: 'wrong_contest_map',
  deRanking: 'de_ranking',
  wrongRank: 'wrong_rank',
  friendsLobby: 'friends_lobby',
});

export type ReportReason = RecordOf<typeof ReportReason>;
export const ReportReason = record('ReportReason', () => ({
  slug: text,
  reason: lenient(UserReportReasonEnum, 'invalid'),
}));

export type ReviewCaseVerdictEnum = MemberOf<typeof ReviewCaseVerdictEnum>;
/**
 * `invalid` is both a verdict that can be sent and the fallback for an unknown one, so the two
 * cannot be told apart after reading.
 */
export const ReviewCaseVerdictEnum = enumeration('ReviewCaseVerdictEnum', {
  good: 'good',
  bad: 'bad',
  invalid: 'invalid',
});

const PossibleReviewCase = record('PossibleReviewCase', () => ({
  verdict: lenient(ReviewCaseVerdictEnum, 'invalid'),
}));

export type ReportReviewCase = RecordOf<typeof ReportReviewCase>;
export const ReportReviewCase = record('ReportReviewCase', () => ({
  reportedId: text,
  possibleReviewCase: maybe(PossibleReviewCase),
}));

export type DogFoodLeaderboardEntry = RecordOf<typeof DogFoodLeaderboardEntry>;
export const DogFoodLeaderboardEntry = record('DogFoodLeaderboardEntry', () => ({
  user: TarvelinUser,
  contestPlayed: whole,
  points: whole,
  winnings: rupees,
}));
