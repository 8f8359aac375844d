import type { CarouselDeal } from '../models/carousel.ts';
import { mayHave, type PageRows } from '../navigation/pages.ts';
import { isTrue, optionalText } from '../navigation/paramKinds.ts';
import type { Paise } from '../value/paise.ts';

export const walletPages = {
  addCash: {
    parent: 'home',
    path: 'addCash',
    extra: mayHave<{ carouselDeal?: CarouselDeal; prefillAmount?: Paise }>(),
    load: () => import('./addCash/AddCashScreen.tsx'),
  },
  withdrawal: {
    parent: 'home',
    path: 'withdrawal',
    extra: mayHave<{ creatorWithdrawal?: boolean }>(),
    load: () => import('./withdrawal/WithdrawalScreen.tsx'),
  },
  kycPro: {
    parent: 'home',
    path: 'kycPro',
    params: { homeScreenTab: optionalText },
    load: () => import('./kyc/KycProScreen.tsx'),
  },
  cash_transactions: {
    parent: 'home',
    path: 'cashTransactions',
    params: { homeScreenTab: optionalText, creatorTransaction: isTrue },
    load: () => import('./history/TransactionHistoryScreen.tsx'),
  },
} as const satisfies PageRows;
