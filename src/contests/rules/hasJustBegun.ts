import { epochOf } from '../../value/moment.ts';
import type { Contest } from '../contest.ts';

/** Later, the foot of the page says it well enough. */
const NEWS_MS = 120_000;

/** Whether the contest has begun a moment ago, in front of a player who had its page open. */
export const hasJustBegun = ({ startsAt }: Contest, openedAt: number, now: number): boolean =>
  startsAt !== null && epochOf(startsAt) > openedAt && now - epochOf(startsAt) < NEWS_MS;
