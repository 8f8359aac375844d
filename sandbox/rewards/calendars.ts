import { indianDayOf } from '../../src/value/indianDay.ts';
import type { Wallet } from '../ledger/ledger.ts';
import { toPaise } from '../ledger/money.ts';
import { Refusal } from '../refusal.ts';
import type { World } from '../world.ts';

export interface Reward {
  readonly day: number;
  readonly rupees: number;
  readonly wallet: Wallet;
  readonly milestone: 'none' | 'mid_week' | 'week' | 'month';
}

const RUPEES_OF_A_WEEK = [5, 10, 20, 15, 20, 20, 100];
const RUPEES_OF_THE_MONTH = 300;

export const rewards: readonly Reward[] = Array.from({ length: 28 }, (_, place) => {
  const isMidWeek = place % 7 === 3;
  const isLast = place === 27;
  return {
    day: place + 1,
    rupees: isLast ? RUPEES_OF_THE_MONTH : (RUPEES_OF_A_WEEK[place % 7] as number),
    wallet: isMidWeek ? 'deposit_bonus' : 'bonus',
    milestone: isLast ? 'month' : place % 7 === 6 ? 'week' : isMidWeek ? 'mid_week' : 'none',
  };
});

/** How far a player is with the 28 days that began with their first request. */
interface Calendar {
  readonly round: number;
  /** The highest day that is unlocked. */
  reached: number;
  /** When it was unlocked, in days since 1970. */
  reachedOn: number;
  readonly collected: Set<number>;
  lastCollectedOn: number;
}

/** The daily rewards of all players. */
export class Calendars {
  readonly #all = new Map<string, Calendar>();

  constructor(private readonly world: World) {}

  /** The first request of a day unlocks the next reward. Rewards can be collected on later days, too. */
  visit(userID: string): void {
    const today = indianDayOf(this.world.now());
    const calendar = this.#all.get(userID);
    if (!calendar) this.#begin(userID, 1, today);
    else if (calendar.collected.size === rewards.length) {
      if (calendar.lastCollectedOn < today) this.#begin(userID, calendar.round + 1, today);
    } else if (calendar.reachedOn < today) {
      calendar.reached = Math.min(calendar.reached + 1, rewards.length);
      calendar.reachedOn = today;
    }
  }

  of(userID: string): Readonly<Calendar> {
    this.visit(userID);
    return this.#all.get(userID) as Calendar;
  }

  /** Starts a new calendar in which all days before this one are collected. */
  set(userID: string, day: number): void {
    const round = (this.#all.get(userID)?.round ?? 0) + 1;
    const calendar = this.#begin(userID, round, indianDayOf(this.world.now()));
    calendar.reached = Math.min(Math.max(day, 1), rewards.length);
    for (const reward of rewards) if (reward.day < calendar.reached) calendar.collected.add(reward.day);
  }

  idOf(userID: string, { day }: Reward): string {
    return `${userID}-${this.of(userID).round}-${day}`;
  }

  /** The first reward that can be collected, or else the last one that was. */
  todays(userID: string): { readonly reward: Reward; readonly isCollected: boolean } {
    const { reached, collected } = this.of(userID);
    const waiting = rewards.find(({ day }) => day <= reached && !collected.has(day));
    return { reward: waiting ?? (rewards[reached - 1] as Reward), isCollected: !waiting };
  }

  collect(userID: string, rewardID: string): void {
    const calendar = this.of(userID) as Calendar;
    const reward = rewards.find((one) => this.idOf(userID, one) === rewardID);
    if (!reward) throw new Refusal('This is not a reward of yours');
    const { day, rupees, wallet } = reward;
    if (day > calendar.reached) throw new Refusal('This reward is still locked');
    if (calendar.collected.has(day)) throw new Refusal('reward already claimed');
    calendar.collected.add(day);
    calendar.lastCollectedOn = indianDayOf(this.world.now());
    this.world.ledger.book(userID, [{ type: 'claim_loot_box_reward', wallet, paise: toPaise(rupees) }], {
      reason: 'daily_login_reward',
      day,
    });
  }

  #begin(userID: string, round: number, today: number): Calendar {
    const calendar = {
      round,
      reached: 1,
      reachedOn: today,
      collected: new Set<number>(),
      lastCollectedOn: 0,
    };
    this.#all.set(userID, calendar);
    return calendar;
  }
}
