import { HOUR_MS } from '../../value/moment.ts';
import type { Contest } from '../contest.ts';
import { contestView } from './contestView.ts';

/** How far a contest has come to its next step. */
interface Progress {
  /** When it changes, the bar begins anew. */
  readonly key: string;
  /** From 0 to 1. Undefined: nobody knows; the bar just runs. */
  readonly value: number | undefined;
  readonly colour: 'lavender' | 'red' | 'amber';
}

/** A review rarely takes longer. */
const REVIEW_MS = 600_000;

const within = (least: number, value: number, most: number) => Math.min(most, Math.max(least, value));

/** Whether the progress is that of the time to the start, which is known. */
export const countsDownToStart = (contest: Contest): boolean =>
  contestView(contest).progress === 'start' && contest.secondsToStart !== null && contest.startsAt !== null;

/** Undefined when the contest has no step that can be measured. */
export function progressOf(contest: Contest, now: number): Progress | undefined {
  const kind = contestView(contest).progress;
  if (!kind) return undefined;
  const { id, state, joined, minPlayers, maxPlayers } = contest;
  const share = (places: number) => within(0, joined / Math.max(1, places), 1);
  const bar = (suffix: string, value: number | undefined): Progress => ({
    key: `cash_battle_${id}_${suffix}_progress`,
    value,
    colour: kind === 'review' ? 'amber' : (value ?? 0) >= 0.8 ? 'red' : 'lavender',
  });

  if (kind === 'places') return bar('all_users', share(maxPlayers));
  if (kind === 'review') {
    const end = contest.reviewEndsAt?.epochMilliseconds;
    return bar('review', end && within(0.05, 1 - (end - now) / REVIEW_MS, 0.95));
  }
  if (!countsDownToStart(contest)) {
    return bar('min_users', share(state === 'full' ? maxPlayers : minPlayers));
  }
  const start = contest.startsAt!.epochMilliseconds;
  return bar('kick_off', within(0.01, (now - (start - HOUR_MS)) / HOUR_MS, 1));
}
