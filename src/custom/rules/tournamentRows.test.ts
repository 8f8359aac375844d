/*
 * Runs tournamentRows on one small list of contests, a row of the table for each case. The rows
 * that come back are joined into a single string, with the open contest in square brackets, so
 * order, filtering and the open row are compared at once.
 */
import { expect, test } from 'vitest';
import { ContestFilter } from '../../contests/modes/contestFilter.ts';
import { sampleContest } from '../../testing/sampleContest.ts';
import { tournamentRows } from './tournamentRows.ts';

const all = ContestFilter({});
/**
 * The one that is over stands first on purpose of the cases: no expected string has it, and
 * without a choice the first open row is a.
 */
const contests = [
  sampleContest({ id: 'over', state: 'done', isPublic: true }),
  sampleContest({ id: 'a', isPublic: true }),
  sampleContest({ id: 'b', isPublic: false }),
  sampleContest({ id: 'c', isPublic: true }),
];

test.each([
  ['the first is open', all, undefined, '[a] b c'],
  ['the chosen one is open', all, 'b', 'a [b] c'],
  [
    'a chosen one that is filtered out leaves it to the first',
    { customTournamentType: 'public' },
    'b',
    '[a] c',
  ],
  ['private ones alone', { customTournamentType: 'private' }, 'a', '[b]'],
] as const)('%s', (_, filter, chosen, expected) => {
  const rows = tournamentRows(contests, ContestFilter(filter), chosen);
  expect(rows.map(({ contest, isOpen }) => (isOpen ? `[${contest.id}]` : contest.id)).join(' ')).toBe(
    expected,
  );
});
