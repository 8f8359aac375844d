import { expect, test } from 'vitest';
import { sampleContest } from '../../testing/sampleContest.ts';
import { missingPlayers } from './missingPlayers.ts';

test('14 of 100 have joined and 20 are needed', () => {
  const contest = sampleContest({ joined: 14 });
  expect([missingPlayers(contest, 'start'), missingPlayers(contest, 'full')]).toEqual([6, 86]);
});
