import { pageOf } from '../page.ts';
import type { Part } from '../part.ts';
import { rows } from './rows.ts';

export const referrals: Part = {
  queries: {
    userReferralv2Stats: () => ({
      total: 40,
      totalRMGRupees: 1200,
      signedUp: 40,
      firstTournamentPlayed: 25,
      firstDepositMade: 10,
    }),
    referralv2Benefits: () => ({ signUpReward: 10, firstDepositReward: 50, firstTournamentPlayedReward: 20 }),
    checkContactsForReferral: ({ contacts }) => contacts.contacts.slice(0, 5),
  },
  mutations: {
    nudgeReferredUserv2: ({ referredUserID, referrerUserID }) => ({
      referredUserID,
      referrerUserID,
      alreadyNudgedToday: false,
      nudgedAction: 'first_deposit_made',
    }),
  },
  userFields: {
    referredv2Users: (_, { page }, { world }) =>
      pageOf(
        rows((number) => ({
          id: `friend-${number}`,
          user: { id: `friend-${number}`, username: `Friend${number}` },
          rmgRupeesEarned: 10 * (number % 4),
          nudgeAvailableFrom: world.now(),
          nextNudgeState: 'first_deposit_made',
        })),
        page,
      ),
  },
};
