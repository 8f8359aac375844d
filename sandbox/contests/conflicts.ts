import type { Account } from '../accounts/account.ts';
import type { World } from '../world.ts';
import { type Contest, isOver, placesLeft } from './contest.ts';
import { isOffered } from './groups.ts';
import { planOf } from './joins.ts';
import type { Plan } from './plans.ts';
import { contestFor, tiersOf } from './view.ts';

/** The time and the plan of a contest, or of one that would be opened now. */
type Span = Pick<Contest, 'plan' | 'startsAt' | 'endsAt'>;

const spanOf = (plan: Plan, now: number): Span => {
  const startsAt = now + plan.startsIn * 1000;
  return { plan, startsAt, endsAt: startsAt + plan.runsFor * 1000 };
};

/** Why two contests cannot be played at the same time: they have different maps, or admit no common tier. */
function reasonBetween(one: Span, other: Span): 'map' | 'tier' | undefined {
  if (one.startsAt >= other.endsAt || other.startsAt >= one.endsAt) return undefined;
  if (one.plan.map !== other.plan.map) return 'map';
  const others = new Set<string>(tiersOf(other.plan));
  return tiersOf(one.plan).some((tier) => others.has(tier)) ? undefined : 'tier';
}

interface ConflictArgs {
  readonly cashBattleID?: string | null;
  readonly contestConfigID?: string | null;
}

/** Which of the player's contests stands in the way of this one, and what they could join instead. */
export function conflictFor(world: World, viewer: Account, { cashBattleID, contestConfigID }: ConflictArgs) {
  const now = world.now();
  const wanted = cashBattleID ? world.contests.get(cashBattleID) : spanOf(planOf(contestConfigID ?? ''), now);
  const own = world.contests.ofPlayer(viewer.id).filter(({ state }) => !isOver(state));
  const found = own
    .map((contest) => ({ contest, reason: reasonBetween(contest, wanted) }))
    .find(({ reason }) => reason);
  if (!found) return { conflictReason: 'invalid' };

  const distance = ({ plan }: Contest) => Math.abs(plan.fee - wanted.plan.fee);
  const [instead] = world.contests
    .all()
    .filter(
      (contest) =>
        isOffered(world, contest, viewer) &&
        contest.state !== 'unknown' &&
        contest.startsAt > now &&
        placesLeft(contest) > 0 &&
        !contest.plan.joinFails &&
        !contest.plan.locked &&
        Boolean(contest.plan.practice) === Boolean(wanted.plan.practice) &&
        tiersOf(contest.plan).includes(viewer.tier) &&
        own.every((other) => !reasonBetween(other, contest)),
    )
    .sort((a, b) => distance(a) - distance(b));
  return {
    conflictReason: found.reason,
    conflictingContest: contestFor(world, found.contest, viewer),
    recommendedContest: instead ? { cashBattle: contestFor(world, instead, viewer) } : null,
  };
}
