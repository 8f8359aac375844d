import { enumeration, lenient, type MemberOf } from '../models/kit/enumeration.ts';
import { flag, json, maybe, or, text, whole } from '../models/kit/kinds.ts';
import { readableItems } from '../models/kit/leftOut.ts';
import { type RecordOf, record } from '../models/kit/record.ts';

/** Days that pay more than others. */
export type MilestoneType = MemberOf<typeof MilestoneType>;
export const MilestoneType = enumeration('MilestoneType', {
  none: 'none',
  midWeek: 'mid_week',
  week: 'week',
  month: 'month',
});

/** One day of the calendar. `data` tells the amount and the wallet that it goes to. */
export type DailyLoginRewardDesc = RecordOf<typeof DailyLoginRewardDesc>;
export const DailyLoginRewardDesc = record('DailyLoginRewardDesc', () => ({
  day: whole,
  data: or(json, {}),
  type: text,
  milestone: or(lenient(MilestoneType, 'none'), 'none'),
}));

const AcquiredDailyLoginReward = record('AcquiredDailyLoginReward', () => ({
  rewardID: text,
  claimed: or(flag, false),
}));

/** `acquiredReward` is null while the day is locked. */
export type DailyLoginQuestReward = RecordOf<typeof DailyLoginQuestReward>;
export const DailyLoginQuestReward = record('DailyLoginQuestReward', () => ({
  desc: DailyLoginRewardDesc,
  acquiredReward: maybe(AcquiredDailyLoginReward),
}));

/** `progress` counts the days that were reached. */
export type DailyLoginsQuestProgress = RecordOf<typeof DailyLoginsQuestProgress>;
export const DailyLoginsQuestProgress = record('DailyLoginsQuestProgress', () => ({
  progress: whole,
  rewards: readableItems(DailyLoginQuestReward),
}));
