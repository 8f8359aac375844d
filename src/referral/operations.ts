import { ID, mutation, query } from '../api/operationRow.ts';
import { PageArgs, pageOf } from '../api/pagedList.ts';
import { ReferralContactOptsList, ReferredV2UsersOpts, UserContactInfo } from '../models/inputs.ts';
import { anything, inside, maybe } from '../models/kit/kinds.ts';
import { readableItems } from '../models/kit/leftOut.ts';
import { ReferralBenefits, UserReferralStats, UserReferralV2 } from './referrals.ts';

export const userReferralv2Stats = query(
  'userReferralv2Stats',
  { id: ID },
  `
    userReferralv2Stats(userID: $id) {
      total
      totalRMGRupees
      signedUp
      firstTournamentPlayed
      firstDepositMade
    }
  `,
  UserReferralStats,
);

export const myReferredV2Users = query(
  'myReferredV2Users',
  { page: maybe(PageArgs), opts: maybe(ReferredV2UsersOpts) },
  `
    me {
      referredv2Users(page: $page, opts: $opts) {
        edges {
          node {
            user { id username }
            rmgRupeesEarned
            nudgeAvailableFrom
            nextNudgeState
          }
          cursor
        }
        pageInfo {
          hasNextPage
          hasPreviousPage
          startCursor
          endCursor
        }
      }
    }
  `,
  inside('referredv2Users', pageOf(UserReferralV2)),
);

export const referralv2Benefits = query(
  'referralv2Benefits',
  {},
  `
    referralv2Benefits {
      signUpReward
      firstDepositReward
      firstTournamentPlayedReward
    }
  `,
  ReferralBenefits,
);

export const nudgeReferredUserv2 = mutation(
  'nudgeReferredUserv2',
  { referredUserID: ID, referrerUserID: ID },
  `
    nudgeReferredUserv2(referredUserID: $referredUserID, referrerUserID: $referrerUserID, ignoreLastNudgeTime: true) {
      referredUserID
    }
  `,
  anything,
);

export const checkContactsForReferral = query(
  'checkContactsForReferral',
  { contacts: ReferralContactOptsList },
  'checkContactsForReferral(contacts: $contacts) { name phoneNumber }',
  readableItems(UserContactInfo),
);
