import type { Tier } from '../accounts/tiers.ts';
import type { Hosted } from '../custom/tournament.ts';
import type { ContestState } from './contest.ts';
import type { Prize } from './prizes.ts';

/** All times of a plan are in seconds. */
const MINUTE = 60;
const HOUR = 3600;
const DAY = 86_400;

/** What a contest is and how it runs. When one has begun or ended, the next of its kind opens. */
export interface Plan {
  /** Says what this contest is for. Commands find it by this name. */
  readonly key: string;
  readonly mode: string;
  /** In rupees. */
  readonly fee: number;
  /** Replaces the fee for all players. */
  readonly discount?: { readonly entryFee: number; readonly percentage: number };
  /** The part of the fee that bonus may pay. */
  readonly bonusShare: number;
  readonly maxPlayers: number;
  /** With fewer players it is cancelled instead of started. */
  readonly minPlayers: number;
  /** How many bots join before the start. */
  readonly bots: number;
  /** How many of them are in when the contest opens. */
  readonly botsAtFirst: number;
  readonly map: string | null;
  readonly slot: string;
  /** Absent: nine tenths of the fees. */
  readonly prizes?: readonly Prize[];

  /** In seconds. A contest that begins in a later state has started before it appears. */
  readonly startsIn: number;
  readonly runsFor: number;
  readonly reviewFor: number;
  readonly firstState: ContestState;
  readonly cancellationReason?: string;
  /** Rupees for each player when it is cancelled, beside the refund. */
  readonly compensation: number;

  readonly guaranteed?: boolean;
  readonly winnerTakesAll?: boolean;
  readonly practice?: boolean;
  readonly bestOf?: number;
  /** Cannot be joined by players who are in a running contest. */
  readonly locked?: boolean;
  /** Begins once `minPlayers` are there, after `startsIn` at the latest. Until then nobody is told when. */
  readonly startsWithEnough?: boolean;
  /** Can be joined while it runs. */
  readonly joinsLate?: boolean;
  /** The tiers that may join. Absent: gold, platinum and diamond. */
  readonly tiers?: readonly Tier[];
  /** Only offered as a configuration: a contest of it appears when somebody joins. */
  readonly onDemand?: boolean;
  /** Scheduled by staff: it opens only once, under this id. */
  readonly onlyId?: string;
  /** A contest that a player has made. It opens once. */
  readonly name?: string;
  readonly hosted?: Hosted;
  /** Each join fails with this reason. */
  readonly joinFails?: string;
  /** How well the first account plays in the first contest of this plan, from 0 to 1. Absent: it is not in. */
  readonly skillOfFirstAccount?: number;
}

export const usual = {
  mode: 'scheduled',
  fee: 25,
  bonusShare: 0.3,
  maxPlayers: 50,
  minPlayers: 2,
  bots: 30,
  botsAtFirst: 12,
  map: 'erangel',
  slot: 'all-day',
  startsIn: 25 * MINUTE,
  runsFor: 45 * MINUTE,
  reviewFor: 5 * MINUTE,
  firstState: 'open',
  compensation: 0,
} as const;

const plan = (key: string, special: Partial<Plan>): Plan => ({ ...usual, key, ...special });

const running = { startsIn: -10 * MINUTE, runsFor: 2 * HOUR, firstState: 'live', botsAtFirst: 30 } as const;
const over = { startsIn: -3 * HOUR, runsFor: HOUR, botsAtFirst: 30, firstState: 'done' } as const;
const bestOf = { ...running, mode: 'default', bestOf: 3, joinsLate: true, map: 'livik' } as const;

const duel = (key: string, special: Partial<Plan>): Plan =>
  plan(key, {
    mode: 'duels',
    fee: 20,
    maxPlayers: 2,
    bots: 1,
    botsAtFirst: 1,
    winnerTakesAll: true,
    ...special,
  });

const mega = (key: string, special: Partial<Plan>): Plan =>
  plan(key, {
    mode: 'mega',
    guaranteed: true,
    bots: 120,
    botsAtFirst: 60,
    slot: 'guaranteed',
    startsIn: 4 * HOUR,
    ...special,
  });

/** One first prize and ten others. */
const top = (first: number, others: number): readonly Prize[] => [
  { minRank: 1, maxRank: 1, cashReward: first },
  { minRank: 2, maxRank: 11, cashReward: others },
];

export const plans: readonly Plan[] = [
  // From open to done in 90 seconds.
  plan('quick', {
    mode: 'default',
    fee: 10,
    maxPlayers: 10,
    bots: 8,
    botsAtFirst: 2,
    map: 'livik',
    startsIn: 40,
    runsFor: 35,
    reviewFor: 15,
  }),
  plan('open', { fee: 50, maxPlayers: 100, bots: 60 }),
  plan('nearly full', { fee: 30, maxPlayers: 60, bots: 57, botsAtFirst: 56, startsIn: 20 * MINUTE }),
  plan('full', { maxPlayers: 20, bots: 20, botsAtFirst: 20, startsIn: 15 * MINUTE }),
  plan('in 59 minutes', { startsIn: 59 * MINUTE, map: 'nusa', slot: 'happy-hours' }),
  plan('in 61 minutes', { startsIn: 61 * MINUTE, fee: 100, slot: 'happy-hours' }),
  plan('tomorrow', { startsIn: DAY, fee: 100, maxPlayers: 100, bots: 70, slot: 'high-noon' }),
  plan('in two days', { startsIn: 2 * DAY, fee: 100, maxPlayers: 100, bots: 70, slot: 'high-noon' }),

  plan('live', running),
  plan('live and open', { ...running, joinsLate: true, mode: 'default', map: 'livik' }),
  plan('joined', { ...running, fee: 30, skillOfFirstAccount: 0.7 }),
  plan('crowd', { ...running, maxPlayers: 240, bots: 200, botsAtFirst: 200, fee: 20, joinsLate: true }),
  plan('in review', { ...running, startsIn: -2 * HOUR, firstState: 'in_review', reviewFor: HOUR }),
  plan('waiting for players', { ...bestOf, firstState: 'bo_x_live_waiting_for_p_max' }),
  plan('waiting longer', { ...bestOf, firstState: 'bo_x_live_waiting_extra_for_p_max' }),
  plan('counting down', { ...bestOf, firstState: 'bo_x_live_counting_down_to_end' }),
  plan('paused', { ...running, firstState: 'paused' }),
  plan('unknown', { firstState: 'unknown', startsIn: 2 * HOUR }),

  plan('won', {
    ...over,
    fee: 95,
    skillOfFirstAccount: 1,
    guaranteed: true,
    prizes: [{ minRank: 1, maxRank: 1, cashReward: 500 }],
  }),
  plan('lost', { ...over, fee: 75, skillOfFirstAccount: 0 }),
  plan('cancelled', {
    ...over,
    fee: 45,
    skillOfFirstAccount: 0.5,
    firstState: 'cancelled',
    compensation: 10,
    cancellationReason: 'The game servers were down',
  }),

  // Soon enough to be among the first of home's list.
  plan('practice', { fee: 0, practice: true, mode: 'default', startsIn: 5 * MINUTE }),
  plan('guaranteed mega', {
    mode: 'mega',
    fee: 49,
    guaranteed: true,
    maxPlayers: 200,
    bots: 150,
    botsAtFirst: 40,
    slot: 'guaranteed',
    startsIn: 3 * HOUR,
    prizes: [
      { minRank: 1, maxRank: 1, cashReward: 3000 },
      { minRank: 2, maxRank: 5, cashReward: 500 },
      { minRank: 6, maxRank: 50, cashReward: 60 },
    ],
  }),
  plan('multiplier', { mode: 'multiplier', fee: 20, slot: 'multiplier', startsIn: 35 * MINUTE }),
  plan('king of the hill', { mode: 'king_of_the_hill', winnerTakesAll: true, startsIn: 40 * MINUTE }),
  duel('duel', { startsIn: 10 * MINUTE }),
  plan('discount', { fee: 40, discount: { entryFee: 30, percentage: 0.25 }, startsIn: 50 * MINUTE }),
  plan('locked', { locked: true, startsIn: 45 * MINUTE }),
  plan('unknown map', { map: 'lost_harbour', startsIn: 55 * MINUTE }),
  plan('not today', { slot: 'late-night', startsIn: DAY + HOUR }),
  plan('join fails', { fee: 15, joinFails: 'Contest is full', startsIn: 30 * MINUTE }),
  plan('on demand', {
    mode: 'default',
    onDemand: true,
    maxPlayers: 20,
    bots: 14,
    botsAtFirst: 3,
    startsIn: 5 * MINUTE,
  }),

  // With "guaranteed mega", every range of prizes.
  mega('mega of 900', { fee: 5, maxPlayers: 200, prizes: top(300, 60) }),
  mega('mega of 5000', { fee: 15, maxPlayers: 400, prizes: top(2000, 300) }),
  mega('mega of 25000', { fee: 50, maxPlayers: 500, map: 'nusa', prizes: top(5000, 2000) }),
  mega('mega of 100000', { fee: 75, maxPlayers: 1000, map: 'livik', prizes: top(20_000, 8000) }),
  plan('aces only', { tiers: ['ace', 'ace_master', 'ace_dominator'], fee: 35, startsIn: 65 * MINUTE }),
  duel('duel on Livik', { map: 'livik', startsIn: 20 * MINUTE }),
  duel('duel on Nusa', { map: 'nusa', startsIn: 30 * MINUTE }),
  plan('with enough players', {
    mode: 'default',
    startsWithEnough: true,
    fee: 60,
    maxPlayers: 12,
    minPlayers: 10,
    bots: 11,
    botsAtFirst: 2,
    startsIn: 10 * MINUTE,
  }),
];

/** The id of the first contest of a plan. Those that follow have their number after it. */
export const contestID = (key: string): string => `${1001 + plans.findIndex((one) => one.key === key)}`;
