import type { Contest } from '../contest.ts';
import { missingPlayers } from './missingPlayers.ts';
import { startsWithinAnHour } from './startText.ts';

/** What a contest that has not begun waits for. */
type StartStatus =
  | { readonly kind: 'looking' }
  | { readonly kind: 'waiting'; readonly missing: number }
  | { readonly kind: 'startsIn' | 'startsAt'; readonly time: NonNullable<Contest['startsAt']> };

export function startStatus(contest: Contest, now: number): StartStatus {
  const { startsAt: time } = contest;
  if (time) return { kind: startsWithinAnHour(time, now) ? 'startsIn' : 'startsAt', time };
  const missing = countedPlayers(contest);
  return missing === undefined ? { kind: 'looking' } : { kind: 'waiting', missing };
}

/** How many places are free. Undefined when none is, and for an onlooker until half of them are taken. */
export function countedPlayers(contest: Contest): number | undefined {
  const { entry, joined, maxPlayers } = contest;
  const missing = missingPlayers(contest, 'full');
  return missing > 0 && (entry || joined >= maxPlayers / 2) ? missing : undefined;
}
