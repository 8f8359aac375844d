import type { CachedLeaderboardEntry } from '../../models/cashBattle.ts';
import { type CashBattleUserGameSession, telemetryOf, type UserTelemetry } from '../../models/gameSession.ts';
import { type PlacementBadge, placementBadge } from './placementBadge.ts';

export interface ProofGame {
  readonly id: string;
  /** Counted from the first one that the player has begun. */
  readonly number: number;
  readonly state: 'valid' | 'cancelled' | 'disqualified';
  readonly badge: PlacementBadge | undefined;
  readonly kills: number;
  readonly points: number;
  /** Why it was cancelled; undefined for one that counts. */
  readonly reason: string | undefined;
  /** How many kills the game has seen, whatever counts of them. */
  readonly shots: number;
  readonly pictures: readonly UserTelemetry[];
}

/** How a player has come to their points. */
export interface Proof {
  readonly isDisqualified: boolean;
  /** Newest first. */
  readonly games: readonly ProofGame[];
  readonly total: number;
  /** What cancelled games would have brought. */
  readonly deducted: number;
}

const sumOf = (sessions: readonly CashBattleUserGameSession[]) =>
  sessions.reduce((sum, { data }) => sum + data.points, 0);

export function proofOf(
  sessions: readonly CashBattleUserGameSession[],
  player: Pick<CachedLeaderboardEntry, 'banned' | 'disqualified'>,
  map: string,
): Proof {
  const isDisqualified = player.banned || player.disqualified;
  const valid = sessions.filter(({ data }) => !data.invalidated);
  const shown = sessions.filter(({ data }) => !data.invalidated || !isEmpty(data));
  return {
    isDisqualified,
    games: shown.map(({ gameSessionID, data, ...session }, place) => ({
      id: gameSessionID,
      number: shown.length - place,
      state: isDisqualified ? 'disqualified' : data.invalidated ? 'cancelled' : 'valid',
      badge: data.headstartType === 'invalid' ? placementBadge(data.position, map) : undefined,
      kills: data.cashBattleAggregatedKillsDelta ?? 0,
      points: data.points,
      reason: data.invalidated ? data.invalidatedReason : undefined,
      shots: data.currentRawKillCount ?? data.cashBattleAggregatedKillsDelta ?? 0,
      pictures: telemetryOf({ gameSessionID, data, ...session }),
    })),
    total: isDisqualified ? 0 : sumOf(valid),
    deducted: isDisqualified ? 0 : sumOf(sessions) - sumOf(valid),
  };
}

/** Whether nothing had happened in a game. If such a game was cancelled, it is not listed. */
const isEmpty = (data: CashBattleUserGameSession['data']): boolean =>
  data.points === 0 && data.currentRawKillCount === 0 && data.cashBattleAggregatedKillsDelta === 0;
