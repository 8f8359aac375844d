/*
 * Describes the two mutations that the notification code sends.
 */
import { ID, Int, mutation, Str } from '../api/operationRow.ts';
import { anything, constant, flag, secret } from '../models/kit/kinds.ts';

export const UpdateDeviceToken = mutation(
  'UpdateDeviceToken',
  { token: secret(Str) },
  'updateDeviceToken(token: $token) { id }',
  anything,
  { repeatable: true },
);

/**
 * Not marked as repeatable, unlike the one above; awardCredits sends it through sendOnce. The
 * constant supplies `reason`, so callers leave it out.
 */
export const AwardCreditToUser = mutation(
  'AwardCreditToUser',
  { userID: ID, credits: Int, reason: constant(Str, 'Instagram') },
  'awardCreditsToUser(userID: $userID, credits: $credits, reason: $reason)',
  flag,
);
