import type { ComponentType } from 'react';
import type { RouteName, Routes } from '../navigation/routes.ts';

/** The names that have a screen; the others lead to one of these. */
type ScreenName = {
  [N in RouteName]: Routes[N] extends { readonly leadsTo: unknown } ? never : N;
}[RouteName];

export type LoadScreen = () => Promise<{ readonly default: ComponentType }>;

/** For the pages that are still to be built; `grep -c ': missing' src/app/screens.ts` counts them. */
const missing: LoadScreen = () => import('./MissingScreen.tsx');

/** Each screen is a piece of code of its own and reads its parameters with `useRoute`. */
export const screens: Readonly<Record<ScreenName, LoadScreen>> = {
  splash_widget: () => import('./SplashLoadingView.tsx'),
  tabs_unsupported: () => import('./UnsupportedDevice.tsx'),
  signIn: () => import('../auth/SignInScreen.tsx'),
  fingerPrintErrorScreen: () => import('../auth/DeviceRefusalScreen.tsx'),
  otp: () => import('../auth/OtpVerificationScreen.tsx'),
  referralCrowning: () => import('../referral/ReferralCrowningScreen.tsx'),
  home: () => import('../home/HomeScreen.tsx'),
  gameHome: missing,
  sideReveal: () => import('./SideReveal.tsx'),
  tournamentPage: missing,
  tournamentType: missing,
  tryGame: missing,
  downloadApp: missing,
  releaseNotes: missing,
  howToPlay: missing,
  twistAdmin: missing,
  gamesAdminPage: missing,
  dogFoodLeaderboard: missing,
  cash_transactions: () => import('../wallet/history/TransactionHistoryScreen.tsx'),
  set_username: () => import('../user/SetUsernameScreen.tsx'),
  addCash: () => import('../wallet/addCash/AddCashScreen.tsx'),
  withdrawal: () => import('../wallet/withdrawal/WithdrawalScreen.tsx'),
  kycPro: () => import('../wallet/kyc/KycProScreen.tsx'),
  settings: () => import('../home/Settings.tsx'),
  contestMode: missing,
  tournament: () => import('../contests/page/ContestScreen.tsx'),
  tournamentWonCrowningScreen: () => import('../contests/won/TournamentWonScreen.tsx'),
  contestTransparencyScreen: missing,
  createCustomContest: missing,
  joinCustomContest: missing,
  dailyRewardsCrowning: missing,
  bad_network: () => import('./NoInternet.tsx'),
  userLoadFailure: () => import('./UserLoadFailure.tsx'),
  network_error: missing,
  payload: missing,
  developer_menu: missing,
};
