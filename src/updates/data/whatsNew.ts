import type { Reader } from '../../container/ref.ts';
import { navigationProvider } from '../../navigation/navigation.ts';
import { packageInfoProvider } from '../../services/config/appInfo.ts';
import { preferencesServiceProvider } from '../../services/storage/preferences.ts';
import { storePreference } from '../../services/storage/storedRecord.ts';
import { isNewerVersion } from '../rules/isNewerVersion.ts';

/** The version whose player has been told what is new. It belongs to the phone. */
const TOLD = 'ON_NEW_VERSION_once_key';

const noteTold = (ref: Reader) => storePreference(ref, TOLD, ref.read(packageInfoProvider).version);

const told = (ref: Reader) => ref.read(preferencesServiceProvider).getString(TOLD);

/** To whoever has just installed the app, everything is new. */
export function noteFirstVersion(ref: Reader): void {
  if (told(ref) === undefined) noteTold(ref);
}

/** Once after each update. */
export const isWhatsNewDue = (ref: Reader): boolean =>
  isNewerVersion(ref.read(packageInfoProvider).version, told(ref) ?? '');

export async function showWhatsNew(ref: Reader): Promise<void> {
  await noteTold(ref);
  await ref.read(navigationProvider).push('releaseNotes');
}
