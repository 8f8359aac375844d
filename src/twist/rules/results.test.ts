/*
 * Checks how finished boards become round results, totals and winners. Prizes and rows are written
 * as short strings; the results helper turns them into round configurations and ranked boards,
 * then hands both to resultsOf. The tests therefore cover ranking and prize rules together with
 * the results, and a change in rankBoard can fail them too.
 */
import { expect, test } from 'vitest';
import { fromRupees, toRupees } from '../../value/paise.ts';
import { copy } from '../../value/value.ts';
import { microsOf } from '../micros.ts';
import { TwistLeaderboardEntry, TwistRankReward, TwistRoundConfig, TwistTournament } from '../records.ts';
import { rankBoard } from './board.ts';
import { resultsOf, totalOf } from './results.ts';

type Prizes = Readonly<Record<string, number>>;

/** { '1': 60, '2-4': 15 } */
const roundWith = (prizes: Prizes) =>
  TwistRoundConfig({
    rankRewardInfo: Object.entries(prizes).map(([places, rupees]) => {
      // A single place such as '1' gives one number, so the band ends where it begins; '2-4' gives
      // both ends.
      const [minRank = 0, maxRank = minRank] = places.split('-').map(Number);
      return TwistRankReward({ minRank, maxRank, amount: fromRupees(rupees) });
    }),
  });

const START = '2026-03-10T06:30:00Z';
/**
 * Play begins after the 30 s of reveal that a round without times gets. This has to match the play
 * phases that resultsOf works out, or the tie times below shift.
 */
const PLAY_STARTS_MS = Date.parse(START) + 30_000;

type Round = readonly [prizes: Prizes, rows: readonly string[], isClosed?: boolean];

/** "A 34 27.41": the player, the points, and after how many seconds of play they were reached. */
function results(...rounds: readonly Round[]) {
  const tournament = TwistTournament.read({
    createdAt: START,
    startsAt: START,
    configId: 'quick',
    config: { maxPlayers: 100, entryFee: 10, prizePoolConfig: {}, gameIds: [], rounds: [] },
  });
  const configs = rounds.map(([prizes]) => roundWith(prizes));
  // A round counts as closed unless the case says otherwise, so its prizes are given.
  const boards = rounds.map(([, rows, isClosed = true], index) =>
    rankBoard(
      rows.map((row) => {
        const [userId = '', score, seconds] = row.split(' ');
        // Rounds follow each other every 120 s, so second 5 of the second round is 125 s after the
        // first play began. A row without seconds gets time 0, long before the play, like a player
        // who has not answered.
        const updatedAtMs = seconds ? PLAY_STARTS_MS + index * 120_000 + Number(seconds) * 1000 : 0;
        const entry = { score: Number(score), lastUpdated: microsOf(updatedAtMs), rewardGiven: isClosed };
        return [userId, TwistLeaderboardEntry(entry)];
      }),
      configs[index]!,
    ),
  );
  // The tournament is read without rounds and receives them here, because they are already records
  // and not stored data.
  return resultsOf(copy(tournament, { config: copy(tournament.config, { rounds: configs }) }), boards);
}

/**
 * Points fall from count down to 1, so P0 is first and there are no ties.
 */
const players = (count: number) =>
  Array.from({ length: count }, (_, place) => `P${place} ${count - place} 1`);

// The quarter is exact: 2 paid places among 8 players are one, 5 are not. With 12 paid places and
// 5 players the last prize is out of reach, so there is no last paid place. In the first row the
// second place lies between two prizes and wins nothing.
test.each<[prizes: Prizes, players: number, won: number[], lastPaid: object | null]>([
  [{ 1: 500, 3: 100 }, 4, [500, 0, 100, 0], { place: 3, isQuarter: false }],
  [{ '1-5': 20 }, 8, [20, 20, 20, 20, 20, 0, 0, 0], { place: 5, isQuarter: false }],
  [{ 1: 9, 2: 5 }, 8, [9, 5, 0, 0, 0, 0, 0, 0], { place: 2, isQuarter: true }],
  [{ '1-12': 10 }, 5, [10, 10, 10, 10, 10], null],
  [{}, 2, [0, 0], null],
])('prizes %j among %i players', (prizes, count, won, lastPaid) => {
  const [round] = results([prizes, players(count)]).rounds;
  expect(round!.rows.map(({ prize }) => toRupees(prize))).toEqual(won);
  expect(round!.lastPaid).toEqual(lastPaid);
});

test('a time stands where it has decided between equal points that were made in the play', () => {
  const rows = ['A 34 29.06', 'B 40 12', 'C 34 27.41', 'D 0', 'E 0', 'F 0 3.2'];
  // The second round is looked at because its times must count from its own play, not from the
  // first one's.
  const [, second] = results([{}, rows], [{}, rows]).rounds;
  // B has no equal and shows no time. C and A tie at 34, and the earlier C is higher. D, E and F
  // tie at 0, but D and E never answered, so F alone shows its time.
  expect(second!.rows.map(({ userId, tiedAfterMs }) => [userId, tiedAfterMs])).toEqual([
    ['B', null],
    ['C', 27_410],
    ['A', 29_060],
    ['D', null],
    ['E', null],
    ['F', 3200],
  ]);
});

// In the second case both have won 30, and 17 points in both rounds put B above A with 10. In the
// third the open round has a prize of 30 for A that is not added yet.
test.each<[why: string, rounds: readonly Round[], totals: string, winners: string]>([
  [
    'who has won nothing is no winner',
    [[{ 1: 120, 2: 30 }, ['A 5 1', 'B 9 1', 'C 1 1']]],
    'B120 A30 C0',
    'BA',
  ],
  [
    'of equal totals the one with more points is higher',
    [
      [{ 1: 30 }, ['A 9 1', 'B 8 1']],
      [{ 1: 30 }, ['A 1 1', 'B 9 1']],
    ],
    'B30 A30',
    'BA',
  ],
  [
    'a round counts once its prizes are given',
    [
      [{ 1: 40, 2: 10 }, ['A 9 1', 'B 8 1']],
      [{ 1: 30 }, ['A 0', 'B 0'], false],
    ],
    'A40 B10',
    'AB',
  ],
  [
    'a fifth player only has a place in the table',
    [[{ '1-5': 20 }, players(5)]],
    'P020 P120 P220 P320 P420',
    'P0P1P2',
  ],
])('%s', (_, rounds, totals, winners) => {
  const found = results(...rounds);
  expect(found.totals.map(({ userId, total }) => `${userId}${toRupees(total)}`).join(' ')).toBe(totals);
  expect(found.winners.map(({ userId }) => userId).join('')).toBe(winners);
  // The last player is looked up because a search that stopped at the first standing would pass
  // with the leader.
  expect(toRupees(totalOf(found, found.totals.at(-1)!.userId))).toBe(toRupees(found.totals.at(-1)!.total));
});

// The last case has a prize for place 9 but two players. No row has a prize, so the round is final
// although nothing was given.
test.each<[why: string, round: Round, isFinal: boolean]>([
  ['an open one', [{ 1: 40 }, ['A 9 1', 'B 8 1'], false], false],
  ['one whose prizes are given', [{ 1: 40 }, ['A 9 1', 'B 8 1']], true],
  ['one in which nobody can win', [{ 9: 40 }, ['A 9 1', 'B 8 1'], false], true],
])('whether a round is final: %s', (_, round, isFinal) =>
  expect(results(round).rounds[0]!.isFinal).toBe(isFinal),
);
