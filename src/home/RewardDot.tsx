import { useProvider } from '../container/react.ts';
import { rewardCalendarProvider } from '../rewards/data/rewardCalendar.ts';
import { isAnyWaiting } from '../rewards/rules/calendar.ts';
import { PulsingDot } from '../ui/boards/badges.tsx';

/** Stands on the tab of the daily rewards while one waits. */
export default function RewardDot() {
  const isWaiting = useProvider(rewardCalendarProvider, ({ data }) => !!data && isAnyWaiting(data.rewards));
  return isWaiting && <PulsingDot />;
}
