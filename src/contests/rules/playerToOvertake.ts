import type { CachedLeaderboardEntry } from '../../models/cashBattle.ts';
import type { Contest } from '../contest.ts';

/**
 * The place in the list of the nearest player above the viewer who stands to win more, or -1. Players who
 * stand to win the same are passed over, and those who win nothing as they have no point yet.
 */
export function playerToOvertake(
  { state, entry }: Contest,
  users: readonly CachedLeaderboardEntry[],
  ownIndex: number,
): number {
  if (!entry || state !== 'live' || ownIndex < 0) return -1;
  return users.findLastIndex(
    ({ estCashReward, battlePoints }, index) =>
      index < ownIndex && battlePoints > 0 && estCashReward > entry.estCashReward,
  );
}
