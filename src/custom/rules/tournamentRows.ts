import type { Contest } from '../../contests/contest.ts';
import { type ContestFilter, matchesFilter } from '../../contests/modes/contestFilter.ts';
import { isOver } from '../../contests/rules/phases.ts';

export interface TournamentRow {
  readonly contest: Contest;
  readonly isOpen: boolean;
  readonly isOdd: boolean;
}

/** The rows of the list. The chosen tournament is open, or the first one if it is not in the list. */
export function tournamentRows(
  contests: readonly Contest[],
  filter: ContestFilter,
  chosen: string | undefined,
): TournamentRow[] {
  const shown = contests.filter((contest) => !isOver(contest) && matchesFilter(contest, filter));
  const open = shown.find(({ id }) => id === chosen) ?? shown[0];
  return shown.map((contest, place) => ({ contest, isOpen: contest === open, isOdd: place % 2 === 1 }));
}
