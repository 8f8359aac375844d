import { DAY_MS } from '../../src/value/moment.ts';
import type { Account } from '../accounts/account.ts';
import { KABIR } from '../accounts/players.ts';
import { poolOf } from '../custom/pool.ts';
import type { Booking } from '../ledger/ledger.ts';
import { toPaise } from '../ledger/money.ts';
import { opens } from '../push/pushes.ts';
import { Refusal } from '../refusal.ts';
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
import { BEAT_MS } from './games.ts';
import { type Plan, plans } from './plans.ts';
import { type Standing, standings } from './standings.ts';

/** A contest that is opened again after its start begins this much later. */
const RESTART_AFTER_MS = 20 * 60_000;
/** Nobody asks any more for a contest among bots that ended so long ago. */
const FORGOTTEN_AFTER_MS = 2 * DAY_MS;
const REMIND_BEFORE_MS = 10 * 60_000;

export const topicOf = ({ id }: Pick<Contest, 'id'>) => `contest ${id}`;

/** All contests, and how their lives run. */
export class Contests {
  readonly #all = new Map<string, Contest>();
  readonly #rounds = new Map<Plan, number>();
  readonly #standings = new WeakMap<Contest, { readonly beat: number; readonly list: Standing[] }>();
  readonly #beating = new Set<Contest>();
  #bots: Account[] = [];
  theme = 'default';

  constructor(private readonly world: World) {}

  seed(bots: Account[]): void {
    this.#bots = bots;
    const first = this.world.accounts.withPhone(KABIR);
    for (const plan of plans) {
      if (plan.onDemand) continue;
      const contest = this.open(plan);
      if (plan.firstAccount === undefined || !first) continue;
      this.put(contest, first, { requestID: `seed-${plan.key}`, skill: plan.firstAccount });
      // Their prizes and refunds stand in the account's history already.
      if (isOver(contest.state)) this.#reckon(contest);
    }
  }

  all(): Contest[] {
    return [...this.#all.values()];
  }

  find(id: string): Contest | undefined {
    return this.#all.get(id);
  }

  need(id: string): Contest {
    const contest = this.find(id);
    if (!contest) throw new Refusal('This tournament does not exist any more');
    return contest;
  }

  ofPlayer(userID: string): Contest[] {
    return this.all().filter(({ players }) => players.has(userID));
  }

  standings(contest: Contest): Standing[] {
    const beat = Math.floor((Math.min(this.world.now(), contest.endsAt) - contest.startsAt) / BEAT_MS);
    const known = this.#standings.get(contest);
    if (known?.beat === beat) return known.list;
    const list = standings(contest, this.world.now());
    this.#standings.set(contest, { beat, list });
    return list;
  }

  /** The next contest of a plan. The same plan gives the same ids. */
  open(plan: Plan): Contest {
    const round = this.#rounds.get(plan) ?? 0;
    this.#rounds.set(plan, round + 1);
    const startsAt = Math.round(this.world.now() + plan.startsIn * 1000);
    const endsAt = startsAt + plan.runsFor * 1000;
    const contest: Contest = {
      id: plan.hosted?.id ?? plan.onceAs ?? `${1001 + plans.indexOf(plan)}${round || ''}`,
      plan,
      state: plan.begins,
      startsAt,
      endsAt,
      reviewEndsAt: endsAt + plan.reviewFor * 1000,
      cancellationReason: plan.reason ?? null,
      players: new Map(),
      queue: new Set(),
      shown: {},
      turn: 0,
    };
    this.#all.set(contest.id, contest);
    this.invite(contest, plan.early, Math.min(startsAt, this.world.now()));
    this.#goOn(contest);
    return contest;
  }

  put(contest: Contest, account: Account, known: Partial<Player> = {}): void {
    this.#seat(contest, account, known);
    this.#fill(contest);
  }

  /** Adds new bots, as many as asked for, even beyond the contest's places. */
  crowd(contest: Contest, count: number): void {
    for (let added = 0; added < count; added++) this.#seat(contest, this.world.accounts.add({}));
    this.#fill(contest);
  }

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
    contest.players.delete(userID);
    this.#fill(contest);
  }

  /** Gives up the places of somebody who is no longer there, but for those in contests that have begun. */
  vacate(userID: string): void {
    for (const contest of this.ofPlayer(userID)) if (isWaiting(contest.state)) this.remove(contest, userID);
  }

  /** Lets bots take places. */
  invite(contest: Contest, count: number, joinedAt = this.world.now()): void {
    const first = Math.floor(chance(contest.id) * this.#bots.length);
    let missing = Math.min(count, placesLeft(contest));
    for (let place = first; missing > 0 && place < first + this.#bots.length; place++) {
      const bot = this.#bots[place % this.#bots.length] as Account;
      if (contest.players.has(bot.id)) continue;
      this.#seat(contest, bot, { joinedAt });
      missing--;
    }
    this.#fill(contest);
  }

  /** Brings a contest into a state, with all that follows from it. */
  enter(contest: Contest, state: ContestState): void {
    if (isOver(contest.state)) throw new Error(`Contest ${contest.id} is over`);
    const now = this.world.now();
    const wasWaiting = isWaiting(contest.state);
    contest.state = state;
    if (state === 'full') this.invite(contest, placesLeft(contest));
    if (isWaiting(state) && contest.startsAt <= now) contest.startsAt = now + RESTART_AFTER_MS;
    if (isRunning(state)) {
      for (const id of contest.players.keys()) this.world.friends.reach(id, 'first_tournament_played');
      contest.startsAt = Math.min(contest.startsAt, now);
      if (wasWaiting || contest.endsAt <= now) contest.endsAt = now + contest.plan.runsFor * 1000;
    }
    if ((state === 'in_review' || state === 'done') && contest.endsAt > now) {
      contest.startsAt = Math.min(contest.startsAt, now - contest.plan.runsFor * 1000);
      contest.endsAt = now;
    }
    contest.reviewEndsAt = contest.endsAt + contest.plan.reviewFor * 1000;

    if (state === 'done') {
      this.world.fairPlay.close(contest);
      this.#pay(contest);
      this.#tellResult(contest);
    }
    if (state === 'cancelled') this.#giveBack(contest);
    if (isOver(state)) this.world.joins.drop(contest);
    // Something to join is always there: the next one opens when this one begins.
    const isMissed = contest.plan.begins === 'open' ? wasWaiting && !isWaiting(state) : isOver(state);
    const { onDemand, hosted, onceAs } = contest.plan;
    if (isMissed && !onDemand && !hosted && !onceAs) this.open(contest.plan);
    this.#goOn(contest);
    this.changed(contest);
  }

  cancel(contest: Contest, reason: string): void {
    contest.cancellationReason = reason;
    this.enter(contest, 'cancelled');
  }

  /** Tells everybody who looks on. */
  changed(contest: Contest): void {
    this.#standings.delete(contest);
    this.world.changes.tell(topicOf(contest));
  }

  /** While somebody looks on, they hear of each move of the points. */
  beat(contest: Contest): void {
    if (this.#beating.has(contest)) return;
    this.#beating.add(contest);
    const next = () =>
      this.world.events.after(BEAT_MS, () => {
        if (!isRunning(contest.state) || !this.world.changes.isFollowed(topicOf(contest))) {
          this.#beating.delete(contest);
          return;
        }
        this.changed(contest);
        next();
      });
    next();
  }

  /** Plans the next step of a contest's life. */
  #goOn(contest: Contest): void {
    const turn = ++contest.turn;
    const at = (time: number, step: () => void) =>
      this.world.events.at(time, () => {
        if (contest.turn === turn) step();
      });
    const { state, plan, startsAt, endsAt, reviewEndsAt } = contest;
    if (isWaiting(state)) {
      this.#expect(contest, turn);
      if (startsAt - REMIND_BEFORE_MS > this.world.now())
        at(startsAt - REMIND_BEFORE_MS, () => this.#remind(contest));
      at(startsAt, () => {
        if (contest.players.size + contest.queue.size >= plan.least) this.enter(contest, 'live');
        else this.cancel(contest, 'Too few players joined this tournament');
      });
    }
    if (isRunning(state)) {
      at(endsAt, () => this.enter(contest, 'in_review'));
      this.beat(contest);
    }
    if (state === 'in_review') {
      this.world.fairPlay.review(contest);
      at(reviewEndsAt, () => this.enter(contest, 'done'));
    }
    if (isOver(state))
      at(this.world.now() + FORGOTTEN_AFTER_MS, () => {
        if (![...contest.players.values()].some(isPerson)) this.#all.delete(contest.id);
      });
  }

  /** The bots that are still to come, one after the other until the start. */
  #expect(contest: Contest, turn: number): void {
    const left = contest.plan.bots - contest.plan.early;
    const gap = (contest.startsAt - this.world.now()) / (left + 1);
    const next = (missing: number) => {
      if (missing <= 0) return;
      this.world.events.after(gap, () => {
        if (contest.turn !== turn) return;
        this.invite(contest, 1);
        next(missing - 1);
      });
    };
    next(left);
  }

  #fill(contest: Contest): void {
    if (isWaiting(contest.state))
      contest.state = contest.players.size >= contest.plan.places ? 'full' : 'open';
    this.changed(contest);
  }

  /** Says what everybody has won. */
  #reckon(contest: Contest): void {
    this.#standings.delete(contest);
    for (const { player, reward } of this.standings(contest))
      player.reward = contest.state === 'done' ? toPaise(reward) : 0;
  }

  #pay(contest: Contest): void {
    this.#reckon(contest);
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
    const { hostShare: paise } = poolOf(plan.fee, takeRate, players.size);
    const share = { wallet: 'earnings', type: 'tournament_revenue_share', paise } as const;
    this.world.ledger.book(host.id, [share], { cashBattleID: id });
  }

  #giveBack({ id, plan, players }: Contest): void {
    for (const { account, requestID } of players.values()) {
      if (requestID) this.refund(account.id, requestID, 'cash_battle_cancelled');
      const paise = toPaise(plan.compensation);
      const bookings = [{ wallet: 'bonus', type: 'cash_battle_cancelled_reward', paise }] as const;
      this.world.ledger.book(account.id, bookings, { cashBattleID: id });
    }
  }

  /** Gives back exactly what a request has taken, each part to the wallet it came from. */
  refund(userID: string, requestID: string, type: string): void {
    const { ledger } = this.world;
    const taken = ledger.lines(userID).filter(({ data }) => data.contestRequestID === requestID);
    const back: Booking[] = taken.map(({ wallet, paise }) => ({ wallet, type, paise: -paise }));
    ledger.book(userID, back, taken[0]?.data);
  }
}

const isPerson = ({ account }: Player) => account.phoneNumber !== null;
