/*
 * Builds the objects that the API answers for contests, plan configurations and games.
 * `contestFor` and `configFor` both use `rulesOf` and `entryInfoOf`, so a plan reads the same
 * whether or not a contest of it exists. Points, ranks and estimated rewards come from the
 * standings, which `entryOf` turns into a full entry and `asLeaderboardRow` into a short row. Much
 * depends on the viewer: the fee split, the own entry and what a host's tournament reveals.
 */
import type { Account } from '../accounts/account.ts';
import type { Tier } from '../accounts/tiers.ts';
import { gameTitles } from '../gameTitles.ts';
import { feeBreakUp } from '../ledger/entryFee.ts';
import { toRupees } from '../ledger/money.ts';
import { inNanoseconds } from '../scalars.ts';
import type { World } from '../world.ts';
import { type Contest, isRunning, isWaiting, knownStart, type Player } from './contest.ts';
import { gamesOf, type PlayedGame, picturesOf, sumOf } from './games.ts';
import { canJoinLate, configID, feeSplitOf, lateJoinEndsBefore } from './joins.ts';
import type { Plan } from './plans.ts';
import { prizesFor, prizesWhenFull } from './prizes.ts';
import type { Standing } from './standings.ts';

/** The last stretch before the start, in seconds. */
const kickOffOf = ({ startsIn }: Plan) => Math.min(600, Math.max(0, startsIn));

/** Whom a contest admits. */
export const tiersOf = ({ hosted, tiers }: Plan): readonly Tier[] =>
  hosted?.tiers ?? tiers ?? ['gold', 'platinum', 'diamond'];

/**
 * Plans count in seconds, and the durations go out in nanoseconds. The kick-off is held between 0
 * and 600 seconds: a start in 25 minutes (1500) gives 600, one in 40 seconds gives 40, and a
 * contest that began before it appeared gives 0.
 */
export function rulesOf(plan: Plan) {
  // A plan without a map supports no game mode and gets an empty list. Only the first letter is
  // raised for the name, so 'livik' becomes "Classic-Ranked - Livik".
  const { map } = plan;
  return {
    format: plan.bestOf ? 'bo_x' : 'timed_race',
    entryFee: plan.fee,
    guaranteed: plan.guaranteed === true,
    winnerTakesAll: plan.winnerTakesAll === true,
    size: { minimumSize: plan.minPlayers, totalSize: plan.maxPlayers, dailyBattleMaxSizeForGuaranteed: 0 },
    duration: {
      kickOffDuration: inNanoseconds(kickOffOf(plan)),
      kickOffDurationWhenFull: inNanoseconds(kickOffOf(plan)),
      totalRunningTime: inNanoseconds(plan.runsFor),
      noMoreJoinPeriodBeforeEndTime: inNanoseconds(lateJoinEndsBefore(plan)),
    },
    supportedGameModeMaps: map
      ? [{ name: `Classic-Ranked - ${map[0]?.toUpperCase()}${map.slice(1)}`, mode: 'classic-ranked', map }]
      : [],
    supportedBGMITiers: tiersOf(plan),
    boXConfig: plan.bestOf
      ? { x: plan.bestOf, minWaitForPMaxInMins: 10, extraWaitForPMaxInMins: 5, endDurationInMins: 30 }
      : null,
  };
}

/**
 * The discount stands beside the fee and does not alter `entryFee` in `rulesOf`: the plan
 * "discount" still shows 40 there, with 30 given here.
 */
const entryInfoOf = (world: World, plan: Plan, viewer: Account) => ({
  discount: plan.discount ?? null,
  feeBreakUp: feeBreakUp(feeSplitOf(world, plan, viewer.id)),
});

/** Shares from which players' own tournaments count as a step fuller. */
const HOSTED_STEPS = [0.5, 0.8, 0.95];

function sizeHint({ players, plan }: Contest) {
  const share = players.size / plan.maxPlayers;
  // Highest share first, because `find` stops at the first match. With 56 of 60 players the share
  // is about 0.93, which misses 1 and meets 0.8: "Almost full". In rising order it would read
  // "Filling fast".
  const words: [number, string][] = [
    [1, 'Full'],
    [0.8, 'Almost full'],
    [0.4, 'Filling fast'],
  ];
  const message = words.find(([from]) => share >= from)?.[1] ?? 'Open';
  if (plan.hosted) {
    // Counts the steps already reached: a share of 0.85 passes 0.5 and 0.8 and gives 2 of 3.
    const currentInterval = HOSTED_STEPS.filter((from) => share >= from).length;
    return { message, currentInterval, totalIntervals: HOSTED_STEPS.length };
  }
  // Five equal steps: 12 of 50 players is 0.24, times five is 1.2, so interval 1. The fifth is
  // reached only when the contest is full.
  return { message, currentInterval: Math.floor(share * 5), totalIntervals: 5 };
}

/** A player's entry, as a leaderboard row shows it. */
function entryOf(world: World, contest: Contest, player: Player, now?: Standing) {
  const { state, plan } = contest;
  const { account, disqualification } = player;
  // Without a standing, as before the start, the entry has no games, zero points and rank -1.
  const games = now ? gamesOf(contest, player, world.now()) : [];
  // `estCashReward` is what the present rank would win, while `cashReward` is what has been set on
  // the player. The latter is compared with undefined so that a settled reward of zero is not
  // taken for an open one and shown as null.
  return {
    user: account,
    joinedAt: player.joinedAt,
    battlePoints: now?.points ?? 0,
    rank: now?.rank ?? -1,
    kills: now?.kills ?? 0,
    numTopTenPosition: now?.topTens ?? 0,
    numTopOnePosition: now?.topOnes ?? 0,
    estCashReward: now?.reward ?? 0,
    cashReward: player.reward === undefined ? null : toRupees(player.reward),
    cancellationReward: state === 'cancelled' ? plan.compensation : 0,
    bonusPoints: 0,
    totalPointsDeducted: now?.deducted ?? 0,
    gameSessionIDs: games.map(({ id }) => id),
    invalidatedGameSessionIDs: games.filter(({ cancelled }) => cancelled).map(({ id }) => id),
    gameSessionsv3: games.map(asSession).reverse(),
    dqData: disqualification ?? null,
  };
}

/** One game, as it counts for its player. */
export const asSession = (game: PlayedGame) => ({
  gameSessionID: game.id,
  endsAt: game.endsAt,
  data: {
    invalidatedReason: game.cancelled ?? '',
    invalidated: game.cancelled !== null,
    points: game.points,
    position: game.position,
    currentRawKillCount: game.kills,
    cashBattleAggregatedKillsDelta: game.kills,
    tier: 'gold',
    headstartType: game.foul?.reason === 'head_start' ? 'lobby_before_contest_start' : 'invalid',
  },
  gameSession: { id: game.id, state: [game.isOver ? 'ended' : 'in_match'] },
  l2rTelemetry: picturesOf(game).map(({ id, at, kills, isResult }) => ({
    t: at,
    type: 'result_screenshot',
    data: {
      screenshot: {
        objectID: `${id}.png`,
        data: isResult ? { to: 'RESULT' } : { to: 'LIVE', kills: `${kills}` },
      },
    },
  })),
});

/**
 * The code is shown to the host, and to players who have asked with it. The links of a private tournament are for the
 * host and the players who are in.
 */
function hostFields(contest: Contest, viewer: Account, askedWith: string | undefined) {
  const { name = null, hosted } = contest.plan;
  if (!hosted)
    return { isPublicContest: true, name, creator: null, privateCode: null, privateGroupLinks: [] };
  const { host, code, isPublic, links } = hosted;
  // The host is recognised by object identity, so `viewer` must be the very account object that
  // the plan holds, not a copy.
  const mayReadLinks = isPublic || host === viewer || contest.players.has(viewer.id);
  // Being in the contest opens the links but not the code: a player who did not ask with the code
  // gets null for it.
  return {
    isPublicContest: isPublic,
    name,
    creator: host,
    privateCode: host === viewer || askedWith === code ? code : null,
    privateGroupLinks: mayReadLinks ? links : [],
  };
}

/** A contest as the API answers it to one player, as it is at this moment. */
export function contestFor(world: World, contest: Contest, viewer: Account, askedWith?: string) {
  const { plan, state, players, endsAt } = contest;
  // Null while the start is not to be told. `endsAt` and `secondsToStart` then become null too, as
  // either would give the start away.
  const startsAt = knownStart(contest);
  const now = world.now();
  const own = players.get(viewer.id);
  // Compares the player objects themselves, so the standings must carry those from
  // `contest.players`. For a viewer who is not in, no standings are asked for.
  const standing = own && world.contests.standings(contest).find(({ player }) => player === own);
  // Rounds up and stops at zero: 40,200 ms left reads 41, and a moment that has passed reads 0.
  const secondsTo = (time: number) => Math.max(0, Math.ceil((time - now) / 1000));
  // In `cashRewards`, `max` is for a full contest and `current` for those who have joined. The
  // plan "quick" pays 58 and 31 when full, and 29 and 15 with 5 of its 10 players. For guaranteed
  // plans both are the same.
  return {
    id: contest.id,
    state,
    mode: plan.mode,
    scheduled: plan.mode !== 'default',
    practice: plan.practice === true,
    gameTitle: gameTitles[0],
    ...hostFields(contest, viewer, askedWith),
    financeStats: { takeRate: plan.hosted?.takeRate ?? 0.1 },
    config: rulesOf(plan),
    cashRewards: { max: prizesWhenFull(plan), current: prizesFor(plan, players.size) },
    currentSize: players.size,
    currentSizeHint: sizeHint(contest),
    startsAt,
    endsAt: startsAt === null ? null : endsAt,
    secondsToStart: isWaiting(state) && startsAt !== null ? secondsTo(startsAt) : null,
    endsInSeconds: isRunning(state) ? secondsTo(endsAt) : null,
    cancellationReason: contest.cancellationReason,
    entryInfo: entryInfoOf(world, plan, viewer),
    currentUser: own ? entryOf(world, contest, own, standing) : null,
    leaveCashBattleEnabled: own !== undefined && isWaiting(state),
    liveCashBattleJoiningAllowed: isWaiting(state) ? plan.joinsLate === true : canJoinLate(contest, now),
    parallelJoiningLocked: plan.locked === true && world.joins.isPlaying(viewer.id),
    // A function, so the rows are made only when it is called. Waiting contests have no standings,
    // hence the unranked list, in which everybody has rank 0.
    cachedLeaderboardRange: () =>
      (isWaiting(state) ? unranked(contest) : world.contests.standings(contest)).map(asLeaderboardRow),
    // Each row is passed on as the standing, so that `entryOf` fills in points, rank and games and
    // not its defaults.
    disqualifiedUsers: () =>
      world.contests
        .standings(contest)
        .filter(({ player }) => player.disqualification)
        .map((row) => entryOf(world, contest, row.player, row)),
    ...contest.shown,
  };
}

/**
 * Nobody has joined a configuration, but `prizesFor` raises 0 to `minPlayers`. For "on demand" the
 * full prizes are 225, 135 and 90. With 2 of 20 players the current ones are 22 and 13, and the
 * third rank drops out.
 */
export const configFor = (world: World, plan: Plan, viewer: Account) => ({
  id: configID(plan),
  gameTitle: gameTitles[0],
  contestMode: plan.mode,
  practice: plan.practice === true,
  config: rulesOf(plan),
  cashRewards: { max: prizesWhenFull(plan), current: prizesFor(plan, 0) },
  entryInfo: entryInfoOf(world, plan, viewer),
  parallelJoiningLocked: plan.locked === true && world.joins.isPlaying(viewer.id),
});

/** Before the start the players have no ranks, and stand in the order in which they joined. */
const unranked = ({ players, plan }: Contest): Standing[] =>
  [...players.values()].map((player) => ({ player, rank: 0, reward: 0, ...sumOf([], plan.map) }));

/**
 * `sum` holds what is left of the standing, the totals of the player's games. Every
 * disqualification sets `disqualified`, but `banned` needs its own flag, so a player can be
 * disqualified without being banned.
 */
const asLeaderboardRow = ({ player, rank, reward, ...sum }: Standing) => ({
  userID: player.account.id,
  userName: player.account.username,
  tag: player.account.id,
  isPrime: player.account.primeStatus === 'prime',
  rank,
  battlePoints: sum.points,
  kills: sum.kills,
  numTopTens: sum.topTens,
  numTopOnes: sum.topOnes,
  gameSessionCount: sum.games,
  invalidatedGameSessionCount: sum.cancelledGames,
  banned: player.disqualification?.banned === true,
  disqualified: player.disqualification !== undefined,
  estCashReward: reward,
  dqReason: player.disqualification?.longReason ?? null,
  tierDuringJoin: 'gold',
});
