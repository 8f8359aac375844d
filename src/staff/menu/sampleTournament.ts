import { Contest } from '../../contests/contest.ts';
import {
  CashBattleEntryInfo,
  CashBattleRewards,
  ContestGameModeMapData,
  GameTitle,
} from '../../models/contestConfig.ts';
import { entryFee } from '../../ticket/entryFee.ts';
import { fromRupees } from '../../value/paise.ts';

const HALF_AN_HOUR_MS = 1_800_000;

const split = (minRank: number, maxRank: number, cashReward: number) => ({ minRank, maxRank, cashReward });

/** The other players, by their place. */
const OTHER_NAMES: Readonly<Record<number, string>> = {
  2: 'Mirchi',
  3: 'Golgappa',
  4: 'Mirchi',
  5: 'Golgappa',
  7: 'Mirchi',
  8: 'Golgappa',
};
const PLAYERS = 9;

/** A player's name among those of others. */
export const sampleNames = (own: string): readonly string[] =>
  Array.from({ length: PLAYERS }, (_, place) => OTHER_NAMES[place + 1] ?? own);

export const sampleTournament = (now: number): Contest =>
  Contest({
    id: '1000000000000000042',
    state: 'open',
    name: 'Tarvelin Club Game 100 Players',
    privateCode: '12345',
    startsAt: Temporal.Instant.fromEpochMilliseconds(now + HALF_AN_HOUR_MS).toZonedDateTimeISO('UTC'),
    game: GameTitle({ id: '2', name: 'bgmi', preference: 1, assetName: 'bgmi', androidPkg: 'com.bgmi.app' }),
    fee: entryFee(fromRupees(49), CashBattleEntryInfo({})),
    prizes: CashBattleRewards.read({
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
    }),
    isGuaranteed: true,
    joined: PLAYERS,
    minPlayers: 30,
    maxPlayers: 100,
    maps: [ContestGameModeMapData({ mode: 'classic-ranked', map: 'erangel' })],
  });
