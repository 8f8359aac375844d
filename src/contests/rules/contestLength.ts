import type { Contest } from '../contest.ts';

const NANOSECONDS_IN_A_MINUTE = 60_000_000_000;
const USUAL_MINUTES = 30;

/** In whole minutes. Undefined for a best-of-X contest whose settings are not told. */
export function contestLength({ format, duration, bestOf }: Contest): number | undefined {
  if (format === 'timedRace') {
    if (duration.totalRunningTime === 0) return USUAL_MINUTES;
    return Math.max(1, Math.trunc(duration.totalRunningTime / NANOSECONDS_IN_A_MINUTE));
  }
  if (!bestOf) return undefined;
  return bestOf.minWaitForPMaxInMins + bestOf.extraWaitForPMaxInMins + bestOf.endDurationInMins;
}
