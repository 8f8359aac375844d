import { ID, mutation, query } from '../api/operationRow.ts';
import { anything } from '../models/kit/kinds.ts';

export const dailyLoginsQuestProgress = query(
  'dailyLoginsQuestProgress',
  { userID: ID },
  `
    dailyLoginsQuestProgress(userID: $userID) {
      progress
      rewards {
        desc { day type data milestone }
        acquiredReward { rewardID claimed }
      }
    }
  `,
  anything,
);

export const claimReward = mutation(
  'claimReward',
  { rewardID: ID },
  'claimReward(rewardID: $rewardID)',
  anything,
);

const CAROUSEL = `
  type
  deal {
    id
    type
    name
    bonus {
      originalPercentage
      increasedPercentage
      originalCashbackAmount
      increasedCashbackAmount
      maxCashbackAmount
    }
    amount { minDeposit maxDeposit }
  }
  dailyLoginReward { id type data claimed }
  withdrawalNudge { winnings }
`;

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
