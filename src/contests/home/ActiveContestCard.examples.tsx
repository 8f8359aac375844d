import type { CashBattle } from '../../models/cashBattle.ts';
import { sampleContest, sampleEntry } from '../../testing/sampleContest.ts';
import type { Examples } from '../../ui/examples.ts';
import { fromRupees } from '../../value/paise.ts';
import { ActiveContestCard } from './ActiveContestCard.tsx';

const after = (minutes: number) => Temporal.Now.zonedDateTimeISO('UTC').add({ minutes });
const currentUser = sampleEntry({ rank: 2 });

const contests: readonly Partial<CashBattle>[] = [
  { startsAt: after(90) },
  { startsAt: after(14), secondsToStart: 840 },
  { startsAt: null, scheduled: false, currentSize: 17 },
  { state: 'live', endsAt: after(12) },
  { state: 'live', endsAt: after(40), practice: true },
  { state: 'review' },
  { state: 'done', currentUser: sampleEntry({ rank: 1, cashReward: fromRupees(250) }) },
  { state: 'done', currentUser: sampleEntry({ rank: 40, cashReward: fromRupees(0) }) },
  { state: 'cancelled' },
  { state: 'paused' },
];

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
        contest={sampleContest({ currentUser, ...changes })}
        isWide={isWide}
      />
    ))}
  </div>
);

export default { 'Side by side': draw(false), Alone: draw(true) } satisfies Examples;
