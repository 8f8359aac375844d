import type { Reader } from '../../container/ref.ts';
import { navigationProvider } from '../../navigation/navigation.ts';
import { noteDone } from '../../services/storage/once.ts';
import type { Contest } from '../contest.ts';
import { contestNotices } from './contestNotices.ts';

/** Its keys lead elsewhere, so it counts as seen from the beginning. */
export async function celebrateWin(ref: Reader, contest: Contest): Promise<void> {
  await noteDone(ref, contestNotices.tournamentWon.key(contest));
  await ref.read(navigationProvider).push('tournamentWonCrowningScreen', {}, { contest });
}
