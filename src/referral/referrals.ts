import { enumeration, lenient, type MemberOf } from '../models/kit/enumeration.ts';
import { keyed, maybe, or, rupees, whole } from '../models/kit/kinds.ts';
import { type RecordOf, record } from '../models/kit/record.ts';
import { time } from '../models/kit/time.ts';
import { TarvelinUser } from '../models/user.ts';

/** The steps that a friend takes. */
export type Referralv2StateEnum = MemberOf<typeof Referralv2StateEnum>;
export const Referralv2StateEnum = enumeration('Referralv2StateEnum', {
  signedUp: 'signed_up',
  firstTournamentPlayed: 'first_tournament_played',
  firstDepositMade: 'first_deposit_made',
  unknown: 'unknown',
});

/** What a player's friends have brought so far, and how many have taken each step. */
export type UserReferralStats = RecordOf<typeof UserReferralStats>;
export const UserReferralStats = record('UserReferralStats', () => ({
  totalFriendsReferred: keyed('total', or(whole, 0)),
  totalMoneyEarned: keyed('totalRMGRupees', or(rupees, 0)),
  signedUp: or(whole, 0),
  firstTournamentPlayed: or(whole, 0),
  firstDepositMade: or(whole, 0),
}));

export type UserReferralV2 = RecordOf<typeof UserReferralV2>;
export const UserReferralV2 = record('UserReferralV2', () => ({
  user: TarvelinUser,
  rmgRupeesEarned: rupees,
  nudgeAvailableFrom: maybe(time),
  nextNudgeState: maybe(lenient(Referralv2StateEnum, 'unknown')),
}));

/** What each step of a friend brings. */
export type ReferralBenefits = RecordOf<typeof ReferralBenefits>;
export const ReferralBenefits = record('ReferralBenefits', () => ({
  signUpReward: rupees,
  firstDepositReward: rupees,
  firstTournamentPlayedReward: rupees,
}));
