/*
 * Maps a reward's milestone to its picture, open or shut; `month` has the same one for both.
 */
import type { PictureName } from '../ui/pictures/Picture.tsx';
import type { DailyLoginRewardDesc, MilestoneType } from './dailyRewards.ts';

const PICTURES: Readonly<Record<MilestoneType, readonly [open: PictureName, shut: PictureName]>> = {
  none: ['rewards/none_open.svg', 'rewards/none_shut.svg'],
  midWeek: ['rewards/mid_week_open.svg', 'rewards/mid_week_shut.svg'],
  week: ['rewards/week_open.svg', 'rewards/week_shut.svg'],
  month: ['rewards/month.svg', 'rewards/month.svg'],
};

/**
 * Eight entries for seven pictures, since the one for `month` is listed twice. Lists of first
 * pictures spread this in.
 */
export const rewardPictures: readonly PictureName[] = Object.values(PICTURES).flat();

/** What a day's reward comes in. It is open while the reward waits. */
export const rewardPicture = ({ milestone }: DailyLoginRewardDesc, isOpen: boolean): PictureName =>
  PICTURES[milestone][isOpen ? 0 : 1];
