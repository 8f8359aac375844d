/*
 * Decides which popups home opens by itself and in which order. Each entry tells when it is due,
 * loads its code only when needed and, where necessary, records that it was shown so that it does
 * not return. useHomePopups hands the list to useDueLayers, or just the language sheet while the
 * account lock is due.
 */
import { useEffect } from 'react';
import { accountLockIsDueProvider } from '../../auth/device/deviceRule.ts';
import { useContainer, useProvider } from '../../container/react.ts';
import { isInvitedUserNotifierProvider } from '../../contests/data/isInvitedUser.ts';
import { isBackToLiveProvider } from '../../contests/data/pause.ts';
import { type DueLayer, useDueLayers } from '../../navigation/useDueLayers.ts';
import { isRewardWaitingProvider } from '../../rewards/data/rewardCalendar.ts';
import { indianDayProvider } from '../../services/time/today.ts';
import { withFirstPictures } from '../../ui/pictures/withFirstPictures.ts';
import { isWhatsNewDue, noteFirstVersion, showWhatsNew } from '../../updates/data/whatsNew.ts';
import { ftueStateNotifierProvider } from '../../user/ftueState.ts';
import { languageIsDueProvider } from '../../user/language/languageQuestion.ts';
import { isNotificationOfferDue, noteNotificationOffer } from './notificationOffer.ts';

/**
 * Kept apart from the list because it is also the one popup allowed before the account lock has
 * its answer.
 */
const languageSheet: DueLayer = {
  name: 'showLanguageSelector',
  isDue: (ref) => ref.read(languageIsDueProvider),
  load: async () =>
    (await import('../../user/language/LanguageSelectionSheet.tsx')).showLanguageSelectionSheet,
  finish: (ref) => ref.notifier(ftueStateNotifierProvider).change({ hasSeenLanguageSelector: true }),
};

/** All popups that home opens by itself, in this order. */
const homePopups: readonly DueLayer[] = [
  languageSheet,
  {
    name: 'signUpBonusPopup',
    // The stored flag is checked first, so a player who has seen this popup does not load its
    // module just to learn that it is not due.
    isDue: async (ref) =>
      !ref.read(ftueStateNotifierProvider).hasSeenSignUpBonusPopup &&
      (await import('../../referral/showSignUpBonusPopup.tsx')).isSignUpBonusDue(ref),
    load: async () =>
      (await withFirstPictures(import('../../referral/showSignUpBonusPopup.tsx'))).showSignUpBonusPopup,
    finish: (ref) => ref.notifier(ftueStateNotifierProvider).change({ hasSeenSignUpBonusPopup: true }),
  },
  {
    name: 'dailyRewardsPopup',
    // Invited users are turned away before the import. There is no finish here, so
    // isDailyGreetingDue alone decides whether the popup may come again. A new Indian day or a
    // change in the waiting reward wakes the check.
    isDue: async (ref) =>
      !ref.read(isInvitedUserNotifierProvider) &&
      (await import('../../rewards/popup/isDailyGreetingDue.ts')).isDailyGreetingDue(ref),
    wokenBy: [indianDayProvider, isRewardWaitingProvider],
    load: async () =>
      (await withFirstPictures(import('../../rewards/popup/showDailyRewardsPopup.tsx')))
        .showDailyRewardsPopup,
  },
  {
    name: 'backToLive',
    // followPause sets this flag when a pause ends, which can happen while home is open, so the
    // flag also wakes the check.
    isDue: (ref) => ref.read(isBackToLiveProvider),
    wokenBy: [isBackToLiveProvider],
    load: async () => (await import('../pause/showBackToLive.tsx')).showBackToLive,
    finish: (ref) => {
      // Clears the flag, so the popup stays away until another pause has ended.
      ref.notifier(isBackToLiveProvider).state = false;
    },
  },
  {
    name: 'whatsNew',
    isDue: (ref) => !ref.read(isInvitedUserNotifierProvider) && isWhatsNewDue(ref),
    // Already imported above; the async function only gives it the same shape as the loaded ones.
    load: async () => showWhatsNew,
  },
  {
    name: 'enableNotifications',
    isDue: (ref) => !ref.read(isInvitedUserNotifierProvider) && isNotificationOfferDue(ref),
    load: async () => {
      // The module is loaded before the offer is noted, so a failed import does not use up one of
      // the few offers.
      const { showEnableNotifications } = await import('../../notifications/showEnableNotifications.tsx');
      return (ref) => {
        // Noted before the sheet opens: players may end the app instead of answering.
        noteNotificationOffer(ref);
        return showEnableNotifications(ref);
      };
    },
  },
];

/** The account lock covers home by itself. All but the language wait for its answer. */
const beforeAccountLock = [languageSheet];

export function useHomePopups(): void {
  const container = useContainer();
  const isLocked = useProvider(accountLockIsDueProvider);
  // Stands before useDueLayers because React runs a component's effects in the order they are
  // declared, and isWhatsNewDue belongs to the same record of versions.
  useEffect(() => noteFirstVersion(container), [container]);
  useDueLayers('home screen action', isLocked ? beforeAccountLock : homePopups);
}
