import type { Reader } from '../../container/ref.ts';
import { navigationProvider } from '../../navigation/navigation.ts';
import { noteDone } from '../../services/storage/once.ts';
import { preparePage } from '../../ui/pictures/usePreparedPages.ts';
import type { Contest } from '../contest.ts';
import { contestNotices } from './contestNotices.ts';

/** Returns how to celebrate, once nothing is missing that the player should see at once. */
export async function prepareCelebration(ref: Reader): Promise<typeof celebrateWin> {
  await preparePage(ref.read(navigationProvider), 'tournamentWonCrowningScreen');
  return celebrateWin;
}

/** Noted as seen before it opens, since its keys lead to other pages and it is never closed. */
async function celebrateWin(ref: Reader, contest: Contest): Promise<void> {
  await noteDone(ref, contestNotices.tournamentWon.key(contest));
  const { id } = contest;
  await ref.read(navigationProvider).push('tournamentWonCrowningScreen', { id }, { contest });
}
