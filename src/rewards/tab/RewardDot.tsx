import { useProvider } from '../../container/react.ts';
import { PulsingDot } from '../../ui/boards/badges.tsx';
import { isRewardWaitingProvider } from '../data/rewardCalendar.ts';

/** Stands on the tab of the daily rewards while one waits. */
export default function RewardDot() {
  const isWaiting = useProvider(isRewardWaitingProvider);
  return isWaiting && <PulsingDot />;
}
