/*
 * Lists the wallet's pages for the navigation, each with its parent, path, parameters and the
 * screen to load. The screens are imported dynamically, so their code is fetched only when `load`
 * is called. `satisfies` checks the rows while `as const` keeps their exact names and parameters
 * for the types of callers.
 */
import type { CarouselDeal } from '../models/carousel.ts';
import { mayHave, type PageRows } from '../navigation/pages.ts';
import { isTrue, optionalText } from '../navigation/paramKinds.ts';
import type { Paise } from '../value/paise.ts';

/**
 * `params` are read by kind, such as `isTrue` for a flag, while `extra` carries typed values like
 * a deal or an amount beside them.
 */
export const walletPages = {
  addCash: {
    parent: 'home',
    path: 'addCash',
    isLinkable: true,
    params: { homeScreenTab: optionalText },
    extra: mayHave<{ carouselDeal?: CarouselDeal; prefillAmount?: Paise }>(),
    // A second one would tell of the same payment.
    isOnePage: true,
    load: () => import('./addCash/AddCashScreen.tsx'),
  },
  withdrawal: {
    parent: 'home',
    path: 'withdrawal',
    isLinkable: true,
    /** What was earned with own tournaments goes out, not what was won. */
    params: { homeScreenTab: optionalText, creatorWithdrawal: isTrue },
    identifiedBy: ['creatorWithdrawal'],
    load: () => import('./withdrawal/WithdrawalScreen.tsx'),
  },
  kycPro: {
    parent: 'home',
    path: 'kycPro',
    isLinkable: true,
    /** Which withdrawal it leads on to. */
    params: { homeScreenTab: optionalText, creatorWithdrawal: isTrue },
    isOnePage: true,
    load: () => import('./kyc/KycProScreen.tsx'),
  },
  cash_transactions: {
    parent: 'home',
    path: 'cashTransactions',
    isLinkable: true,
    params: { homeScreenTab: optionalText, creatorTransaction: isTrue },
    extra: mayHave<{ opensDeposits: true }>(),
    identifiedBy: ['creatorTransaction'],
    load: () => import('./history/TransactionHistoryScreen.tsx'),
  },
} as const satisfies PageRows;
