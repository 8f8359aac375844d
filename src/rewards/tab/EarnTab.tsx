/*
 * The rewards tab: it follows the calendar provider and shows the days, an error with a retry, or
 * a loader. Pulling down, tapping retry and coming back to the open tab after an error all lead to
 * the same `refresh`. The list of pictures covers the states a day may change to, so that they are
 * known before they are needed.
 */
import { useNotifier, useProvider } from '../../container/react.ts';
import { useWhileOnTop } from '../../navigation/navigation.ts';
import { openTabProvider } from '../../navigation/openTab.ts';
import { classes } from '../../ui/classes.ts';
import { ErrorRetryView } from '../../ui/lists/ErrorRetryView.tsx';
import { PullToRefresh } from '../../ui/lists/PullToRefresh.tsx';
import { LogoLoader } from '../../ui/motion/LogoLoader.tsx';
import type { PictureName } from '../../ui/pictures/Picture.tsx';
import { Place } from '../../ui/pictures/Place.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { rewardCalendarProvider } from '../data/rewardCalendar.ts';
import { rewardPictures } from '../rewardPicture.ts';
import css from './EarnTab.module.css';
import { RewardDays } from './RewardDays.tsx';
import { useExplanation } from './useExplanation.ts';

/** Of each day's view: a tap on COLLECT changes to the next one at once. */
export const firstPictures: readonly PictureName[] = [
  'places/earn.webp',
  'places/lunch.webp',
  'rewards/hungry.svg',
  'rewards/waiting.svg',
  ...rewardPictures,
  'rewards/delivery.svg',
  'things/clock.svg',
  'rewards/kite_done.svg',
  'rewards/kite_done_marked.svg',
  'rewards/kite_now.svg',
  'rewards/kite_now_marked.svg',
  'rewards/kite_next.svg',
  'rewards/kite_next_marked.svg',
  'rewards/percent.svg',
  'svgs/bonus.svg',
  'rewards/sweets.svg',
  'svgs/rays.svg',
  'rewards/fireworks.svg',
  'rewards/bath.svg',
];

/** A reward for each day on which the player comes. */
export default function EarnTab() {
  const say = useText();
  // `data` decides first, and `status` matters only without it. Days that have been loaded
  // therefore stay visible when a later refresh fails.
  const { status, data } = useProvider(rewardCalendarProvider);
  const calendar = useNotifier(rewardCalendarProvider);
  useExplanation();
  const refresh = () => calendar.refresh();
  // Narrowed to a boolean, which serves both as the check inside the callback below and as the
  // value passed along with it.
  const isOpen = useProvider(openTabProvider, (tab) => tab === 'dailyRewards');
  // Home may have asked in vain.
  useWhileOnTop(() => {
    // Asks again only after an error. A calendar that is loading or has loaded is left alone, so
    // returning to the tab does not cause a request each time.
    if (isOpen && status === 'error') refresh();
    return undefined;
  }, isOpen);
  return (
    <PullToRefresh toEdges onRefresh={refresh}>
      <div className={css.page}>
        <Place name="places/earn.webp" height={300} fade={120} />
        {!data && <h1 className={classes(text.title, text.inked, css.title)}>{say('dailyRewards.title')}</h1>}
        {data && <RewardDays rewards={data.rewards} />}
        {!data && status === 'error' && <ErrorRetryView onRetry={refresh} />}
        {!data && status === 'loading' && (
          <div className={css.wait}>
            <LogoLoader />
          </div>
        )}
      </div>
    </PullToRefresh>
  );
}
