import type { Reader } from '../../container/ref.ts';
import { navigationProvider } from '../../navigation/navigation.ts';
import { packageInfoProvider } from '../../services/config/appInfo.ts';
import { preferencesServiceProvider } from '../../services/storage/preferences.ts';
import { storePreference } from '../../services/storage/storedRecord.ts';
import { isNewerVersion } from '../rules/isNewerVersion.ts';

/** The last version whose news were shown on this phone. */
const LAST_SHOWN_KEY = 'ON_NEW_VERSION_once_key';

const noteShown = (ref: Reader) =>
  storePreference(ref, LAST_SHOWN_KEY, ref.read(packageInfoProvider).version);

const lastShown = (ref: Reader) => ref.read(preferencesServiceProvider).getString(LAST_SHOWN_KEY);

/** After a first installation there are no news to show. */
export function noteFirstVersion(ref: Reader): void {
  if (lastShown(ref) === undefined) noteShown(ref);
}

/** True once after each update. */
export const isWhatsNewDue = (ref: Reader): boolean =>
  isNewerVersion(ref.read(packageInfoProvider).version, lastShown(ref) ?? '');

export async function showWhatsNew(ref: Reader): Promise<void> {
  await noteShown(ref);
  await ref.read(navigationProvider).push('releaseNotes');
}
