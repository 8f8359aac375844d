/*
 * Describes the wallet's requests to the server. A row holds the operation's name, its variables
 * with their kinds, the GraphQL selection, the kind that reads the answer and, for some, options;
 * it is sent when a caller hands it to the API client, as `kycForm.ts` does with
 * `confirmKYCDetails`. Selection and reader belong together: a field that the model or `inside`
 * names has to be selected too. Parts that several selections share are string constants pasted
 * into them.
 */
import { ID, mutation, query, Rupees, Str } from '../api/operationRow.ts';
import { PageArgs, pageOf } from '../api/pagedList.ts';
import { CreateJuspayOrderOpts } from '../models/inputs.ts';
import {
  anything,
  flag,
  inside,
  maybe,
  rupees,
  secret,
  text,
  whole,
  wholeList,
} from '../models/kit/kinds.ts';
import { readableItems } from '../models/kit/leftOut.ts';
import {
  CashBundle,
  DepositDetail,
  DepositFeatures,
  JuspayOrderForRMG,
  RecentMIMOs,
  RMGDepositTransaction,
  RMGTransaction,
  RMGWallet,
  WithdrawalFeatures,
  WithdrawalLimitForPrime,
} from '../models/wallet.ts';

/**
 * Has a single attempt, so a caller that wants to know more after a failure has to ask again
 * itself.
 */
export const getDepositDetail = query(
  'getDepositDetail',
  { id: ID },
  'getDeposit(id: $id) { id rmgRupees state createdAt data }',
  DepositDetail,
  { attempts: 1 },
);

/**
 * The only row here marked as repeatable. The mutations that create an order, confirm an identity
 * or withdraw money lack the mark, since a second run of them could have a second effect.
 */
export const startPollingJuspayOrderStatus = mutation(
  'startPollingJuspayOrderStatus',
  { depositID: ID },
  'startPollingJuspayOrderStatus(depositID: $depositID)',
  flag,
  { repeatable: true },
);

/**
 * The row's name differs from the server's field, `createJuspayOrder`. The `depositID` that comes
 * back is what `startPollingJuspayOrderStatus` takes.
 */
export const createJuspayOrderForRMG = mutation(
  'createJuspayOrderForRMG',
  { opts: CreateJuspayOrderOpts },
  'createJuspayOrder(opts: $opts) { sdkPayload depositID }',
  JuspayOrderForRMG,
);

export const recentMIMOs = query(
  'recentMIMOs',
  {},
  'me { recentMIMOs { id createdAt rmgRupees type status } }',
  RecentMIMOs,
);

/**
 * `panNumber` is more than something to show: `kycForm.ts` takes its presence in the wallet as
 * proof that the identity was confirmed, also when the answer to the form got lost.
 */
export const GetRMGWallet = query(
  'GetRMGWallet',
  {},
  `
    me {
      rmgRupees
      panNumber
      totalCreatorEarnings
      rmgWallet {
        winnings
        bonus
        depositBonus
        deposit
        earnings
        bonusExpiresAt
      }
    }
  `,
  RMGWallet,
);

export const GetCashBundles = query(
  'GetCashBundles',
  {},
  'me { id bundles { id amount bonusCashBack recommended } }',
  inside('bundles', readableItems(CashBundle)),
);

/**
 * Goes by a user's id and not through `me`, so the caller chooses whose earnings are read.
 */
export const GetTotalEarnings = query(
  'GetTotalEarnings',
  { id: ID },
  'user(id: $id) { id totalEarnings }',
  inside('totalEarnings', rupees),
);

/**
 * The field is a bare amount without a selection of its own, so `rupees` reads it directly,
 * without `inside`.
 */
export const getTDSForAmount = query(
  'getTDSForAmount',
  { amount: Rupees },
  'getTDSForAmount(amount: $amount)',
  rupees,
);

/**
 * Brings its own braces, unlike `SPANS` and `CAROUSEL`, which need them where they are pasted in.
 */
const LIMITS = `
  {
    minAmountPerWithdrawal
    maxAmountPerWithdrawal
    maxWithdrawalCountPerDay
    maxWithdrawalAmountOverLifetime
    tdsPercentage
  }
`;

/**
 * Three fields stand side by side at the top, where the other rows have one, so the model reads
 * them together. Sharing `LIMITS` keeps the three groups alike.
 */
export const withdrawalLimits = query(
  'withdrawalLimits',
  {},
  `
    primeWithdrawalLimits ${LIMITS}
    dirtyWithdrawalLimits ${LIMITS}
    nonPrimeWithdrawalLimits ${LIMITS}
  `,
  WithdrawalLimitForPrime,
  { root: '' },
);

/**
 * The variables are flat, and the selection puts two of them into `panData` under the capitalized
 * names `Name` and `PanNumber`; `gender` stays outside. All three are personal and therefore
 * marked `secret`. Nothing in the answer is needed: `kycForm.ts` goes by whether the sending
 * succeeded. The server counts attempts, so this row must not be made repeatable.
 */
export const confirmKYCDetails = mutation(
  'confirmKYCDetails',
  { gender: secret(Str), name: secret(Str), panNumber: secret(Str) },
  `
    confirmKYCDetails(gender: $gender, panData: { Name: $name, PanNumber: $panNumber })
  `,
  anything,
);

/** Of one balance only: `walletTypes: ['earnings']`. */
export const rmgWalletTransactions = query(
  'rmgWalletTransactions',
  { page: maybe(PageArgs), walletTypes: maybe({ ...wholeList(text), type: { name: '[String!]' } }) },
  `
    me {
      rmgWalletTransactions(page: $page, walletTypes: $walletTypes) {
        edges {
          node {
            id
            createdAt
            rmgRupees
            type
            walletType
            data
            status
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
  inside('rmgWalletTransactions', pageOf(RMGTransaction)),
);

/**
 * `pageOf` reads a page from edges with cursors and from `pageInfo`, so these stay in the
 * selection whatever happens to the fields of `node`.
 */
export const rmgDepositTransactions = query(
  'rmgDepositTransactions',
  { page: maybe(PageArgs) },
  `
    me {
      getDeposits(page: $page) {
        edges {
          node { id createdAt rmgRupees state data }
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
  inside('getDeposits', pageOf(RMGDepositTransaction)),
);

export const depositFeatures = query(
  'depositFeatures',
  {},
  'features { deposit { enabled pausedAt resumedAt message } }',
  inside('deposit', DepositFeatures),
);

export const withdrawalFeatures = query(
  'withdrawalFeatures',
  {},
  'features { withdrawal { enabled pausedAt resumedAt message } }',
  inside('withdrawal', WithdrawalFeatures),
);

export const totalTDSWaived = query(
  'totalTDSWaived',
  {},
  'me { totalTDSWaived }',
  inside('totalTDSWaived', rupees),
);

/** How often the player has withdrawn today, whatever the name says. */
export const getWithdrawalLimits = query(
  'getWithdrawalLimits',
  {},
  'me { withdrawalsToday }',
  inside('withdrawalsToday', whole),
);

/** `walletType` is "winnings" or "earnings". */
export const createWithdrawalWithUPI = mutation(
  'createWithdrawalWithUPI',
  { amount: Rupees, upi: secret(Str), upiName: secret(maybe(Str)), walletType: maybe(Str) },
  'createWithdrawalWithUPI(amount: $amount, upi: $upi, upiName: $upiName, walletType: $walletType)',
  flag,
  { attempts: 1 },
);

/**
 * `SPANS` is for figures that are plain values in each span, `spans` for those with fields of
 * their own: `spans('name count')` gives `currentDay { name count }` and the same for the week and
 * the lifetime.
 */
const SPANS = 'currentDay currentWeek lifetime';
const spans = (selection: string) =>
  `
    currentDay { ${selection} }
    currentWeek { ${selection} }
    lifetime { ${selection} }
  `;

export const getGlobalStatsForApp = query(
  'getGlobalStatsForApp',
  {},
  `
    globalStats {
      winning { aggregate { ${SPANS} } }
      deposit {
        aggregate { ${SPANS} }
        aggregateAmountByUser {
          ${spans('totalAmount totalUser')}
        }
      }
      bonus { aggregateByReferrals { ${SPANS} } }
      credit { aggregateByReferrals { ${SPANS} } }
      order {
        aggregate { ${SPANS} }
        aggregateByProduct { ${spans('name count')} }
      }
      dailyRewardsClaimedTodayUserCount
    }
  `,
  anything,
);

/**
 * Has no braces of its own, so that a carousel can add fields to its items, as
 * `GetHomeCarouselData` does.
 */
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

/**
 * The added `data` belongs to the carousel item itself; the one within `dailyLoginReward` is
 * another field.
 */
export const GetHomeCarouselData = query(
  'GetHomeCarouselData',
  {},
  `me { id topCarouselItems { ${CAROUSEL} data { liveFrom isLive liveUntil } } }`,
  anything,
);
