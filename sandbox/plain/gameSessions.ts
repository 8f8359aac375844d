import type { Part } from '../part.ts';

const minute = 60_000;

export const gameSessions: Part = {
  queries: {
    getCashBattleUser: ({ userID }, { world }) => ({
      user: world.accounts.find(userID),
      gameSessionsv3: [1, 2, 3].map((number) => ({
        gameSessionID: `session-${number}`,
        endsAt: world.now() - number * 30 * minute,
        data: {
          invalidatedReason: number === 3 ? 'Started before the tournament went live' : '',
          invalidated: number === 3,
          points: 12 * number,
          position: 4 * number,
          currentRawKillCount: 2 * number,
          cashBattleAggregatedKillsDelta: 2 * number,
          tier: 'gold',
          headstartType: number === 3 ? 'lobby_before_contest_start' : 'invalid',
        },
        gameSession: { id: `session-${number}`, state: ['in_lobby', 'in_match', 'ended'] },
        l2rTelemetry: [1, 2].map((picture) => ({
          t: world.now() - (number * 30 + picture) * minute,
          type: 'result_screenshot',
          data: {
            screenshot: {
              objectID: `session-${number}-${picture}.webp`,
              data: { to: picture === 1 ? 'RESULT' : 'LIVE', kills: 2 * number },
            },
          },
        })),
      })),
    }),
  },
};
