import { Bool, ID, mutation, query, Str } from '../api/operationRow.ts';
import { anything, flag, inside, secret } from '../models/kit/kinds.ts';
import { FTUEState, SignedInUser, TarvelinUser } from '../models/user.ts';
import { GameTitleFields } from './gameTitleFields.ts';

export const CurrentUser = query(
  'CurrentUser',
  {},
  `
    me {
      id
      username
      slug
      tag
      email
      phoneNumber
      rpmAvatarID
      gameTitle { ...GameTitleFields disabled }
      referralCode
      tags
      credits
      signUpRewardClaimed
      primeStatusInfo {
        status
        acquiredAt
        revokedAt
        contestsRequiredForPrimeStatus
        contestsFinished
        rmgRupeesDeposited
        rmgDepositRequiredForPrimeStatus
      }
      strikeTier {
        tier
        enforcedAt
        revokesAfter
        isJoiningContestAllowed
        isWithdrawalAllowed
        isShopAllowed
      }
      journeyBonusPercentage
      journeyBonusMaxUsage
      signUpBonusV2
      contestsFinished
      firstContestFinished
      fingerprint
      ftueStateV2
      createdAt
      bgmiTierData {
        tier
        tierRank
        updatedAt
        nextUpdateAt
        source
      }
    }
  `,
  SignedInUser,
  { fragments: [GameTitleFields] },
);

export const dogFoodEnable = query('dogFoodEnable', {}, 'me { isLead }', inside('isLead', flag));

/** All flags are sent, including the empty ones. */
export const updateFTUEState = mutation(
  'updateFTUEState',
  { opts: { ...FTUEState, type: { name: 'Any' } } },
  'updateFTUEStateV2(opts: $opts)',
  flag,
  { repeatable: true },
);

export const updateUserGameTitle = mutation(
  'updateUserGameTitle',
  { gameTitleID: ID },
  `
    updateUserGameTitle(gameTitleID: $gameTitleID) {
      id
      gameTitle { ...GameTitleFields }
    }
  `,
  TarvelinUser,
  { repeatable: true, fragments: [GameTitleFields] },
);

export const UpdateUsername = mutation(
  'UpdateUsername',
  { username: secret(Str), validateOnly: Bool },
  'updateUsername(username: $username, validateOnly: $validateOnly) { username }',
  anything,
);

export const getBasicUser = query(
  'getBasicUser',
  { id: ID },
  `
    user(id: $id) {
      id
      username
      slug
      tag
      email
      createdAt
      bgmiTierData { tier updatedAt nextUpdateAt }
    }
  `,
  TarvelinUser,
);

export const DeleteUser = mutation('DeleteUser', { userID: ID }, 'deleteUser(userID: $userID)', anything);

export const UserByReferralCode = query(
  'UserByReferralCode',
  { code: secret(Str) },
  'userByReferralCode(code: $code) { id username }',
  TarvelinUser,
  { isOpen: true },
);
