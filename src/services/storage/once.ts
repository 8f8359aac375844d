import type { Reader } from '../../container/ref.ts';
import { preferencesServiceProvider } from './preferences.ts';
import { storePreference } from './storedRecord.ts';

const PREFIX = 'ONCE_PACKAGE_';

/** True the first time that somebody asks for the key, and never again until the player signs out. */
export async function isFirstTime(ref: Reader, key: string): Promise<boolean> {
  if (ref.read(preferencesServiceProvider).getString(`${PREFIX}${key}`) !== undefined) return false;
  await storePreference(ref, `${PREFIX}${key}`, 'once');
  return true;
}

/** Whether it was done, or not longer ago than `withinMs`. */
export function wasDone(ref: Reader, key: string, withinMs = Number.POSITIVE_INFINITY): boolean {
  const preferences = ref.read(preferencesServiceProvider);
  const last = preferences.getInt(`${PREFIX}${key}`);
  if (last === undefined) return preferences.getString(`${PREFIX}${key}`) !== undefined;
  // The phone's date may have been ahead then.
  return Math.abs(Date.now() - last) <= withinMs;
}

/** When it was done last, in milliseconds since 1970. */
export const doneAt = (ref: Reader, key: string): number | undefined =>
  ref.read(preferencesServiceProvider).getInt(`${PREFIX}${key}`);

/** From now on it counts as done. */
export const noteDone = (ref: Reader, key: string): Promise<void> =>
  storePreference(ref, `${PREFIX}${key}`, Date.now());

/** Everything counts as never done again. */
export async function forgetAllTimes(ref: Reader): Promise<void> {
  const preferences = ref.read(preferencesServiceProvider);
  await Promise.all(preferences.keysFrom(PREFIX).map(preferences.remove));
}
