import type { Reader } from '../../container/ref.ts';
import type { Attributes } from '../../platform/monitoring.ts';
import { toSnakeCase } from '../analytics/analyticsNames.ts';
import { appLogger } from './log.ts';
import { redact } from './redact.ts';
import { rumProvider } from './rum.ts';
import { tellMonitoring } from './tellMonitoring.ts';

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

/** Timings that began before the monitoring had joined. It measures only from the moment at which it is told. */
const begunBefore = new Map<string, { readonly startTime: number; readonly context: Attributes }>();

export function startPerfTiming(ref: Reader, timing: PerfTiming, attributes: Attributes = {}): void {
  const key = perfTimingKey(timing);
  appLogger.debug(`Starting perf timing: ${key}`);
  tellMonitoring((atMs) => {
    const rum = ref.read(rumProvider);
    begunBefore.delete(key);
    if (atMs === undefined) rum?.startResource(key, attributes);
    else if (rum) begunBefore.set(key, { startTime: atMs, context: attributes });
  });
}

export function stopPerfTiming(ref: Reader, timing: PerfTiming): void {
  appLogger.debug(`Stopping perf timing: ${perfTimingKey(timing)}`);
  tellEnd(ref, perfTimingKey(timing));
}

export function stopPerfTimingWithError(ref: Reader, timing: PerfTiming, error = 'Unknown error'): void {
  appLogger.debug(`Stopping errored perf timing: ${perfTimingKey(timing)}`);
  tellEnd(ref, perfTimingKey(timing), error);
}

function tellEnd(ref: Reader, key: string, error?: string): void {
  tellMonitoring((atMs = Date.now()) => {
    const rum = ref.read(rumProvider);
    const exception =
      error === undefined ? undefined : Object.assign(new Error(redact(error)), { name: 'Exception' });
    const begun = begunBefore.get(key);
    if (begun) {
      begunBefore.delete(key);
      const context = exception ? { ...begun.context, error: String(exception) } : begun.context;
      rum?.addDuration(key, { startTime: begun.startTime, duration: atMs - begun.startTime, context });
    } else if (exception) rum?.stopResourceWithError(key, exception);
    else rum?.stopResource(key);
  });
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
