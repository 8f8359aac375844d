import { expect, test } from 'vitest';
import { TwistTournament } from '../records.ts';
import { currentTournament } from './currentTournament.ts';
import { resultsOf } from './results.ts';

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

const results = () => resultsOf(tournament, [[], []]);

// The rounds give no lengths, so these times rest on what reading fills in: 30 s of reveal, 60 s
// of play, 30 s of scores. Round 2 thus begins at 120 s and its play at 150 s.
test.each([
  [10, { kind: 'revealGame', round: 1, playStartsAt: START + 30_000 }],
  [40, { kind: 'playingGame', round: 1, miniGameId: 'colorClash', score: 7, playEndsAt: START + 90_000 }],
  [100, { kind: 'showingScore', round: 1, votingStartTime: START + 120_000 }],
  [130, { kind: 'revealGame', round: 2, playStartsAt: START + 150_000 }],
  [500, { kind: 'showingScore', round: 2, votingStartTime: null }],
])('%i s after the start, also for somebody who slept until then', (seconds, state) => {
  const seen = { tournament, boards: [[], []], scoreIn: () => 7, results };
  expect(currentTournament(seen, START + seconds * 1000)).toMatchObject(state);
});

test('nothing is shown before the documents are there', () => {
  const seen = { tournament, boards: null, scoreIn: () => 0, results };
  expect(String(currentTournament(seen, START))).toBe('CurrentTournamentState.loading()');
});
