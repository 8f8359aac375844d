import { expect, test } from 'vitest';
import { TwistTournament } from '../records.ts';
import { currentTournament } from './currentTournament.ts';

const START = Date.parse('2026-03-10T06:30:00Z');
const prizes = [{ minRank: 1, maxRank: 1, amount: 100 }];
const tournament = TwistTournament.read({
  createdAt: '2026-03-10T06:00:00Z',
  startsAt: '2026-03-10T06:30:00Z',
  configId: 'quick',
  config: {
    maxPlayers: 5,
    entryFee: 10,
    prizePoolConfig: {},
    gameIds: ['colorClash', 'cricketShot'],
    rounds: [{ rankRewardInfo: prizes }, { rankRewardInfo: prizes }],
  },
});

const row = { userId: 'me', place: 1, points: 5, updatedAt: 0, prize: prizeOf(tournament) };
function prizeOf({ config }: TwistTournament) {
  return config.rounds[0]!.rankRewardInfo[0]!.amount;
}

test.each([
  [10, { kind: 'revealGame', round: 1, playStartsAt: START + 30_000, userWinnings: [0, 0] }],
  [40, { kind: 'playingGame', round: 1, miniGameId: 'colorClash', score: 7, playEndsAt: START + 90_000 }],
  [100, { kind: 'showingScore', round: 1, votingStartTime: START + 120_000, userWinnings: [10_000, 0] }],
  [130, { kind: 'revealGame', round: 2, userWinnings: [10_000, 0] }],
  [500, { kind: 'showingScore', round: 2, votingStartTime: null, playStartedAt: START + 150_000 }],
])('%i s after the start, also for somebody who slept until then', (seconds, state) => {
  const seen = { tournament, boards: [[row], [row]], userId: 'me', scoreIn: () => 7 };
  expect(currentTournament(seen, START + seconds * 1000)).toMatchObject(state);
});

test('nothing is shown before the documents are there', () => {
  const seen = { tournament, boards: null, userId: 'me', scoreIn: () => 0 };
  expect(String(currentTournament(seen, START))).toBe('CurrentTournamentState.loading()');
});
