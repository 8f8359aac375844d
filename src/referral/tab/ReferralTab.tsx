/*
 * Lays out the referral page and keeps its data fresh. Both the return to the page and a pull go
 * through refresh, which reloads the totals and the friends of the chosen step, then settles the
 * reminders against the new list. The children read the same providers, so nothing is passed down
 * to them.
 */
import { useContainer, useProvider } from '../../container/react.ts';
import { useWhileOnTop } from '../../navigation/navigation.ts';
import { openTabProvider } from '../../navigation/openTab.ts';
import { trackEvent } from '../../services/analytics/analytics.ts';
import { onCatchUp } from '../../services/phone/onCatchUp.ts';
import { PullToRefresh } from '../../ui/lists/PullToRefresh.tsx';
import type { PictureName } from '../../ui/pictures/Picture.tsx';
import { Place } from '../../ui/pictures/Place.tsx';
import { referralBenefitsProvider } from '../data/referralBenefits.ts';
import {
  chosenFriendStepProvider,
  referralStatsProvider,
  referredFriendsProvider,
} from '../data/referredFriends.ts';
import { remindersProvider } from '../data/reminders.ts';
import { InviteRow } from './InviteRow.tsx';
import { MyReferrals } from './MyReferrals.tsx';
import css from './ReferralTab.module.css';
import { StepsOfFriends } from './StepsOfFriends.tsx';

/**
 * The pictures that STEPS in StepsOfFriends draws. A picture changed there has to be changed here
 * too.
 */
export const firstPictures: readonly PictureName[] = [
  'friends/signs_up.svg',
  'friends/plays.svg',
  'friends/adds_cash.svg',
];

/** What friends bring, and how far each of them has come. */
export default function ReferralTab() {
  const container = useContainer();
  const isOpen = useProvider(openTabProvider, (tab) => tab === 'rewards');
  const refresh = async () => {
    container.invalidate(referralStatsProvider);
    // Home may have asked in vain.
    if (container.read(referralBenefitsProvider).status === 'error')
      container.invalidate(referralBenefitsProvider);
    // Just the list of the chosen step is reloaded here, not those of the other steps.
    const friends = container.notifier(
      referredFriendsProvider({ step: container.read(chosenFriendStepProvider) }),
    );
    const reminders = container.notifier(remindersProvider);
    // Taken before the wait, so forget gets the reminders as they stood when the reload began. It
    // is called only if the list ended up idle; after a failed reload the reminders stay.
    const { state: before } = reminders;
    await friends.reloadAll();
    if (friends.state.loaderState.kind === 'idle') reminders.forget(before);
  };
  // Friends take their steps while one is elsewhere.
  useWhileOnTop(() => {
    // Without this check the page would also refresh while another tab is open. Passing isOpen
    // below makes the effect run again when the tab changes.
    if (!isOpen) return undefined;
    refresh();
    return onCatchUp(container, refresh);
  }, isOpen);
  // Unlike refresh, a pull asks for the benefits even when they are known. The promise goes back
  // to PullToRefresh, which can thus tell when the reload is over.
  const pull = () => {
    trackEvent(container, 'pullDownToRefresh', { page: 'referral' });
    container.invalidate(referralBenefitsProvider);
    return refresh();
  };
  return (
    <PullToRefresh toEdges onRefresh={pull}>
      <div className={css.page}>
        <Place name="places/roofs.svg" height={400} fade={90} />
        <StepsOfFriends />
        <InviteRow />
        <MyReferrals />
      </div>
    </PullToRefresh>
  );
}
