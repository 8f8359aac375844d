/*
 * Sample cards for the states a contest passes through, for very large amounts and for special
 * modes. The states stand in one table, from which `half` cuts a range and draws each state
 * without and with an entry of the player's own. Times are set relative to the moment this module
 * is loaded, so a page left open long enough sees the "live" samples pass their end.
 */
import { CashBattleUserDQData } from '../../models/cashBattle.ts';
import {
  CashBattleRewardSplit,
  CashBattleRewards,
  ContestGameModeMapData,
} from '../../models/contestConfig.ts';
import { sampleContest, sampleEntry, sampleFee } from '../../testing/sampleContest.ts';
import type { Examples } from '../../ui/examples.ts';
import { fromRupees } from '../../value/paise.ts';
import type { Contest } from '../contest.ts';
import { ContestCard } from './ContestCard.tsx';

/**
 * Negative minutes lie in the past. Temporal refuses fractions of a second in `add`, hence the
 * rounding: `after(0.8)` adds 48 seconds, `after(-18)` takes away 1080.
 */
const after = (minutes: number) =>
  Temporal.Now.zonedDateTimeISO('UTC').add({ seconds: Math.round(minutes * 60) });
const soon = { startsAt: after(42) };
const live = { startsAt: after(-18), endsAt: after(12), admitsWhileLive: true };
const over = { startsAt: after(-60), endsAt: after(-30) };

/**
 * The order counts, because the groups below pick their states by position: 0 to 3, 4 and 5, 6 to
 * 9. A state put in between shifts all that follow. Fields after a spread replace those from it,
 * as `endsAt` does for the countdown.
 */
const states: readonly [string, Partial<Contest>][] = [
  ['Open', { startsAt: after(90) }],
  ['Full', { ...soon, state: 'full', joined: 100 }],
  ['Live', { ...live, state: 'live' }],
  ['Live, entry closed', { ...live, state: 'live', admitsWhileLive: false }],
  ['Box, waiting', { ...live, state: 'boxLiveWaitingForPMax' }],
  ['Box, counting down', { ...live, endsAt: after(0.8), state: 'boxLiveCountingDownToEnd' }],
  ['Review', { ...over, state: 'review' }],
  ['Done', { ...over, state: 'done' }],
  ['Cancelled', { ...over, state: 'cancelled' }],
  ['Paused', { ...over, state: 'paused' }],
];

const entry = sampleEntry({
  cashReward: fromRupees(250),
  rank: 2,
  kills: 18,
  numTopTenPosition: 6,
  numTopOnePosition: 2,
});
const dqData = CashBattleUserDQData({ banned: false, reason: 'Two phones', reasons: [] });

/**
 * The fee agrees with itself: 7500 is 10000 less a quarter.
 */
const large: Partial<Contest> = {
  prizes: CashBattleRewards({
    max: [CashBattleRewardSplit({ minRank: 1, maxRank: 5, cashReward: fromRupees(2000000) })],
    current: [CashBattleRewardSplit({ minRank: 1, maxRank: 5, cashReward: fromRupees(2000000) })],
  }),
  fee: sampleFee(10000, { entryFee: 7500, percentage: 0.25 }),
  maxPlayers: 10000,
  maps: [ContestGameModeMapData({ mode: 'classic-ranked', map: 'lost_harbour' })],
};

const shown = (changes: Partial<Contest>) => (
  <div style={{ marginBottom: 'calc(14 * var(--px))' }}>
    <ContestCard contest={sampleContest(changes)} />
  </div>
);

/**
 * `to` is not included. Only the state "live" gets the plain sample entry; the box states and the
 * finished ones get `entry`, which already has a rank and a reward.
 */
const half = (from: number, to: number) => () =>
  states.slice(from, to).map(([name, changes]) => (
    <div key={name}>
      {shown(changes)}
      {shown({ ...changes, entry: changes.state === 'live' ? sampleEntry() : entry })}
    </div>
  ));

export default {
  'Before and while it runs': half(0, 4),
  'Best of X': half(4, 6),
  'Checked and over': half(6, 10),
  'Large amounts': () => (
    <>
      {shown({ ...large, ...soon })}
      {shown({ ...large, ...soon, entry: entry })}
      {shown({ ...large, ...live, state: 'live' })}
      {shown({ ...large, ...live, state: 'live', admitsWhileLive: false })}
      {shown({
        ...large,
        ...live,
        state: 'live',
        entry: sampleEntry({ rank: 1204, estCashReward: fromRupees(2000000) }),
      })}
      {shown({
        ...large,
        ...over,
        state: 'done',
        entry: sampleEntry({ rank: 1204, cashReward: fromRupees(2000000) }),
      })}
    </>
  ),
  // These lay one change each over the sample contest. The reduced fee is 25 less 0.4 of it, which
  // is 15.
  Others: () => (
    <>
      {shown({ entry: sampleEntry({ dqData }), state: 'live' })}
      {shown({ mode: 'mega', ...soon })}
      {shown({ mode: 'multiplier', ...soon })}
      {shown({ mode: 'kingOfTheHill', ...soon })}
      {shown({ isPractice: true, ...soon })}
      {shown({
        ...soon,
        fee: sampleFee(25, { entryFee: 15, percentage: 0.4 }),
      })}
      {shown({ ...soon, isLocked: true })}
    </>
  ),
} satisfies Examples;
