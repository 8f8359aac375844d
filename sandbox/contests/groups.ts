/*
 * Builds the lists of contests a player can choose from, grouped by slot and by day. The contests
 * on offer are filtered once for the viewer, then sorted into the slots of each period; plans that
 * open on demand stand beside them as configs. Descriptions of the slots come from the same fixed
 * table, with its hours turned into moments.
 */
import { indianDayOf } from '../../src/value/indianDay.ts';
import type { Account } from '../accounts/account.ts';
import { hourOf } from '../day.ts';
import type { World } from '../world.ts';
import { type Contest, isRunning, isWaiting, knownStart } from './contest.ts';
import { canJoinLate } from './joins.ts';
import { plans } from './plans.ts';
import { configFor, contestFor } from './view.ts';

/** The slots of a day that contests are offered in, by their hours in India. */
const slots = [
  {
    id: 'all-day',
    slotType: 'default',
    name: 'All day',
    caption: 'A tournament starts every few minutes',
    hours: [0, 24],
  },
  {
    id: 'happy-hours',
    slotType: 'happy_hours',
    name: 'Happy hours',
    caption: 'Small fees, quick games',
    hours: [16, 20],
  },
  {
    id: 'high-noon',
    slotType: 'high_noon',
    name: 'High noon',
    caption: 'The big ones at midday',
    hours: [11, 14],
  },
  {
    id: 'guaranteed',
    slotType: 'guaranteed',
    name: 'Guaranteed',
    caption: 'The prize stands, however few you are',
    hours: [0, 24],
  },
  {
    id: 'multiplier',
    slotType: 'multiplier',
    name: 'Multiplier',
    caption: 'Multiply what you put in',
    hours: [0, 24],
  },
  {
    id: 'late-night',
    slotType: 'midnight_madness',
    name: 'Late night',
    caption: 'For those who do not sleep',
    hours: [22, 26],
  },
] as const;

/** The slots that take the theme of a promotion. */
const PROMOTED_SLOTS: readonly string[] = ['guaranteed', 'multiplier'];

/**
 * Days from today. The numbers serve both to match a contest's day and to shift the hours of a
 * slot.
 */
const periods = { today: 0, tomorrow: 1, post_tomorrow: 2 } as const;
type Period = keyof typeof periods;

/**
 * Hours may run past 24: the late slot, 22 to 26, asks hourOf for hours 46 and 50 when the day is
 * tomorrow. The end itself is no longer live, and the seconds left stop at 0.
 */
function descriptionOf({ hours, ...slot }: (typeof slots)[number], day: number, now: number) {
  const [startTime, endTime] = hours.map((hour) => hourOf(now, day * 24 + hour)) as [number, number];
  return {
    ...slot,
    span: { startTime, endTime },
    isLive: startTime <= now && now < endTime,
    expiresInSeconds: Math.max(0, Math.round((endTime - now) / 1000)),
    supportedGameModeMaps: [],
  };
}

/**
 * Day 0, so the spans and the live flags are those of today.
 */
export const slotDescriptions = (now: number) => slots.map((slot) => descriptionOf(slot, 0, now));

/** Whether the lists offer a contest to this player: it has not begun or can be joined late, and admits their tier. */
export const isOffered = (world: World, contest: Contest, { id, tier }: Account): boolean =>
  (isWaiting(contest.state) || contest.state === 'unknown' || canJoinLate(contest, world.now())) &&
  !contest.plan.onDemand &&
  !contest.plan.hosted &&
  contest.plan.tiers?.includes(tier) !== false &&
  !world.joins.isIn(contest, id);

/** What begins first comes first, then what runs already, and last what has no set start. */
function byStart(a: Contest, b: Contest): number {
  // Gives 0 to a contest yet to begin, 1 to a running one and 2 to one without a known start.
  // Equal places are ordered by startsAt.
  const place = (contest: Contest) => (knownStart(contest) === null ? 2 : Number(isRunning(contest.state)));
  return place(a) - place(b) || a.startsAt - b.startsAt;
}

/** One list of slot groups for each period of days that is asked for. */
export function groupsFor(world: World, viewer: Account, groupID: string, wanted: readonly Period[]) {
  const now = world.now();
  const offered = world.contests.all().filter((contest) => isOffered(world, contest, viewer));
  // A contest that began yesterday gives -1 and is raised to 0, so it is listed today. One in five
  // days is lowered to 2 and lands in the last period.
  const inPeriod = ({ startsAt }: Contest, period: Period) =>
    Math.min(2, Math.max(0, indianDayOf(startsAt) - indianDayOf(now))) === periods[period];

  const groupsOf = (period: Period) =>
    slots
      .filter(({ id }) => !groupID || id === groupID)
      .map((slot) => {
        const contests = offered
          .filter((contest) => contest.plan.slot === slot.id && inPeriod(contest, period))
          .sort(byStart)
          .map((contest) => ({ cashBattle: contestFor(world, contest, viewer) }));
        // A plan on demand has no contest and so no start yet. It is listed for today alone, or it
        // would show up again in each period.
        const configs = plans
          .filter((plan) => plan.onDemand && plan.slot === slot.id && period === 'today')
          .map((plan) => ({ contestConfig: configFor(world, plan, viewer) }));
        return {
          metadata: {
            theme: PROMOTED_SLOTS.includes(slot.id) ? world.contests.theme : 'default',
            slotGroupDescription: descriptionOf(slot, periods[period], now),
          },
          joinableContests: [...contests, ...configs],
        };
      })
      .filter(({ joinableContests }) => joinableContests.length > 0);

  const answer = (period: Period) => (wanted.includes(period) ? groupsOf(period) : []);
  // These are functions, so the groups of a period are built only when it is read. A period that
  // was not asked for gives an empty list.
  return {
    today: () => answer('today'),
    tomorrow: () => answer('tomorrow'),
    later: () => answer('post_tomorrow'),
  };
}
