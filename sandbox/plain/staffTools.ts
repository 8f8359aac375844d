import { pageOf } from '../page.ts';
import type { Part } from '../part.ts';
import { inNanoseconds } from '../scalars.ts';
import { rows } from './rows.ts';

export const staffTools: Part = {
  queries: {
    getContestConfigTemplates: ({ page }, { world }) =>
      pageOf(
        rows((number) => ({
          id: `template-${number}`,
          contestMode: 'scheduled',
          releaseState: 'live',
          liveFrom: world.now(),
          config: {
            format: 'timed_race',
            entryFee: 5 * number,
            size: { totalSize: 100, minimumSize: 2 },
            duration: { totalRunningTime: inNanoseconds(3600) },
            supportedGameModeMaps: [
              { name: 'Classic-Ranked - Erangel', mode: 'classic-ranked', map: 'erangel' },
            ],
            winnerTakesAll: false,
            guaranteed: false,
          },
          financeStats: { gst: 0.28, takeRate: 0.1, winnersPercentage: 0.4 },
          forecastStats: { maxPrizePool: 450 * number },
          recurrencePattern: { count: 1, unit: 'day', weekdays: [] },
          practice: false,
          recurring: true,
        })),
        page,
      ),
    getLeadsLeaderboard: (_, { world }) =>
      world.accounts
        .all()
        .slice(0, 5)
        .map((user, place) => ({
          user,
          contestPlayed: 12 - place,
          points: 900 - 100 * place,
          winnings: 500 - 75 * place,
          disqualifiedCount: 0,
        })),
  },
  mutations: {
    endCashBattle: () => true,
    makeBotsJoinContest: () => true,
    scheduleContests: ({ options }) =>
      options.slots.map(({ templateID, kickOffTime }: { templateID: string; kickOffTime: string }) => ({
        id: templateID,
        state: 'open',
        startsAt: kickOffTime,
      })),
  },
};
