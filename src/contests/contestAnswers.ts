/*
 * Describes three answers with contests inside: a join under way, a conflict between contests, and
 * the player's own contests on home. Each record pairs its fields with readers, and `keyed` names
 * the field of the answer where that differs from the name used here.
 */
import { ContestRequestState } from '../models/cashBattle.ts';
import { GameTitle } from '../models/contestConfig.ts';
import { enumeration, lenient, type MemberOf } from '../models/kit/enumeration.ts';
import { flag, keyed, maybe, or, rupees, text, whole } from '../models/kit/kinds.ts';
import { dispensable, readableItems } from '../models/kit/leftOut.ts';
import { type RecordOf, record } from '../models/kit/record.ts';
import { time } from '../models/kit/time.ts';
import { Contest, JoinableContest } from './contest.ts';

/** A join under way. */
export type ContestRequest = RecordOf<typeof ContestRequest>;
/**
 * The contest, the fee and the error may be absent, but `id`, `createdAt` and `state` may not.
 */
export const ContestRequest = record('ContestRequest', () => ({
  id: text,
  createdAt: time,
  entryFee: maybe(rupees),
  gameTitle: dispensable(maybe(GameTitle)),
  contest: keyed('cashBattle', maybe(Contest)),
  state: ContestRequestState,
  errorReason: maybe(text),
}));

export type ContestConflictReasonEnum = MemberOf<typeof ContestConflictReasonEnum>;
export const ContestConflictReasonEnum = enumeration('ContestConflictReasonEnum', {
  invalid: 'invalid',
  map: 'map',
  tier: 'tier',
});

export type ConflictingContestAndRecommendedContest = RecordOf<
  typeof ConflictingContestAndRecommendedContest
>;
/**
 * A conflict reason that the enumeration does not know reads as `invalid`. The recommended contest
 * is read as an offer, so it may be a planned one, with an empty `id` and a `configId` to join by.
 */
export const ConflictingContestAndRecommendedContest = record(
  'ConflictingContestAndRecommendedContest',
  () => ({
    conflictReason: lenient(ContestConflictReasonEnum, 'invalid'),
    conflictingContest: maybe(Contest),
    recommendedContest: dispensable(maybe(JoinableContest)),
  }),
);

/** The viewer's own contests, as home shows them. */
export type HomeScreenUserContest = RecordOf<typeof HomeScreenUserContest>;
/**
 * `hasCancelledContests` has no default and must be told, while a missing `contestsFinished`
 * counts as 0.
 */
export const HomeScreenUserContest = record('HomeScreenUserContest', () => ({
  upcoming: keyed('upcomingCashBattles', readableItems(Contest)),
  live: keyed('liveCashBattles', readableItems(Contest)),
  hasCancelledContests: flag,
  contestsFinished: or(whole, 0),
}));
