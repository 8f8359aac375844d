import { apiProvider } from '../../api/client.ts';
import { isOutcomeUnknown } from '../../api/failures.ts';
import type { Reader } from '../../container/ref.ts';
import { reportFailure } from '../../services/log/errorReporter.ts';
import { preferencesServiceProvider } from '../../services/storage/preferences.ts';
import { storePreference } from '../../services/storage/storedRecord.ts';
import { startPollingJuspayOrderStatus } from '../operations.ts';

const STORED = 'order_in_checkout';

/** Call it before the checkout opens: the phone may end the app while the player pays in another one. */
export const noteOrderInCheckout = (ref: Reader, depositID: string): Promise<void> =>
  storePreference(ref, STORED, depositID);

/** The deposit whose checkout was open when the app ended. */
export const orderLeftInCheckout = (ref: Reader): string | undefined =>
  ref.read(preferencesServiceProvider).getString(STORED);

/** The server asks the payment provider what has become of an order only when it is told to. */
export async function haveOrderChecked(ref: Reader, depositID: string | undefined): Promise<void> {
  if (!depositID) return;
  const preferences = ref.read(preferencesServiceProvider);
  try {
    await ref.read(apiProvider).send(startPollingJuspayOrderStatus, { depositID });
  } catch (error) {
    reportFailure(ref, 'asking for the order status', error);
    if (isOutcomeUnknown(error)) return;
  }
  if (preferences.getString(STORED) === depositID) await preferences.remove(STORED);
}
