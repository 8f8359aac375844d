import { stateFamily } from '../../container/providers.ts';
import type { Writer } from '../../container/ref.ts';
import { ftueStateNotifierProvider } from '../../user/ftueState.ts';
import type { Contest } from '../contest.ts';

export const isIntroShownProvider = stateFamily<{ readonly id: string }, boolean>(
  'isIntroShownProvider',
  () => false,
);

/** Points at the first player from now on, until the player has followed. */
export async function showTransparencyIntro(ref: Writer, { id }: Contest): Promise<void> {
  ref.notifier(isIntroShownProvider({ id })).state = true;
}

/** The player knows now that he can look at others' games. */
export function markTransparencyIntroSeen(ref: Writer): void {
  if (ref.read(ftueStateNotifierProvider).hasSeenTransparencyIntro) return;
  ref.notifier(ftueStateNotifierProvider).change({ hasSeenTransparencyIntro: true });
}
