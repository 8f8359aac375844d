/*
 * Takes contests from opening to payout on the world's event clock. Opening one seats bots and
 * plans the next step; when that step is due it calls setState, which moves the times, books
 * prizes or refunds, may open the plan's next contest and plans the step after. Adding or removing
 * players ends in a check that marks the contest full or open, or starts it early. Planned steps
 * are not withdrawn: they compare the contest's scheduleVersion and do nothing once it has moved
 * on. Standings are cached for one beat of the points.
 */
import { DAY_MS } from '../../src/value/moment.ts';
import type { Account } from '../accounts/account.ts';
import { KABIR } from '../accounts/players.ts';
import { poolOf } from '../custom/pool.ts';
import type { Booking } from '../ledger/ledger.ts';
import { toPaise } from '../ledger/money.ts';
import { opens } from '../push/pushes.ts';
import { notThere } from '../refusal.ts';
import type { World } from '../world.ts';
import { chance } from './chance.ts';
import {
  type Contest,
  type ContestState,
  isOver,
  isRunning,
  isWaiting,
  type Player,
  placesLeft,
} from './contest.ts';
import { POINTS_MOVE_EVERY_MS } from './games.ts';
import { type Plan, plans } from './plans.ts';
import { type Standing, standings } from './standings.ts';

/** A contest that is opened again after its start begins this much later. */
const RESTART_AFTER_MS = 20 * 60_000;
/** A contest among bots is removed so long after its end. */
const FORGOTTEN_AFTER_MS = 2 * DAY_MS;
/**
 * The text that #remind sends says "10 minutes" in words, so both must change together.
 */
const REMIND_BEFORE_MS = 10 * 60_000;

export const topicOf = ({ id }: Pick<Contest, 'id'>) => `contest ${id}`;

/** All contests, from opening to payout. */
export class Contests {
  readonly #all = new Map<string, Contest>();
  /**
   * Counts openings, not contests still kept, so a numbered id does not come back after its
   * contest was removed.
   */
  readonly #rounds = new Map<Plan, number>();
  readonly #standings = new WeakMap<Contest, { readonly beat: number; readonly list: Standing[] }>();
  readonly #tellingPoints = new Set<Contest>();
  /**
   * Filled by seed. A contest opened before that finds no bots to seat.
   */
  #bots: Account[] = [];
  theme = 'default';

  constructor(private readonly world: World) {}

  seed(bots: Account[]): void {
    this.#bots = bots;
    const first = this.world.accounts.withPhone(KABIR);
    for (const plan of plans) {
      if (plan.onDemand) continue;
      const contest = this.open(plan);
      if (plan.skillOfFirstAccount === undefined || !first) continue;
      this.addPlayer(contest, first, { requestID: `seed-${plan.key}`, skill: plan.skillOfFirstAccount });
      // Their prizes and refunds stand in the account's history already.
      if (isOver(contest.state)) this.#setRewards(contest);
    }
  }

  all(): Contest[] {
    return [...this.#all.values()];
  }

  find(id: string): Contest | undefined {
    return this.#all.get(id);
  }

  get(id: string): Contest {
    const contest = this.find(id);
    if (!contest) throw notThere();
    return contest;
  }

  ofPlayer(userID: string): Contest[] {
    return this.all().filter(({ players }) => players.has(userID));
  }

  standings(contest: Contest): Standing[] {
    // 10 s after the start is beat 3, and a list made in that beat serves from 9 s until 12 s. The
    // time is capped at the end, so the beat then stands still.
    const beat = Math.floor(
      (Math.min(this.world.now(), contest.endsAt) - contest.startsAt) / POINTS_MOVE_EVERY_MS,
    );
    const known = this.#standings.get(contest);
    if (known?.beat === beat) return known.list;
    const list = standings(contest, this.world.now());
    this.#standings.set(contest, { beat, list });
    return list;
  }

  /** The next contest of a plan. The same plan gives the same ids. */
  open(plan: Plan, startsAt = Math.round(this.world.now() + plan.startsIn * 1000)): Contest {
    // The first contest of the plan at index 4 gets the id "1005", the second "10051", the third
    // "10052". A plan with a fixed id gives the same one each time.
    const round = this.#rounds.get(plan) ?? 0;
    this.#rounds.set(plan, round + 1);
    const endsAt = startsAt + plan.runsFor * 1000;
    const contest: Contest = {
      id: plan.hosted?.id ?? plan.onlyId ?? `${1001 + plans.indexOf(plan)}${round || ''}`,
      plan,
      state: plan.firstState,
      startsAt,
      endsAt,
      reviewEndsAt: endsAt + plan.reviewFor * 1000,
      cancellationReason: plan.cancellationReason ?? null,
      players: new Map(),
      queue: new Set(),
      shown: {},
      scheduleVersion: 0,
    };
    this.#all.set(contest.id, contest);
    // When the start already lies in the past, the bots count as having joined at the start, not
    // after it.
    this.addBots(contest, plan.botsAtFirst, Math.min(startsAt, this.world.now()));
    // addBots may already have started the contest and planned its end. Planning again from the
    // state it has now makes that earlier plan void.
    this.#planNextStep(contest);
    return contest;
  }

  addPlayer(contest: Contest, account: Account, known: Partial<Player> = {}): void {
    this.#seat(contest, account, known);
    this.#updateOpenOrFull(contest);
  }

  /** Adds this many new bots, even beyond the contest's places. */
  addNewBots(contest: Contest, count: number): void {
    for (let added = 0; added < count; added++) this.#seat(contest, this.world.accounts.add({}));
    this.#updateOpenOrFull(contest);
  }

  /**
   * Replaces the entry of an account that is seated already. Values in known win over the
   * defaults, and a requestID left null means that there is no fee to give back.
   */
  #seat(contest: Contest, account: Account, known: Partial<Player> = {}): void {
    contest.players.set(account.id, {
      account,
      joinedAt: this.world.now(),
      requestID: null,
      skill: chance(`${contest.id} ${account.id}`),
      ...known,
    });
  }

  remove(contest: Contest, userID: string): void {
    // Only frees the place. Joins.leave gives the fee back before it gets here.
    contest.players.delete(userID);
    this.#updateOpenOrFull(contest);
  }

  /** Takes a player out of all contests that have not begun. */
  leaveWaiting(userID: string): void {
    for (const contest of this.ofPlayer(userID)) if (isWaiting(contest.state)) this.remove(contest, userID);
  }

  /** Lets this many bots join, as far as there are free places. */
  addBots(contest: Contest, count: number, joinedAt = this.world.now()): void {
    // With 40 bots and a chance of 0.25 the search starts at bot 10, runs to 39 and wraps round to
    // 0 through 9. It makes one lap at most, so it ends even when all bots are in.
    const first = Math.floor(chance(contest.id) * this.#bots.length);
    let missing = Math.min(count, placesLeft(contest));
    for (let place = first; missing > 0 && place < first + this.#bots.length; place++) {
      const bot = this.#bots[place % this.#bots.length] as Account;
      if (contest.players.has(bot.id)) continue;
      this.#seat(contest, bot, { joinedAt });
      missing--;
    }
    this.#updateOpenOrFull(contest);
  }

  /** Sets the state, moves the times to fit it, and pays or refunds the players. */
  setState(contest: Contest, state: ContestState): void {
    // A contest that is over stays so, which keeps its prizes and refunds from being booked twice.
    if (isOver(contest.state)) throw new Error(`Contest ${contest.id} is over`);
    const now = this.world.now();
    const wasWaiting = isWaiting(contest.state);
    contest.state = state;
    // The state is "full" by now, so the check after seating does not start a contest whose plan
    // starts with enough players.
    if (state === 'full') this.addBots(contest, placesLeft(contest));
    // Only the start moves here. The end is set afresh when the contest goes live.
    if (isWaiting(state) && contest.startsAt <= now) contest.startsAt = now + RESTART_AFTER_MS;
    if (isRunning(state)) {
      for (const id of contest.players.keys()) this.world.friends.reachStep(id, 'first_tournament_played');
      // A contest set live before its time starts now and gets its plan's full length. One that
      // was running keeps its end unless that has passed.
      contest.startsAt = Math.min(contest.startsAt, now);
      if (wasWaiting || contest.endsAt <= now) contest.endsAt = now + contest.plan.runsFor * 1000;
    }
    // A 30 minute contest ended after 10 minutes now began 30 minutes ago and ends now. Generated
    // games are spread evenly over that span, so they keep their usual length instead of
    // shrinking.
    if ((state === 'in_review' || state === 'done') && contest.endsAt > now) {
      contest.startsAt = Math.min(contest.startsAt, now - contest.plan.runsFor * 1000);
      contest.endsAt = now;
    }
    contest.reviewEndsAt = contest.endsAt + contest.plan.reviewFor * 1000;

    // #pay computes the standings anew, so whatever closing changes in the players still counts.
    // The message goes out last, when the prizes are booked.
    if (state === 'done') {
      this.world.fairPlay.close(contest);
      this.#pay(contest);
      this.#tellResult(contest);
    }
    if (state === 'cancelled') this.#refundPlayers(contest);
    // Queued requests have paid their fee but hold no seat, so neither #pay nor #refundPlayers
    // reaches them.
    if (isOver(state)) this.world.joins.failWaiting(contest);
    // When a contest begins, the next one of its plan opens, so that there is always one to join.
    const isMissed = contest.plan.firstState === 'open' ? wasWaiting && !isWaiting(state) : isOver(state);
    // A plan with a fixed id is not opened again, as the new contest would replace the old one
    // under the same id.
    const { onDemand, hosted, onlyId } = contest.plan;
    if (isMissed && !onDemand && !hosted && !onlyId) this.open(contest.plan);
    this.#planNextStep(contest);
    this.changed(contest);
  }

  cancel(contest: Contest, reason: string): void {
    // Set first, because the requests that fail during setState take this as their reason.
    contest.cancellationReason = reason;
    this.setState(contest, 'cancelled');
  }

  /** Sends the contest to all who follow it. */
  changed(contest: Contest): void {
    this.#standings.delete(contest);
    this.world.changes.tell(topicOf(contest));
  }

  /** Sends each change of the points to those who follow the contest, as long as there are any. */
  tellPoints(contest: Contest): void {
    // One chain of timers is enough. A second would tell the followers twice in each beat.
    if (this.#tellingPoints.has(contest)) return;
    this.#tellingPoints.add(contest);
    const next = () =>
      this.world.events.after(POINTS_MOVE_EVERY_MS, () => {
        if (!isRunning(contest.state) || !this.world.changes.isFollowed(topicOf(contest))) {
          this.#tellingPoints.delete(contest);
          return;
        }
        this.changed(contest);
        next();
      });
    next();
  }

  /** Plans what changes the state next: the start, the end or the end of the review. */
  #planNextStep(contest: Contest): void {
    // Steps planned earlier still fire, but they find a higher version and do nothing.
    const version = ++contest.scheduleVersion;
    const at = (time: number, step: () => void) =>
      this.world.events.at(time, () => {
        if (contest.scheduleVersion === version) step();
      });
    const { state, plan, startsAt, endsAt, reviewEndsAt } = contest;
    if (isWaiting(state)) {
      this.#planBots(contest, version);
      if (startsAt - REMIND_BEFORE_MS > this.world.now())
        at(startsAt - REMIND_BEFORE_MS, () => this.#remind(contest));
      at(startsAt, () => {
        // Queued requests count towards the minimum although their players have no seat yet.
        if (contest.players.size + contest.queue.size >= plan.minPlayers) this.setState(contest, 'live');
        else this.cancel(contest, 'Too few players joined this tournament');
      });
    }
    if (isRunning(state)) {
      at(endsAt, () => this.setState(contest, 'in_review'));
      this.tellPoints(contest);
    }
    if (state === 'in_review') {
      this.world.fairPlay.review(contest);
      at(reviewEndsAt, () => this.setState(contest, 'done'));
    }
    if (isOver(state))
      at(this.world.now() + FORGOTTEN_AFTER_MS, () => {
        if (![...contest.players.values()].some(isPerson)) this.#all.delete(contest.id);
      });
  }

  /** Lets the other bots join one after the other until the start. */
  #planBots(contest: Contest, version: number): void {
    // With 10 bots in the plan, 4 of them there at first, and 70 minutes to go, the other 6 join
    // 10 minutes apart. The last comes 10 minutes before the start.
    const left = contest.plan.bots - contest.plan.botsAtFirst;
    const gap = (contest.startsAt - this.world.now()) / (left + 1);
    const next = (missing: number) => {
      if (missing <= 0) return;
      this.world.events.after(gap, () => {
        if (contest.scheduleVersion !== version) return;
        this.addBots(contest, 1);
        next(missing - 1);
      });
    };
    next(left);
  }

  #updateOpenOrFull(contest: Contest): void {
    const { state, players, plan } = contest;
    if (state === 'open' && plan.startsWithEnough && players.size >= plan.minPlayers) {
      this.setState(contest, 'live');
      return;
    }
    // Assigned directly, because setState would plan the start and the remaining bots anew with
    // each join.
    if (isWaiting(state)) contest.state = players.size >= plan.maxPlayers ? 'full' : 'open';
    this.changed(contest);
  }

  /** Notes what each player has won. */
  #setRewards(contest: Contest): void {
    // The cached list may miss a change within the same beat, and prizes must not rest on it.
    this.#standings.delete(contest);
    for (const { player, reward } of this.standings(contest))
      player.reward = contest.state === 'done' ? toPaise(reward) : 0;
  }

  #pay(contest: Contest): void {
    this.#setRewards(contest);
    // This is the list #setRewards has just cached, with the rewards noted on its players. Those
    // without a prize are booked too, with 0 paise.
    for (const { player, rank } of this.standings(contest)) {
      const prize = {
        wallet: 'winnings',
        type: 'cash_battle_leaderboard_reward',
        paise: player.reward ?? 0,
      } as const;
      this.world.ledger.book(player.account.id, [prize], { cashBattleID: contest.id, rank });
    }
    this.#payHost(contest);
  }

  #remind({ id }: Contest): void {
    this.world.pushes.toTopic(`cash-battle-${id}`, {
      data: opens('tournament', { id }),
      notification: { title: 'Your tournament is about to go live', body: 'It starts in 10 minutes' },
    });
  }

  #tellResult({ id, players }: Contest): void {
    const data = { message: 'shard-generated', ...opens('tournament', { id }) };
    for (const userID of players.keys()) this.world.pushes.toPlayer(userID, { data });
  }

  #payHost({ id, plan, players }: Contest): void {
    if (!plan.hosted) return;
    const { host, takeRate } = plan.hosted;
    // The share is reckoned from the players seated at payout, bots included.
    const { hostShare: paise } = poolOf(plan.fee, takeRate, players.size);
    const share = { wallet: 'earnings', type: 'tournament_revenue_share', paise } as const;
    this.world.ledger.book(host.id, [share], { cashBattleID: id });
  }

  #refundPlayers({ id, plan, players }: Contest): void {
    for (const { account, requestID } of players.values()) {
      // Players without a request paid nothing through one, so they get only the compensation.
      if (requestID) this.refund(account.id, requestID, 'cash_battle_cancelled');
      const paise = toPaise(plan.compensation);
      const bookings = [{ wallet: 'bonus', type: 'cash_battle_cancelled_reward', paise }] as const;
      this.world.ledger.book(account.id, bookings, { cashBattleID: id });
    }
  }

  /** Gives back exactly what a request has taken, each part to the wallet it came from. */
  refund(userID: string, requestID: string, type: string): void {
    const { ledger } = this.world;
    // If a request took 3000 paise from one wallet and 2000 from another, the lines hold -3000 and
    // -2000 and the same sums go back. The refund carries the same contestRequestID, so a second
    // call would also pick up these lines and add up to zero.
    const taken = ledger.lines(userID).filter(({ data }) => data.contestRequestID === requestID);
    const back: Booking[] = taken.map(({ wallet, paise }) => ({ wallet, type, paise: -paise }));
    ledger.book(userID, back, taken[0]?.data);
  }
}

const isPerson = ({ account }: Player) => account.phoneNumber !== null;
