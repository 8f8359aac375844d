/*
 * Connects contests to the API and to the commands that steer the sandbox. Queries, mutations, the
 * subscription and the user fields look a contest up in `world.contests` or a request in
 * `world.joins`, and most then have `contestFor` shape it for the viewer who asks. Commands have
 * no viewer: they find a contest through `contestCalled` and change the shared contest objects in
 * place. After a direct change to a contest they call `changed` or `setState`, in that order, so
 * that the new values are already there.
 */
import type { Account } from '../accounts/account.ts';
import { accountWithPhone } from '../accounts/accountWithPhone.ts';
import type { Part, UserField } from '../part.ts';
import { Refusal } from '../refusal.ts';
import type { World } from '../world.ts';
import { conflictFor } from './conflicts.ts';
import { type Contest, type ContestState, isOver, isWaiting, type Player } from './contest.ts';
import { topicOf } from './contests.ts';
import { type GivenGame, gamesOf, givenGame, givenGames } from './games.ts';
import { groupsFor, isOffered, slotDescriptions } from './groups.ts';
import { guardianImage } from './guardianImage.ts';
import { type JoinOutcome, type JoinRequest, planOf, usualOutcome } from './joins.ts';
import { asSession, configFor, contestFor } from './view.ts';

/**
 * Leaves out the request's `contest`, because each caller has its own rule for when the contest
 * may be shown and adds it as `cashBattle`.
 */
const asRequest = ({ id, createdAt, state, errorReason }: JoinRequest) => ({
  id,
  createdAt,
  state,
  errorReason,
});

/**
 * The contests are those of the account whose field is read, but they are shaped for the viewer.
 * On somebody else's profile, `currentUser` is therefore the viewer's own entry, or null.
 */
const ownContests =
  (is: (contest: Contest) => boolean): UserField =>
  ({ id }, _, { world, viewer }) =>
    world.contests
      .ofPlayer(id)
      .filter(is)
      .map((contest) => contestFor(world, contest, viewer));

/**
 * `liveCashBattles` is built on the negation of this test, so counting 'unknown' here also keeps
 * such contests out of the live list.
 */
const isUpcoming = ({ state }: Contest) => isWaiting(state) || state === 'unknown';
const doneCount = (world: World, { id }: Account) =>
  world.contests.ofPlayer(id).filter(({ state }) => state === 'done').length;

/** The modes that a filter asks for, and how a contest shows that it is one. */
const modes = {
  mega: ({ plan }: Contest) => plan.mode === 'mega',
  // A flag and not a mode, so a contest can match this and another filter: the plan "guaranteed
  // mega" is both `guaranteed` and `mega`.
  guaranteed: ({ plan }: Contest) => plan.guaranteed === true,
  duels: ({ plan }: Contest) => plan.mode === 'duels',
  multiplier: ({ plan }: Contest) => plan.mode === 'multiplier',
};

export const contestsPart: Part = {
  queries: {
    getCashBattle: ({ id }, { world, viewer }) => contestFor(world, world.contests.get(id), viewer),
    // The id stands for a plan, not for a contest, so this also answers for plans such as "on
    // demand", whose contests appear only when somebody joins.
    getContestConfig: ({ id }, { world, viewer }) => configFor(world, planOf(id), viewer),
    getContestRequest: ({ id }, { world, viewer }) => {
      const request = world.joins.find(id, viewer.id);
      // Only a place in a contest leads there.
      const cashBattle = request.state === 'assigned' ? contestFor(world, request.contest, viewer) : null;
      return { ...asRequest(request), cashBattle };
    },
    getCashBattleUser: ({ cashbattleID, userID }, { world }) => {
      const contest = world.contests.get(cashbattleID);
      const player = contest.players.get(userID);
      // Somebody who is not in the contest, or a contest that still waits, gives an empty list
      // instead of an error.
      const games = player && !isWaiting(contest.state) ? gamesOf(contest, player, world.now()) : [];
      // `map` has made a new array, so reversing it in place leaves the order of the contest's own
      // games alone.
      return { user: world.accounts.find(userID), gameSessionsv3: games.map(asSession).reverse() };
    },
    getContestPromotionTheme: (_, { world }) => ({
      theme: world.contests.theme,
      slotGroupDescriptions: slotDescriptions(world.now()),
    }),
    getTimeSlottedContestGroup: ({ opts }, { world, viewer }) =>
      groupsFor(world, viewer, opts?.groupID ?? '', opts?.groupPeriods ?? ['today']),
  },
  mutations: {
    joinContestV2: (wish, { world, viewer }) => {
      const request = world.joins.join(viewer, wish);
      // A wish that names its contest gets that contest back whatever becomes of the request.
      // Without a name, the contest is held back until the request is assigned.
      const isKnown = wish.cashBattleID || request.state === 'assigned';
      return {
        ...asRequest(request),
        cashBattle: isKnown ? contestFor(world, request.contest, viewer) : null,
      };
    },
    findConflictingContestAndRecommendAlternative: ({ contest }, { world, viewer }) =>
      conflictFor(world, viewer, contest),
    leaveCashBattle: ({ cashBattleID }, { world, viewer }) => {
      world.joins.leave(viewer, cashBattleID);
      return true;
    },
  },
  subscriptions: {
    getCashBattle: ({ id }, { world, viewer }) => {
      const contest = world.contests.get(id);
      world.contests.tellPoints(contest);
      // The view is passed as a function, so each call builds it from the contest's present state.
      // The contest itself is looked up once, which works as long as changes are made to that same
      // object.
      return world.changes.follow(topicOf(contest), () => contestFor(world, contest, viewer));
    },
  },
  addresses: { '/guardian_image': guardianImage },
  userFields: {
    upcomingCashBattles: ownContests(isUpcoming),
    liveCashBattles: ownContests((contest) => !isUpcoming(contest) && !isOver(contest.state)),
    hasCancelledContests: ({ id }, _, { world }) =>
      world.contests.ofPlayer(id).some(({ state }) => state === 'cancelled'),
    contestsFinished: (account, _, { world }) => doneCount(world, account),
    firstContestFinished: (account, _, { world }) => doneCount(world, account) > 0,
    // The filters add up: a contest is kept if it matches at least one requested mode, and appears
    // once even if it matches several. With no `opts`, or none of the modes set, the list is
    // empty.
    modeBasedContests: (_, { opts }, { world, viewer }) =>
      world.contests
        .all()
        .filter((contest) => isOffered(world, contest, viewer))
        .filter((contest) => Object.entries(modes).some(([mode, is]) => opts?.[mode] && is(contest)))
        .map((contest) => ({ cashBattle: contestFor(world, contest, viewer) })),
  },
  commands: {
    listContests: (_, { contests }) =>
      contests.all().map(({ id, plan, state, startsAt, players }) => ({
        id,
        plan: plan.key,
        state,
        startsAt: new Date(startsAt).toISOString(),
        players: players.size,
      })),
    /** { contest, state?, …fields }: brings a contest into a state, and shows other fields as they are given. */
    setContest: ({ contest: name, state, ...fields }, world) => {
      const contest = contestCalled(world, name);
      // `contestFor` spreads `shown` last, so these fields cover the computed ones. A given
      // `currentSize` of 99 alters only the answer, not the players. Fields from earlier commands
      // stay until they are given again.
      contest.shown = { ...contest.shown, ...fields };
      if (typeof fields.cancellationReason === 'string')
        contest.cancellationReason = fields.cancellationReason;
      if (state) world.contests.setState(contest, state as ContestState);
      else world.contests.changed(contest);
      return { id: contest.id };
    },
    /**
     * { contest, phone, points?, disqualification?, verdict? }: puts somebody into a contest without a fee, or changes
     * their entry. The points are those of one more game. The verdict, "good" or "bad", is the team's word on this
     * player, at once.
     */
    setPlayer: ({ contest: name, phone, points, verdict, ...changes }, world) => {
      const contest = contestCalled(world, name);
      const account = accountWithPhone(world, phone);
      // Only absent points mean no extra game. Zero points do make one, and without points the
      // spread below adds nothing, so an earlier extra game stays.
      const extraGame =
        points === undefined
          ? undefined
          : givenGame(contest, account, { points: Number(points) }, 'extra', world.now());
      const known = contest.players.get(account.id);
      // Later spreads win: the existing entry first, then the extra game, then the given changes.
      // For a newcomer `known` is undefined and adds nothing.
      world.contests.addPlayer(contest, account, {
        ...known,
        ...(extraGame && { extraGame }),
        ...(changes as Partial<Player>),
      });
      // Read again after `addPlayer`, since `known` is undefined for a newcomer and lacks the
      // changes for others.
      const player = contest.players.get(account.id);
      if (player && (verdict === 'good' || verdict === 'bad'))
        world.fairPlay.decide(contest, player, verdict);
      return { id: contest.id };
    },
    /** { contest, phone, games: [{ points, kills?, position?, cancelled? }] }: all that a player has played, oldest first. */
    setGames: ({ contest: name, phone, games }, world) => {
      const contest = contestCalled(world, name);
      const player = contest.players.get(accountWithPhone(world, phone).id);
      if (!player) throw new Refusal(`${phone} is not in this contest`);
      // Replaces the whole list. The extra game is cleared with it, or its points would still
      // count beside the games given here.
      player.games = givenGames(contest, player.account, games as readonly GivenGame[], world.now());
      player.extraGame = undefined;
      world.contests.changed(contest);
      return { id: contest.id };
    },
    /** { contest, count } */
    addBots: ({ contest, count }, world) =>
      world.contests.addNewBots(contestCalled(world, contest), Number(count)),
    /** { outcome: "assigned" | "errored" | "timed_out" | "in_queue", seconds?, reason? }: how joins go from now on. */
    setJoins: (course, world) => {
      // Starts from the usual outcome, not from the last one set, so whatever a command leaves out
      // goes back to normal.
      world.joins.nextOutcome = { ...usualOutcome, ...(course as Partial<JoinOutcome>) };
    },
    /** { contest }: everybody who looks on is told once more what they know already. */
    repeatContest: ({ contest }, world) => world.changes.tell(topicOf(contestCalled(world, contest))),
    setTheme: ({ theme }, { contests }) => {
      contests.theme = String(theme);
    },
  },
};

/** Commands name a contest by its id, or the latest of a plan by the plan's name. */
function contestCalled({ contests }: World, name: unknown): Contest {
  // An id is tried first, as text, so the number 1001 finds the contest "1001". On-demand plans
  // are skipped by name, and their contests can be reached only by id.
  const contest =
    contests.find(String(name)) ?? contests.all().findLast(({ plan }) => plan.key === name && !plan.onDemand);
  if (!contest) throw new Refusal(`There is no contest "${name}"`);
  return contest;
}
