import type { AnyOperation } from './operation.ts';
import * as contests from './operations/contests.ts';
import * as customContests from './operations/customContests.ts';
import * as fairPlay from './operations/fairPlay.ts';
import * as rewards from './operations/rewards.ts';
import * as twist from './operations/twist.ts';
import * as users from './operations/users.ts';
import * as wallet from './operations/wallet.ts';

/**
 * Everything that the app can ask, each row under its name. For tools and tests: a screen imports its rows
 * from their file, and so loads no others.
 */
export const operations: readonly AnyOperation[] = [
  contests,
  customContests,
  fairPlay,
  users,
  rewards,
  wallet,
  twist,
].flatMap((rows) => Object.values<AnyOperation>(rows));
