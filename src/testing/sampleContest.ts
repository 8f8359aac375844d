/*
 * Builds one consistent contest and the viewer's entry in it, which callers vary by naming only
 * the fields they care about. The base contest is made once when the module loads, and
 * `sampleContest` lays the changes over it. Changes are not carried over to related fields: a
 * different `joined` leaves the prizes as they are.
 */
import { Contest } from '../contests/contest.ts';
import { CashBattleCurrentSizeHint, CashBattleUser } from '../models/cashBattle.ts';
import {
  CashBattleDuration,
  CashBattleEntryInfo,
  CashBattleRewards,
  ContestGameModeMapData,
} from '../models/contestConfig.ts';
import { time } from '../models/kit/time.ts';
import { type EntryFee, entryFee } from '../ticket/entryFee.ts';
import { fromRupees } from '../value/paise.ts';
import { copy } from '../value/value.ts';

/**
 * Both ranks are included, and the reward is for each of them: `split(2, 5, 100)` gives four
 * players 100 each.
 */
const split = (minRank: number, maxRank: number, cashReward: number) => ({ minRank, maxRank, cashReward });

/** In rupees, with a discount for everybody if there is one. */
export const sampleFee = (rupees: number, discount: object | null = null): EntryFee =>
  entryFee(fromRupees(rupees), CashBattleEntryInfo.read({ discount }));

/**
 * The figures fit together. Full prizes are 500 + 4 × 100 = 900, current ones 360 + 3 × 90 = 630.
 * The duration is in nanoseconds: 1.8 × 10¹² are the 30 minutes between start and end. The sample
 * entry's rank 4 earns the 90 of the current split.
 */
const contest = Contest({
  id: '1001',
  state: 'open',
  isScheduled: true,
  joined: 72,
  crowd: CashBattleCurrentSizeHint({ message: 'Filling up', currentInterval: 1, totalIntervals: 4 }),
  startsAt: time.read('2026-03-12T15:00:00Z'),
  endsAt: time.read('2026-03-12T15:30:00Z'),
  prizes: CashBattleRewards.read({
    max: [split(1, 1, 500), split(2, 5, 100)],
    current: [split(1, 1, 360), split(2, 4, 90)],
  }),
  fee: sampleFee(25),
  isGuaranteed: true,
  minPlayers: 20,
  maxPlayers: 100,
  duration: CashBattleDuration({ totalRunningTime: 1_800_000_000_000, kickOffDuration: 600_000_000_000 }),
  maps: [ContestGameModeMapData({ name: 'Erangel', mode: 'classic-ranked', map: 'erangel' })],
});

/** A contest for tests and for the gallery: 72 of 100 have joined, ₹900 are paid, the first wins ₹500. */
export const sampleContest = (changes: Partial<Contest> = {}): Contest => copy(contest, changes);

/** The viewer's entry. */
export const sampleEntry = (changes: Partial<CashBattleUser> = {}): CashBattleUser =>
  CashBattleUser({ rank: 4, battlePoints: 120, estCashReward: fromRupees(90), ...changes });
