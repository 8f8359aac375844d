/*
 * Samples the popup's timeline at chosen times, to fix the order in which its parts leave, grow
 * and return.
 */
import { expect, test } from 'vitest';
import { lengthOf, valueAt } from '../../ui/motion/timeline.ts';
import type { DayCondition } from '../rules/calendar.ts';
import { popupTimeline } from './popupTimeline.ts';

const at = (condition: DayCondition, time: number) => {
  const timeline = popupTimeline(condition);
  return {
    picture: valueAt(timeline.assetOpacity, time),
    amount: valueAt(timeline.rewardScale, time),
    collect: valueAt(timeline.collectCTAOpacity, time),
    visit: valueAt(timeline.visitDailyRewardCTAOpacity, time),
    comeBack: valueAt(timeline.comeBackTomorrowOpacity, time),
  };
};

test('the amount grows while the picture is away, and the way on comes last', () => {
  expect(at('waiting', 0)).toEqual({ picture: 1, amount: 1, collect: 1, visit: 0, comeBack: 0 });
  // 750 ms lies between the two scenes of the amount: it reached 1.4 at 500 and holds that until
  // 1000.
  expect(at('waiting', 750)).toMatchObject({ picture: 0, amount: 1.4, collect: 0, visit: 0 });
  // Halfway through the shrinking from 1000 to 1500 the eased curve is at its middle, so 1.4 has
  // come down to 1.2.
  expect(at('waiting', 1250).amount).toBeCloseTo(1.2);
  expect(at('waiting', 2500)).toEqual({ picture: 1, amount: 1, collect: 0, visit: 1, comeBack: 1 });
  expect(lengthOf(popupTimeline('waiting'))).toBe(2500);
  expect(at('collected', 0)).toMatchObject({ collect: 0, visit: 1, comeBack: 1 });
  expect(at('locked', 0)).toMatchObject({ collect: 0, visit: 1, comeBack: 0 });
});
