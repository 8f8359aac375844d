import { useEffect } from 'react';
import { accountLockIsDueProvider } from '../../auth/device/deviceRule.ts';
import { useContainer } from '../../container/react.ts';
import { isInvitedUserNotifierProvider } from '../../contests/data/isInvitedUser.ts';
import { isBackToLiveProvider } from '../../contests/data/pause.ts';
import { type DueLayer, useDueLayers } from '../../navigation/useDueLayers.ts';
import { isRewardWaitingProvider } from '../../rewards/data/rewardCalendar.ts';
import { remoteConfigServiceProvider } from '../../services/config/config.ts';
import { indianDayProvider } from '../../services/time/today.ts';
import { withFirstPictures } from '../../ui/pictures/withFirstPictures.ts';
import { isWhatsNewDue, noteFirstVersion, showWhatsNew } from '../../updates/data/whatsNew.ts';
import { ftueStateNotifierProvider } from '../../user/ftueState.ts';
import { isNotificationOfferDue, noteNotificationOffer } from './notificationOffer.ts';

/** All popups that home opens by itself, in this order. */
const homePopups: readonly DueLayer[] = [
  {
    name: 'showLanguageSelector',
    isDue: (ref) =>
      ref.read(remoteConfigServiceProvider).getBool('enable_localization') &&
      !ref.read(ftueStateNotifierProvider).hasSeenLanguageSelector,
    load: async () =>
      (await import('../../user/language/LanguageSelectionSheet.tsx')).showLanguageSelectionSheet,
    finish: (ref) => ref.notifier(ftueStateNotifierProvider).change({ hasSeenLanguageSelector: true }),
  },
  {
    name: 'fingerprintLockPopup',
    isDue: (ref) => ref.read(accountLockIsDueProvider),
    wokenBy: [accountLockIsDueProvider],
    load: async () => (await import('../../auth/device/showAccountLock.tsx')).showAccountLock,
  },
  {
    name: 'signUpBonusPopup',
    isDue: async (ref) =>
      !ref.read(ftueStateNotifierProvider).hasSeenSignUpBonusPopup &&
      (await import('../../referral/showSignUpBonusPopup.tsx')).isSignUpBonusDue(ref),
    load: async () =>
      (await withFirstPictures(import('../../referral/showSignUpBonusPopup.tsx'))).showSignUpBonusPopup,
    finish: (ref) => ref.notifier(ftueStateNotifierProvider).change({ hasSeenSignUpBonusPopup: true }),
  },
  {
    name: 'dailyRewardsPopup',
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
    isDue: (ref) => ref.read(isBackToLiveProvider),
    wokenBy: [isBackToLiveProvider],
    load: async () => (await import('../pause/showBackToLive.tsx')).showBackToLive,
    finish: (ref) => {
      ref.notifier(isBackToLiveProvider).state = false;
    },
  },
  {
    name: 'whatsNew',
    isDue: (ref) => !ref.read(isInvitedUserNotifierProvider) && isWhatsNewDue(ref),
    load: async () => showWhatsNew,
  },
  {
    name: 'enableNotifications',
    isDue: (ref) => !ref.read(isInvitedUserNotifierProvider) && isNotificationOfferDue(ref),
    load: async () => {
      const { showEnableNotifications } = await import('../../notifications/showEnableNotifications.tsx');
      return (ref) => {
        // Noted before the sheet opens: players may end the app instead of answering.
        noteNotificationOffer(ref);
        return showEnableNotifications(ref);
      };
    },
  },
];

export function useHomePopups(): void {
  const container = useContainer();
  useEffect(() => noteFirstVersion(container), [container]);
  useDueLayers('home screen action', homePopups);
}
