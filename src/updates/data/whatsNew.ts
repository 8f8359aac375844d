import type { Reader } from '../../container/ref.ts';
import { navigationProvider } from '../../navigation/navigation.ts';
import { packageInfoProvider } from '../../services/config/appInfo.ts';
import { preferencesServiceProvider } from '../../services/storage/preferences.ts';
import { storePreference } from '../../services/storage/storedRecord.ts';
import { isNewerVersion } from '../rules/isNewerVersion.ts';

/** The last version whose news were shown on this phone. */
const TOLD = 'ON_NEW_VERSION_once_key';

const noteTold = (ref: Reader) => storePreference(ref, TOLD, ref.read(packageInfoProvider).version);

const told = (ref: Reader) => ref.read(preferencesServiceProvider).getString(TOLD);

/** After a first installation there are no news to show. */
export function noteFirstVersion(ref: Reader): void {
  if (told(ref) === undefined) noteTold(ref);
}

/** True once after each update. */
export const isWhatsNewDue = (ref: Reader): boolean =>
  isNewerVersion(ref.read(packageInfoProvider).version, told(ref) ?? '');

export async function showWhatsNew(ref: Reader): Promise<void> {
  await noteTold(ref);
  await ref.read(navigationProvider).push('releaseNotes');
}
