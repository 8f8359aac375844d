import type { Reader } from '../../container/ref.ts';
import { homeScreenContestNotifierProvider } from '../../contests/data/homeContests.ts';
import { showOwnContests } from '../../contests/home/showOwnContests.tsx';
import { navigationProvider } from '../../navigation/navigation.ts';
import type { ReadParamsOf } from '../../navigation/pages.ts';

/** For an address that asks for the player's own contests, or for those that run or wait. */
export async function showListedContests(
  ref: Reader,
  list: ReadParamsOf<'home'>['myContestScreenTab'],
): Promise<void> {
  const { live, upcoming } = await ref.settled(homeScreenContestNotifierProvider);
  const contests = [...(list === 'upcoming' ? [] : live), ...(list === 'live' ? [] : upcoming)];
  // He may have gone on before the answer came.
  if (contests.length > 0 && ref.read(navigationProvider).isOnTop('home'))
    await showOwnContests(ref, contests);
}
