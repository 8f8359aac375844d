import type { CashBattleUser } from '../../models/cashBattle.ts';
import type { Sentence } from '../../services/language/localization.ts';
import type { Contest } from '../contest.ts';
import { mapArt, mapOf } from './maps.ts';

export interface Feat {
  readonly kind: 'kills' | 'top' | 'first';
  readonly label: Sentence;
  readonly count: number;
}

/** How often a player has done what counts beside their rank. */
export const featsOf = (contest: Contest, entry: CashBattleUser): readonly Feat[] => [
  { kind: 'kills', label: ['contest.kills'], count: entry.kills },
  { kind: 'top', label: topOf(contest), count: entry.numTopTenPosition },
  { kind: 'first', label: ['contest.firstPlaces'], count: entry.numTopOnePosition },
];

/** How far up counts depends on the map. */
export const topOf = (contest: Contest): Sentence => ['contest.top', mapArt(mapOf(contest)).top];
