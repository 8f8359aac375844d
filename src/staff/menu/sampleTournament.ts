import { CashBattle, CashBattleUser } from '../../models/cashBattle.ts';
import { CashBattleRewards } from '../../models/contestConfig.ts';
import type { TarvelinUser } from '../../models/user.ts';
import { copy } from '../../value/value.ts';

const HALF_AN_HOUR_MS = 1_800_000;
/** The other players' names, by their place. */
const OTHER_NAMES: Readonly<Record<number, string>> = {
  2: 'Mirchi',
  3: 'Golgappa',
  4: 'Mirchi',
  5: 'Golgappa',
  7: 'Mirchi',
  8: 'Golgappa',
};
const PLAYERS = 9;

const split = (minRank: number, maxRank: number, cashReward: number) => ({ minRank, maxRank, cashReward });
const rewards = CashBattleRewards.read({
  current: [split(1, 5, 1000), split(6, 10, 500), split(11, 20, 100), split(21, 50, 50)],
  max: [
    split(1, 5, 5000),
    split(6, 10, 1000),
    split(11, 20, 500),
    split(21, 50, 300),
    split(51, 60, 300),
    split(61, 70, 200),
    split(71, 80, 100),
  ],
});

/** A sample tournament with copies of one player. */
export function sampleTournament(user: TarvelinUser, now: number): CashBattle {
  const players = Array.from({ length: PLAYERS }, (_, place) => {
    const rank = place + 1;
    const player = copy(user, { id: String(rank), username: OTHER_NAMES[rank] ?? user.username });
    return CashBattleUser({ user: player, rank });
  });
  return copy(
    CashBattle.read({
      id: '1000000000000000042',
      state: 'open',
      name: 'Tarvelin Club Game 100 Players',
      privateCode: '12345',
      startsAt: new Date(now + HALF_AN_HOUR_MS).toISOString(),
      gameTitle: { id: '2', name: 'bgmi', preference: 1, assetName: 'bgmi', androidPkg: 'com.bgmi.app' },
      config: {
        format: 'timed_race',
        entryFee: 49,
        size: { minimumSize: 30, totalSize: 100, dailyBattleMaxSizeForGuaranteed: 0 },
        duration: { kickOffDuration: 3000, kickOffDurationWhenFull: 3000, totalRunningTime: 3000 },
        guaranteed: true,
        supportedGameModeMaps: [{ mode: 'classic-ranked', map: 'erangel' }],
      },
    }),
    { cashRewards: rewards, miniLeaderboardForDailyBattle: players, currentSize: PLAYERS },
  );
}
