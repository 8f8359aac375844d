import type { Reader } from '../../container/ref.ts';
import type { Attributes } from '../../platform/monitoring.ts';
import { toSnakeCase } from '../analytics/analyticsNames.ts';
import { appLogger } from './log.ts';
import { redact } from './redact.ts';
import { rumProvider } from './rum.ts';

/** What is measured on real phones. `verifyOtp` is a moment of its page, the others have a length. */
type PerfTiming =
  | 'verifyOtp'
  | 'otaUpdate'
  | 'splashLoad'
  | 'joinContest'
  | 'homeScreenContestData'
  | 'homeScreenContestList'
  | 'getContest'
  | 'getContestConfig'
  | 'modeBasedContestList'
  | 'addCash'
  | 'cachedLeaderboard';

export const perfTimingKey = (timing: PerfTiming): string => toSnakeCase(timing);

export function startPerfTiming(ref: Reader, timing: PerfTiming, attributes: Attributes = {}): void {
  appLogger.debug(`Starting perf timing: ${perfTimingKey(timing)}`);
  ref.read(rumProvider)?.startResource(perfTimingKey(timing), attributes);
}

export function stopPerfTiming(ref: Reader, timing: PerfTiming): void {
  appLogger.debug(`Stopping perf timing: ${perfTimingKey(timing)}`);
  ref.read(rumProvider)?.stopResource(perfTimingKey(timing));
}

export function stopPerfTimingWithError(ref: Reader, timing: PerfTiming, error = 'Unknown error'): void {
  appLogger.debug(`Stopping errored perf timing: ${perfTimingKey(timing)}`);
  const exception = Object.assign(new Error(redact(error)), { name: 'Exception' });
  ref.read(rumProvider)?.stopResourceWithError(perfTimingKey(timing), exception);
}

/** Starts a timing that has several ways to end. Returns how to stop it; only the first end counts. */
export function openPerfTiming(
  ref: Reader,
  timing: PerfTiming,
  attributes?: Attributes,
): (error?: string) => void {
  let isOpen = true;
  startPerfTiming(ref, timing, attributes);
  return (error) => {
    if (!isOpen) return;
    isOpen = false;
    if (error === undefined) stopPerfTiming(ref, timing);
    else stopPerfTimingWithError(ref, timing, error);
  };
}

const timed = new WeakSet<object>();

/** Reports how long the first load of a notifier takes, whatever comes of it. */
export async function timeFirstLoad<T>(
  notifier: { readonly ref: Reader },
  timing: PerfTiming,
  load: () => Promise<T>,
  attributes?: Attributes,
): Promise<T> {
  if (timed.has(notifier)) return load();
  timed.add(notifier);
  const { ref } = notifier;
  startPerfTiming(ref, timing, attributes);
  try {
    const data = await load();
    stopPerfTiming(ref, timing);
    return data;
  } catch (error) {
    stopPerfTimingWithError(ref, timing, String(error));
    throw error;
  }
}
