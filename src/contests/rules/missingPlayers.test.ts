import { expect, test } from 'vitest';
import { sampleContest, sampleEntry } from '../../testing/sampleContest.ts';
import { countedPlayers, missingPlayers } from './missingPlayers.ts';

test('14 of 100 have joined and 20 are needed', () => {
  const contest = sampleContest({ joined: 14 });
  expect([missingPlayers(contest, 'start'), missingPlayers(contest, 'full')]).toEqual([6, 86]);
});

test.each([
  ['49 of 100', 49, null, undefined],
  ['50 of 100', 50, null, 50],
  ['49, one of them the viewer', 49, sampleEntry(), 51],
  ['all of them', 100, sampleEntry(), undefined],
])('with %s in, the player reads how many are missing', (_, joined, entry, missing) => {
  expect(countedPlayers(sampleContest({ joined, entry }))).toBe(missing);
});
