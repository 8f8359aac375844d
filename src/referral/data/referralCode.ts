import { provider } from '../../container/providers.ts';
import { remoteConfigServiceProvider } from '../../services/config/config.ts';
import { LINK_HOST } from '../../services/config/hosts.ts';
import { textsProvider } from '../../services/language/localization.ts';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';

/** The present player's own code. */
export const referralCodeProvider = provider('referralCodeProvider', (ref) =>
  ref.watch(currentUserStateNotifierProvider, (user) => user?.referralCode ?? ''),
);

/** What the player sends to invite somebody. */
export const referralShareMessageProvider = provider('referralShareMessageProvider', (ref) => {
  const download = ref.watch(remoteConfigServiceProvider, (config) => config.getString('apk_download_url'));
  const host = URL.parse(download)?.host ?? LINK_HOST;
  return ref.watch(textsProvider)(
    'referralScreen.shareMessage',
    `https://${host}`,
    ref.watch(referralCodeProvider),
  );
});
