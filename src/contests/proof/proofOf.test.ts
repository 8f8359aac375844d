import { expect, test } from 'vitest';
import { CashBattleUserGameSession } from '../../models/gameSession.ts';
import { placementBadge } from './placementBadge.ts';
import { proofOf } from './proofOf.ts';

const session = (data: object) =>
  CashBattleUserGameSession.read({
    gameSessionID: 'one',
    endsAt: '2026-03-12T15:30:00Z',
    data: { invalidated: false, invalidatedReason: '', points: 10, ...data },
  });
const fair = { banned: false, disqualified: false };
const five = { points: 5, invalidated: true, invalidatedReason: 'Wrong map' };

test('cancelled games are shown and do not count', () => {
  const proof = proofOf([session({}), session(five)], fair, 'erangel');
  expect(proof).toMatchObject({ total: 10, deducted: 5, isDisqualified: false });
  expect(proof.games).toMatchObject([
    { number: 2, state: 'valid', reason: undefined },
    { number: 1, state: 'cancelled', reason: 'Wrong map' },
  ]);
});

test('whoever was thrown out has no points, and none that were deducted', () => {
  for (const player of [
    { ...fair, banned: true },
    { ...fair, disqualified: true },
  ]) {
    const proof = proofOf([session({}), session(five)], player, 'erangel');
    expect(proof).toMatchObject({ total: 0, deducted: 0, isDisqualified: true });
    expect(proof.games.map(({ state }) => state)).toEqual(['disqualified', 'disqualified']);
  }
});

test('a cancelled game in which nothing happened is left out, any that cost points stays', () => {
  const none = { currentRawKillCount: 0, cashBattleAggregatedKillsDelta: 0 };
  const sessions = [session(none), session({ ...five, ...none, points: 0 }), session({ ...five, ...none })];
  const { games, deducted } = proofOf(sessions, fair, 'erangel');
  expect(games.map(({ number, state, points }) => [number, state, points])).toEqual([
    [2, 'valid', 10],
    [1, 'cancelled', 5],
  ]);
  expect(deducted).toBe(5);
});

test.each([
  [2, 'nusa', 'top_3'],
  [4, 'nusa', undefined],
  [5, 'livik', 'top_5'],
  [10, 'erangel', 'top_10'],
  [11, 'erangel', undefined],
  [1, 'erangel', 'chicken_dinner'],
  [1, 'any-map', 'chicken_dinner'],
  [2, 'toString', undefined],
  [0, 'nusa', undefined],
  [null, 'nusa', undefined],
])('place %s on %s', (position, map, badge) => {
  expect(placementBadge(position, map)).toBe(badge);
});

test('a head start takes the badge away', () => {
  const { games } = proofOf([session({ position: 1, headstartType: 'live_not_seen' })], fair, 'nusa');
  expect(games[0]?.badge).toBeUndefined();
});
