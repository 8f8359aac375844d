import type { Contest } from '../contest.ts';
import { missingPlayers } from './missingPlayers.ts';
import { startsWithinAnHour } from './startText.ts';

/** What a contest that has not begun waits for. */
type StartStatus =
  | { readonly kind: 'looking' }
  | { readonly kind: 'waiting'; readonly missing: number }
  | { readonly kind: 'startsIn' | 'startsAt'; readonly time: NonNullable<Contest['startsAt']> };

/** With half of its places taken a contest counts the others. */
const COUNTS_FROM = 0.5;

export function startStatus(contest: Contest, now: number): StartStatus {
  const { startsAt: time, entry, joined, maxPlayers } = contest;
  if (time) return { kind: startsWithinAnHour(time, now) ? 'startsIn' : 'startsAt', time };
  const isCounted = entry !== null || joined / maxPlayers >= COUNTS_FROM;
  return isCounted ? { kind: 'waiting', missing: missingPlayers(contest, 'full') } : { kind: 'looking' };
}
