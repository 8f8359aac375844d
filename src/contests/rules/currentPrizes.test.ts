import { expect, test } from 'vitest';
import { sampleContest, sampleEntry } from '../../testing/sampleContest.ts';
import type { Contest } from '../contest.ts';
import { currentPrizes } from './currentPrizes.ts';

test.each<[string, Partial<Contest>, boolean]>([
  ['15 of 100', { joined: 15 }, true],
  ['14 of 100, 20 are needed', { joined: 14 }, false],
  ['14 of 100, one of them is the viewer', { joined: 14, entry: sampleEntry() }, true],
  ['14 of 100, but it starts in any case', { joined: 14, isScheduled: true }, true],
  ["19 of 100 in a player's own contest", { joined: 19, mode: 'userCreated', isScheduled: true }, false],
])('the current prizes are known: %s', (_, changes, isKnown) => {
  const contest = sampleContest({ isScheduled: false, ...changes });
  expect(currentPrizes(contest)).toEqual(isKnown ? contest.prizes.current : undefined);
});
