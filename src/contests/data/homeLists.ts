import type { AsyncValue } from '../../container/async.ts';
import { provider } from '../../container/providers.ts';
import type { DayWiseContestGroup } from '../contestSlots.ts';
import { getGameContestProvider } from './gameContests.ts';
import { getContestPromotionThemeNotifierProvider } from './promotionTheme.ts';
import { shownGroups } from './refreshHomeContests.ts';

const LOADING: readonly AsyncValue<DayWiseContestGroup>[] = [{ status: 'loading' }];

/** The lists of contests that home shows: one, or one for each group of the promotion that is on. */
export const homeListsProvider = provider('homeListsProvider', (ref) => {
  const theme = ref.watch(getContestPromotionThemeNotifierProvider);
  // While the theme is loading it is not known which lists there are. If it fails, there is still the usual one.
  if (theme.status === 'loading' && !theme.data) return LOADING;
  return shownGroups(theme.data).map((group) => ref.watch(getGameContestProvider(group)));
});
