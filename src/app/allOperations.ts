import type { AnyOperation } from '../api/operation.ts';
import * as auth from '../auth/operations.ts';
import * as contests from '../contests/operations.ts';
import * as custom from '../custom/operations.ts';
import * as fairplay from '../fairplay/operations.ts';
import * as games from '../games/operations.ts';
import * as home from '../home/operations.ts';
import * as notifications from '../notifications/operations.ts';
import * as referral from '../referral/operations.ts';
import * as rewards from '../rewards/operations.ts';
import * as staff from '../staff/operations.ts';
import * as twist from '../twist/operations.ts';
import * as updates from '../updates/operations.ts';
import * as user from '../user/operations.ts';
import * as wallet from '../wallet/operations.ts';

/**
 * Everything that the app can ask. For tools and tests: a screen imports its rows from their feature, and so
 * loads no others.
 */
export const operations: readonly AnyOperation[] = [
  auth,
  contests,
  custom,
  fairplay,
  games,
  home,
  notifications,
  referral,
  rewards,
  staff,
  twist,
  updates,
  user,
  wallet,
].flatMap((rows) => Object.values<AnyOperation>(rows));
