/*
 * Draws the button that claims a daily reward and then opens the celebration. The celebration page
 * is prepared as soon as the button is mounted, so most of that work can be done before the tap.
 * The button stays busy through both the claim and the wait for the page.
 */
import { useState } from 'react';
import { useContainer, useNotifier } from '../container/react.ts';
import { usePage } from '../navigation/navigation.ts';
import { openTabProvider } from '../navigation/openTab.ts';
import { OutlinedButton, type OutlinedButtonProps } from '../ui/controls/OutlinedButton.tsx';
import { useText } from '../ui/text/useText.tsx';
import { usePreparedCelebration } from './crowning/usePreparedCelebration.ts';
import type { DailyLoginQuestReward } from './dailyRewards.ts';
import { rewardCalendarProvider } from './data/rewardCalendar.ts';

interface CollectKeyProps extends Pick<OutlinedButtonProps, 'width' | 'className'> {
  readonly reward: DailyLoginQuestReward;
}

/** Collects a reward, and celebrates it on a page of its own. */
export function CollectKey({ reward, ...look }: CollectKeyProps) {
  const say = useText();
  const container = useContainer();
  const page = usePage();
  const calendar = useNotifier(rewardCalendarProvider);
  const [isBusy, setIsBusy] = useState(false);

  const untilReady = usePreparedCelebration();
  const collect = async () => {
    // Remembered before the first wait, to be compared with the open tab afterwards.
    const tab = container.read(openTabProvider);
    setIsBusy(true);
    // False when the claim failed or another is still running. Nothing is celebrated then, and the
    // notifier has shown any message itself.
    const isCollected = await calendar.claim(reward);
    // Waits two seconds at most, so slow pictures cannot hold the player here.
    if (isCollected) await untilReady();
    setIsBusy(false);
    // A player who has left the page meanwhile is not called back.
    if (isCollected && page.isOnTop() && container.read(openTabProvider) === tab)
      page.navigation.push('dailyRewardsCrowning', {}, { dailyReward: reward.desc });
  };
  return (
    <OutlinedButton {...look} button="claimDailyStreak" busy={isBusy} onTap={collect}>
      {say('dailyRewards.collect')}
    </OutlinedButton>
  );
}
