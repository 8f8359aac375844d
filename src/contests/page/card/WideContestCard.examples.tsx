/*
 * Lays out the wide card in a series of sample states, split into two groups. A list of partial
 * contests is laid over a sample contest one by one, and each result is drawn in a box of fixed
 * width. Times are reckoned from the moment the module loads, so the samples look current whenever
 * they are opened.
 */
import { CashBattleUserDQData } from '../../../models/cashBattle.ts';
import { sampleContest, sampleEntry } from '../../../testing/sampleContest.ts';
import type { Examples } from '../../../ui/examples.ts';
import { fromRupees } from '../../../value/paise.ts';
import type { Contest } from '../../contest.ts';
import { WideContestCard } from './WideContestCard.tsx';

/**
 * Negative minutes lie in the past. Whole seconds are added, so a fraction of a minute works too:
 * 0.5 becomes 30 seconds.
 */
const after = (minutes: number) =>
  Temporal.Now.zonedDateTimeISO('UTC').add({ seconds: Math.round(minutes * 60) });
/**
 * Began 18 minutes ago and ends in 12, so the card shows a contest of 30 minutes well under way.
 */
const live = { startsAt: after(-18), endsAt: after(12), state: 'live' } as const;
const over = { startsAt: after(-60), endsAt: after(-30) };
const entry = sampleEntry({ kills: 18, numTopTenPosition: 6, numTopOnePosition: 2 });
const dqData = CashBattleUserDQData({ banned: false, reason: 'Two phones', reasons: [] });

/**
 * The order matters, because the groups below cut this list by position: the first seven run up to
 * the practice contest, and the rest start with the review. A state added among the first seven
 * must move the cut as well.
 */
const states: readonly Partial<Contest>[] = [
  { startsAt: after(42) },
  { startsAt: after(42), entry },
  { startsAt: after(1500), entry },
  { startsAt: null, joined: 50, state: 'full' },
  { ...live, admitsWhileLive: true },
  { ...live, entry },
  { ...live, entry, isPractice: true },
  { ...over, state: 'review', entry },
  { ...over, state: 'done', entry: sampleEntry({ ...entry, cashReward: fromRupees(250), rank: 2 }) },
  { ...over, state: 'done', entry: sampleEntry({ ...entry, cashReward: fromRupees(0), rank: 61 }) },
  { ...over, state: 'done' },
  { ...over, state: 'cancelled', entry },
  { ...over, state: 'cancelled' },
  { ...live, entry: sampleEntry({ dqData }) },
  { state: 'paused' },
];

const shown = (changes: Partial<Contest>) => (
  <div style={{ width: 'calc(474 * var(--px))', maxWidth: '100%', marginBottom: 'calc(14 * var(--px))' }}>
    <WideContestCard contest={sampleContest(changes)} />
  </div>
);

export default {
  'Before and while it runs': () => states.slice(0, 7).map(shown),
  'Checked and over': () => states.slice(7).map(shown),
} satisfies Examples;
