import {
  isLeftOpen,
  type OnceOptions,
  type Outcome,
  outcomeOfEarlier,
  sendOnce,
  underWayProvider,
} from '../api/sendOnce.ts';
import type { Reader, Writer } from '../container/ref.ts';
import type { RMGTransaction } from '../models/wallet.ts';
import { textsProvider } from '../services/language/localization.ts';
import { reportFailure } from '../services/log/errorReporter.ts';
import { sessionEpochProvider } from '../services/session/sessionEpoch.ts';
import { showMessage, withdrawMessage } from '../ui/layers/messages.ts';
import { formatAmount } from '../ui/text/formatAmount.ts';
import { add, NO_MONEY, type Paise } from '../value/paise.ts';
import { moneyHasMoved } from '../wallet/balance/moneyEpoch.ts';
import { walletRepositoryProvider } from '../wallet/balance/walletRepository.ts';

/** A place that a fee was paid for, and how it is given up. */
export type PaidPlace = Required<Pick<OnceOptions, 'action' | 'keptAs' | 'send' | 'hasHappened'>> &
  Pick<OnceOptions, 'lookForMs'> & {
    /** Whether a line of the history is about this place: its fee, or what came back of it. */
    readonly isOwnLine: (line: RMGTransaction) => boolean;
  };

/**
 * Gives the place up, once, and tells how much of the fee is back. A player who is still in reads why. True when they
 * are out.
 */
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
  if (outcome.kind !== 'done') {
    showMessage(ref, outcome.reason);
    return false;
  }
  readRefund(ref, place)
    .then((refund) => {
      if (refund > NO_MONEY && session === ref.read(sessionEpochProvider))
        showMessage(ref, say('leaveContest.refunded', formatAmount(refund)));
    })
    .catch((error) => reportFailure(ref, 'reading a refund', error));
  return true;
}

/** What has come back since the fee was last paid. */
async function readRefund(ref: Reader, { isOwnLine }: PaidPlace): Promise<Paise> {
  const newestFirst = await ref.read(walletRepositoryProvider).getNewestTransactions();
  const amounts = newestFirst.filter(isOwnLine).map(({ rmgRupees }) => rmgRupees);
  const fee = amounts.findIndex((amount) => amount < NO_MONEY);
  return add(...amounts.slice(0, fee < 0 ? undefined : fee));
}
