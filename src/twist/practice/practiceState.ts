import type { RoundPlay } from '../../games/frame/roundPlay.ts';
import { holds, nothing, type UnionOf, union } from '../../value/states.ts';

/** Where a practice stands. Times are those of the game's clock, in milliseconds. */
export type PracticeGameState = UnionOf<typeof PracticeGameState>;
export const PracticeGameState = union('PracticeGameState', {
  playing: holds<{ score: number; lastScoreUpdatedAt: number; startedAt: number }>(),
  showingScore: holds<{
    score: number;
    /** From the first puzzle to the last answer. */
    lastScoreUpdateDuration: number;
  }>(),
  /** The player's own show begins. */
  countdown: nothing,
});

export interface Practice {
  readonly startedAt: number;
  readonly isOver: boolean;
  readonly isCalled: boolean;
}

export function practiceState(
  { score: { score }, answer }: Pick<RoundPlay, 'score' | 'answer'>,
  { startedAt, isOver, isCalled }: Practice,
): PracticeGameState {
  if (isCalled) return PracticeGameState.countdown;
  const lastScoreUpdatedAt = answer?.atMs ?? startedAt;
  return isOver
    ? PracticeGameState.showingScore({
        score,
        lastScoreUpdateDuration: Math.round(lastScoreUpdatedAt - startedAt),
      })
    : PracticeGameState.playing({ score, lastScoreUpdatedAt, startedAt });
}
