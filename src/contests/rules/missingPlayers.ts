import { type Contest, factsOf } from './contestFacts.ts';

/** How many players are missing for a full contest, or for one that can start. Below 1, none is. */
export function missingPlayers(contest: Contest, until: 'full' | 'start'): number {
  const { config, joined } = factsOf(contest);
  return (until === 'full' ? config.size.totalSize : config.size.minimumSize) - joined;
}
