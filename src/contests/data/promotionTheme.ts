/*
 * Loads which promotion is on through the contest repository, and keeps the answer for home's
 * lists and for the reloads that depend on it.
 */
import { AsyncNotifier } from '../../container/notifier.ts';
import { asyncNotifierProvider } from '../../container/providers.ts';
import type { ContestPromotionTheme, ContestThemeEnum } from '../contestSlots.ts';
import { contestRepositoryProvider } from './contestRepository.ts';

export const isSpecialEventTheme = (theme: ContestThemeEnum): boolean => theme !== 'defaultTheme';

/** Which promotion is on, with the groups of contests that belong to it. */
class ContestPromotionThemeNotifier extends AsyncNotifier<ContestPromotionTheme> {
  build = () => this.ref.read(contestRepositoryProvider).getContestPromotionTheme();
  /**
   * refreshPromotion and refreshLists await this and read the state right after, so its promise
   * must not settle before the outcome is in the state.
   */
  refreshHomePromotionTheme = () => this.load(this.build);
}

export const getContestPromotionThemeNotifierProvider = asyncNotifierProvider(
  'getContestPromotionThemeNotifierProvider',
  ContestPromotionThemeNotifier,
  { keepAlive: true },
);
