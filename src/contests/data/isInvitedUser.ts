import { provider } from '../../container/providers.ts';
import { openedRouteProvider } from '../../navigation/openedRoute.ts';
import { remoteConfigServiceProvider } from '../../services/config/config.ts';

/** Whether a friend's invitation to a contest has brought the player here. He is spared what can wait. */
export const isInvitedUserNotifierProvider = provider('isInvitedUserNotifierProvider', (ref) => {
  const mayShare = ref.watch(remoteConfigServiceProvider, (config) => config.getBool('enable_contest_share'));
  const opened = ref.watch(openedRouteProvider);
  if (!mayShare || opened?.page !== 'tournament') return false;
  return opened.fields.isDeferredDeepLink === 'true' && Boolean(opened.fields.id);
});
