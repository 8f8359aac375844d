import { readGroupLink } from '../../src/contests/rules/groupLink.ts';
import { HOUR_MS } from '../../src/value/moment.ts';
import type { Account } from '../accounts/account.ts';
import { type Tier, tiers } from '../accounts/tiers.ts';
import { chance } from '../contests/chance.ts';
import type { Contest } from '../contests/contest.ts';
import { type Plan, usual } from '../contests/plans.ts';
import type { Prize } from '../contests/prizes.ts';
import { hourOf } from '../day.ts';
import { refuseWhen } from '../refusal.ts';
import type { World } from '../world.ts';
import { faultOf, proposalFor } from './pool.ts';

/** What only a player's own tournament has. */
export interface Hosted {
  readonly id: string;
  readonly host: Account;
  readonly isPublic: boolean;
  readonly code: string;
  /** A fraction of the fees, half of it the host's. */
  readonly takeRate: number;
  readonly tiers: readonly Tier[];
  readonly links: readonly string[];
}

export interface TournamentInput {
  readonly name: string;
  readonly startsAt: string;
  readonly duration: { readonly totalRunningTimeInMins: number };
  readonly size: { readonly totalSize: number; readonly minimumSize: number };
  readonly entryFee: number;
  readonly financeOpts: { readonly takeRate: number };
  readonly supportedGameModeMaps: readonly { readonly map: string }[];
  readonly supportedBGMITiers: readonly string[];
  readonly privateGroupLinks: readonly string[];
  readonly isPublicContest: boolean;
  readonly customRewardsSplit: readonly Prize[];
}

const MAPS = ['erangel', 'livik', 'nusa'];

/** Letters and digits that cannot be mistaken for each other. */
const SIGNS = 'ACDEFGHJKMNPQRTUVWXY34679';
const CODE_LENGTH = 6;

function codeFor(world: World, id: string): string {
  const taken = new Set(world.contests.all().map(({ plan }) => plan.hosted?.code));
  for (let attempt = 0; ; attempt++) {
    const code = Array.from(
      { length: CODE_LENGTH },
      (_, place) => SIGNS[Math.floor(chance(`${id} ${attempt} ${place}`) * SIGNS.length)],
    ).join('');
    if (!taken.has(code)) return code;
  }
}

/** A limit from the configuration, which the app checks too. */
const limitOf = (world: World, key: string, usual: number) => Number(world.config(key) ?? usual);

function checkInput(world: World, input: TournamentInput): void {
  const { entryFee, size, financeOpts, customRewardsSplit } = input;
  const { totalRunningTimeInMins: minutes } = input.duration;
  const name = input.name.trim();
  const levels = input.supportedBGMITiers.map((tier) => tiers.indexOf(tier as Tier)).sort((a, b) => a - b);
  const shortest = limitOf(world, 'minimum_contest_duration', 20);
  const longest = limitOf(world, 'maximum_contest_duration', 300);
  const lead = limitOf(world, 'minimum_duration_before_contest_start_time', 15);
  const startsAt = Date.parse(input.startsAt);
  const hour = (startsAt - hourOf(startsAt, 0)) / HOUR_MS;
  const { totalSize: places } = size;
  refuseWhen([
    [!(entryFee >= 5 && entryFee < 201), 'The entry fee has to be from ₹5 to ₹200'],
    [places < 3 || places > 200, 'A tournament has from 3 to 200 players'],
    [size.minimumSize < 1, 'A tournament needs players to start'],
    [size.minimumSize > places, 'A tournament cannot need more players than it has places'],
    [!/^[\da-z ]{5,15}$/i.test(name), 'The name has to be of 5 to 15 letters and digits'],
    [levels.length < 2 || levels.includes(-1), 'Choose at least two tiers'],
    [
      levels.some((level, place) => place > 0 && level !== levels[place - 1]! + 1),
      'Choose tiers that follow each other',
    ],
    [minutes < shortest || minutes > longest, `A tournament runs from ${shortest} to ${longest} minutes`],
    [startsAt - world.now() < lead * 60_000, `A tournament starts ${lead} minutes from now at the earliest`],
    [hour >= 2 && hour < 8, 'No tournament starts between 2 am and 8 am'],
    [!(financeOpts.takeRate >= 0.1 && financeOpts.takeRate <= 0.3), 'The cut has to be from 10 to 30 %'],
    [!input.supportedGameModeMaps.every(({ map }) => MAPS.includes(map)), 'Nobody plays on this map'],
    [input.supportedGameModeMaps.length !== 1, 'Choose one map'],
    [input.privateGroupLinks.length > 3, 'A tournament has up to 3 group links'],
    [!input.privateGroupLinks.every(readGroupLink), 'One of the group links leads to no group'],
  ]);
  const fault =
    customRewardsSplit.length > 0 &&
    faultOf(customRewardsSplit, { fee: entryFee, takeRate: financeOpts.takeRate, places });
  if (fault) refuseWhen([[true, fault]]);
}

/** Opens a player's own tournament, if all of it is allowed. */
export function createTournament(world: World, host: Account, input: TournamentInput): Contest {
  checkInput(world, input);
  return openTournament(world, host, input);
}

/** Opens a tournament without checks: seeded ones may be in any state, and may have begun already. */
export function openTournament(
  world: World,
  host: Account,
  input: TournamentInput,
  { code, ...special }: Partial<Plan> & { readonly code?: string } = {},
): Contest {
  const { entryFee, customRewardsSplit, isPublicContest: isPublic } = input;
  const { takeRate } = input.financeOpts;
  const { totalSize: maxPlayers, minimumSize: minPlayers } = input.size;
  const id = `9${world.nextId('hosted tournament')}`;
  const startsAt = Date.parse(input.startsAt);
  const plan: Plan = {
    ...usual,
    key: `hosted ${id}`,
    mode: 'user_created',
    name: input.name.trim(),
    fee: entryFee,
    maxPlayers,
    minPlayers,
    // Bots join only public tournaments. A private one waits for friends.
    bots: isPublic ? maxPlayers : 0,
    botsAtFirst: 0,
    map: input.supportedGameModeMaps[0]?.map ?? null,
    startsIn: (startsAt - world.now()) / 1000,
    runsFor: input.duration.totalRunningTimeInMins * 60,
    prizes:
      customRewardsSplit.length > 0
        ? customRewardsSplit.toSorted((a, b) => a.minRank - b.minRank)
        : proposalFor(entryFee, takeRate, maxPlayers),
    hosted: {
      id,
      host,
      isPublic,
      code: code ?? codeFor(world, id),
      takeRate,
      tiers: tiers.filter((tier) => input.supportedBGMITiers.includes(tier)),
      links: input.privateGroupLinks,
    },
    ...special,
  };
  return world.contests.open(plan, startsAt);
}
