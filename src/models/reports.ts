import { enumeration, lenient, type MemberOf } from './kit/enumeration.ts';
import { maybe, rupees, text, whole } from './kit/kinds.ts';
import { type RecordOf, record } from './kit/record.ts';
import { TarvelinUser } from './user.ts';

/** Why a player reports another. The members bear their wire texts. */
export type UserReportReasonEnum = MemberOf<typeof UserReportReasonEnum>;
export const UserReportReasonEnum = enumeration('UserReportReasonEnum', {
  invalid: 'invalid',
  in_game_cheats: 'in_game_cheats',
  duplicate_image: 'duplicate_image',
  bot_game: 'bot_game',
  screenshot: 'screenshot',
  head_start: 'head_start',
  suspicious_kill_rate: 'suspicious_kill_rate',
  smurfing: 'smurfing',
  hacking: 'hacking',
  fake_game_play: 'fake_game_play',
  wrong_contest_map: 'wrong_contest_map',
  de_ranking: 'de_ranking',
  wrong_rank: 'wrong_rank',
  friends_lobby: 'friends_lobby',
});

export type ReportReason = RecordOf<typeof ReportReason>;
export const ReportReason = record('ReportReason', () => ({
  slug: text,
  reason: lenient(UserReportReasonEnum, 'invalid'),
}));

export type ReviewCaseVerdictEnum = MemberOf<typeof ReviewCaseVerdictEnum>;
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
