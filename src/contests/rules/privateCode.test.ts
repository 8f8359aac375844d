/*
 * Checks the two halves of joining by code: `codeOf` cleans what was typed, and `needsCode`
 * decides whether a viewer must give one at all.
 */
import { expect, test } from 'vitest';
import { TarvelinUser } from '../../models/user.ts';
import { sampleContest, sampleEntry } from '../../testing/sampleContest.ts';
import { codeOf, needsCode } from './privateCode.ts';

test('a code is its letters and digits', () => {
  expect(['pata ng', ' PAT-ANG\n', 'cup a34', undefined].map(codeOf)).toEqual([
    'PATANG',
    'PATANG',
    'CUPA34',
    '',
  ]);
});

const creator = TarvelinUser({ id: 'host' });

// The code of the second row is not compared with anything; that there is one is enough. In the
// last row a missing host and a missing id must not count as the same person.
test.each([
  ['a guest', {}, {}, true],
  ['a guest with the code', {}, { code: 'PATANG' }, false],
  ['a player who is in it', { entry: sampleEntry() }, {}, false],
  ['the host', {}, { id: 'host' }, false],
  ['a guest of a public one', { isPublic: true }, {}, false],
  ['a contest of the house', { mode: 'timed', creator: null }, {}, false],
  ['a guest once it has been played', { state: 'review' }, {}, false],
  ['a host whom nobody knows', { creator: null }, { id: undefined }, true],
] as const)('%s', (_, contest, viewer, isNeeded) => {
  // The row is spread last, so it can replace the mode, the privacy and the host.
  const own = sampleContest({ mode: 'userCreated', isPublic: false, creator, ...contest });
  expect(needsCode(own, { id: 'guest', code: undefined, ...viewer })).toBe(isNeeded);
});
