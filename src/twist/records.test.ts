/*
 * Checks how the stored documents of the show are read: which missing fields get a usual value,
 * which make the reading fail, and that writing gives back what was read.
 */
import { expect, test } from 'vitest';
import { toRupees } from '../value/paise.ts';
import { FirestoreUserDoc, TwistLeaderboardEntry, TwistTournament } from './records.ts';

/**
 * The second round is empty and the first has only an empty reward list, yet both must read with
 * the same three durations.
 */
const written = {
  createdAt: '2026-03-10T06:30:00.123456Z',
  configId: 'quick',
  config: { maxPlayers: 100, entryFee: 12.5, prizePoolConfig: {}, rounds: [{ rankRewardInfo: [] }, {}] },
};

test('a document that says little reads with the usual values, and comes back as it was written', () => {
  // The fraction is cut, not rounded: 1500.7 becomes 1500.
  const tournament = TwistTournament.read({ ...written, offset: 1500.7 });
  expect(tournament).toMatchObject({ startsAt: null, pausedAt: null, offset: 1500, playerCount: 1 });
  expect(tournament.config).toMatchObject({
    minPlayersToStart: 3,
    kickOffWaitTimeInSeconds: 180,
    gameIds: [],
    rounds: Array(2).fill({
      gameRevealTimeInSeconds: 30,
      playTimeInSeconds: 60,
      leaderboardTimeInSeconds: 30,
    }),
  });
  expect(toRupees(tournament.config.entryFee)).toBe(12.5);
  // The detour through JSON text proves that the written form holds nothing that JSON would lose.
  expect(TwistTournament.read(JSON.parse(JSON.stringify(TwistTournament.write(tournament))))).toEqual(
    tournament,
  );
});

// None of these fields falls back: a wrong value in a required field, or in one element of a list,
// fails the whole document.
test.each([
  ['no time of creation', { ...written, createdAt: null }],
  ['a number for a time', { ...written, createdAt: 5 }],
  ['a game without a name', { ...written, config: { ...written.config, gameIds: [5] } }],
])('a tournament with %s cannot be read', (_, document) =>
  expect(() => TwistTournament.read(document)).toThrow(),
);

test('an entry keeps its time to the microsecond', () => {
  const entry = { score: 5, lastUpdated: '2026-03-10T06:30:00.000007Z', rewardGiven: false };
  expect(TwistLeaderboardEntry.write(TwistLeaderboardEntry.read(entry))).toEqual(entry);
  const whole = TwistLeaderboardEntry.read({ lastUpdated: '2026-03-10T06:30:00Z' });
  // The two times differ only in the last of six decimals, 0.000007 seconds, so the difference is
  // 7. A time kept in milliseconds would give 0.
  expect(TwistLeaderboardEntry.read(entry).lastUpdated - whole.lastUpdated).toBe(7);
  expect(() => TwistLeaderboardEntry.read({ score: 5 })).toThrow();
});

// Unknown names and values that are no text drop out one by one, and something that is no list
// counts as an empty one. The tournament id must survive both.
test.each([
  [['math', 'smell', 5], ['math']],
  ['math', []],
])('of the categories %j the player has chosen %j, and his tournament is known', (gamePreferences, known) =>
  expect(FirestoreUserDoc.read({ gamePreferences, instantTournamentId: '7' })).toMatchObject({
    gamePreferences: known,
    instantTournamentId: '7',
  }),
);
