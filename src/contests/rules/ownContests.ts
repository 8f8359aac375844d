import type { Contest } from '../contest.ts';
import { isOver } from './phases.ts';

/** What the tile on home shows of the player's own contests. */
export interface ActiveContestState {
  readonly shown: readonly Contest[];
  readonly more: readonly Contest[];
}

/** A start or an end that nobody knows is taken to be so far away. */
const UNKNOWN_MS = 1_800_000;
/** Tiles on home. */
const MOST_SHOWN = 2;

/** Whether the player is still to be told that the contest that they have joined last is over. */
export const isEndToTell = (contest: Contest, latestCrowned: string | undefined): boolean =>
  isOver(contest) && contest.entry !== null && contest.mode !== 'dailyBattle' && contest.id !== latestCrowned;

/**
 * The most urgent of the player's own contests first: what ends soon, is checked, starts soon, fills up, waits. `first`:
 * what they must not miss, an end to tell and places that are paid for and not there yet.
 */
export function arrangeOwnContests(
  contests: readonly Contest[],
  first: readonly Contest[],
  now: number,
): ActiveContestState {
  const listed = contests.filter(({ mode }) => mode !== 'dailyBattle');
  const by = (rank: (contest: Contest) => number, is: (contest: Contest) => boolean) =>
    listed.filter(is).sort((a, b) => rank(a) - rank(b));
  const end = ({ endsAt }: Contest) => endsAt?.epochMilliseconds ?? now + UNKNOWN_MS;
  const start = ({ startsAt }: Contest) => startsAt?.epochMilliseconds ?? now + UNKNOWN_MS;

  const open = listed.filter(({ state }) => state === 'open');
  const isAllScheduled = open.every(({ isScheduled }) => isScheduled);
  const arranged = [
    ...first,
    ...by(end, ({ state, format }) => state === 'live' || format === 'boX'),
    ...by(end, ({ state }) => state === 'review'),
    ...by(start, ({ state }) => state === 'full'),
    ...by(
      ({ joined }) => -joined,
      ({ state, isScheduled }) => state === 'open' && (isAllScheduled || !isScheduled),
    ),
    // The player's money is in these, too, and no other list has them.
    ...by(start, ({ state }) => state === 'open' || state === 'paused' || state === 'unknown'),
  ];
  // One contest may belong to two groups; its first place counts.
  const unique = [...new Set(arranged)];
  return {
    shown: unique.slice(0, MOST_SHOWN),
    more: unique.slice(MOST_SHOWN),
  };
}
