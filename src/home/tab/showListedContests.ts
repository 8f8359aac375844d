import type { Reader } from '../../container/ref.ts';
import { homeScreenContestNotifierProvider } from '../../contests/data/homeContests.ts';
import { showOwnContests } from '../../contests/home/showOwnContests.tsx';
import { navigationProvider } from '../../navigation/navigation.ts';
import type { ReadParamsOf } from '../../navigation/pages.ts';

/** Shows the player's own contests, for an address that asks for them. */
export async function showListedContests(
  ref: Reader,
  list: ReadParamsOf<'home'>['myContestScreenTab'],
): Promise<void> {
  const { live, upcoming } = await ref.settled(homeScreenContestNotifierProvider);
  const contests = [...(list === 'upcoming' ? [] : live), ...(list === 'live' ? [] : upcoming)];
  // The player may have opened another page meanwhile.
  if (contests.length > 0 && ref.read(navigationProvider).isOnTop('home'))
    await showOwnContests(ref, contests);
}
