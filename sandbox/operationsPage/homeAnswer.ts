import { DayWiseContestGroup } from '../../src/contests/contestSlots.ts';
import { CachedLeaderboardEntry } from '../../src/models/cashBattle.ts';
import { wholeList } from '../../src/models/kit/kinds.ts';

/** A busy home: 60 contests to join, and a leaderboard of 200 players. */
export function homeAnswer(): string {
  const splits = [1, 2, 3, 4, 5].map((rank) => ({ minRank: rank, maxRank: rank, cashReward: 500 / rank }));
  const contest = (id: number) => ({
    id: `${id}`,
    state: 'open',
    gameTitle: { id: '2', name: 'Battle', preference: 1, assetName: 'battle', androidPkg: 'in.battle' },
    cashRewards: { max: splits, current: splits },
    isPublicContest: false,
    startsAt: `2026-01-01T10:${String(id % 60).padStart(2, '0')}:00Z`,
    mode: 'scheduled',
    scheduled: true,
    parallelJoiningLocked: false,
    currentSize: 40,
    currentSizeHint: { message: '10 places left', currentInterval: 4 },
    entryInfo: {
      discount: null,
      feeBreakUp: { bonus: 15, depositBonus: 35, deposit: 0, winnings: 0, bonusPercentage: 0.3 },
    },
    config: {
      guaranteed: false,
      entryFee: 50,
      format: 'timed_race',
      winnerTakesAll: false,
      size: { minimumSize: 2, totalSize: 50 },
      duration: { kickOffDuration: 60e9, kickOffDurationWhenFull: 10e9, totalRunningTime: 3600e9 },
      supportedGameModeMaps: [{ name: 'Classic', mode: 'classic-ranked', map: 'erangel' }],
      supportedBGMITiers: ['gold', 'platinum', 'diamond'],
    },
  });
  const span = { startTime: '2026-01-01T00:00:00Z', endTime: '2026-01-02T00:00:00Z' };
  const slot = { id: 'all-day', name: 'All day', caption: 'Play', slotType: 'default', span, isLive: true };
  return JSON.stringify({
    today: [
      {
        metadata: { theme: 'default', slotGroupDescription: slot },
        joinableContests: Array.from({ length: 60 }, (_, id) => ({ cashBattle: contest(id) })),
      },
    ],
    leaderboard: Array.from({ length: 200 }, (_, place) => ({
      userID: `${place}`,
      userName: `Gamer${place}`,
      tag: `${place}`,
      rank: place + 1,
      battlePoints: 900 - place,
      kills: 12,
      gameSessionCount: 4,
      estCashReward: 12.5,
      tierDuringJoin: 'gold',
    })),
  });
}

/** How long reading that answer takes, in milliseconds, from its text to its records. */
export function timeOfReading(answer: string): number {
  const begin = performance.now();
  const json = JSON.parse(answer);
  DayWiseContestGroup.read(json);
  wholeList(CachedLeaderboardEntry).read(json.leaderboard);
  return performance.now() - begin;
}
