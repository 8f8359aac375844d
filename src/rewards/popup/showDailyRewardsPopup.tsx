/*
 * Shows the week of daily rewards in a popup and then takes the player where they chose to go.
 * `showDailyRewardsPopup` waits for the popup to close, records that it was seen, and only then
 * navigates. Inside, `Popup` picks between the days, an error and a loader, and `Days` keeps the
 * chosen day and passes a destination up through `onClose`. The popup, its figure and the card all
 * watch the same calendar provider or what derives from it, so a claim shows in all of them.
 */
import { useState } from 'react';
import { useNotifier, useProvider } from '../../container/react.ts';
import type { Writer } from '../../container/ref.ts';
import { navigationProvider } from '../../navigation/navigation.ts';
import { sessionEpochProvider } from '../../services/session/sessionEpoch.ts';
import { readServerNow } from '../../services/time/clock.ts';
import { CloseButton } from '../../ui/controls/CloseButton.tsx';
import { showPopup } from '../../ui/layers/popups.tsx';
import { ErrorRetryView } from '../../ui/lists/ErrorRetryView.tsx';
import { LogoLoader } from '../../ui/motion/LogoLoader.tsx';
import { Picture, type PictureName } from '../../ui/pictures/Picture.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { ftueStateNotifierProvider } from '../../user/ftueState.ts';
import type { DailyLoginQuestReward, DailyLoginRewardDesc } from '../dailyRewards.ts';
import { isRewardWaitingProvider, rewardCalendarProvider } from '../data/rewardCalendar.ts';
import { RewardTrack } from '../RewardTrack.tsx';
import { rewardPictures } from '../rewardPicture.ts';
import { conditionOf, shareReached, todaysReward, weekWith } from '../rules/calendar.ts';
import { DayCard } from './DayCard.tsx';
import css from './showDailyRewardsPopup.module.css';

/** Where the popup leads: to the celebration of a great day, or to all rewards. */
type Destination = { readonly celebrate: DailyLoginRewardDesc } | 'visit';

export const firstPictures: readonly PictureName[] = [
  'rewards/delivery.svg',
  'rewards/delivered.svg',
  ...rewardPictures,
];

/** Greets the player with the week of their daily rewards. */
export async function showDailyRewardsPopup(ref: Writer): Promise<void> {
  // Taken before the popup opens, to be compared once it has closed. If the session changed in
  // between, neither the seen mark nor the navigation may be applied to the new one.
  const session = ref.read(sessionEpochProvider);
  const destination = await showPopup<Destination>(ref, (popup) => <Popup onClose={popup.close} />, {
    ratio: 372 / 400,
    figure: <Pigeon />,
  });
  // Another player has not seen it.
  if (ref.read(sessionEpochProvider) !== session) return;
  // The server's time is stored, because `isDailyGreetingDue` compares its Indian day with that of
  // the server's clock. It is saved however the popup was closed, even without a destination, so
  // the greeting does not come again the same day.
  const now = Temporal.Instant.fromEpochMilliseconds(readServerNow(ref)).toZonedDateTimeISO('UTC');
  ref.notifier(ftueStateNotifierProvider).change({ dailyRewardsPopupLastSeen: now });
  const navigation = ref.read(navigationProvider);
  // A notification may have opened another page while the reward was being collected.
  if (!destination || !navigation.isOnTop('home')) return;
  // The tab is reached by going to home itself, while the celebration is pushed on top of home.
  if (destination === 'visit') navigation.go('home', { homeScreenTab: 'dailyRewards' });
  else
    navigation.push('dailyRewardsCrowning', {}, { dailyReward: destination.celebrate, skipAnimation: true });
}

/** Carries the reward while one waits. */
function Pigeon() {
  const isWaiting = useProvider(isRewardWaitingProvider);
  return (
    <Picture name={isWaiting ? 'rewards/delivery.svg' : 'rewards/delivered.svg'} className={css.pigeon} />
  );
}

/**
 * Calling `onClose` without a destination only closes the popup; the caller then stays on the page
 * it was on.
 */
function Popup({ onClose }: { onClose: (destination?: Destination) => void }) {
  const say = useText();
  // Data takes precedence over status: once there are rewards they stay on show, even if a later
  // refresh fails or is still loading.
  const { status, data } = useProvider(rewardCalendarProvider);
  const calendar = useNotifier(rewardCalendarProvider);
  return (
    <div className={css.popup}>
      <CloseButton button="closePopup" className={css.close} onTap={() => onClose()} />
      <h2 className={text.title}>{say('dailyRewards.title')}</h2>
      <p className={css.line}>{say('dailyRewards.greeting')}</p>
      {data && <Days rewards={data.rewards} onClose={onClose} />}
      {!data && status === 'error' && <ErrorRetryView onRetry={() => calendar.refresh()} />}
      {!data && status === 'loading' && <LogoLoader />}
    </div>
  );
}

interface DaysProps {
  readonly rewards: readonly DailyLoginQuestReward[];
  readonly onClose: (destination?: Destination) => void;
}

function Days({ rewards, onClose }: DaysProps) {
  const say = useText();
  // The day, not its reward: that may change while it is shown.
  const [day, setDay] = useState(todaysReward(rewards)?.desc.day ?? 1);
  // Looked up anew on each render, so the card receives the changed reward after a claim. With no
  // rewards the day falls back to 1, nothing is found and no card is drawn.
  const shown = rewards.find(({ desc }) => desc.day === day);
  return (
    <>
      <RewardTrack
        className={css.days}
        label={say.plain('dailyRewards.title')}
        share={shareReached(rewards)}
        stations={weekWith(rewards, day).map((reward) => {
          const { day: number, milestone } = reward.desc;
          const condition = conditionOf(reward);
          const isCollected = condition === 'collected';
          // A locked day counts as now when it is the chosen one. A collected day stays done even
          // when chosen, because the state tests `isCollected` first.
          const isNow = condition === 'waiting' || number === day;
          return {
            number,
            label: say.plain('dailyRewards.day', number),
            state: isCollected ? 'done' : isNow ? 'now' : 'next',
            isMarked: !isCollected && milestone !== 'none',
            isTicked: isCollected,
            isChosen: number === day,
          };
        })}
        onChoose={setDay}
      />
      {shown && (
        <DayCard
          key={day}
          reward={shown}
          onVisit={() => onClose('visit')}
          onCelebrate={() => onClose({ celebrate: shown.desc })}
        />
      )}
    </>
  );
}
