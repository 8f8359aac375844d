import type { CashBattle } from '../../models/cashBattle.ts';
import { CashBattleUserDQData } from '../../models/cashBattle.ts';
import {
  CashBattleEntryInfo,
  CashBattleRewardSplit,
  CashBattleRewards,
  CashBattleSize,
  ContestGameModeMapData,
  Discount,
} from '../../models/contestConfig.ts';
import { sampleConfig, sampleContest, sampleEntry } from '../../testing/sampleContest.ts';
import type { Examples } from '../../ui/examples.ts';
import { fromRupees } from '../../value/paise.ts';
import { running } from '../rules/contestFacts.ts';
import { ContestCard } from './ContestCard.tsx';

const after = (minutes: number) =>
  Temporal.Now.zonedDateTimeISO('UTC').add({ seconds: Math.round(minutes * 60) });
const soon = { startsAt: after(42) };
const live = { startsAt: after(-18), endsAt: after(12), liveCashBattleJoiningAllowed: true };
const over = { startsAt: after(-60), endsAt: after(-30) };

const states: readonly [string, Partial<CashBattle>][] = [
  ['Open', { startsAt: after(90) }],
  ['Full', { ...soon, state: 'full', currentSize: 100 }],
  ['Live', { ...live, state: 'live' }],
  ['Live, entry closed', { ...live, state: 'live', liveCashBattleJoiningAllowed: false }],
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

const large: Partial<CashBattle> = {
  cashRewards: CashBattleRewards({
    max: [CashBattleRewardSplit({ minRank: 1, maxRank: 5, cashReward: fromRupees(2000000) })],
    current: [CashBattleRewardSplit({ minRank: 1, maxRank: 5, cashReward: fromRupees(2000000) })],
  }),
  config: sampleConfig({
    entryFee: fromRupees(10000),
    guaranteed: true,
    size: CashBattleSize({ minimumSize: 20, totalSize: 10000 }),
    supportedGameModeMaps: [ContestGameModeMapData({ mode: 'classic-ranked', map: 'lost_harbour' })],
  }),
  entryInfo: CashBattleEntryInfo({ discount: Discount({ entryFee: fromRupees(7500), percentage: 0.25 }) }),
};

const shown = (changes: Partial<CashBattle>) => (
  <div style={{ marginBottom: 'calc(14 * var(--px))' }}>
    <ContestCard contest={running(sampleContest(changes))} />
  </div>
);

const half = (from: number, to: number) => () =>
  states.slice(from, to).map(([name, changes]) => (
    <div key={name}>
      {shown(changes)}
      {shown({ ...changes, currentUser: changes.state === 'live' ? sampleEntry() : entry })}
    </div>
  ));

export default {
  'Before and while it runs': half(0, 4),
  'Best of X': half(4, 6),
  'Checked and over': half(6, 10),
  'Large amounts': () => (
    <>
      {shown({ ...large, ...soon })}
      {shown({ ...large, ...soon, currentUser: entry })}
      {shown({ ...large, ...live, state: 'live' })}
      {shown({ ...large, ...live, state: 'live', liveCashBattleJoiningAllowed: false })}
      {shown({
        ...large,
        ...live,
        state: 'live',
        currentUser: sampleEntry({ rank: 1204, estCashReward: fromRupees(2000000) }),
      })}
      {shown({
        ...large,
        ...over,
        state: 'done',
        currentUser: sampleEntry({ rank: 1204, cashReward: fromRupees(2000000) }),
      })}
    </>
  ),
  Others: () => (
    <>
      {shown({ currentUser: sampleEntry({ dqData }), state: 'live' })}
      {shown({ mode: 'mega', ...soon })}
      {shown({ mode: 'multiplier', ...soon })}
      {shown({ mode: 'kingOfTheHill', ...soon })}
      {shown({ practice: true, ...soon })}
      {shown({
        ...soon,
        entryInfo: CashBattleEntryInfo({ discount: Discount({ entryFee: fromRupees(15), percentage: 0.4 }) }),
      })}
      {shown({ ...soon, parallelJoiningLocked: true })}
    </>
  ),
} satisfies Examples;
