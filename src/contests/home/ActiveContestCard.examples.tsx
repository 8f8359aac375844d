/*
 * Shows the player's contest card in its different states, once in two columns and once alone in a
 * row. Each item of `contests` holds only what differs from the sample contest, and `draw` renders
 * them all in one grid.
 */
import { CashBattleUserDQData } from '../../models/cashBattle.ts';
import { sampleContest, sampleEntry } from '../../testing/sampleContest.ts';
import type { Examples } from '../../ui/examples.ts';
import { fromRupees } from '../../value/paise.ts';
import type { Contest } from '../contest.ts';
import { ActiveContestCard } from './ActiveContestCard.tsx';

/**
 * Counted from the moment the module loads. `after(14)` therefore fits the 840 seconds beside it:
 * 14 * 60 = 840.
 */
const after = (minutes: number) => Temporal.Now.zonedDateTimeISO('UTC').add({ minutes });
/**
 * The default for all examples. The changes are spread after it, so `entry: null` still wins.
 */
const entry = sampleEntry({ rank: 2 });
const dqData = CashBattleUserDQData({ banned: false, reason: 'Two phones', reasons: [] });

const contests: readonly Partial<Contest>[] = [
  { entry: null },
  { startsAt: after(90) },
  { startsAt: after(14), secondsToStart: 840 },
  { startsAt: null, isScheduled: false, joined: 17 },
  { state: 'live', endsAt: after(12) },
  { state: 'live', endsAt: after(40), isPractice: true },
  { state: 'review' },
  { state: 'review', entry: sampleEntry({ dqData }) },
  { state: 'done', entry: sampleEntry({ rank: 1, cashReward: fromRupees(250) }) },
  { state: 'done', entry: sampleEntry({ rank: 40, cashReward: fromRupees(0) }) },
  { state: 'cancelled' },
  { state: 'paused' },
];

/**
 * Returns a component rather than elements, so the cards are made when an example is rendered.
 */
const draw = (isWide: boolean) => () => (
  <div
    style={{
      display: 'grid',
      gridTemplateColumns: isWide ? '1fr' : '1fr 1fr',
      gap: `calc(${isWide ? 100 : 12} * var(--px)) calc(10 * var(--px))`,
      paddingTop: `calc(${isWide ? 90 : 0} * var(--px))`,
    }}
  >
    {contests.map((changes, place) => (
      <ActiveContestCard
        // biome-ignore lint/suspicious/noArrayIndexKey: they do not move.
        key={place}
        contest={sampleContest({ entry, ...changes })}
        isWide={isWide}
      />
    ))}
  </div>
);

export default { 'Side by side': draw(false), Alone: draw(true) } satisfies Examples;
