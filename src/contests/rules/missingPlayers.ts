import type { Contest } from '../contest.ts';

/** How many players are missing for a full contest, or for one that can start. Below 1, none is. */
export function missingPlayers(contest: Contest, until: 'full' | 'start'): number {
  const { minPlayers, maxPlayers, joined } = contest;
  return (until === 'full' ? maxPlayers : minPlayers) - joined;
}
