import type { Ref } from '../container/ref.ts';
import { preferencesServiceProvider } from './preferences.ts';

const PREFIX = 'ONCE_PACKAGE_';

type Reader = Pick<Ref, 'read'>;

/** True the first time that this installation asks for the key, and never again. */
export async function isFirstTime(ref: Reader, key: string): Promise<boolean> {
  const preferences = ref.read(preferencesServiceProvider);
  if (preferences.getString(PREFIX + key) !== undefined) return false;
  await preferences.set(PREFIX + key, 'once');
  return true;
}

/** True when the last time it was true lies longer ago than `interval`, in milliseconds. */
export async function isDue(ref: Reader, key: string, interval: number): Promise<boolean> {
  const preferences = ref.read(preferencesServiceProvider);
  const last = preferences.getInt(PREFIX + key);
  const now = Date.now();
  if (last !== undefined && now - last <= interval) return false;
  await preferences.set(PREFIX + key, now);
  return true;
}

/** Everything counts as never done again. */
export async function forgetAllTimes(ref: Reader): Promise<void> {
  const preferences = ref.read(preferencesServiceProvider);
  const markers = preferences.keys().filter((key) => key.startsWith(PREFIX));
  await Promise.all(markers.map((key) => preferences.remove(key)));
}
