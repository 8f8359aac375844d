import type { Contest } from './contestFacts.ts';
import { factsOf } from './contestFacts.ts';
import { contestView } from './contestView.ts';

/** How far a contest has come to its next step. */
interface Progress {
  /** Another key is another bar, which begins anew. */
  readonly key: string;
  /** From 0 to 1. Undefined: nobody knows; the bar just runs. */
  readonly value: number | undefined;
  readonly colour: 'lavender' | 'red' | 'amber';
}

const HOUR = 3_600_000;
/** A review rarely takes longer. */
const REVIEW = 600_000;

const within = (least: number, value: number, most: number) => Math.min(most, Math.max(least, value));

/** Undefined when the contest has no step that can be measured. */
export function progressOf(contest: Contest, now: number): Progress | undefined {
  const { cashBattle } = contest;
  const kind = contestView(contest).progress;
  if (!cashBattle || !kind) return undefined;
  const { size } = factsOf(contest).config;
  const share = (places: number) => within(0, cashBattle.currentSize / Math.max(1, places), 1);
  const bar = (suffix: string, value: number | undefined): Progress => ({
    key: `cash_battle_${cashBattle.id}_${suffix}_progress`,
    value,
    colour: kind === 'review' ? 'amber' : (value ?? 0) >= 0.8 ? 'red' : 'lavender',
  });

  if (kind === 'places') return bar('all_users', share(size.totalSize));
  if (kind === 'review') {
    const end = cashBattle.reviewEndsAt?.epochMilliseconds;
    return bar('review', end && within(0.05, 1 - (end - now) / REVIEW, 0.95));
  }
  const start = cashBattle.startsAt?.epochMilliseconds;
  if (cashBattle.secondsToStart === null || !start) {
    return bar('min_users', share(cashBattle.state === 'full' ? size.totalSize : size.minimumSize));
  }
  return bar('kick_off', within(0.01, (now - (start - HOUR)) / HOUR, 1));
}
