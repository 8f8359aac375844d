import { stateFamily } from '../../container/providers.ts';
import type { Writer } from '../../container/ref.ts';
import { ftueStateNotifierProvider } from '../../user/ftueState.ts';
import type { Contest } from '../contest.ts';

export const isIntroShownProvider = stateFamily<{ readonly id: string }, boolean>(
  'isIntroShownProvider',
  () => false,
);

/** Points at the first row of the players' list until the player has tapped there. */
export async function showTransparencyIntro(ref: Writer, { id }: Contest): Promise<void> {
  ref.notifier(isIntroShownProvider({ id })).state = true;
}

/** From now on the player needs no hint that others' games can be looked at. */
export function markTransparencyIntroSeen(ref: Writer): void {
  if (ref.read(ftueStateNotifierProvider).hasSeenTransparencyIntro) return;
  ref.notifier(ftueStateNotifierProvider).change({ hasSeenTransparencyIntro: true });
}
