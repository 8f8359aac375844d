/*
 * Checks the rules that decide what a participant sees around a contest: which rows of the player
 * list are drawn, when the own row counts as lost, when current prizes are known, what is
 * celebrated and who is sent to another game. These are plain functions, so the tests draw nothing
 * and feed them sample contests or made-up scroll positions. Most cases sit right at a limit, with
 * one value on either side of it.
 */
import { describe, expect, test } from 'vitest';
import { CashBattleUserDQData } from '../../models/cashBattle.ts';
import { GameTitle } from '../../models/contestConfig.ts';
import { sampleContest, sampleEntry, sampleFee } from '../../testing/sampleContest.ts';
import { fromRupees } from '../../value/paise.ts';
import type { Contest } from '../contest.ts';
import { currentPrizes } from '../rules/currentPrizes.ts';
import { isCrowned } from '../rules/isCrowned.ts';
import { isOfAnotherGame } from '../rules/isOfAnotherGame.ts';
import { drawnRows, isLost, placeOfRow } from './players/playersView.ts';

describe('the list of players, with room for ten rows', () => {
  // Rows are 60 high and the view 600, which gives the ten rows. Row 100.5 stands for an offset of
  // 6030, in the middle of a row.
  const at = (firstRow: number) => ({ offset: firstRow * 60, height: 600, row: 60 });

  test.each([
    [-5, 200],
    [0, 200],
    [100.5, 200],
    [4990, 5000],
    [0, 3],
    [0, 0],
  ])('scrolled to row %d of %d, it draws what is seen and not much more', (row, count) => {
    const [first, end] = drawnRows(at(row), count);
    expect(first).toBeGreaterThanOrEqual(0);
    // A list pulled beyond its top has a negative row, here -5, and must still begin at 0.
    expect(first).toBeLessThanOrEqual(Math.max(0, row));
    // The end has to cover the ten visible rows unless the list stops earlier: with 3 players it
    // is 3, with none it is 0.
    expect(end).toBeGreaterThanOrEqual(Math.min(count, row + 10));
    expect(end).toBeLessThanOrEqual(count);
    // Leaves some room for rows drawn in advance, but fails if the whole list of 5000 were drawn.
    expect(end - first).toBeLessThan(32);
  });

  test('a row that is cut is out of sight', () => {
    // The view reaches from 180 to 780. Row 2 ends at 180 and is above, row 12 ends at exactly 780
    // and still fits, and row 13 begins there.
    const places = [2, 3, 12, 13].map((row) => placeOfRow(at(3), row));
    expect(places).toEqual(['above', 'inSight', 'inSight', 'below']);
    // Half a row further, the view covers 210 to 810. It cuts row 3, which begins at 180, and row
    // 13, which ends at 840.
    expect(placeOfRow(at(3.5), 3)).toBe('above');
    expect(placeOfRow(at(3.5), 13)).toBe('below');
  });

  test('the seventh finds himself until he has scrolled away, the eighth is helped at once', () => {
    // Indexes count from 0, so 6 is the seventh player. The last argument says whether the row has
    // been in sight before, and an index of -1 means that the viewer is not in the list.
    expect(isLost('below', 150, false)).toBe(true);
    expect(isLost('below', 7, false)).toBe(true);
    expect(isLost('below', 6, false)).toBe(false);
    expect(isLost('above', 6, true)).toBe(true);
    expect(isLost('inSight', 150, true)).toBe(false);
    expect(isLost('above', -1, false)).toBe(false);
  });
});

test.each<[string, Partial<Contest>, boolean]>([
  ['15 of 100', { joined: 15 }, true],
  ['14 of 100, 20 are needed', { joined: 14 }, false],
  ['14 of 100, one of them is the viewer', { joined: 14, entry: sampleEntry() }, true],
  ['14 of 100, but it starts in any case', { joined: 14, isScheduled: true }, true],
  ["19 of 100 in a player's own contest", { joined: 19, mode: 'userCreated', isScheduled: true }, false],
])('the current prizes are known: %s', (_, changes, isKnown) => {
  // Not scheduled unless a case says so, because a scheduled start would make the prizes known
  // with few players.
  const contest = sampleContest({ isScheduled: false, ...changes });
  expect(currentPrizes(contest)).toEqual(isKnown ? contest.prizes.current : undefined);
});

test('a gain of ₹4 is celebrated, one of ₹3.99 is not', () => {
  const dqData = CashBattleUserDQData({ banned: false, reason: '', reasons: [] });
  // The fee is 25.10, so a reward of 29.10 gains exactly 4.00 and one of 29.09 gains 3.99. The
  // changes come last and can replace the state or the whole entry.
  const won = (reward: number | null, changes: Partial<Contest> = {}) =>
    sampleContest({
      state: 'done',
      fee: sampleFee(25.1),
      entry: sampleEntry({ cashReward: reward === null ? null : fromRupees(reward) }),
      ...changes,
    });
  expect(isCrowned(won(29.1))).toBe(true);
  expect(isCrowned(won(29.09))).toBe(false);
  expect(isCrowned(won(null))).toBe(false);
  expect(isCrowned(won(500, { state: 'review' }))).toBe(false);
  // A disqualification rules out the crown even without a ban and with a large reward.
  expect(isCrowned(won(500, { entry: sampleEntry({ cashReward: fromRupees(500), dqData }) }))).toBe(false);
});

test('only somebody who surely plays another game is sent home', () => {
  const title = (id: string) =>
    GameTitle({
      id,
      name: '',
      preference: 1,
      assetName: '',
      androidPkg: '',
      disabled: false,
      portrait: false,
    });
  // The contest is for game 1. Doubt speaks for staying: an unknown game on either side, a live
  // contest or an entry each give false.
  const contest = (changes: Partial<Contest> = {}) => sampleContest({ game: title('1'), ...changes });
  expect(isOfAnotherGame(contest(), '2')).toBe(true);
  expect(isOfAnotherGame(contest(), '1')).toBe(false);
  expect(isOfAnotherGame(contest(), undefined)).toBe(false);
  expect(isOfAnotherGame(contest({ game: null }), '2')).toBe(false);
  expect(isOfAnotherGame(contest({ state: 'live' }), '2')).toBe(false);
  expect(isOfAnotherGame(contest({ entry: sampleEntry() }), '2')).toBe(false);
});
