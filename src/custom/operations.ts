/*
 * Describes the server operations for players' tournaments, each as a row with a name, the kinds
 * of its variables, the fields to ask for and the kind that reads the answer. These parts depend
 * on each other. A key among the variables must be spelled like the $name in the text, odd
 * spellings included, and the reading kind can only find fields that the text selects.
 */
import { mutation, query, Str } from '../api/operationRow.ts';
import { PageArgs, pageOf } from '../api/pagedList.ts';
import { Contest } from '../contests/contest.ts';
import { CashBattlePreviewFields } from '../contests/fragments.ts';
import {
  CreateAndScheduleUserCreatedContestOpts,
  GetCustomContestOpts,
  ValidateCustomPrizePoolDistributionOpts,
} from '../models/inputs.ts';
import { flag, inside, maybe, or, secret, text, whole } from '../models/kit/kinds.ts';
import { GameTitleFields } from '../user/gameTitleFields.ts';

/**
 * Both variables may be left out. pageOf(Contest) reads the edges and the pageInfo selected here,
 * so the text and the reader change together.
 */
export const getCustomContests = query(
  'getCustomContests',
  { page: maybe(PageArgs), opts: maybe(GetCustomContestOpts) },
  `
    getCustomContests(page: $page, opts: $opts) {
      edges {
        cursor
        node { ...CashBattlePreviewFields }
      }
      pageInfo {
        hasPreviousPage
        hasNextPage
        totalCount
        startCursor
        endCursor
      }
    }
  `,
  pageOf(Contest),
  { fragments: [CashBattlePreviewFields, GameTitleFields] },
);

/**
 * The code is all it takes to find a private tournament, and it is the one variable here of the
 * kind `secret`. The fields are those of the list, so both give a full Contest.
 */
export const getCashBattleByPrivateCode = query(
  'getCashBattleByPrivateCode',
  { privateCode: secret(Str) },
  `
    getCashBattleByPrivateCode(privateCode: $privateCode) {
      ...CashBattlePreviewFields
    }
  `,
  Contest,
  { fragments: [CashBattlePreviewFields, GameTitleFields] },
);

/**
 * The answer is a plain flag, so the text has no selection in braces.
 */
export const validateCustomPPD = query(
  'validateCustomPPD',
  { validatePPDOpts: ValidateCustomPrizePoolDistributionOpts },
  'validateCustomCashBattleRewardSplit(opts: $validatePPDOpts)',
  flag,
);

/** Returns the id of the new contest. */
export const createAndScheduleUserCreatedContest = mutation(
  'createAndScheduleUserCreatedContest',
  { createAndScheduleContesOpts: CreateAndScheduleUserCreatedContestOpts },
  `
    createAndScheduleUserCreatedContest(options: $createAndScheduleContesOpts) {
      cashBattle { id }
    }
  `,
  inside('cashBattle', inside('id', text)),
);

/**
 * Falls back to 0 without a count, so readers can compare it as a number.
 */
export const getUserPrivateContestsCreated = query(
  'getUserPrivateContestsCreated',
  {},
  'me { privateContestsCreated }',
  inside('privateContestsCreated', or(whole, 0)),
);
