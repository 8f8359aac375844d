/*
 * Holds the rules for contests against samples, from what a card shows to the order of the
 * player's own contests. Each test starts from `sampleContest` and changes just the fields that
 * its rule depends on. Where a rule needs the present time, the test hands it in as a number, so
 * the results do not hang on the clock.
 */
import { describe, expect, test } from 'vitest';
import { CachedLeaderboardEntry, CashBattleState, CashBattleUserDQData } from '../../models/cashBattle.ts';
import { sampleContest, sampleEntry } from '../../testing/sampleContest.ts';
import { fromRupees, NO_MONEY, toRupees } from '../../value/paise.ts';
import type { Contest } from '../contest.ts';
import { contestView } from './contestView.ts';
import { elapsedShare } from './elapsedShare.ts';
import { missingPlayers } from './missingPlayers.ts';
import { arrangeOwnContests } from './ownContests.ts';
import { playerToOvertake } from './playerToOvertake.ts';
import { amountWon, firstPrize, maxPrizePool, prizeOfRank, topMaxPrize } from './prizes.ts';
import { progressOf } from './progress.ts';
import { startsWithinAnHour, startText } from './startText.ts';
import { countdownUrgency, timeLeftUrgency } from './urgency.ts';

/**
 * Put into a contest, it makes the viewer a player; without it they look on.
 */
const entry = sampleEntry();
/**
 * `isDisqualified` asks only whether this is there, not what it says.
 */
const dqData = CashBattleUserDQData({ banned: false, reason: 'Two phones', reasons: [] });
const MINUTE = 60_000;

describe('what a contest shows', () => {
  // Body, bar and what stands below: for who looks on, then for who has joined.
  const table: Record<CashBattleState, readonly [string, string]> = {
    unknown: ['joinable fee prizes', 'filled startNote prizes'],
    open: ['joinable fee prizes', 'filled startNote prizes'],
    full: ['filled joinNew prizes', 'filled startNote prizes'],
    live: ['joinable joinNew prizes', 'live - players'],
    boxLiveWaitingForPMax: ['joinable fee prizes', 'live - players'],
    boxLiveWaitingExtraForPMax: ['joinable fee prizes', 'live - players'],
    boxLiveCountingDownToEnd: ['joinable joinNew prizes', 'live - players'],
    review: ['inReview - prizes', 'inReview - players'],
    done: ['finished - prizes', 'finished - players'],
    cancelled: ['cancelled joinNew -', 'cancelled joinNew -'],
    paused: ['empty - -', 'empty - -'],
  };
  // A part that the view leaves out is written as '-', so that each row of the table keeps three
  // words.
  const said = (changes: Partial<Contest>) => {
    const { body, bar = '-', below = '-' } = contestView(sampleContest(changes));
    return `${body} ${bar} ${below}`;
  };

  // Runs once for each state there is, and the Record type demands a row for each, so a new state
  // cannot be added without saying what it shows.
  test.each(CashBattleState.members)('%s', (state) => {
    // The first is seen by an onlooker, the second by a player.
    expect([said({ state }), said({ state, entry })]).toEqual(table[state]);
    // Who was disqualified sees that first, whatever the state.
    expect(contestView(sampleContest({ state, entry: sampleEntry({ dqData }) }))).toMatchObject({
      body: 'fairPlay',
      banner: 'disqualified',
      bar: undefined,
      hasInfoStrip: false,
    });
  });

  test('a running contest that still lets players in, or was made by a player', () => {
    // The same state without `admitsWhileLive` has 'joinNew' in the table: the fee is offered only
    // while this contest itself can be joined.
    expect(said({ state: 'live', admitsWhileLive: true })).toBe('joinable fee prizes');
    // Made by a player, it has the body 'live' where the table has 'joinable'.
    expect(said({ state: 'live', mode: 'userCreated' })).toBe('live joinNew prizes');
  });
});

test('prizes: 500 for the first and 100 for four more', () => {
  const { prizes } = sampleContest();
  expect([maxPrizePool(prizes), topMaxPrize(prizes)].map(toRupees)).toEqual([900, 500]);
  expect([1, 5, 6, -1].map((rank) => toRupees(prizeOfRank(prizes.max, rank)))).toEqual([500, 100, 0, 0]);
  // While it fills, the full contest counts; then those who are there.
  const first = (['open', 'full', 'live', 'done'] as const).map((state) =>
    toRupees(firstPrize(sampleContest({ state }))),
  );
  // The step from 500 to 360 comes with 'live', when `hasBegun` turns true and the table changes
  // from `max` to `current`.
  expect(first).toEqual([500, 500, 360, 360]);
  // Always a finished contest; only the entry differs from case to case.
  const won = (changes: Parameters<typeof sampleEntry>[0]) =>
    toRupees(amountWon(sampleContest({ state: 'done', entry: sampleEntry(changes) })));
  // What was paid counts before the table, also when it is nothing.
  expect([won({ rank: 1 }), won({ rank: 1, cashReward: NO_MONEY }), won({ rank: -1 })]).toEqual([360, 0, 0]);
});

test('a start is said by the calendar', () => {
  // The offset is written out, so the text means the same instant on every machine.
  const at = (text: string) => Date.parse(`${text}+05:30`);
  const start = at('2026-02-01T20:30');
  const said = (now: string) =>
    (['card', 'tile', 'line'] as const).map((place) => startText(start, at(now), place));
  expect(said('2026-02-01T00:01')).toEqual(['08:30 PM', 'Today, at 08:30 PM', '08:30 PM']);
  expect(said('2026-01-31T23:59')).toEqual(['Tomorrow\n08:30 PM', 'Tomorrow, at 08:30 PM', 'Sun 08:30 PM']);
  expect(said('2026-01-01T20:30')).toEqual(['01 Feb 08:30 PM', '01 Feb, 08:30 PM', '01/02, 08:30 PM']);
  // The limit itself is outside: at exactly 60 minutes the time is still shown, and the countdown
  // begins below that.
  expect([59, 60, 61].map((minutes) => startsWithinAnHour(start, start - minutes * MINUTE))).toEqual([
    true,
    false,
    false,
  ]);
});

test('colours warm up', () => {
  // Each limit belongs to the calmer colour: 960 is still green and 60 still amber.
  expect([59 * 60, 960, 959, 60, 59].map(countdownUrgency)).toEqual([
    'green',
    'green',
    'amber',
    'amber',
    'red',
  ]);
  // This one is given milliseconds. Time that has run out, as at -1, stays red.
  expect([31, 30, 29, 15, 14, -1].map((minutes) => timeLeftUrgency(minutes * MINUTE))).toEqual([
    'green',
    'green',
    'amber',
    'amber',
    'red',
    'red',
  ]);
});

test('the bar of a running contest is empty before the start and full at the end', () => {
  // The share is held at 1 after the end but not at 0 before the start, where it turns negative.
  const shares = [-10, 0, 25, 100, 130].map((now) => elapsedShare(0, 100, now));
  expect(shares).toEqual([-0.1, 0, 0.25, 1, 1]);
  // An end before the start gives an empty bar.
  expect(elapsedShare(100, 0, 50)).toBe(0);
});

test('14 of 100 have joined and 20 are needed', () => {
  const contest = sampleContest({ joined: 14 });
  // 20 - 14 to start, and 100 - 14 to be full.
  expect([missingPlayers(contest, 'start'), missingPlayers(contest, 'full')]).toEqual([6, 86]);
});

test('the next player to overtake is the nearest who stands to win more', () => {
  // Sorted from the best down, with three equal rewards at the end, so that the nearest player and
  // the nearest who wins more are not the same.
  const users = [20, 15, 10, 10, 10].map(fromRupees).map((estCashReward, index) =>
    CachedLeaderboardEntry({
      userID: `${index}`,
      username: '',
      userTag: '',
      rank: index + 1,
      estCashReward,
    }),
  );
  const found = (changes: Partial<Contest>, ownIndex: number) =>
    playerToOvertake(sampleContest({ state: 'live', ...changes }), users, ownIndex);
  const entry = sampleEntry({ estCashReward: fromRupees(10) });
  expect(found({ entry }, 4)).toBe(1);
  // Nobody stands above the first.
  expect(found({ entry }, 0)).toBe(-1);
  // -1 is a viewer who is not in the list.
  expect(found({ entry }, -1)).toBe(-1);
  // Once play has ended nobody can be overtaken.
  expect(found({ entry, state: 'review' }, 4)).toBe(-1);
  expect(found({}, 4)).toBe(-1);
});

test('how far a contest has come', () => {
  const startsAt = sampleContest().startsAt!.epochMilliseconds;
  // The present is always 15 minutes before the start, which only the countdown takes into
  // account.
  const bar = (changes: Partial<Contest>) => progressOf(sampleContest(changes), startsAt - 15 * MINUTE);
  expect(bar({ joined: 30 })).toMatchObject({ value: 0.3, colour: 'lavender' });
  // Red begins at 0.8 itself.
  expect(bar({ joined: 80 })).toMatchObject({ value: 0.8, colour: 'red' });
  // Measured against the 20 players needed, not the 100 places: 15 / 20.
  expect(bar({ joined: 15, entry })).toMatchObject({ value: 0.75 });
  // Here `secondsToStart` only has to be known; the value comes from `startsAt`: (60 - 15) / 60.
  expect(bar({ entry, secondsToStart: 900 })).toMatchObject({ value: 0.75 });
  // Without a known end of the review the bar runs with no value.
  expect(bar({ state: 'review' })).toMatchObject({ value: undefined });
  expect(bar({ state: 'live' })).toBeUndefined();
  expect(bar({ maxPlayers: 0 })?.value).toBe(1);
});

test('the most urgent own contests come first, each once', () => {
  const now = sampleContest().startsAt!.epochMilliseconds;
  // Minutes from now; below zero they are past.
  const at = (minutes: number) =>
    Temporal.Instant.fromEpochMilliseconds(now + minutes * MINUTE).toZonedDateTimeISO('UTC');
  // Not scheduled unless a case says so, because scheduled ones give way to instant ones among the
  // open.
  const own = (id: string, changes: Partial<Contest>) =>
    sampleContest({ id, entry, isScheduled: false, ...changes });
  const arranged = (contests: Contest[], finished?: Contest) => {
    const { shown, more } = arrangeOwnContests(contests, finished, now);
    return [shown, more].map((part) => part.map(({ id }) => id).join(' '));
  };

  // Open contests go by players joined, most first, so 12 comes before 8. The 90 do not put the
  // scheduled one ahead of them: it is ranked by players only when all open ones are scheduled.
  const open = [
    own('eight', { joined: 8 }),
    own('twelve', { joined: 12 }),
    own('scheduled', { joined: 90, isScheduled: true }),
  ];
  expect(arranged(open)).toEqual(['twelve eight', '']);
  expect(arranged([open[2]!])).toEqual(['scheduled', '']);

  // The box is in review, but its format puts it among the live ones, where its end in 9 minutes
  // places it after the one that ends in 5. The daily battle is left out before anything is
  // sorted.
  const others = [
    own('full', { state: 'full' }),
    own('review', { state: 'review', endsAt: at(-5) }),
    own('box', { state: 'review', format: 'boX', endsAt: at(9) }),
    own('live', { state: 'live', endsAt: at(5) }),
    own('daily', { state: 'live', mode: 'dailyBattle' }),
  ];
  expect(arranged([...open, ...others])).toEqual(['live box', 'review full twelve eight']);
  expect(arranged([], own('done', { state: 'done' }))).toEqual(['done', '']);
  expect(arranged(others, own('done', { state: 'done' }))).toEqual(['done live', 'box review full']);
});
