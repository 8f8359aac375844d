import { expect, test } from 'vitest';
import { GameTitle } from '../../models/contestConfig.ts';
import { sampleContest, sampleEntry } from '../../testing/sampleContest.ts';
import type { Contest } from '../contest.ts';
import { isOfAnotherGame } from './isOfAnotherGame.ts';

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
  const contest = (changes: Partial<Contest> = {}) => sampleContest({ game: title('1'), ...changes });
  expect(isOfAnotherGame(contest(), '2')).toBe(true);
  expect(isOfAnotherGame(contest(), '1')).toBe(false);
  expect(isOfAnotherGame(contest(), undefined)).toBe(false);
  expect(isOfAnotherGame(contest({ game: null }), '2')).toBe(false);
  expect(isOfAnotherGame(contest({ state: 'live' }), '2')).toBe(false);
  expect(isOfAnotherGame(contest({ entry: sampleEntry() }), '2')).toBe(false);
});
