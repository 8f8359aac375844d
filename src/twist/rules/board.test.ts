/*
 * Checks the order of a board, the reading of its documents, the prizes by place and the score to
 * beat. Small helpers build rounds from bands of places and boards from short rows of text, so
 * that each case shows only the numbers that matter. Boards are made with the real `rankBoard`, so
 * the tests of the score to beat rest on its order too.
 */
import { expect, test } from 'vitest';
import { fromRupees, toRupees } from '../../value/paise.ts';
import { TwistLeaderboardEntry, TwistRankReward, TwistRoundConfig } from '../records.ts';
import { type Board, rankBoard, readEntries, scoreToBeat } from './board.ts';
import { rewardForRank, roundWinnerCount } from './prizes.ts';

type Band = readonly [minRank: number, maxRank: number, rupees: number];
const roundWith = (...bands: readonly Band[]) =>
  TwistRoundConfig({
    rankRewardInfo: bands.map(([minRank, maxRank, rupees]) =>
      TwistRankReward({ minRank, maxRank, amount: fromRupees(rupees) }),
    ),
  });

/** "A 50 5": the player, the points and when they were reached. */
const boardOf = (round: TwistRoundConfig, ...rows: readonly string[]): Board =>
  rankBoard(
    rows.map((row) => {
      const [userId = '', score, lastUpdated] = row.split(' ');
      // A dash stands for a player without a score, which differs from a 0 in the document
      // although both rank as 0 points.
      const points = score === '-' ? null : Number(score);
      return [userId, TwistLeaderboardEntry({ score: points, lastUpdated: Number(lastUpdated) })];
    }),
    round,
  );
/**
 * Joins the ids in order of place, so the ids in the rows must be single letters for the result to
 * be readable.
 */
const namesOn = (board: Board) => board.map(({ userId }) => userId).join('');

test('one document that cannot be read takes nobody else off the board, and nobody who was on it', () => {
  // Every document has a good time, so only the score can make one fail.
  const lastUpdated = '2026-03-10T06:30:00Z';
  const documentOf = (id: string, data: object) => ({ id, data: { lastUpdated, ...data } });
  const documents = [documentOf('A', { score: 5 }), documentOf('B', { score: 3 })];
  const errors: unknown[] = [];
  const read = (given: typeof documents, former: ReturnType<typeof readEntries>) =>
    readEntries(given, former, (error) => errors.push(error));
  // A cannot be read and keeps the former 5. C cannot be read either but has no former entry, so
  // it is left out. B reads well, and its new 4 replaces the 3. That makes two rows and two
  // reported errors.
  const broken = [
    documentOf('A', { score: 'five' }),
    documentOf('C', { score: [] }),
    documentOf('B', { score: 4 }),
  ];
  const scores = read(broken, read(documents, [])).map(([id, { score }]) => [id, score]);
  expect([scores, errors.length]).toEqual([
    [
      ['A', 5],
      ['B', 4],
    ],
    2,
  ]);
});

test('points count first, then who had them earlier, then the id', () => {
  // A and B both have 50, but B had them at 2 and A at 5, so B leads. C has no score, counts as 0
  // and comes last.
  expect(namesOn(boardOf(roundWith(), 'C - 1', 'A 50 5', 'B 50 2'))).toBe('BAC');
  // A and B are equal in points and time, so the id decides. D with -1 stands below C with 0:
  // points below zero are not raised to zero.
  expect(namesOn(boardOf(roundWith(), 'C 0 9', 'B 3 4', 'A 3 4', 'D -1 1'))).toBe('ABCD');
});

// In the third case the bands overlap: their places are added up, 5 + 2 = 7, and place 3, which
// lies in both, wins the 100 of the band that comes first. In the fourth the bands leave a gap:
// two places are paid, but place 2 is not one of them and wins 0.
test.each<[bands: Band[], places: number, rank: number, prize: number]>([
  [
    [
      [1, 1, 500],
      [2, 3, 200],
      [4, 10, 50],
    ],
    10,
    3,
    200,
  ],
  [
    [
      [1, 1, 500],
      [2, 3, 200],
      [4, 10, 50],
    ],
    10,
    11,
    0,
  ],
  [
    [
      [1, 5, 100],
      [3, 4, 300],
    ],
    7,
    3,
    100,
  ],
  [
    [
      [1, 1, 500],
      [3, 3, 100],
    ],
    2,
    2,
    0,
  ],
  [[], 0, 1, 0],
])('bands %j pay %i places, and place %i wins %i', (bands, places, rank, prize) => {
  expect(roundWinnerCount(roundWith(...bands))).toBe(places);
  expect(toRupees(rewardForRank(roundWith(...bands), rank))).toBe(prize);
});

// The points are 50, 40, 30, 10 and, for E without a score, 0. With three paid places the third
// value counts: 30. Ten paid places reach past the five players and give 0. With D's own 45 in
// place of the 10 on the board the order is 50, 45, 40, so the third value becomes 40.
test.each([
  ['stands on the last place that wins', [1, 3], undefined, 30],
  ['is 0 where nobody stands', [1, 10], undefined, 0],
  ['is 0 for somebody without points', [1, 5], undefined, 0],
  ['does not exist without prizes', [1, 0], undefined, undefined],
  ['takes the own points as they are now', [1, 3], { userId: 'D', points: 45 }, 40],
] as const)('the score to beat %s', (_, [minRank, maxRank], own, score) => {
  // A band from 1 to 0 holds no place, which is how the case without prizes is written.
  const round = roundWith([minRank, maxRank, 100]);
  const board = boardOf(round, 'A 50 1', 'B 40 1', 'C 30 1', 'D 10 1', 'E - 1');
  expect(scoreToBeat(board, round, own)).toBe(score);
});
