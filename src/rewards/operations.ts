/*
 * Two GraphQL operations on the daily login rewards: the query's answer is read through
 * `DailyLoginsQuestProgress`, while the mutation selects no fields and so takes `anything` as its
 * answer.
 */
import { ID, mutation, query } from '../api/operationRow.ts';
import { anything } from '../models/kit/kinds.ts';
import { DailyLoginsQuestProgress } from './dailyRewards.ts';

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
  DailyLoginsQuestProgress,
);

export const claimReward = mutation(
  'claimReward',
  { rewardID: ID },
  'claimReward(rewardID: $rewardID)',
  anything,
);
