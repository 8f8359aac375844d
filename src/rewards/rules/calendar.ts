import { fromRupees, type Paise } from '../../value/paise.ts';
import { copy } from '../../value/value.ts';
import type {
  DailyLoginQuestReward,
  DailyLoginRewardDesc,
  DailyLoginsQuestProgress,
} from '../dailyRewards.ts';

type Rewards = readonly DailyLoginQuestReward[];

/** Whether a day is still locked, waits to be collected, or has been. */
export type DayCondition = 'locked' | 'waiting' | 'collected';

export function conditionOf({ acquiredReward }: DailyLoginQuestReward): DayCondition {
  if (!acquiredReward) return 'locked';
  return acquiredReward.claimed ? 'collected' : 'waiting';
}

const isInCondition = (condition: DayCondition) => (reward: DailyLoginQuestReward) =>
  conditionOf(reward) === condition;

export const isAnyWaiting = (rewards: Rewards): boolean => rewards.some(isInCondition('waiting'));
export const isAllCollected = (rewards: Rewards): boolean =>
  rewards.length > 0 && rewards.every(isInCondition('collected'));

/** The first that waits, else the last that was collected. */
export const todaysReward = (rewards: Rewards): DailyLoginQuestReward | undefined =>
  rewards.find(isInCondition('waiting')) ?? rewards.findLast(isInCondition('collected'));

/** The day to collect next; one past the last when there is none. */
export function currentDay(rewards: Rewards): number {
  const today = todaysReward(rewards);
  if (!today) return 1;
  return conditionOf(today) === 'waiting' ? today.desc.day : today.desc.day + 1;
}

const DAYS_OF_A_WEEK = 7;

/** The weeks by their keys, which are 1, 7, 14 and so on. An empty one closes a calendar of whole weeks. */
export function weeksOf(rewards: Rewards): ReadonlyMap<number, Rewards> {
  const weeks = new Map<number, Rewards>();
  const lastDay = rewards.at(-1)?.desc.day ?? 0;
  for (let start = 0; start <= lastDay; start += DAYS_OF_A_WEEK)
    weeks.set(
      start || 1,
      rewards.filter(({ desc: { day } }) => day > start && day <= start + DAYS_OF_A_WEEK),
    );
  return weeks;
}

/** The key of the week with the current day in it. */
export const currentWeek = (rewards: Rewards): number =>
  [...weeksOf(rewards).keys()].findLast((key) => key < currentDay(rewards)) ?? 1;

/** The days of the week that a day belongs to. */
export const weekWith = (rewards: Rewards, day: number): Rewards =>
  [...weeksOf(rewards).values()].find((week) => week.some(({ desc }) => desc.day === day)) ?? [];

/** The share of the calendar that has been reached, collected or not. */
export const shareReached = (rewards: Rewards): number =>
  rewards.length === 0
    ? 0
    : rewards.filter((reward) => !isInCondition('locked')(reward)).length / rewards.length;

export const amountOf = ({ data }: DailyLoginRewardDesc): Paise =>
  fromRupees(typeof data.rmg_rupees === 'number' ? data.rmg_rupees : 0);

/** Everything that is not bonus cash is deposit bonus. */
export const isBonusCash = ({ data }: DailyLoginRewardDesc): boolean => data.walletType === 'bonus';

/** These end a week or the month, and are celebrated. */
export const isBigMilestone = ({ milestone }: DailyLoginRewardDesc): boolean =>
  milestone === 'week' || milestone === 'month';

/** What an answer says that may be older than the last tap: a reward once collected stays collected. */
export function withCollected(
  progress: DailyLoginsQuestProgress,
  rewardIDs: ReadonlySet<string>,
): DailyLoginsQuestProgress {
  const rewards = progress.rewards.map((reward) => {
    const { acquiredReward: acquired } = reward;
    return acquired && !acquired.claimed && rewardIDs.has(acquired.rewardID)
      ? copy(reward, { acquiredReward: copy(acquired, { claimed: true }) })
      : reward;
  });
  return copy(progress, { rewards });
}
