import type { Reader } from '../../container/ref.ts';
import { navigationProvider } from '../../navigation/navigation.ts';
import { noteDone } from '../../services/storage/once.ts';
import type { Contest } from '../contest.ts';
import { contestNotices } from './contestNotices.ts';

/** Noted as seen before it opens, since its keys lead to other pages and it is never closed. */
export async function celebrateWin(ref: Reader, contest: Contest): Promise<void> {
  await noteDone(ref, contestNotices.tournamentWon.key(contest));
  await ref.read(navigationProvider).push('tournamentWonCrowningScreen', {}, { contest });
}
