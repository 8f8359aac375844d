import type { Reader } from '../../container/ref.ts';
import type { Kind } from '../../models/kit/kinds.ts';
import type { Preference } from '../../platform/preferences.ts';
import { reportFailure } from '../log/errorReporter.ts';
import type { PreferenceKey } from './preferenceKeys.ts';
import { preferencesServiceProvider } from './preferences.ts';

/** A record kept in the preferences as JSON. One that cannot be read any more counts as not there. */
export function readStoredRecord<T>(ref: Reader, key: PreferenceKey, kind: Kind<T>): T | undefined {
  const text = ref.read(preferencesServiceProvider).getString(key);
  if (text === undefined) return undefined;
  try {
    return kind.read(JSON.parse(text));
  } catch (error) {
    reportFailure(ref, `reading "${key}"`, error);
    return undefined;
  }
}

export const storeRecord = async <T>(
  ref: Reader,
  key: PreferenceKey,
  kind: Kind<T>,
  value: T,
): Promise<void> => storePreference(ref, key, JSON.stringify(kind.write(value)));

/** Never fails: what the phone cannot store holds until the app ends. */
export async function storePreference(ref: Reader, key: PreferenceKey, value: Preference): Promise<void> {
  try {
    await ref.read(preferencesServiceProvider).set(key, value);
  } catch (error) {
    reportFailure(ref, `storing "${key}"`, error);
  }
}
