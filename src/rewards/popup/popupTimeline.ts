import { EASE_IN_OUT, type Timeline } from '../../ui/motion/timeline.ts';
import type { DayCondition } from '../rules/calendar.ts';

const scene = (start: number) => (from: number, to: number) => ({
  from,
  to,
  start,
  end: start + 500,
  curve: EASE_IN_OUT,
});
const first = scene(0);
const second = scene(1000);
const third = scene(2000);
/** Nothing moves over what can still be read: that goes before, and comes back after. */
const gone = { from: 1, to: 0, start: 0, end: 150 };
const back = { from: 0, to: 1, start: 1400, end: 1500 };
const away = [
  { from: 0, to: 1, start: 100, end: 500, curve: EASE_IN_OUT },
  { from: 1, to: 0, start: 1000, end: 1400, curve: EASE_IN_OUT },
];
/** By then the picture has faded out. */
export const UNSEEN_AT_MS = 500;

const still = (value: number) => first(value, value);

/**
 * What happens on the popup's card when a reward is collected: what it came in makes room, the amount comes to the
 * middle and grows, and both go back to their places. `away` tells how far they are from these, from 0 to 1.
 * At time 0 it shows a day as it is.
 */
export function popupTimeline(condition: DayCondition) {
  const isWaiting = condition === 'waiting';
  const isCollected = condition === 'collected';
  return {
    assetOpacity: [gone, back],
    away,
    rewardScale: [first(1, 1.4), second(1.4, 1)],
    collectCTAOpacity: isWaiting ? gone : still(0),
    collectedTextOpacity: isCollected ? still(1) : { from: 0, to: 1, start: 150, end: 500 },
    visitDailyRewardCTAOpacity: isWaiting ? second(0, 1) : still(1),
    comeBackTomorrowOpacity: isCollected ? still(1) : third(0, 1),
  } satisfies Timeline;
}
