import type { RMGFeatures } from '../data/rmgFeatures.ts';

type Window = Pick<RMGFeatures, 'pausedAt' | 'resumedAt'>;

/** Whether play will pause or does. Only the server says that a pause is over, so it lasts beyond its announced end. */
export function pauseAt({ pausedAt }: Window, now: number): 'ahead' | 'under' | undefined {
  if (!pausedAt) return undefined;
  return pausedAt.epochMilliseconds > now ? 'ahead' : 'under';
}

/** Undefined when nobody knows, or when it should have been over by now. */
export const resumesAt = ({ resumedAt }: Window, now: number) =>
  resumedAt && resumedAt.epochMilliseconds > now ? resumedAt : undefined;
