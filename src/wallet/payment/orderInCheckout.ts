import { apiProvider } from '../../api/client.ts';
import { isOutcomeUnknown } from '../../api/failures.ts';
import type { Reader } from '../../container/ref.ts';
import { reportFailure } from '../../services/log/errorReporter.ts';
import { playerIdProvider } from '../../services/session/playerId.ts';
import { preferencesServiceProvider } from '../../services/storage/preferences.ts';
import { storePreference } from '../../services/storage/storedRecord.ts';
import { startPollingJuspayOrderStatus } from '../operations.ts';

const UNNAMED = 'order_in_checkout';
const keyOf = (ref: Reader) => {
  const player = ref.read(playerIdProvider);
  return player ? (`${UNNAMED} of ${player}` as const) : UNNAMED;
};

/** Call it before the checkout opens: the phone may end the app while the player pays in another one. */
export const noteOrderInCheckout = (ref: Reader, depositID: string): Promise<void> =>
  storePreference(ref, keyOf(ref), depositID);

/** The player's deposit whose checkout was open when the app or their session ended. */
export function orderLeftInCheckout(ref: Reader): string | undefined {
  const { getString } = ref.read(preferencesServiceProvider);
  return getString(keyOf(ref)) ?? getString(UNNAMED);
}

/**
 * The server asks the payment provider what has become of an order only when it is told to. `isOpen`: the player may
 * still pay, so that it will have to be asked again.
 */
export async function haveOrderChecked(
  ref: Reader,
  depositID: string | undefined,
  { isOpen = false } = {},
): Promise<void> {
  if (!depositID) return;
  const preferences = ref.read(preferencesServiceProvider);
  const keys = [keyOf(ref), UNNAMED] as const;
  try {
    await ref.read(apiProvider).send(startPollingJuspayOrderStatus, { depositID });
  } catch (error) {
    reportFailure(ref, 'asking for the order status', error);
    if (isOutcomeUnknown(error)) return;
  }
  if (isOpen) return;
  for (const key of keys) if (preferences.getString(key) === depositID) await preferences.remove(key);
}
