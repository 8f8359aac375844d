import { DAY_MS } from '../../src/value/moment.ts';
import type { Account } from '../accounts/account.ts';
import { type Contest, isOver } from '../contests/contest.ts';
import { contestFor } from '../contests/view.ts';
import { toRupees } from '../ledger/money.ts';
import { pageOf } from '../pageOf.ts';
import type { Asked, Part } from '../part.ts';
import { Refusal } from '../refusal.ts';
import { faultOf, poolOf, prizesAmong, proposalFor } from './pool.ts';
import { addTournaments } from './seed.ts';
import { createTournament } from './tournament.ts';

/** The viewer's own tournaments come first, newest at the top. Finished ones stay in the list for a day. */
function listFor({ world, viewer }: Asked, search: string): Contest[] {
  const isListed = ({ plan, state, endsAt }: Contest) =>
    plan.hosted !== undefined && !(isOver(state) && endsAt + DAY_MS < world.now());
  const isOwn = ({ plan }: Contest) => plan.hosted?.host === viewer;
  const found = world.contests
    .all()
    .filter(isListed)
    .filter(({ plan }) => plan.name?.toLowerCase().includes(search.toLowerCase()));
  return [...found.filter(isOwn).reverse(), ...found.filter((contest) => !isOwn(contest))];
}

const isPrivateOf =
  ({ id }: Account) =>
  ({ plan: { hosted } }: Contest) =>
    hosted?.host.id === id && !hosted.isPublic;

export const customPart: Part = {
  queries: {
    getCustomContests: ({ page, opts }, asked) => {
      const { edges, pageInfo } = pageOf(listFor(asked, opts?.searchQuery ?? ''), page);
      const { world, viewer } = asked;
      return {
        pageInfo,
        edges: edges.map(({ node, cursor }) => ({ cursor, node: contestFor(world, node, viewer) })),
      };
    },
    getCashBattleByPrivateCode: ({ privateCode }, { world, viewer }) => {
      const found = world.contests.all().find(({ plan }) => plan.hosted?.code === privateCode);
      if (!found) throw new Refusal('No tournament has this code');
      return contestFor(world, found, viewer, privateCode);
    },
    getCashBattlePrizePoolBreakup: ({ playerCount, maxPlayerCount, entryFee, takeRate }) => {
      const { fees, hostShare, serviceShare, net } = poolOf(entryFee, takeRate ?? 0, playerCount);
      return {
        creatorTakeAmount: toRupees(hostShare),
        serviceTakeAmount: toRupees(serviceShare),
        totalPrizePool: toRupees(fees),
        actualNetPrizePool: toRupees(net),
        breakup: prizesAmong(
          proposalFor(entryFee, takeRate ?? 0, maxPlayerCount),
          playerCount,
          maxPlayerCount,
        ),
      };
    },
    validateCustomCashBattleRewardSplit: ({
      opts: { entryFee: fee, takeRate, size: places, rewardsSplit },
    }) => faultOf(rewardsSplit, { fee, takeRate, places }) === undefined,
  },
  mutations: {
    createAndScheduleUserCreatedContest: ({ options }, { world, viewer }) => ({
      cashBattle: contestFor(world, createTournament(world, viewer, options), viewer),
    }),
  },
  commands: {
    /** { count }: the seeded organiser makes more tournaments. */
    addTournaments: ({ count }, world) => addTournaments(world, 1001, 1000 + Number(count)),
  },
  userFields: {
    privateContestsCreated: (account, _, { world }) =>
      world.contests.all().filter(isPrivateOf(account)).length,
  },
};
