import { expect, test } from 'vitest';
import { testWorld } from '../testWorld.ts';
import { conflictFor } from './conflicts.ts';
import { contestID } from './plans.ts';

test('a contest conflicts with one on another map or for other tiers, if both run at the same time', () => {
  const { world, newcomer } = testWorld();
  const ask = (plan: string) => conflictFor(world, newcomer, { cashBattleID: contestID(plan) });
  expect(ask('duel on Livik')).toEqual({ conflictReason: 'invalid' });

  // On Erangel, for two hours.
  world.contests.addPlayer(world.contests.get(contestID('live')), newcomer);
  expect(ask('duel')).toEqual({ conflictReason: 'invalid' });
  expect(ask('tomorrow')).toEqual({ conflictReason: 'invalid' });
  expect(ask('aces only')).toMatchObject({ conflictReason: 'tier' });
  expect(ask('duel on Livik')).toMatchObject({
    conflictReason: 'map',
    conflictingContest: { id: contestID('live') },
    // The same fee, on Erangel, and not begun.
    recommendedContest: {
      cashBattle: { state: 'open', config: { entryFee: 20, supportedGameModeMaps: [{ map: 'erangel' }] } },
    },
  });
});
