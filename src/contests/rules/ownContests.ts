import type { CashBattle } from '../../models/cashBattle.ts';

/** What the tile on home shows of the player's own contests. */
export interface ActiveContestState {
  readonly cashBattlesToRender: readonly CashBattle[];
  /** How many more there are. */
  readonly moreContestCount: number;
  readonly moreContests: readonly CashBattle[];
}

/** A time that is not known counts as half an hour away. */
const UNKNOWN = 1_800_000;
const PLACES = 2;

/** The last contest that the player has joined, once it is over and its end was not celebrated yet. */
export const isToCelebrate = (contest: CashBattle, latestCrowned: string | undefined): boolean =>
  contest.state === 'done' &&
  contest.currentUser !== null &&
  contest.mode !== 'dailyBattle' &&
  contest.id !== latestCrowned;

/** The most urgent of the player's own contests first: what ends soon, is checked, starts soon, fills up. */
export function arrangeOwnContests(
  contests: readonly CashBattle[],
  finished: CashBattle | undefined,
  now: number,
): ActiveContestState {
  const shown = contests.filter(({ mode }) => mode !== 'dailyBattle');
  const by = (rank: (contest: CashBattle) => number, is: (contest: CashBattle) => boolean) =>
    shown.filter(is).sort((a, b) => rank(a) - rank(b));
  const end = ({ endsAt }: CashBattle) => endsAt?.epochMilliseconds ?? now + UNKNOWN;
  const start = ({ startsAt }: CashBattle) => startsAt?.epochMilliseconds ?? now + UNKNOWN;

  const open = shown.filter(({ state }) => state === 'open');
  const isAllScheduled = open.every(({ scheduled }) => scheduled);
  const arranged = [
    ...(finished ? [finished] : []),
    ...by(end, ({ state, config }) => state === 'live' || config.format === 'boX'),
    ...by(end, ({ state }) => state === 'review'),
    ...by(start, ({ state }) => state === 'full'),
    ...by(
      ({ currentSize }) => -currentSize,
      ({ state, scheduled }) => state === 'open' && (isAllScheduled || !scheduled),
    ),
  ];
  // One contest may belong to two groups; its first place counts.
  const ids = arranged.map(({ id }) => id);
  const unique = arranged.filter(({ id }, place) => ids.indexOf(id) === place);
  return {
    cashBattlesToRender: unique.slice(0, PLACES),
    moreContestCount: Math.max(0, unique.length - PLACES),
    moreContests: unique.slice(PLACES),
  };
}
