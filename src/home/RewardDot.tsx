import { useProvider } from '../container/react.ts';
import { isRewardWaitingProvider } from '../rewards/data/rewardCalendar.ts';
import { PulsingDot } from '../ui/boards/badges.tsx';

/** Stands on the tab of the daily rewards while one waits. */
export default function RewardDot() {
  const isWaiting = useProvider(isRewardWaitingProvider);
  return isWaiting && <PulsingDot />;
}
