import type { ReviewCaseVerdictEnum } from '../models/reports.ts';

/** What is known of a player of a contest, as another player sees them. */
interface SeenPlayer {
  readonly isOneself: boolean;
  /** Banned or disqualified. */
  readonly isOut: boolean;
  readonly points: number;
  /** Of one's own report: null while the team looks at it, undefined without a report. */
  readonly verdict: ReviewCaseVerdictEnum | null | undefined;
  /** Whether the viewer is in the contest too. */
  readonly isAmongPlayers: boolean;
}

export interface FairPlayStatus {
  /** What was decided about them. */
  readonly told?: 'disqualified' | 'disqualifiedThanks' | 'fair' | 'reported';
  readonly report: 'offered' | 'grey' | 'absent';
}

export function fairPlayStatus(player: SeenPlayer): FairPlayStatus {
  const { isOneself, isOut, points, verdict, isAmongPlayers } = player;
  const isReported = verdict !== undefined;
  if (isOneself) return { report: 'absent' };
  if (isOut) {
    const isThanks = isReported && verdict !== 'good';
    return { told: isThanks ? 'disqualifiedThanks' : 'disqualified', report: 'grey' };
  }
  if (isReported) return { told: verdict === 'good' ? 'fair' : 'reported', report: 'grey' };
  return { report: points > 0 && isAmongPlayers ? 'offered' : 'grey' };
}
