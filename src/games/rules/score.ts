import { createValue, type ValueType } from '../../value/value.ts';

export interface ScoreManagerState {
  readonly score: number;
  /** How many right answers there were in a row. */
  readonly correctStreak: number;
  /** The points of the last answer: 0 after a wrong one, and when the time for the next has run out. */
  readonly streak: number;
  readonly reducedWithTimer: boolean;
  /** In game time. Absent before the first answer. */
  readonly answeredAtMs?: number | undefined;
}

const type: ValueType = { name: 'ScoreManagerState', hidden: new Set(['answeredAtMs']) };

export const NO_SCORE: ScoreManagerState = createValue(type, {
  score: 0,
  correctStreak: 0,
  streak: 0,
  reducedWithTimer: false,
});

const POINTS = [1, 2, 4, 7, 10];

/**
 * The score after an answer. Whether the run of right answers goes on is told by the times of the answers, and not by
 * a timer, which a busy phone starts late.
 */
export function answered(
  before: ScoreManagerState,
  isRight: boolean,
  atMs: number,
  answerTimeMs: number,
): ScoreManagerState {
  const { score, correctStreak, streak } = idleSince(before, atMs, answerTimeMs);
  const run = isRight ? (streak === 0 ? 1 : correctStreak + 1) : 0;
  const points = isRight ? POINTS[Math.min(run, POINTS.length) - 1]! : -1;
  return createValue(type, {
    score: score + points,
    correctStreak: run,
    streak: Math.max(0, points),
    reducedWithTimer: false,
    answeredAtMs: atMs,
  });
}

/** The score as it is seen at a time: the streak is gone when no answer came in time. */
export function idleSince(score: ScoreManagerState, nowMs: number, answerTimeMs: number): ScoreManagerState {
  const { answeredAtMs = nowMs, streak } = score;
  if (streak === 0 || nowMs - answeredAtMs <= answerTimeMs) return score;
  return createValue(type, { ...score, streak: 0, reducedWithTimer: true });
}
