import { expect, test } from 'vitest';
import { sampleContest, sampleEntry } from '../../testing/sampleContest.ts';
import type { Contest } from '../contest.ts';
import { admitsTier, mayJoin, whyNotJoin } from './mayJoin.ts';

const cases: readonly [Partial<Contest>, ReturnType<typeof whyNotJoin>, boolean][] = [
  [{ state: 'done', joined: 3, maxPlayers: 10 }, 'completed', false],
  [{ state: 'cancelled' }, 'completed', false],
  [{ state: 'review' }, 'completed', false],
  [{ state: 'live', joined: 40, admitsWhileLive: false }, 'contestLive', false],
  [{ state: 'live', joined: 100, admitsWhileLive: false }, 'fullHouse', false],
  [{ state: 'live', joined: 40, admitsWhileLive: true }, undefined, true],
  [{ state: 'boxLiveWaitingForPMax', joined: 40 }, undefined, true],
  [{ state: 'boxLiveCountingDownToEnd', joined: 40 }, 'contestLive', false],
  [{ state: 'open', joined: 99 }, undefined, true],
  [{ state: 'open', joined: 99, entry: sampleEntry() }, undefined, false],
  [{ state: 'full', joined: 100 }, 'fullHouse', false],
  [{ state: 'planned', joined: 0 }, undefined, true],
  [{ state: 'paused', joined: 40 }, undefined, false],
];

test.each(cases)('%j: closed because %s, open for who looks on: %s', (changes, reason, isOpen) => {
  const contest = sampleContest(changes);
  expect([whyNotJoin(contest), mayJoin(contest)]).toEqual([reason, isOpen]);
});

test.each([
  [[], 'gold', true],
  [['ace', 'aceMaster'], 'gold', false],
  [['ace', 'aceMaster'], 'ace', true],
  [['ace', 'aceMaster'], 'unknown', true],
] as const)('a contest for %j admits %s: %s', (tiers, tier, isAdmitted) => {
  expect(admitsTier(sampleContest({ tiers }), tier)).toBe(isAdmitted);
});
