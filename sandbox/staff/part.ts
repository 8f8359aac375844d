/*
 * Lets staff end contests, fill them with bots and open new ones from templates, and shows leads a
 * ranking of all leads. Mutations that answer plain true are wrapped in forStaff, while the fields
 * that return data call requireStaff themselves before anything else. Contests and accounts are
 * looked up and changed through the world, so nothing is kept here between requests.
 */
import { type Contest, isOver, isRunning, isWaiting, placesLeft } from '../contests/contest.ts';
import { contestFor } from '../contests/view.ts';
import { toRupees } from '../ledger/money.ts';
import { pageOf } from '../pageOf.ts';
import type { Part } from '../part.ts';
import { Refusal } from '../refusal.ts';
import type { World } from '../world.ts';
import { forStaff, requireStaff } from './forStaff.ts';
import { schedule, templates } from './templates.ts';

interface BotRange {
  readonly cashBattleID: string;
  readonly botIDRangeStart: string;
  readonly botIDRangeEnd: string;
}

export const staffPart: Part = {
  queries: {
    getContestConfigTemplates: ({ page, options }, asked) => {
      requireStaff(asked);
      return pageOf(templates(asked.world, options ?? {}), page);
    },
    // Being staff does not open this one: the viewer must be a lead.
    getLeadsLeaderboard: (_, { world, viewer }) => {
      if (!viewer.isLead) throw new Refusal('Only leads can see this');
      return leads(world);
    },
  },
  mutations: {
    endCashBattle: forStaff(({ cashBattleID }: { cashBattleID: string }, { world }) => {
      const contest = world.contests.get(cashBattleID);
      // A waiting contest falls through to the last branch and is cancelled, which gives the fees
      // back.
      if (isRunning(contest.state)) world.contests.setState(contest, 'in_review');
      else if (isOver(contest.state) || contest.state === 'in_review')
        throw new Refusal('This tournament is over');
      else world.contests.cancel(contest, 'Our team has ended this tournament');
    }),
    makeBotsJoinContest: forStaff(({ opts }: { opts: BotRange }, { world }) => {
      const contest = world.contests.get(opts.cashBattleID);
      if (!isWaiting(contest.state)) throw new Refusal('This tournament has begun');
      // Both ends count, so '20000' to '20002' seats three bots. A full contest ends the loop
      // without a refusal, and those seated before stay.
      for (let id = Number(opts.botIDRangeStart); id <= Number(opts.botIDRangeEnd); id++) {
        if (placesLeft(contest) === 0) break;
        seatBot(world, contest, String(id));
      }
    }),
    scheduleContests: ({ options }, asked) => {
      requireStaff(asked);
      // schedule expects milliseconds, so the text is parsed here. No slots give an empty list.
      return options.slots.map(({ templateID, kickOffTime }: { templateID: string; kickOffTime: string }) =>
        contestFor(asked.world, schedule(asked.world, templateID, Date.parse(kickOffTime)), asked.viewer),
      );
    },
  },
};

/** The bot with this number. A bot that is in already is not added twice. */
function seatBot({ accounts, contests }: World, contest: Contest, id: string): void {
  if (contest.players.has(id)) return;
  contests.addPlayer(contest, accounts.find(id) ?? accounts.add({ id }));
}

/** All who lead others, by their finished contests, best first. */
const leads = (world: World) =>
  world.accounts
    .all()
    .filter(({ isLead }) => isLead)
    .map((user) => {
      // Standings hold every player of a contest, so only the user's own row is kept from each
      // finished one.
      const entries = world.contests
        .ofPlayer(user.id)
        .filter(({ state }) => state === 'done')
        .flatMap((contest) =>
          world.contests.standings(contest).filter(({ player }) => player.account.id === user.id),
        );
      // A row without a reward counts as 0, and the sum is turned into rupees once, at the end.
      const won = entries.reduce((sum, { player }) => sum + (player.reward ?? 0), 0);
      return {
        user,
        contestPlayed: entries.length,
        points: entries.reduce((sum, { points }) => sum + points, 0),
        winnings: toRupees(won),
        disqualifiedCount: entries.filter(({ player }) => player.disqualification).length,
      };
    })
    .sort((one, other) => other.points - one.points);
