/*
 * Handles requests to join a contest, from the fee to a seat or a refund. A join passes all
 * checks, enters the contest's queue and books the fee; a timed event, or the end of the contest,
 * then settles it through one method that seats the player or returns the money. The request's id
 * ties these together: it stands in the queue, in the bookings and on the seated player.
 */
import { type Account, allowances } from '../accounts/account.ts';
import { bookingsOf, type FeeSplit, splitEntryFee } from '../ledger/entryFee.ts';
import { sumText, toPaise } from '../ledger/money.ts';
import { notThere, Refusal, refuseWhen } from '../refusal.ts';
import type { World } from '../world.ts';
import { type Contest, isOver, isRunning, isWaiting, placesLeft } from './contest.ts';
import { type Plan, plans } from './plans.ts';

/**
 * Starts as "in_queue" and is settled at most once. From then on the contest's queue no longer
 * holds its id.
 */
export interface JoinRequest {
  readonly id: string;
  readonly account: Account;
  readonly contest: Contest;
  readonly createdAt: number;
  state: 'in_queue' | 'assigned' | 'errored' | 'timed_out';
  errorReason: string | null;
}

/** How the next requests end, and after how long. "in_queue" leaves them waiting. */
export interface JoinOutcome {
  readonly outcome: JoinRequest['state'];
  readonly seconds: number;
  readonly reason: string | null;
}
export const usualOutcome: JoinOutcome = { outcome: 'assigned', seconds: 3, reason: null };

interface JoinArgs {
  readonly cashBattleID?: string | null;
  readonly configID?: string | null;
  readonly userCreatedContestOpts?: { readonly privateCode: string } | null;
}

/**
 * The third plan gets "3003". The ids hang on the order of plans, so moving a plan changes them.
 */
export const configID = (plan: Plan): string => `${3001 + plans.indexOf(plan)}`;
export const planOf = (id: string): Plan => {
  const plan = plans.find((one) => configID(one) === id);
  if (!plan) throw notThere();
  return plan;
};

/** How this player would pay this plan's fee now. */
export const feeSplitOf = (
  { ledger }: World,
  { fee, discount, bonusShare }: Plan,
  userID: string,
): FeeSplit => splitEntryFee(toPaise(discount?.entryFee ?? fee), bonusShare, ledger.balances(userID));

/** Requests to join. Each takes the fee, waits for its place, and gives the fee back if it gets none. */
export class Joins {
  readonly #requests = new Map<string, JoinRequest>();
  /**
   * Stays in force for all later joins until it is set again. A plan's own joinFails goes before
   * it.
   */
  nextOutcome = usualOutcome;

  constructor(private readonly world: World) {}

  find(id: string, userID: string): JoinRequest {
    const request = this.#requests.get(id);
    // A request of another player is refused in the same words as one that does not exist.
    if (request?.account.id !== userID) throw new Refusal('This request does not exist');
    return request;
  }

  /** Whether the player has a place or waits for one. */
  isIn({ players, queue }: Contest, userID: string): boolean {
    return players.has(userID) || [...queue].some((id) => this.#requests.get(id)?.account.id === userID);
  }

  /** Whether the player is in a running contest. Locked ones cannot be joined then. */
  isPlaying(userID: string): boolean {
    return this.world.contests.all().some(({ state, players }) => isRunning(state) && players.has(userID));
  }

  join(account: Account, { cashBattleID, configID, userCreatedContestOpts }: JoinArgs): JoinRequest {
    const { contests, events, ledger } = this.world;
    // Comes before the checks, since a repeated join would otherwise be refused for being in
    // already. A contest id that is unknown throws here.
    const known = cashBattleID && this.#earlierRequest(contests.get(cashBattleID), account.id);
    if (known) return known;
    if (!cashBattleID && !configID) throw new Refusal('Choose a tournament first');
    const contest = cashBattleID
      ? contests.get(cashBattleID)
      : this.#contestToJoin(planOf(configID ?? ''), account);

    // The same split is checked and later booked. All refusals come before the request is stored,
    // so a refused join leaves no request and no booking.
    const split = feeSplitOf(this.world, contest.plan, account.id);
    checkIsAdmitted(contest, account, userCreatedContestOpts?.privateCode);
    this.#checkMayJoin(contest, account, split);
    const request: JoinRequest = {
      id: this.world.nextId('contestRequest'),
      account,
      contest,
      createdAt: this.world.now(),
      state: 'in_queue',
      errorReason: null,
    };
    this.#requests.set(request.id, request);
    contest.queue.add(request.id);
    // contests.refund finds the bookings by this contestRequestID.
    const ids = { cashBattleID: contest.id, contestRequestID: request.id };
    ledger.book(account.id, bookingsOf(split, 'join_cash_battle'), ids);

    const { joinFails } = contest.plan;
    const { outcome, seconds, reason }: JoinOutcome = joinFails
      ? { outcome: 'errored', seconds: usualOutcome.seconds, reason: joinFails }
      : this.nextOutcome;
    // With "in_queue" no timer is set, and the request waits until its contest is over.
    if (outcome !== 'in_queue') events.after(seconds * 1000, () => this.#settle(request, outcome, reason));
    return request;
  }

  leave(account: Account, contestID: string): void {
    const { contests } = this.world;
    const contest = contests.get(contestID);
    const player = contest.players.get(account.id);
    if (!player) throw new Refusal('You are not in this tournament');
    if (!isWaiting(contest.state))
      throw new Refusal('This tournament has begun, you cannot leave it any more');
    // The requestID is known only from the seat, so the refund is booked while the player is still
    // at hand.
    if (player.requestID) contests.refund(account.id, player.requestID, 'left_cash_battle');
    contests.remove(contest, account.id);
  }

  /** Ends all requests that still wait for a place in a contest that is over. */
  failWaiting(contest: Contest): void {
    for (const id of [...contest.queue]) {
      const request = this.#requests.get(id);
      if (request) this.#settle(request, 'errored', contest.cancellationReason ?? 'This tournament is over');
    }
  }

  #settle(request: JoinRequest, outcome: JoinRequest['state'], reason: string | null): void {
    const { id, account, contest } = request;
    // The timer and the end of the contest can both reach a request. Only the first finds it in
    // the queue; the second stops here, or the fee would be given back twice.
    if (!contest.queue.delete(id)) return;
    request.state = outcome;
    request.errorReason = reason;
    // The id goes onto the seat, so that leaving or a cancellation can find the fee later.
    if (outcome === 'assigned') this.world.contests.addPlayer(contest, account, { requestID: id });
    else this.world.contests.refund(account.id, id, 'contest_request_failed');
  }

  /** The player's earlier request for the same contest: a repeated join must not take the fee twice. */
  #earlierRequest(contest: Contest, userID: string): JoinRequest | undefined {
    // A seated player's request is looked up by its id, otherwise the queue is searched. A failed
    // request is in neither, so the player can try again. A seeded seat has an id without a stored
    // request, gives undefined and is refused later as being in already.
    const requestID = contest.players.get(userID)?.requestID;
    const ids = requestID ? [requestID] : [...contest.queue];
    return ids.map((id) => this.#requests.get(id)).find((request) => request?.account.id === userID);
  }

  /** An open contest of this plan that the player is not in, or a new one. */
  #contestToJoin(plan: Plan, { id }: Account): Contest {
    const { contests } = this.world;
    const fits = (contest: Contest) =>
      contest.plan === plan && contest.state === 'open' && placesLeft(contest) > 0 && !this.isIn(contest, id);
    // A plan on demand gets its contest here, at the first join that finds none to fit.
    return contests.all().find(fits) ?? contests.open(plan);
  }

  /**
   * The split's missing part is what the wallets lack for the fee. It is checked against the same
   * split that join books afterwards.
   */
  #checkMayJoin(contest: Contest, account: Account, { missing }: FeeSplit): void {
    const { state, plan } = contest;
    this.world.features.requireOpen('rmg', this.world.now());
    refuseWhen([
      [!allowances(account).isJoiningContestAllowed, 'Your strikes do not allow joining tournaments'],
      [this.isIn(contest, account.id), 'You are in this tournament already'],
      [state === 'cancelled', 'This tournament has been cancelled'],
      [isOver(state) || state === 'in_review', 'This tournament is over'],
      [placesLeft(contest) <= 0, 'This tournament is full'],
      [!isOpenToJoin(contest, this.world.now()), 'This tournament cannot be joined now'],
      [
        plan.locked === true && this.isPlaying(account.id),
        'Finish your running tournament before you join this one',
      ],
      [missing > 0, `Add ${sumText(missing)} to your wallet to join this tournament`],
    ]);
  }
}

/** Some tournaments are for certain tiers, and a private one for those who have its code. */
function checkIsAdmitted({ plan }: Contest, account: Account, code: string | undefined): void {
  // The plan's own tiers go before those of its host settings. With neither, tiers is undefined
  // and the check below lets all tiers in.
  const { hosted, tiers = hosted?.tiers } = plan;
  refuseWhen([
    [
      hosted?.isPublic === false && hosted.host !== account && hosted.code !== code,
      'This tournament is private. Join with its code',
    ],
    [tiers?.includes(account.tier) === false, 'This tournament is for players of other tiers'],
  ]);
}

/** Late players need some time to play. */
export const lateJoinEndsBefore = ({ runsFor }: Plan): number => Math.round(runsFor / 4);

/**
 * A contest of 3600 s closes to late players 900 s before its end, so they can join during the
 * first 45 minutes. At that exact moment it is closed already.
 */
export const canJoinLate = ({ state, plan, endsAt }: Contest, now: number): boolean =>
  plan.joinsLate === true &&
  isRunning(state) &&
  state !== 'bo_x_live_counting_down_to_end' &&
  now < endsAt - lateJoinEndsBefore(plan) * 1000;

/**
 * A full contest that has not begun is not open to join, while a running one may be if its plan
 * allows late players.
 */
const isOpenToJoin = (contest: Contest, now: number): boolean =>
  contest.state === 'open' || canJoinLate(contest, now);
