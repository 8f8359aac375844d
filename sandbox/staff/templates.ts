/*
 * Offers the contest plans that begin open as templates, and opens a single contest from one of
 * them at a chosen time. Both ways in share the same derived template IDs, so an ID from the list
 * can be handed back to `schedule`. Nothing is stored here: the list is worked out from the plans
 * at each call.
 */
import { DAY_MS } from '../../src/value/moment.ts';
import { type Plan, plans } from '../contests/plans.ts';
import { prizesWhenFull } from '../contests/prizes.ts';
import { rulesOf } from '../contests/view.ts';
import { Refusal } from '../refusal.ts';
import type { World } from '../world.ts';

/**
 * Counts from 1 through all plans, not just the offered ones, so the second plan is template-2
 * whatever the first is. Moving a plan in that list changes its ID.
 */
const templateID = (plan: Plan): string => `template-${plans.indexOf(plan) + 1}`;

/** Templates are the plans whose contests begin open. */
const offered = plans.filter(({ firstState }) => firstState === 'open');

interface Filter {
  readonly practice?: boolean | null;
  readonly recurring?: boolean | null;
  readonly guaranteed?: boolean | null;
}

/**
 * A filter left out or null lets everything through. All templates count as recurring, so
 * `recurring: false` finds none.
 */
export const templates = (world: World, filter: Filter) =>
  offered
    .filter(
      ({ practice = false, guaranteed = false }) =>
        (filter.practice ?? practice) === practice &&
        (filter.recurring ?? true) &&
        (filter.guaranteed ?? guaranteed) === guaranteed,
    )
    .map((plan) => {
      // Each prize covers a range of ranks: 50 for ranks 2 to 4 adds 50 * 3 = 150 to the pool.
      const prizes = prizesWhenFull(plan);
      return {
        id: templateID(plan),
        contestMode: plan.mode,
        releaseState: 'live',
        liveFrom: world.now(),
        liveUntil: world.now() + 30 * DAY_MS,
        config: rulesOf(plan),
        financeStats: { gst: 0.28, takeRate: 0.1, winnersPercentage: 0.4 },
        forecastStats: {
          maxPrizePool: prizes.reduce(
            (sum, { minRank, maxRank, cashReward }) => sum + cashReward * (maxRank - minRank + 1),
            0,
          ),
        },
        recurrencePattern: { count: 1, unit: 'day', weekdays: [] },
        practice: plan.practice === true,
        recurring: true,
      };
    });

/** Opens one contest of a template's plan, for everybody. */
export function schedule(world: World, template: string, startsAt: number) {
  const plan = offered.find((one) => templateID(one) === template);
  if (!plan) throw new Refusal('This template does not exist any more');
  // Milliseconds become the seconds a plan uses: 12 minutes ahead gives 720. Exactly now is
  // refused as well.
  const startsIn = (startsAt - world.now()) / 1000;
  if (startsIn <= 0) throw new Refusal('This time has passed');
  const onlyId = `staff-${world.nextId('scheduled contest')}`;
  // These fields must follow the spread to replace the plan's own.
  return world.contests.open({ ...plan, startsIn, botsAtFirst: 0, onlyId }, startsAt);
}
