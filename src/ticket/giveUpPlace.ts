import {
  isLeftOpen,
  type OnceOptions,
  type Outcome,
  outcomeOfEarlier,
  sendOnce,
  underWayProvider,
} from '../api/sendOnce.ts';
import type { Writer } from '../container/ref.ts';
import { textsProvider } from '../services/language/localization.ts';
import { sessionEpochProvider } from '../services/session/sessionEpoch.ts';
import { showMessage, withdrawMessage } from '../ui/layers/messages.ts';
import { moneyHasMoved } from '../wallet/balance/moneyEpoch.ts';

/** A place that a fee was paid for, and how it is given up. */
export type PaidPlace = Required<Pick<OnceOptions, 'action' | 'keptAs' | 'send' | 'hasHappened'>> &
  Pick<OnceOptions, 'lookForMs'>;

/** Gives the place up, once, and gets the fee back. A player who is still in reads why. True when they are out. */
export const giveUpPlace = (ref: Writer, place: PaidPlace): Promise<boolean> => end(ref, place, sendOnce);

/** Finds out what came of an attempt during which the phone has ended the app. Sends nothing. */
export const followEarlierAttempt = async (ref: Writer, place: PaidPlace): Promise<boolean> =>
  isLeftOpen(ref, place.keptAs) && end(ref, place, outcomeOfEarlier);

async function end(
  ref: Writer,
  place: PaidPlace,
  outcomeOf: (ref: Writer, once: PaidPlace) => Promise<Outcome>,
): Promise<boolean> {
  if (ref.read(underWayProvider).has(place.keptAs)) return false;
  const say = ref.read(textsProvider);
  const session = ref.read(sessionEpochProvider);
  const texts = { notDone: say('leaveContest.notLeft'), unclear: say('leaveContest.unclear') };
  for (const text of Object.values(texts)) withdrawMessage(ref, text);
  const outcome = await outcomeOf(ref, { ...place, ...texts });
  if (session !== ref.read(sessionEpochProvider)) return false;
  moneyHasMoved(ref);
  if (outcome.kind !== 'done') showMessage(ref, outcome.reason);
  return outcome.kind === 'done';
}
