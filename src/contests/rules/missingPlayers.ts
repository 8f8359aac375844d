import type { Contest } from '../contest.ts';

/** How many players are missing for a full contest, or for one that can start. Can be negative. */
export function missingPlayers(contest: Contest, until: 'full' | 'start'): number {
  const { minPlayers, maxPlayers, joined } = contest;
  return (until === 'full' ? maxPlayers : minPlayers) - joined;
}

/** How many places are free. Undefined when there are none; onlookers are told once half of the places are taken. */
export function countedPlayers(contest: Contest): number | undefined {
  const { entry, joined, maxPlayers } = contest;
  const missing = missingPlayers(contest, 'full');
  return missing > 0 && (entry || joined >= maxPlayers / 2) ? missing : undefined;
}
