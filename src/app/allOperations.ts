import type { AnyOperation } from '../api/operation.ts';
import * as auth from '../auth/operations.ts';
import * as contests from '../contests/operations.ts';
import * as custom from '../custom/operations.ts';
import * as fairplay from '../fairplay/operations.ts';
import * as games from '../games/operations.ts';
import * as home from '../home/operations.ts';
import * as referral from '../referral/operations.ts';
import * as rewards from '../rewards/operations.ts';
import * as staff from '../staff/operations.ts';
import * as twist from '../twist/operations.ts';
import * as user from '../user/operations.ts';
import * as wallet from '../wallet/operations.ts';
import * as app from './operations.ts';

/**
 * Everything that the app can ask. For tools and tests: a screen imports its rows from their feature, and so
 * loads no others.
 */
export const operations: readonly AnyOperation[] = [
  app,
  auth,
  contests,
  custom,
  fairplay,
  games,
  home,
  referral,
  rewards,
  staff,
  twist,
  user,
  wallet,
].flatMap((rows) => Object.values<AnyOperation>(rows));
